import type * as phone from "./images";

export const toJpeg: typeof phone.toJpeg = async (uri, size, quality) => {
  const image = await createImageBitmap(await (await fetch(uri)).blob());
  const scale = !size ? 1 : "width" in size ? size.width / image.width : size.height / image.height;
  const canvas = document.createElement("canvas");
  canvas.width = Math.round(image.width * scale);
  canvas.height = Math.round(image.height * scale);
  canvas.getContext("2d")?.drawImage(image, 0, 0, canvas.width, canvas.height);
  return new Promise((resolve, reject) =>
    canvas.toBlob(
      (blob) => (blob ? resolve(URL.createObjectURL(blob)) : reject(new Error("The picture can't be read"))),
      "image/jpeg",
      quality,
    ),
  );
};
