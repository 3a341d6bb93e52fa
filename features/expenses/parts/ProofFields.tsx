/*
 * Lists the papers attached to a new expense and, when it replaces one with proofs, offers to
 * carry those over. The uploads live outside the form draft, which holds just the switch.
 */
import { useT } from "@/core/messages";
import { type Uploads, useUploadRows } from "@/shell/files";
import type { FormOf } from "@/shell/kits/form";
import { FieldError, Section, SwitchRow } from "@/ui";
import type { ExpenseDraft } from "../data/expenseDraft";
import { EXPENSE_PAPERS_MAX } from "../data/expenses";

type Props = {
  form: FormOf<ExpenseDraft>;
  proofs: Uploads;
  /** How many proofs the cancelled expense has. */
  carriable: number;
};

/** The invoice or the receipt. */
export function ProofFields({ form, proofs, carriable }: Props) {
  const t = useT("mobile.expenseForm");
  const again = useT("mobile.corrections.again");
  const rows = useUploadRows();
  // Read once for both branches: with nothing to carry there is no switch, yet an error on this
  // field must still appear, so FieldError shows it under the same name.
  const carries = form.field("carriesProofs");
  return (
    <Section title={t("papers")} footer={t(form.draft.method === "CASH" ? "papersHelpCash" : "papersHelp")}>
      {rows(proofs, { max: EXPENSE_PAPERS_MAX })}
      {carriable > 0 ? (
        <SwitchRow label={again("carry", { count: carriable })} {...carries} />
      ) : (
        <FieldError name={carries.name} error={carries.error} />
      )}
    </Section>
  );
}
