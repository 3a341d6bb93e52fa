import { printAsync } from "expo-print";
import type { Paper } from "./paperFolder";

/** The system's print dialog. */
export const printFile = ({ uri }: Paper): Promise<void> => printAsync({ uri });
