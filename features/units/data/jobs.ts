import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { jobState } from "@/shell/files";
import { POLL_MS } from "@/shell/kits/poll";

/** A job whose state is not known yet still runs. */
export const jobRunning = (status: string | undefined): boolean => jobState(status) === "waiting";

/** Follows a job of the server until it ends. */
export const useJob = (id: string | null) =>
  useQuery({
    queryKey: ["jobs", id],
    queryFn: () => api.get("/jobs/{job_id}/", { path: { job_id: id ?? "" } }),
    enabled: id !== null,
    refetchInterval: ({ state }) => jobRunning(state.data?.status) && POLL_MS,
  });
