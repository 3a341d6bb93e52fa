/*
 * Runs the copies against files in the document and cache folders, to show what is deleted and
 * what must stay.
 */
import { Directory, File, Paths } from "expo-file-system";
import { copies } from "./copies";

test("a file of another app is copied, whatever its address; the copy goes with all that the pickers left, never the file", async () => {
  // The space, the brackets and the accent test how the address is encoded.
  const source = new File(Paths.document, "reçu [1].pdf");
  await source.write("%PDF-");
  const copy = new File(await copies.fetch(source.uri));
  expect(await copy.text()).toBe("%PDF-");
  await copies.remove(copy.uri);
  expect([copy.exists, source.exists]).toEqual([false, true]);

  const photo = new File(Paths.cache, "ImagePicker", "large.jpeg");
  photo.create({ intermediates: true });
  await copies.clear();
  // The source lies outside the folders of copies, so remove must leave it alone.
  await copies.remove(source.uri);
  expect([photo.exists, source.exists]).toEqual([false, true]);
});

test("what could not be fetched leaves nothing behind", async () => {
  await expect(copies.fetch(new File(Paths.document, "gone.pdf").uri)).rejects.toThrow();
  // The folder itself is made before the copy is tried, so it can be listed.
  expect(new Directory(Paths.cache, "fetched").list()).toEqual([]);
});

test("no picture that was shown stays for the next user", async () => {
  const face = new File(Paths.cache, "image_cache", "v2.ols100.1", "42", "x.cnt");
  face.create({ intermediates: true });
  await copies.clear();
  expect(face.exists).toBe(false);
});
