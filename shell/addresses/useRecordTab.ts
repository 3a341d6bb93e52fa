import { useSegments } from "expo-router";
import { type RecordTab, recordTab } from "./tabs";

/** The tab that the screen stands in. */
export function useRecordTab(): RecordTab {
  return recordTab(useSegments());
}
