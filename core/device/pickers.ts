import { getDocumentAsync } from "expo-document-picker";
import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from "expo-image-picker";

type PickedDocument = { uri: string; name?: string; type?: string };
export type PickedImage = { uri: string; mimeType?: string };
/** What the user keeps from the app. The camera of Android 9 and older needs the storage, too. */
export type Denied = "cameraDenied" | "storageDenied";

/**
 * One document of these types; null when the user changes their mind. It may lie in a drive or a mail: the picker would
 * fetch it from there on the thread that draws the app, which then hangs.
 */
export async function pickDocument(types: readonly string[]): Promise<PickedDocument | null> {
  const { assets } = await getDocumentAsync({ type: [...types], copyToCacheDirectory: false });
  const file = assets?.[0];
  return file ? { uri: file.uri, name: file.name, type: file.mimeType } : null;
}

const PHOTO: ImagePickerOptions = { mediaTypes: "images", quality: 1, exif: false, allowsEditing: false };

/** The camera asks for all that it needs; what is missing beside the camera itself is the storage. */
const takePhoto = () =>
  launchCameraAsync(PHOTO).catch((failure: unknown) => {
    if (failure instanceof Error && "code" in failure && failure.code === "ERR_USER_REJECTED_PERMISSIONS")
      return "storageDenied" as const;
    throw failure;
  });

/** One picture; null when the user changes their mind. */
export async function pickImage(from: "camera" | "library"): Promise<PickedImage | Denied | null> {
  if (from === "camera" && !(await requestCameraPermissionsAsync()).granted) return "cameraDenied";
  const picked = await (from === "camera" ? takePhoto() : launchImageLibraryAsync(PHOTO));
  return picked === "storageDenied" ? picked : (picked.assets?.[0] ?? null);
}
