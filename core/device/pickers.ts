import { getDocumentAsync } from "expo-document-picker";
import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from "expo-image-picker";

type PickedDocument = { uri: string; name?: string; type?: string };
export type PickedImage = { uri: string; mimeType?: string };

/** One document of these types from the phone; null when the user changes their mind. */
export async function pickDocument(types: readonly string[]): Promise<PickedDocument | null> {
  const { assets } = await getDocumentAsync({ type: [...types], copyToCacheDirectory: true });
  const file = assets?.[0];
  return file ? { uri: file.uri, name: file.name, type: file.mimeType } : null;
}

const PHOTO: ImagePickerOptions = { mediaTypes: "images", quality: 1, exif: false, allowsEditing: false };

/** One picture; null when the user changes their mind, "denied" when the camera may not be used. */
export async function pickImage(from: "camera" | "library"): Promise<PickedImage | "denied" | null> {
  if (from === "camera" && !(await requestCameraPermissionsAsync()).granted) return "denied";
  const { assets } = await (from === "camera" ? launchCameraAsync(PHOTO) : launchImageLibraryAsync(PHOTO));
  return assets?.[0] ?? null;
}
