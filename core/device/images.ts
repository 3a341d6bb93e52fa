import { ImageManipulator, SaveFormat, type SaveOptions } from "expo-image-manipulator";

async function write(uri: string, side: number, options: SaveOptions): Promise<string> {
  // Scaled while it is read: whole, a photo of 50 megapixels takes 200 MB, which a cheap phone doesn't have.
  const image = ImageManipulator.manipulate(uri, { maxWidth: side, maxHeight: side });
  const drawn = await image.renderAsync();
  const saved = await drawn.saveAsync(options);
  image.release();
  drawn.release();
  return saved.uri;
}

/** Writes a picture anew as JPEG, its longer side cut down to so many pixels; gives the address of the new file. */
export const toJpeg = (uri: string, side: number, quality: number): Promise<string> =>
  write(uri, side, { format: SaveFormat.JPEG, compress: quality });

/** The same as PNG, whose clear parts stay clear. A JPEG has none: the phone makes them black. */
export const toPng = (uri: string, side: number): Promise<string> =>
  write(uri, side, { format: SaveFormat.PNG });
