import { isText, member, textAt } from "@/core/guards";
import type { Wait } from "../kits/poll";
import { JobFailed, jobFileId, waitForJob } from "./jobs";
import { making } from "./making";

/** A list export is answered by the file itself, or by the job that makes it. */
export type ExportAnswer = { file: { id: string; content_type: string } } | { job_id: string };

function exportAnswer(value: unknown): ExportAnswer | null {
  const file = member(value, "file");
  const id = member(file, "id");
  if (isText(id)) return { file: { id, content_type: textAt(file, "content_type") } };
  const job = member(value, "job_id");
  return isText(job) ? { job_id: job } : null;
}

/** The file of an export, once it is made. */
export async function exportFileId(value: unknown, wait?: Wait): Promise<string> {
  const answer = exportAnswer(value);
  if (!answer) throw new JobFailed("EXPORT_UNREADABLE", "export");
  if ("file" in answer) return answer.file.id;
  const id = jobFileId(await waitForJob(answer.job_id, wait));
  if (!id) throw new JobFailed("EXPORT_NO_FILE", "export");
  return id;
}

/** Asks for an export and waits for its file. */
export const makingExport = (ask: () => Promise<unknown>) =>
  making(ask, (answer, signal) => exportFileId(answer, { signal }));
