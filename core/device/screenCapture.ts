/** Keeps a screen that shows a secret out of screenshots and of the list of recent apps. */
export { usePreventScreenCapture } from "expo-screen-capture";
