/*
 * Turns one expense of a list into a row with the payee as title, category, method and long date
 * below, and the amount at the side. The press is left to the parent, so the row itself knows no
 * route.
 */
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useMethodWord } from "@/shell/kits/paymentMethods";
import { Row } from "@/ui";
import { type ExpenseListItem, isCancelled, paidName } from "../data/expenses";

type Props = { expense: ExpenseListItem; onPress: () => void };

/** An expense in a list: who was paid, for what, how and when. */
export function ExpenseListRow({ expense, onPress }: Props) {
  const t = useT("mobile.expenses");
  const money = useMoney();
  const date = useDate();
  const methodWord = useMethodWord();
  const { id, category, method, paid_on, amount } = expense;
  // A cancelled expense keeps its place and its amount; the paler tone and the note tell it apart.
  const cancelled = isCancelled(expense);
  return (
    <Row
      title={paidName(expense) ?? "—"}
      subtitle={inLine(category.name, methodWord(method), date(paid_on, "long"))}
      value={money.full(amount)}
      valueTone={cancelled ? "secondary" : "default"}
      valueNote={cancelled ? t("cancelled") : undefined}
      onPress={onPress}
      testID={`expense-${id}`}
    />
  );
}
