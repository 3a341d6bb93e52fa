import { shareAsync } from "expo-sharing";
import { Share } from "react-native";
import type { Paper } from "./paperFolder";

const UNIFORM_TYPES: Readonly<Record<string, string>> = {
  "application/pdf": "com.adobe.pdf",
  "image/jpeg": "public.jpeg",
  "image/png": "public.png",
};

/** The phone closes its share sheet and its print dialog without a word on whether anything came of them. */
export const tellsWhatWasTaken: boolean = false;

/** The system's share sheet; done when it has closed. */
export const shareFile = (paper: Paper, dialogTitle: string, mimeType: string): Promise<void> =>
  shareAsync(paper.uri, { mimeType, dialogTitle, UTI: UNIFORM_TYPES[mimeType] });

/** The same for a plain text, such as a message for the residents' own group; false when surely nothing came of it. */
export const shareText = async (message: string): Promise<boolean> =>
  (await Share.share({ message })).action === Share.sharedAction;
