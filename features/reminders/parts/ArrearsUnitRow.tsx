/*
 * Shows one unit in the arrears list: who to contact, what is owed and when a reminder is due. The
 * server's row is first turned into short texts, which serve both the visible lines and the spoken
 * label. Moves come from the caller, and the selection state from the shared choice.
 */
import { inLine, onLines, useDate, useMoney, useT } from "@/core/messages";
import { type Choice, useTick } from "@/shell/kits/list/choice";
import { MoveRow } from "@/shell/kits/record/moves";
import { Avatar } from "@/ui";
import type { ArrearsRow } from "../data/arrears";
import { useReminderWords } from "../data/words";
import type { ArrearsMoves } from "./useArrearsMoves";

type Props = {
  row: ArrearsRow;
  /** Shown among those that a waiting cheque will pay. */
  covered: boolean;
  can: ArrearsMoves;
  choice: Choice<ArrearsRow>;
};

export function ArrearsUnitRow({ row, covered, can, choice }: Props) {
  const t = useT("mobile.reminders");
  const money = useMoney();
  const date = useDate();
  const words = useReminderWords();
  // Spread last onto the row, so whatever it sets wins over props of the same name given before
  // it.
  const tick = useTick(choice, row);
  const { unit, debt, due, next_due_on, unpaid_years } = row;
  const { reference } = unit;
  const title = row.main_contact?.name ?? t("noContact");
  // Conditions that fail leave false here; `> 1` keeps a single unpaid year from being counted
  // out.
  const facts = inLine(
    words.oldest(row.oldest_unpaid),
    unpaid_years > 1 && t("unpaidYears", { count: unpaid_years }),
    !unit.is_active && t("switchedOff"),
  );
  // Among covered units, the waiting cheques take the place of the last reminder.
  const last = covered
    ? t("cheques", { count: row.waiting_cheques_count, amount: money.full(row.waiting_cheques_total) })
    : words.last(row.last_reminder);
  const amount = money.full(debt);
  // Being due comes first; the next date shows only for a unit that is not due yet, and without
  // one there is no note.
  const note = due ? t("due") : next_due_on && t("nextOn", { date: date(next_due_on) });
  return (
    <MoveRow
      leading={<Avatar name={reference} text={reference} size={40} />}
      // While rows are chosen, a tick takes the place of the reference.
      title={tick.checked === undefined ? title : inLine(reference, title)}
      subtitle={onLines(facts, last)}
      value={amount}
      valueTone="destructive"
      valueNote={note}
      accessibilityLabel={[reference, title, facts, last, amount, note].filter(Boolean).join(", ")}
      onPress={can.open}
      menuTitle={inLine(reference, title)}
      list={can.list}
      swipe={can.swipe}
      testID={`arrears-${reference}`}
      {...tick}
    />
  );
}
