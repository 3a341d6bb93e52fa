import type { DecimalString } from "@/core/format";
import { compare, typedAmount } from "@/core/format/amounts";
import { yearlyAmountOf } from "@/features/units/data/amounts";
import type { UnitTypeAmounts, UnitTypeRecord } from "./unitTypes";

/** What the form of a unit type holds, as typed. */
export interface TypeDraft {
  name: string;
  nameAr: string;
  amount: string;
}

/** A type as it stands, with the amount that its form may still change. */
export interface EditedType {
  type: UnitTypeRecord;
  /** The first year that no account was charged for. */
  year: number;
  amount: DecimalString | null;
}

/** `waits`: the residence hasn't started, so its current year is still open. */
export const editedType = (type: UnitTypeRecord, amounts: UnitTypeAmounts, waits: boolean): EditedType => ({
  type,
  year: amounts.current_year + (waits ? 0 : 1),
  amount: waits ? amounts.amount_this_year : amounts.amount_next_year,
});

export const typeDraftOf = (edited: EditedType | null): TypeDraft => ({
  name: edited?.type.name ?? "",
  nameAr: edited?.type.name_ar ?? "",
  amount: edited?.amount ? typedAmount(edited.amount) : "",
});

/** A new type needs an amount. One that has none yet may stay without; one that has an amount keeps having one. */
export function typeAmountWrong(edited: EditedType | null, text: string): boolean {
  if (!text.trim()) return !edited || edited.amount !== null;
  return yearlyAmountOf(text) === null;
}

export interface UnitTypeBody {
  name: string;
  name_ar: string;
  default_amount?: DecimalString;
}

/** The amount goes along where it is new: saved again, it would become a decision for its year. */
export function typeBody(
  { name, nameAr, amount }: TypeDraft,
  edited: EditedType | null,
  maySet: boolean,
): UnitTypeBody {
  const typedAmount = yearlyAmountOf(amount);
  const isKept = !!typedAmount && !!edited?.amount && compare(typedAmount, edited.amount) === 0;
  const isNew = typedAmount !== null && !isKept && (!edited || maySet);
  return { name: name.trim(), name_ar: nameAr.trim(), default_amount: isNew ? typedAmount : undefined };
}
