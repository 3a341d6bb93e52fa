import { ImageManipulator, SaveFormat, type SaveOptions } from "expo-image-manipulator";

/** One side; the other follows in proportion. */
export type ImageSize = { width: number } | { height: number };

async function write(uri: string, size: ImageSize | null, options: SaveOptions): Promise<string> {
  const image = ImageManipulator.manipulate(uri);
  if (size) image.resize(size);
  const drawn = await image.renderAsync();
  const saved = await drawn.saveAsync(options);
  return saved.uri;
}

/** Writes a picture anew as JPEG, scaled when a size is given; gives the address of the new file. */
export const toJpeg = (uri: string, size: ImageSize | null, quality: number): Promise<string> =>
  write(uri, size, { format: SaveFormat.JPEG, compress: quality });

/** The same as PNG, whose clear parts stay clear. A JPEG has none: the phone makes them black. */
export const toPng = (uri: string, size: ImageSize | null): Promise<string> =>
  write(uri, size, { format: SaveFormat.PNG });
