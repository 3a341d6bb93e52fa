import { ImageManipulator, SaveFormat } from "expo-image-manipulator";

/** One side; the other follows in proportion. */
export type ImageSize = { width: number } | { height: number };

/** Writes a picture anew as JPEG, scaled when a size is given; gives the address of the new file. */
export async function toJpeg(uri: string, size: ImageSize | null, quality: number): Promise<string> {
  const image = ImageManipulator.manipulate(uri);
  if (size) image.resize(size);
  const drawn = await image.renderAsync();
  const saved = await drawn.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  return saved.uri;
}
