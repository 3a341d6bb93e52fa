import { useRouter } from "expo-router";
import { sheetHref } from "./params";
import { followUpHref } from "./records";
import { useRecordTab } from "./useRecordTab";

/** Opens the follow-up of units in arrears, and its sheets, from the tab that the screen stands in. */
export function useReminderActions() {
  const router = useRouter();
  const tab = useRecordTab();
  return {
    tab,
    openFollowUp: (unitId: string) => router.push(followUpHref(tab, unitId)),
    record: (unit: string, method?: string) => router.push(sheetHref("/record-reminder", { unit, method })),
    note: (unit: string) => router.push(sheetHref("/follow-up-note", { unit })),
    undo: (kind: "reminder" | "note", id: string, unit: string) =>
      router.push(sheetHref("/reminder-undo", { kind, id, unit })),
  };
}
