import { fileUrlAllowed } from "@/core/files";
import { FILE_RULE } from "@/core/settings";

export { FILE_RULE };

/** Whether a photo or logo may be shown: only pictures from the files host are. */
export const photoAllowed = (address: unknown): address is string =>
  typeof address === "string" && fileUrlAllowed(address, FILE_RULE);
