/*
 * Redraws a picture on a canvas, scaled down to fit, and gives an object URL of the encoded
 * result.
 */
import type * as phone from "./images";

async function write(uri: string, side: number, type: string, quality?: number) {
  const image = await createImageBitmap(await (await fetch(uri)).blob());
  // Never enlarges: with a side of 2000, a picture of 4000 by 3000 gets 0.5 and becomes 2000 by
  // 1500, while one of 800 by 600 keeps its size.
  const scale = Math.min(1, side / Math.max(image.width, image.height));
  const canvas = document.createElement("canvas");
  canvas.width = Math.round(image.width * scale);
  canvas.height = Math.round(image.height * scale);
  canvas.getContext("2d")?.drawImage(image, 0, 0, canvas.width, canvas.height);
  return new Promise<string>((resolve, reject) =>
    canvas.toBlob(
      (blob) => (blob ? resolve(URL.createObjectURL(blob)) : reject(new Error("The picture can't be read"))),
      type,
      quality,
    ),
  );
}

export const toJpeg: typeof phone.toJpeg = (uri, side, quality) => write(uri, side, "image/jpeg", quality);

export const toPng: typeof phone.toPng = (uri, side) => write(uri, side, "image/png");
