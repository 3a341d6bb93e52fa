import type * as phone from "./images";

async function write(uri: string, size: phone.ImageSize | null, type: string, quality?: number) {
  const image = await createImageBitmap(await (await fetch(uri)).blob());
  const scale = !size ? 1 : "width" in size ? size.width / image.width : size.height / image.height;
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

export const toJpeg: typeof phone.toJpeg = (uri, size, quality) => write(uri, size, "image/jpeg", quality);

export const toPng: typeof phone.toPng = (uri, size) => write(uri, size, "image/png");
