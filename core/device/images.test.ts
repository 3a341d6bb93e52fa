/*
 * Checks toJpeg against a mocked manipulator: the size limit must go in together with the address,
 * before anything is rendered.
 */
import { ImageManipulator } from "expo-image-manipulator";
import { toJpeg } from "./images";

jest.mock("expo-image-manipulator", () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: "jpeg" },
}));

test("a large photo is never read whole: a cheap phone has no room for it", async () => {
  const release = jest.fn();
  const drawn = { saveAsync: async () => ({ uri: "file:///small.jpg" }), release };
  const manipulate = jest.mocked(ImageManipulator.manipulate);
  manipulate.mockReturnValue({ renderAsync: async () => drawn, release } as never);
  await expect(toJpeg("file:///50mp.jpg", 2000, 0.8)).resolves.toBe("file:///small.jpg");
  expect(manipulate).toHaveBeenCalledWith("file:///50mp.jpg", { maxWidth: 2000, maxHeight: 2000 });
  // Once for the manipulation and once for the drawn picture, which share this mock.
  expect(release).toHaveBeenCalledTimes(2);
});
