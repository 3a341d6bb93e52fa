const EXTENSIONS: Readonly<Record<string, string>> = {
  "image/jpeg": "jpg",
  "image/png": "png",
  "image/webp": "webp",
  "application/vnd.openxmlformats-officedocument.wordprocessingml.document": "docx",
  "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet": "xlsx",
};

export const extensionOf = (mimeType?: string | null): string =>
  EXTENSIONS[mimeType?.toLowerCase() ?? ""] ?? "pdf";

/** A title as the name of a file on any system. */
export function paperFileName(title: string, extension = "pdf"): string {
  const name = title
    .replace(/[\u2066-\u2069]/g, "")
    .replace(/[\\/:*?"<>|]/g, "-")
    .replace(/\s+/g, " ")
    .trim();
  const short = [...name].slice(0, 80).join("") || "document";
  const end = `.${extension}`;
  return short.toLowerCase().endsWith(end) ? short : short + end;
}

const two = (number: number) => String(number).padStart(2, "0");

/** "Photo 2025-03-05 09.07.03.jpg", in the phone's own time. */
export function photoName(prefix: string, now: Date = new Date()): string {
  const day = [now.getFullYear(), two(now.getMonth() + 1), two(now.getDate())].join("-");
  const time = [now.getHours(), now.getMinutes(), now.getSeconds()].map(two).join(".");
  return `${prefix} ${day} ${time}.jpg`;
}
