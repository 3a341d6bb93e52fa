const EXTENSIONS: Readonly<Record<string, string>> = {
  "image/jpeg": "jpg",
  "image/png": "png",
  "image/webp": "webp",
  "application/vnd.openxmlformats-officedocument.wordprocessingml.document": "docx",
  "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet": "xlsx",
};

export const extensionOf = (mimeType?: string | null): string =>
  EXTENSIONS[mimeType?.toLowerCase() ?? ""] ?? "pdf";

/** Control characters, and marks that turn the reading order: a name must read as it is. */
const UNSEEN = /[\p{Cc}\u061C\u200E\u200F\u202A-\u202E\u2066-\u2069]/gu;

const MAX_CHARACTERS = 80;
/** Phones count a name in bytes: 255, its extension and a copy's number included. */
const MAX_BYTES = 240;

const bytesOf = (character: string) => {
  const code = character.codePointAt(0) ?? 0;
  return code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4;
};

function cut(name: string): string {
  let bytes = 0;
  const fits = (character: string) => {
    bytes += bytesOf(character);
    return bytes <= MAX_BYTES;
  };
  return [...name].slice(0, MAX_CHARACTERS).filter(fits).join("");
}

const plain = (name: string) =>
  name
    .replace(/\s+/g, " ")
    .replace(UNSEEN, "")
    .replace(/[\\/:*?"<>|]/g, "-")
    .trim();

/** A title as the name of a file on any system. */
export function paperFileName(title: string, extension = "pdf"): string {
  const short = cut(plain(title)) || "document";
  const end = `.${extension}`;
  return short.toLowerCase().endsWith(end.toLowerCase()) ? short : short + end;
}

/** The name that a file came with from whatever app holds it, made plain; the other one where it has none. */
export function pickedFileName(given: string | undefined, otherwise: string): string {
  const name = plain(given ?? "");
  const [, ending] = /\.([a-z0-9]{1,5})$/i.exec(name) ?? [];
  return ending ? paperFileName(name, ending) : cut(name) || otherwise;
}

const two = (number: number) => String(number).padStart(2, "0");

/** "Photo 2025-03-05 09.07.03.jpg", in the phone's own time. */
export function photoName(prefix: string, now: Date = new Date()): string {
  const day = [now.getFullYear(), two(now.getMonth() + 1), two(now.getDate())].join("-");
  const time = [now.getHours(), now.getMinutes(), now.getSeconds()].map(two).join(".");
  return `${prefix} ${day} ${time}.jpg`;
}
