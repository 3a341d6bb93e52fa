/*
 * Draws one list row for a unit type, showing its name, its unit count, a coming change and the
 * yearly amount. A press leads either to the type's own screen or straight to the amount form,
 * depending on whether the amount is missing and this user may set it. The menu joins a local open
 * move with the moves from useTypeMoves, called here without its optional arguments.
 */
import { useRouter } from "expo-router";
import { inLine, useMoney, useT } from "@/core/messages";
import { amountFormHref, unitTypeHref } from "@/shell/addresses";
import { useCounted } from "@/shell/kits/list/total";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { type UnitTypeRecord, useMaySetAmount } from "../data/unitTypes";
import { useTypeMoves } from "./useTypeMoves";

/** A type of units with what it pays a year. Where that is still missing, a press asks for it. */
export function UnitTypeRow({ type }: { type: UnitTypeRecord }) {
  const t = useT("mobile.setup.buildings");
  const setAmountWord = useT("syndics.unitTypes")("setAmount");
  const money = useMoney();
  const counted = useCounted();
  const router = useRouter();
  const maySetAmount = useMaySetAmount();
  const { setAmount, change } = useTypeMoves();
  const { id, display_name, is_active, unit_count, amount_this_year: amount, next_change } = type;
  // An inactive type, or a user who may not set amounts, gets no prompt even when the amount is
  // null; a press then opens the type.
  const needsAmount = amount === null && is_active && maySetAmount;
  // With a null amount and no prompt this is false, and spreading false into the row adds no
  // props.
  const value =
    amount === null
      ? needsAmount && { value: setAmountWord, valueTone: "brand" as const, ltrValue: false }
      : { value: money.full(amount), valueNote: t("perYear") };
  const open = () => router.push(unitTypeHref(id));
  return (
    <MoveRow
      icon="tag"
      title={display_name}
      subtitle={inLine(
        counted(unit_count, t("units", { count: unit_count })),
        !!next_change?.amount &&
          t("nextChange", { year: String(next_change.from_year), amount: money.full(next_change.amount) }),
      )}
      {...value}
      onPress={needsAmount ? () => router.push(amountFormHref(id)) : open}
      menuTitle={display_name}
      list={moves(
        { key: "open", label: t("open"), icon: "tag", run: open },
        setAmount(type),
        ...change(type),
      )}
      button={needsAmount}
      testID={`type-${id}`}
    />
  );
}
