import { BackHandler } from "react-native";

/** The back button leaves the app instead of the screen, until the returned function is called. */
export function backLeavesApp(): () => void {
  const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
    BackHandler.exitApp();
    return true;
  });
  return () => subscription.remove();
}
