/*
 * Checks, with the camera mocked, which failures pickImage turns into an answer and which it
 * passes on.
 */
import { launchCameraAsync, requestCameraPermissionsAsync } from "expo-image-picker";
import { pickImage } from "./pickers";

jest.mock("expo-image-picker", () => ({
  launchCameraAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(async () => ({ granted: true })),
}));

test("whoever keeps the camera or the storage from the app is told which, and no other failure is taken for that", async () => {
  // Told apart by its code alone: the message plays no part, and the error below, which has no
  // code, is thrown on unchanged.
  const refusal = Object.assign(new Error("User rejected permissions"), {
    code: "ERR_USER_REJECTED_PERMISSIONS",
  });
  jest.mocked(launchCameraAsync).mockRejectedValueOnce(refusal);
  await expect(pickImage("camera")).resolves.toBe("storageDenied");

  const broken = new Error("No camera app");
  jest.mocked(launchCameraAsync).mockRejectedValueOnce(broken);
  await expect(pickImage("camera")).rejects.toBe(broken);

  // Refused here, pickImage answers before it launches the camera.
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValueOnce({ granted: false } as never);
  await expect(pickImage("camera")).resolves.toBe("cameraDenied");
});
