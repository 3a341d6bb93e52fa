/*
 * Starts a vibration without waiting for it: void drops the promise, and the catch keeps a failure
 * from surfacing as an unhandled rejection.
 */
import { ImpactFeedbackStyle, impactAsync, NotificationFeedbackType, notificationAsync } from "expo-haptics";

const ignore = () => undefined;

/** Short vibrations. A phone without them says nothing. */
export const haptic = {
  success: (): void => void notificationAsync(NotificationFeedbackType.Success).catch(ignore),
  error: (): void => void notificationAsync(NotificationFeedbackType.Error).catch(ignore),
  tap: (): void => void impactAsync(ImpactFeedbackStyle.Light).catch(ignore),
};
