import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoInstant } from "@/core/format";
import { whileWorking } from "@/shell/kits/serverWork";

const ARCHIVE_POLL_MS = 3000;

/** All data of the residence in one file, made by the server in the background. */
export interface DataExport {
  id: string;
  status: "QUEUED" | "RUNNING" | "READY" | "FAILED" | "EXPIRED";
  created_at: IsoInstant;
  /** "NELVO" where the vendor asked. */
  requested_by: { kind: string; name: string };
  /** Known once it is made. */
  size_bytes: number | null;
  /** Until when it can be downloaded. */
  expires_at: IsoInstant | null;
}

const isMaking = ({ status }: DataExport): boolean => status === "QUEUED" || status === "RUNNING";

/** Whether one of them is still being made. */
export const preparing = (archives: readonly DataExport[]): boolean => archives.some(isMaking);

/** Read on while one is being made, as long as somebody looks. */
export const useArchives = (isShown: boolean) =>
  useQuery({
    queryKey: keys.subscription.archives(),
    queryFn: () => api.get("/data-exports/"),
    refetchInterval: isShown && whileWorking(isMaking, ARCHIVE_POLL_MS),
  });

const UNITS = ["kb", "mb", "gb"] as const;

/** The size of a file in the unit that suits it, with one decimal at most. */
export function sizeParts(bytes: number): { unit: (typeof UNITS)[number]; n: number } {
  const step = bytes < 1024 ** 2 ? 0 : bytes < 1024 ** 3 ? 1 : 2;
  return { unit: UNITS[step], n: Math.round((bytes / 1024 ** (step + 1)) * 10) / 10 };
}
