import type { PickedFile } from "@/core/files";
import type { AttachmentState } from "@/ui";

/** What an uploaded file is for: the server keeps it for that use, within its limits. */
const UPLOAD_PURPOSES = [
  "RESIDENCE_PAPER",
  "EXPENSE_PROOF",
  "SMALL_CASH_SLIP",
  "PAYEE_CREDIT_NOTE",
  "REPAIR_ATTACHMENT",
  "CONTRACT_FILE",
  "TICKET_ATTACHMENT",
  "ATTENDANCE_SHEET_SCAN",
  "ASSEMBLY_MINUTES",
  "ASSEMBLY_PROXY",
  "UNIT_IMPORT",
] as const;
export type UploadPurpose = (typeof UPLOAD_PURPOSES)[number];

/** The server looks every file over before it can be used: "PENDING_SCAN", then "READY" or a refusal. */
export type UploadedFile = { id: string; status: string };

export type QueuedUpload = {
  key: string;
  file: PickedFile;
  state: AttachmentState;
  /** From 0 to 1. */
  progress: number;
  /** Known once the server has the file. */
  fileId: string | null;
  /** Why it failed; null when the check took too long. */
  error: unknown;
};

export function stateOfStatus(status: string): "ready" | "checking" | "refused" {
  if (status === "READY") return "ready";
  return status === "PENDING_SCAN" ? "checking" : "refused";
}

export const readyIds = (uploads: readonly QueuedUpload[]): string[] =>
  uploads.flatMap(({ state, fileId }) => (state === "ready" && fileId ? [fileId] : []));

export const uploadsBusy = (uploads: readonly QueuedUpload[]): boolean =>
  uploads.some(({ state }) => state === "fetching" || state === "sending" || state === "checking");
