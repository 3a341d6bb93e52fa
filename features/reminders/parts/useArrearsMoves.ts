/*
 * Builds what can be done with a unit that owes. The hook collects wording, permissions and
 * addresses once and returns a plain function that turns a row into its open action, its swipe and
 * its menu. That function calls no hooks, so a list may run it for each row.
 */
import { useT } from "@/core/messages";
import { useContact, useMoneyRecords, useReminderActions, useUnitRecords } from "@/shell/addresses";
import { type Move, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import type { ArrearsRow } from "../data/arrears";
import { useLetterPaper } from "./useLetterPaper";

/** What can be done with a unit that owes. A list asks once, not in each of its rows. */
export function useArrearsMoves() {
  const t = useT("mobile.reminders");
  const can = useCan();
  const { openFollowUp, record } = useReminderActions();
  const { record: pay } = useMoneyRecords();
  const { openAccount } = useUnitRecords();
  const { call, whatsapp } = useContact();
  const letter = useLetterPaper();
  // Settled before any row is seen, so rows differ only by their contact, their phone and whether
  // the unit is active.
  const [mayRecord, mayPay, seesAccounts] = [
    can("reminders.record"),
    can("payments.record"),
    can("charges.see"),
  ];

  return ({ unit, main_contact }: ArrearsRow) => {
    const { id } = unit;
    const phone = main_contact?.phone;
    const open = () => openFollowUp(id);
    // The double negation turns a missing phone into false, which the type accepts, where
    // undefined would be refused.
    const calls: Move | false = !!phone && {
      key: "call",
      label: t("call"),
      icon: "call",
      run: () => call(phone),
    };
    // Used twice: unchanged in the menu, and under another label as the swipe when there is no
    // phone. With neither phone nor permission the swipe is false.
    const records: Move | false = mayRecord && {
      key: "record",
      label: t("record"),
      icon: "success",
      run: () => record(id),
    };
    return {
      open,
      /** What a thumb does most: call whoever can be called, else note what was done. */
      swipe: calls || (records && { ...records, label: t("done") }),
      list: moves(
        { key: "open", label: t("openFollowUp"), icon: "timeline", run: open },
        calls,
        !!phone && {
          key: "whatsapp",
          label: t("whatsapp"),
          icon: "whatsapp",
          run: () => whatsapp(phone),
        },
        records,
        !!main_contact && {
          key: "letter",
          label: t("letter"),
          icon: "print",
          // The whole unit is passed, since the letter's titles need its reference besides the id.
          // A contact without a phone is enough for a letter.
          run: () => letter.open(unit),
        },
        mayPay && unit.is_active && { key: "pay", label: t("pay"), icon: "payments", run: () => pay(id) },
        seesAccounts && {
          key: "account",
          label: t("account"),
          icon: "account",
          run: () => openAccount(id),
        },
      ),
    };
  };
}

/**
 * The inner ReturnType is the function for one row, the outer one what that function returns.
 */
export type ArrearsMoves = ReturnType<ReturnType<typeof useArrearsMoves>>;
