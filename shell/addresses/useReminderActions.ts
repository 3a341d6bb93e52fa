import { useRouter } from "expo-router";
import { sheetHref } from "./params";
import { followUpHref } from "./records";
import { useRecordTab } from "./useRecordTab";

/** The unit that a reminder, a note or a letter is about. */
export interface ReminderUnit {
  id: string;
  reference: string;
  debt?: string | null;
}

/** Opens the follow-up of units in arrears, and its sheets, from the tab that the screen stands in. */
export function useReminderActions() {
  const router = useRouter();
  const tab = useRecordTab();
  return {
    tab,
    openFollowUp: (unitId: string) => router.push(followUpHref(tab, unitId)),
    record: ({ id, reference, debt }: ReminderUnit, method?: string) =>
      router.push(sheetHref("/record-reminder", { unit: id, reference, debt, method })),
    note: ({ id, reference }: ReminderUnit) =>
      router.push(sheetHref("/follow-up-note", { unit: id, reference })),
    undo: (kind: "reminder" | "note", id: string, day: string) =>
      router.push(sheetHref("/reminder-undo", { kind, id, day })),
  };
}
