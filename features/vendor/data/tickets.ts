import { api } from "@/core/api";
import { soundCount } from "@/core/guards";
import { useWatched } from "@/shell/kits/watch";

/** Requests to the vendor's support that hold an answer nobody has opened yet. */
export const useUnreadTicketCount = () =>
  useWatched(["tickets", "unread-count"], () => api.get("/tickets/unread-count/"), soundCount);
