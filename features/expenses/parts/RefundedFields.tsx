/*
 * Settles which supplier and which expense a refund belongs to. Opened from an expense, the form
 * shows both as fixed rows; otherwise the supplier is picked on another screen and one of their
 * payments from a menu. The draft carries the choice between these steps, and a new supplier
 * resets the expense. Both ways share one wording for the title of an expense.
 */
import { useRouter } from "expo-router";
import { useDate, useMoney, useT } from "@/core/messages";
import { correctionsHref } from "@/shell/addresses";
import type { FormOf } from "@/shell/kits/form";
import { useOnPicked } from "@/shell/kits/form/picks";
import { FailedRow } from "@/shell/kits/read";
import { FieldGroup, MenuPicker, PickerField, Row, Section } from "@/ui";
import { type Expense, isCancelled } from "../data/expenses";
import { usePayeePayments } from "../data/payees";
import { isTied, NO_EXPENSE, type SupplierRefundDraft } from "../data/supplierRefundDraft";

type Props = { form: FormOf<SupplierRefundDraft> };

/** Which supplier gave money back, and for which expense. */
export function RefundedFields({ form, refunded }: Props & { refunded?: Expense }) {
  // With a given expense the form is not passed on, so nothing in this part writes to the draft;
  // the payee and expense must already be in it.
  return refunded ? <Fixed expense={refunded} /> : <Chosen form={form} />;
}

/**
 * Gives back a function instead of a text, so that ExpenseField can title each payment inside a
 * map, where a hook could not be called.
 */
function useExpenseTitle() {
  const t = useT("mobile.corrections.supplierRefundForm");
  const money = useMoney();
  const date = useDate();
  return (amount: string, day: string) =>
    t("onExpense", { amount: money.full(amount), date: date(day, "long") });
}

/** The form was opened from the expense. */
function Fixed({ expense: { payee, amount, paid_on, category } }: { expense: Expense }) {
  // The payee can be missing on an expense, hence the dash in the first row.
  const t = useT("mobile.corrections.supplierRefundForm");
  const titleOf = useExpenseTitle();
  return (
    <Section footer={t("expenseHelp")}>
      <Row icon="construction" title={payee?.name ?? "—"} />
      <Row icon="expense" title={titleOf(amount, paid_on)} subtitle={category.name} />
    </Section>
  );
}

function Chosen({ form: { draft, change, field } }: Props) {
  const t = useT("mobile.corrections.supplierRefundForm");
  const router = useRouter();
  // The expense is reset together with the payee, since the one chosen before belongs to another
  // supplier. Without this the draft could pair supplier B with an expense of supplier A.
  useOnPicked("payee", (payee) => change({ payee, expense: NO_EXPENSE }));
  return (
    <FieldGroup title={t("who")} footer={isTied(draft) ? t("expenseHelp") : undefined}>
      <PickerField
        label={t("payee")}
        placeholder={t("payeePlaceholder")}
        {...field("payee")}
        onPress={() => router.push(correctionsHref("/corrections/payee"))}
      />
      {draft.payee && <ExpenseField payeeId={draft.payee.id} {...field("expense")} />}
    </FieldGroup>
  );
}

/**
 * What field("expense") spreads into the component, plus the payee; the value is an expense id or
 * NO_EXPENSE.
 */
type FieldProps = {
  payeeId: string;
  name: string;
  value: string;
  onChange: (expense: string) => void;
  error?: string;
  testID: string;
};

/** The supplier's latest expenses that still stand. */
function ExpenseField({ payeeId, ...field }: FieldProps) {
  const t = useT("mobile.corrections.supplierRefundForm");
  const titleOf = useExpenseTitle();
  // Mounted only once the draft has a payee, so there is an id to read by.
  const { data, error, refetch } = usePayeePayments(payeeId);
  // An error replaces the menu only while there is no data. If a later read fails, the payments
  // already loaded stay available.
  if (!data && error) return <FailedRow error={error} onRetry={() => void refetch()} />;
  // Cancelled payments are left out: of three with one cancelled, the menu offers two, plus the
  // entry for no expense. While loading, the list is empty and that entry stands alone.
  const standing = data?.results.filter((paid) => !isCancelled(paid)) ?? [];
  return (
    <MenuPicker
      label={t("expense")}
      {...field}
      options={[
        { key: NO_EXPENSE, label: t("noExpense") },
        ...standing.map(({ id, amount, date }) => ({ key: id, label: titleOf(amount, date) })),
      ]}
    />
  );
}
