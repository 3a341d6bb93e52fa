import { copies } from "../device/copies";
import { toJpeg, toPng } from "../device/images";
import { type Denied, type PickedImage, pickDocument, pickImage } from "../device/pickers";
import { pickedFileName } from "./names";

/** The longest side of a photo that leaves the phone, in pixels. */
const PHOTO_MAX_SIDE = 2000;
const PHOTO_QUALITY = 0.8;
/** A picture with clear parts weighs more than a photo: a larger one passes the megabyte that a logo may have. */
const CLEAR_MAX_SIDE = 700;
const CAN_BE_CLEAR = /png|webp|gif/;

/** A file on the phone, ready to be sent. */
export type PickedFile = {
  uri: string;
  name: string;
  type: string;
  /** Shown as a picture rather than as a document. */
  isPhoto: boolean;
};

/** One that another app holds, such as a drive or a mail. To fetch it may take long, and may fail and be tried again. */
export type DistantFile = PickedFile & { fetch: () => Promise<PickedFile> };

/** Deletes the phone's copy of a file that is no longer needed. */
export const forgetPicked = ({ uri }: Pick<PickedFile, "uri">): void => {
  if (uri) copies.remove(uri).catch(() => undefined);
};

async function preparePhoto(image: PickedImage, name: string, clear: boolean): Promise<PickedFile> {
  if (clear && CAN_BE_CLEAR.test(image.mimeType ?? "")) {
    const uri = await toPng(image.uri, CLEAR_MAX_SIDE);
    return { uri, name: name.replace(/\.\w+$/, ".png"), type: "image/png", isPhoto: true };
  }
  const uri = await toJpeg(image.uri, PHOTO_MAX_SIDE, PHOTO_QUALITY);
  return { uri, name, type: "image/jpeg", isPhoto: true };
}

async function pickOf(types: readonly [string, ...string[]], nameless: string): Promise<DistantFile | null> {
  const document = await pickDocument(types);
  if (!document) return null;
  const name = pickedFileName(document.name, nameless);
  const file = { uri: "", name, type: document.type || types[0], isPhoto: false };
  return { ...file, fetch: async () => ({ ...file, uri: await copies.fetch(document.uri) }) };
}

/** As phones name the type of a workbook. */
export const XLSX_TYPES = [
  "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet",
  "application/vnd.ms-excel",
] as const;

/** A workbook from the phone; null when the user changes their mind. */
export const pickWorkbook = () => pickOf(XLSX_TYPES, "lots.xlsx");

/**
 * Null when the user changes their mind. `clear` keeps the clear parts of a picture, such as a logo, for a larger file.
 */
export async function pickFile(
  mode: "file" | "camera" | "library",
  photoName: string,
  clear = false,
): Promise<PickedFile | DistantFile | Denied | null> {
  if (mode === "file") return pickOf(["application/pdf"], "document.pdf");
  const image = await pickImage(mode);
  if (!image || typeof image === "string") return image;
  // The photo as it was taken weighs many times what is sent.
  return preparePhoto(image, photoName, clear).finally(() => forgetPicked(image));
}
