import { reloadAppAsync } from "expo";
import { DevSettings } from "react-native";

/** Starts the app's script again; false when the phone could not. */
export async function restartApp(): Promise<boolean> {
  try {
    await reloadAppAsync();
    return true;
  } catch {
    // Only a development build has a second way; elsewhere it does nothing and says nothing.
    if (!__DEV__) return false;
  }
  try {
    DevSettings.reload();
    return true;
  } catch {
    return false;
  }
}
