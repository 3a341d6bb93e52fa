import { appendFile } from "@/core/device/formFile";
import type { PickedFile } from "@/core/files";

/** A file as the body of a call. */
export async function fileBody(file: PickedFile): Promise<FormData> {
  const body = new FormData();
  await appendFile(body, "file", file);
  return body;
}
