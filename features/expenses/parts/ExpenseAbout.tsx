/*
 * Shows read-only context above a new expense: the repair it pays for, the expense it replaces and
 * the collection it belongs to. Each section depends on its own prop alone, so several can show
 * together, or none. Nothing here touches the form.
 */
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { Row, Section } from "@/ui";
import { type Expense, paidName } from "../data/expenses";

type Props = {
  repair?: { title: string };
  replaces?: Expense;
  collection?: { name: string } | null;
};

/** What the new expense is for, or in the place of. */
export function ExpenseAbout({ repair, replaces, collection }: Props) {
  // Two sets of messages are needed, because the repair section takes its words from the form and
  // the other two from those for recording again.
  const t = useT("mobile.expenseForm");
  const again = useT("mobile.corrections.again");
  const money = useMoney();
  const date = useDate();
  return (
    <>
      {repair && (
        <Section title={t("repair")} footer={t("repairHelp")}>
          <Row icon="repair" title={repair.title} />
        </Section>
      )}
      {replaces && (
        <Section title={again("replaces")} footer={again("replacesHelp")}>
          <Row
            icon="cancel"
            title={money.full(replaces.amount)}
            subtitle={inLine(paidName(replaces), date(replaces.paid_on, "long"))}
          />
        </Section>
      )}
      {collection && (
        <Section title={again("collection")} footer={again("collectionHelp")}>
          <Row icon="contribution" title={collection.name} />
        </Section>
      )}
    </>
  );
}
