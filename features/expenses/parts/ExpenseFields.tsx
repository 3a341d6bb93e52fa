/*
 * Renders the main inputs of the expense form, all bound to one shared draft through the form's
 * field helper. Amount, category and payee come first, then Payment adds the date, method and
 * reference. Category and payee are picked on screens of their own and come back through
 * useOnPicked. The method steers the rest: it sets the label of the reference and the help text,
 * and cash also brings in the sum that is left.
 */
import { useRouter } from "expo-router";
import { isNegative } from "@/core/format/amounts";
import { useMoney, useT } from "@/core/messages";
import { FORMS_CATEGORY, sheetHref } from "@/shell/addresses";
import type { FormOf } from "@/shell/kits/form";
import { AmountField, CodeField } from "@/shell/kits/form/fields";
import { useOnPicked } from "@/shell/kits/form/picks";
import { useToday } from "@/shell/me";
import { DateField, FieldGroup, MenuPicker, PickerField, Row, Section } from "@/ui";
import { type ExpenseDraft, withMethod } from "../data/expenseDraft";
import { useSmallCash } from "../data/smallCash";

type Props = { form: FormOf<ExpenseDraft> };

/** How much was paid, for what, to whom and how. */
export function ExpenseFields({ form }: Props) {
  const t = useT("mobile.expenseForm");
  const router = useRouter();
  const { draft, change, field } = form;
  // The pickers below only push a route. The choice made there arrives in these two handlers,
  // which must stay mounted with the form and write to the same draft keys that the picker fields
  // show.
  useOnPicked("category", (category) => change({ category }));
  useOnPicked("payee", (payee) => change({ payee }));
  return (
    <>
      <FieldGroup>
        <AmountField label={t("amount")} {...field("amount")} />
        <PickerField
          label={t("category")}
          placeholder={t("categoryPlaceholder")}
          {...field("category")}
          onPress={() => router.push(FORMS_CATEGORY)}
        />
        <PickerField
          label={t("payee")}
          placeholder={t("payeePlaceholder")}
          {...field("payee")}
          supporting={draft.payee?.kind === "WORKER" ? t("worker") : undefined}
          onPress={() => router.push(sheetHref("/forms/payee", { workers: "1" }))}
        />
      </FieldGroup>
      <Payment form={form} />
    </>
  );
}

/**
 * The order here is the order of the menu, and the first entry is also the fallback in Payment.
 * Label and reference are message keys, and "as const" keeps them literal so that they can be
 * checked against the messages.
 */
const METHODS = [
  { key: "TRANSFER", icon: "transfer", label: "transfer", reference: "transferReference" },
  { key: "CHEQUE", icon: "chequePaper", label: "cheque", reference: "chequeNumber" },
  { key: "CASH", icon: "wallet", label: "cash", reference: "cashReference" },
] as const;

/**
 * A change of method goes through withMethod on the latest draft, not on the one of this render.
 * The reference field is keyed by the method, so going from TRANSFER to CHEQUE mounts a new input
 * instead of relabelling the old one.
 */
function Payment({ form }: Props) {
  const t = useT("mobile.expenseForm");
  const words = useT("syndics.expenses.form");
  const today = useToday();
  const { draft, field } = form;
  const inCash = draft.method === "CASH";
  // A method that matches no entry falls back to the transfer, so there is a reference label to
  // show in every case.
  const chosen = METHODS.find(({ key }) => key === draft.method) ?? METHODS[0];
  return (
    <>
      <FieldGroup>
        {/* Filled in already, and sent so: in sight even on a low screen. */}
        <DateField label={t("paidOn")} {...field("paidOn")} max={today} />
        <MenuPicker
          label={t("method")}
          {...field("method")}
          options={METHODS.map(({ key, icon, label }) => ({ key, icon, label: words(label) }))}
          onChange={(method) => form.set((now) => withMethod(now, method))}
        />
      </FieldGroup>
      {inCash && <CashLeft />}
      <FieldGroup footer={t(inCash ? "cashHelp" : "methodHelp")}>
        <CodeField
          key={draft.method}
          label={words(chosen.reference)}
          {...field("reference")}
          maxLength={60}
        />
      </FieldGroup>
    </>
  );
}

/**
 * Mounted for cash alone, so this component asks for the small cash only then. Until there is data
 * it renders nothing, and a failed read leaves the form usable without the row. A sum below zero
 * is shown in the destructive tone.
 */
function CashLeft() {
  const t = useT("mobile.expenseForm");
  const money = useMoney();
  const { data } = useSmallCash();
  if (!data) return null;
  return (
    <Section>
      <Row
        icon="wallet"
        title={t("leftNow")}
        value={money.full(data.left)}
        valueTone={isNegative(data.left) ? "destructive" : "default"}
      />
    </Section>
  );
}
