import { api } from "@/core/api";
import type { Language } from "@/core/format";
import { exportAnswer, jobFileId, type ListExportFormat } from "@/shell/files";
import { type Pace, poll } from "@/shell/kits/poll";
import { jobRunning } from "./jobs";

/** The list of units could not be made into a file. */
export class ExportFailed extends Error {
  override name = "ExportFailed";
  constructor(readonly status: string) {
    super(status);
  }
}

/** Has the list of units made, narrowed as the list on screen is, and gives its file. */
export async function unitsExportFileId(
  format: ListExportFormat,
  lang: Language,
  filters: Record<string, string>,
  pace?: Pace,
): Promise<string> {
  const answer = exportAnswer(await api.get("/units/export/", { query: { ...filters, format, lang } }));
  if (!answer) throw new ExportFailed("UNREADABLE");
  if ("file" in answer) return answer.file.id;
  const read = () => api.get("/jobs/{job_id}/", { path: { job_id: answer.job_id } });
  const job = await poll(read, ({ status }) => !jobRunning(status), pace);
  const file = job.status === "SUCCEEDED" && jobFileId(job);
  if (!file) throw new ExportFailed(job.status ?? "");
  return file;
}
