/*
 * Draws a unit as a row to pick, with its reference in the avatar and its contact as the title.
 * The accessibility label repeats these in reading order, with empty parts filtered out.
 */
import { balanceState, unsigned } from "@/core/format";
import { useMoney, useT } from "@/core/messages";
import { Avatar, Row } from "@/ui";
import type { UnitListItem } from "../data/unitRows";

/** A unit to be picked, told by its owner as much as by its reference. */
export function UnitChoiceRow({ unit, onPress }: { unit: UnitListItem; onPress: () => void }) {
  const t = useT("mobile.units");
  const money = useMoney();
  const { reference, contactName, type, balance } = unit;
  const title = contactName ?? t("noContact");
  // An amount appears just for a unit that owes. A null balance, zero or an advance leaves owed
  // undefined, and the note beside it goes too.
  const owed =
    balance !== null && balanceState(balance) === "owes" ? money.full(unsigned(balance)) : undefined;
  return (
    <Row
      leading={<Avatar name={reference} text={reference} size={40} />}
      title={title}
      subtitle={type}
      value={owed}
      valueTone="destructive"
      valueNote={owed && t("owes")}
      accessibilityLabel={[reference, title, type, owed && t("owes"), owed].filter(Boolean).join(", ")}
      onPress={onPress}
      testID={`unit-${reference}`}
    />
  );
}
