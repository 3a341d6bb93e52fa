import { createContext, use } from "react";
import type { RecordTab } from "./tabs";

/** Set by the stack of each tab for the screens in it. */
export const TabContext = createContext<RecordTab | undefined>(undefined);

let beneath: RecordTab = "home";

/** Keeps in mind which tab forms and sheets lie over. */
export function standIn(tab: RecordTab): void {
  beneath = tab;
}

/** The tab that the screen stands in; for a form or a sheet, the one under it. */
export function useRecordTab(): RecordTab {
  return use(TabContext) ?? beneath;
}
