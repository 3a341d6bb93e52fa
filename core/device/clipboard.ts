import { setStringAsync } from "expo-clipboard";

/** False when the text could not be copied. */
export const copyText = (text: string, isSecret = false): Promise<boolean> =>
  setStringAsync(text, { android: { isSensitive: isSecret } }).catch(() => false);
