/*
 * Holds the draft, the checks and the fields of a reminder that was given, and leaves the sending
 * to the caller. useReminderForm turns the draft into a reminder body and lets the caller wrap it
 * for one unit or many. The form it returns is then given to ReminderFields, which binds its
 * inputs to the same draft.
 */
import { useT } from "@/core/messages";
import { type FormOf, useDraft, useForm } from "@/shell/kits/form";
import type { Way } from "@/shell/kits/form/howToSend";
import { useToday } from "@/shell/me";
import { refreshReminders } from "@/shell/refresh";
import { DateField, FieldGroup, MenuPicker, TextField } from "@/ui";
import {
  earliestGivenOn,
  isReminderMethod,
  REMINDER_METHODS,
  REMINDER_NOTE_MAX,
  type ReminderBody,
  type ReminderDraft,
  reminderBody,
  reminderProblems,
} from "../data/reminders";
import { methodIcon } from "../data/words";

/**
 * ReminderFields has no input for skipIneligible, so it stays true unless the caller changes the
 * draft.
 */
type Draft = ReminderDraft & {
  /** Of many units, those that can't be reminded are left out. */
  skipIneligible: boolean;
};

/**
 * The caller's body differs from that of a Way: it receives the finished reminder and the skip
 * choice, and returns what its own request sends.
 */
type Sending<Body, Answer> = Pick<Way<Draft, Body, Answer>, "send" | "notice" | "next"> & {
  body: (reminder: ReminderBody, skipIneligible: boolean) => Body;
};

/** The form of a reminder that was given, to one unit or to many. */
export function useReminderForm<Body extends object, Answer>(method: string, how: Sending<Body, Answer>) {
  const t = useT("syndics.reminders.record");
  // The method comes in as a plain string. One that isn't known becomes PHONE_CALL, so the draft
  // never starts with a method outside its type.
  const edit = useDraft<Draft>({
    method: isReminderMethod(method) ? method : "PHONE_CALL",
    givenOn: useToday(),
    note: "",
    skipIneligible: true,
  });
  return useForm(edit, {
    ...how,
    issues: reminderProblems(edit.draft, t),
    // Must come after the spread of how, which has a body of its own that expects arguments. In
    // the other order that one would win and be given no reminder.
    body: () => how.body(reminderBody(edit.draft), edit.draft.skipIneligible),
    refresh: refreshReminders,
  });
}

/** How, when and with what result somebody was reminded. */
export function ReminderFields({ form: { field } }: { form: FormOf<Draft> }) {
  const t = useT("syndics.reminders");
  // Closes the range of days at today and, through earliestGivenOn, sets where it starts, so the
  // field has no future day to offer.
  const today = useToday();
  return (
    <>
      <FieldGroup footer={t("record.dayHelp")}>
        <MenuPicker
          label={t("record.how")}
          {...field("method")}
          options={REMINDER_METHODS.map((key) => ({
            key,
            label: t(`method.${key}`),
            icon: methodIcon(key),
          }))}
        />
        <DateField label={t("record.day")} {...field("givenOn")} min={earliestGivenOn(today)} max={today} />
      </FieldGroup>
      <FieldGroup footer={t("record.noteHelp")}>
        <TextField label={t("record.note")} {...field("note")} maxLength={REMINDER_NOTE_MAX} multiline />
      </FieldGroup>
    </>
  );
}
