/*
 * Draws the sections of a unit's follow-up screen from one arrears record: next and last reminder,
 * open items, waiting cheques, and links to related papers. The blocks share no state and load no
 * arrears themselves. Those for items, cheques and papers vanish when they have nothing to list,
 * while the block on reminders stays. Permissions decide which rows lead somewhere.
 */
import { daysBetween } from "@/core/format/days";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useMoneyRecords, useUnitRecords } from "@/shell/addresses";
import { moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { Row, Section } from "@/ui";
import { owes, type UnitArrears } from "../data/arrears";
import { useReminderWords } from "../data/words";
import { useLetterPaper } from "./useLetterPaper";

type Props = { arrears: UnitArrears };

/** When the unit is to be reminded next, and when it was last. */
export function NextBlock({ arrears }: Props) {
  const t = useT("mobile.followUp");
  const money = useMoney();
  const words = useReminderWords();
  // The footer states the rule by the policy that came with this record, so it fits the dates
  // shown above it.
  const { policy, last_reminder: last, reminder_count_total, reminders_this_year } = arrears;
  return (
    <Section
      title={t("next")}
      footer={t("rule", { days: policy.interval_days, amount: money.full(policy.minimum_debt) })}
    >
      <NextReminder {...arrears} />
      <Row
        icon="history"
        title={words.last(last)}
        subtitle={inLine(
          last?.recorded_by && t("by", { name: last.recorded_by }),
          t("counts", { total: reminder_count_total, year: reminders_this_year }),
        )}
      />
    </Section>
  );
}

/**
 * Picks one of four outcomes, and the order matters: no debt comes before everything, then a
 * reminder due now, then a future date, else no row at all.
 */
function NextReminder({ debt, due, due_reason, next_due_on, as_of, last_reminder }: UnitArrears) {
  const t = useT("mobile.followUp");
  const date = useDate();
  const words = useReminderWords();
  // A balance of zero or in the owner's favour is not owed, so `due` is not even looked at.
  if (!owes(debt)) return <Row icon="reminders" title={t("nothing")} />;
  if (due) {
    // Counted up to the record's own `as_of` and not the device's clock: a reminder given on 1
    // March with `as_of` 31 March makes 30 days. Without an earlier reminder it stays undefined,
    // which picks the wording without a number.
    const passed = last_reminder ? daysBetween(last_reminder.given_on, as_of) : undefined;
    return <Row icon="reminders" title={t("dueToday")} subtitle={words.reason(due_reason, passed)} />;
  }
  // Not due and without a date, there is nothing true to announce.
  if (!next_due_on) return null;
  return (
    <Row
      icon="reminders"
      title={t("nextOn", { date: date(next_due_on) })}
      subtitle={t("inDays", { count: daysBetween(as_of, next_due_on) })}
    />
  );
}

/** What is left to pay, year by year. */
export function OwedBlock({ arrears: { open_items, debt } }: Props) {
  const t = useT("mobile.followUp");
  const money = useMoney();
  const date = useDate();
  // Returns only after the hooks, which must run in the same order on each render. The check is on
  // the items, not on the debt.
  if (!open_items.length) return null;
  return (
    <Section title={t("owed")} footer={t("owedTotal", { amount: money.full(debt) })}>
      {open_items.map((item) => (
        <Row
          key={`${item.kind}-${item.year}-${item.date}-${item.label}`}
          title={item.label}
          subtitle={t(item.kind === "STARTING_VALUE" ? "owedBefore" : "owedLine", {
            date: date(item.date),
            owed: money.full(item.owed),
            paid: money.full(item.paid),
          })}
          value={money.full(item.left)}
          valueTone="destructive"
        />
      ))}
    </Section>
  );
}

/** Cheques that will count once the bank has paid them. */
export function ChequesBlock({ arrears: { waiting_cheques } }: Props) {
  const t = useT("mobile.followUp");
  const money = useMoney();
  const date = useDate();
  // Asked once here, since a hook may not be called inside the loop below. Without this permission
  // the cheques are still listed, but pressing them does nothing.
  const seesPayments = useCan()("payments.see");
  const { openPayment } = useMoneyRecords();
  // An empty section would leave its hint about cheques standing alone.
  if (!waiting_cheques.length) return null;
  return (
    <Section title={t("cheques")} footer={t("chequesHint")}>
      {waiting_cheques.map(({ payment_id, bank, reference, received_on, cheque_date, amount }) => (
        <Row
          key={payment_id}
          icon="cheque"
          title={inLine(bank, t("chequeNumber", { number: reference || "—" }))}
          subtitle={t("chequeDates", { received: date(received_on), dated: date(cheque_date) })}
          value={money.full(amount)}
          valueTone="success"
          onPress={seesPayments ? () => openPayment(payment_id) : undefined}
          testID={`cheque-${payment_id}`}
        />
      ))}
    </Section>
  );
}

/** Papers and records that a reminder leads to. */
export function PapersBlock({ arrears: { unit, main_contact, debt } }: Props) {
  const t = useT("mobile.followUp");
  const can = useCan();
  const { record } = useMoneyRecords();
  const { openAccount, openUnit } = useUnitRecords();
  // Held by the block and not by the row, because the letter's `busy` state also sets the text
  // shown beside its row.
  const letter = useLetterPaper();
  const { id, is_active } = unit;
  // Each entry is either a move or a falsy value left by its condition. A letter needs a main
  // contact and a debt; a payment needs the permission and an active unit; account and unit need
  // their permission alone. The order here is the order on screen.
  const list = moves(
    !!main_contact &&
      owes(debt) && {
        key: "letter",
        label: t("letter"),
        icon: "print",
        // Takes the whole unit, where the other moves need just its id.
        run: () => letter.open(unit),
      },
    can("payments.record") &&
      is_active && { key: "pay", label: t("pay"), icon: "payments", run: () => record(id) },
    can("charges.see") && {
      key: "account",
      label: t("account"),
      icon: "account",
      run: () => openAccount(id),
    },
    can("units.see") && { key: "unit", label: t("unit"), icon: "units", run: () => openUnit(id) },
  );
  // Reached, for example, by someone without any of these permissions looking at a unit that owes
  // nothing.
  if (!list.length) return null;
  return (
    <Section title={t("papers")}>
      {list.map(({ key, icon, label, run }) => (
        <Row
          key={key}
          icon={icon}
          title={label}
          value={key === "letter" && letter.busy ? t("preparing") : undefined}
          ltrValue={false}
          onPress={run}
          testID={`move-${key}`}
        />
      ))}
    </Section>
  );
}
