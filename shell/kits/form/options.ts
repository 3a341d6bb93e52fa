import type { Named } from "@/core/api";

/** Another record as an option of a menu. */
export const optionOf = ({ id, name }: Named) => ({ key: id, label: name });

/** What there is to choose from, then what that lacks: one just made, or one that is no longer offered to others. */
export function choicesWith<Choice extends Named>(
  listed: readonly Choice[],
  ...others: readonly (Choice | null | undefined)[]
): Choice[] {
  const choices = new Map(listed.map((choice) => [choice.id, choice]));
  for (const other of others) if (other && !choices.has(other.id)) choices.set(other.id, other);
  return [...choices.values()];
}
