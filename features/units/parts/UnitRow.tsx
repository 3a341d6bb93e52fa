/*
 * Draws a unit in a list and provides what can be done from its row. The list calls
 * useUnitRowMoves once and passes each unit to the function it returns, then gives the resulting
 * open and actions to UnitRow. The row shows the contact's name, a line of details, and either the
 * balance or the yearly amount.
 */
import { balanceState, unsigned } from "@/core/format";
import { inLine, useMoney, useT } from "@/core/messages";
import { useContact, useMoneyRecords, useUnitRecords } from "@/shell/addresses";
import { type Move, MoveRow, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { Avatar } from "@/ui";
import type { UnitListItem } from "../data/unitRows";

/** What can be done with a unit from its row. A list asks once, not in each of its rows. */
export function useUnitRowMoves() {
  const t = useT("mobile.units");
  const can = useCan();
  const mayRecord = can("payments.record");
  const { openUnit, openAccount } = useUnitRecords();
  // Who keeps the accounts may have no access to the units themselves.
  const open = can("units.see") ? openUnit : openAccount;
  const { record } = useMoneyRecords();
  const { call } = useContact();
  // The order matters, because UnitRow uses the first action for the swipe. An active unit swipes
  // to payment for those who may record one; a switched-off unit with a phone number swipes to the
  // call.
  return ({ id, isActive, contactPhone }: UnitListItem) => ({
    open: () => open(id),
    actions: moves(
      mayRecord &&
        isActive && { key: "pay", label: t("pay"), icon: "cash", tone: "brand", run: () => record(id) },
      !!contactPhone && {
        key: "call",
        label: t("call"),
        icon: "call",
        tone: "success",
        run: () => call(contactPhone),
      },
    ),
  });
}

type Props = { unit: UnitListItem; open: () => void; actions: readonly Move[] };

export function UnitRow({ unit, open, actions }: Props) {
  const t = useT("mobile.units");
  // A unit without a contact still gets a title, as the reference stands in the avatar.
  const title = unit.contactName ?? t("noContact");
  const standing = useStanding()(unit);
  const subtitle = inLine(
    unit.type,
    unit.floor && t("floor", { floor: unit.floor }),
    !unit.isActive && t("switchedOff"),
  );
  return (
    <MoveRow
      leading={<Avatar name={unit.reference} text={unit.reference} size={40} />}
      title={title}
      subtitle={subtitle}
      {...standing}
      accessibilityLabel={[unit.reference, title, subtitle, standing.valueNote, standing.value]
        .filter(Boolean)
        .join(", ")}
      onPress={open}
      menuTitle={unit.reference}
      list={[{ key: "open", label: t("open"), icon: "units", run: open }, ...actions]}
      swipe={actions[0]}
      testID={`unit-${unit.reference}`}
    />
  );
}

/**
 * Every field is optional because the object is spread straight onto the row: an empty one leaves
 * the value side blank.
 */
type Standing = {
  value?: string;
  valueNote?: string;
  valueTone?: "default" | "secondary" | "destructive";
  ltrValue?: boolean;
};

/** What a unit owes, or what it pays a year for those who don't see the accounts. */
function useStanding() {
  const t = useT("mobile.units");
  const money = useMoney();
  return ({ balance, yearAmount }: UnitListItem): Standing => {
    // Null is not zero: it means there is no balance to show, so the yearly amount takes its
    // place, or nothing if that is null too.
    if (balance === null)
      return yearAmount === null ? {} : { value: money.full(yearAmount), valueNote: t("perYear") };
    const state = balanceState(balance);
    // The value is words here and not a figure, so it must not be forced left to right.
    if (state === "zero") return { value: t("upToDate"), ltrValue: false };
    const valueTone = state === "owes" ? "destructive" : "default";
    // The sign is dropped because the note already names the side: 250 owed and 250 in advance
    // show the same figure, and differ in note and tone.
    return { value: money.full(unsigned(balance)), valueNote: t(state), valueTone };
  };
}
