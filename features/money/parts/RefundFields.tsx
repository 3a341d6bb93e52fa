/*
 * Holds the two halves of the refund form, both working on the same draft. RefundUnit sends the
 * user to another screen to pick the unit and can copy its advance into the amount; RefundMoney
 * takes the amount, date, method and reference. What one half changes through the form, the other
 * shows through its fields.
 */
import { useRouter } from "expo-router";
import { balanceState, type DecimalString } from "@/core/format";
import { useMoney, useT } from "@/core/messages";
import { correctionsHref } from "@/shell/addresses";
import type { FormOf } from "@/shell/kits/form";
import { AmountField, CodeField } from "@/shell/kits/form/fields";
import { useToday } from "@/shell/me";
import { DateField, FieldGroup, MenuPicker, PickerField, Row, Section } from "@/ui";
import type { RefundDraft } from "../data/refundDraft";

type Props = { form: FormOf<RefundDraft> };

/** Whose advance it is, and how much of it there is. */
export function RefundUnit({ form, advance }: Props & { advance?: DecimalString }) {
  const t = useT("mobile.corrections.refundForm");
  const router = useRouter();
  const money = useMoney();
  const { unit } = form.draft;
  // The advance is text, so "0.00" still opens the section; only undefined or an empty string
  // hides it. The row that fills in the whole amount needs a balance state of "advance", and any
  // other state gets a plain notice instead.
  return (
    <>
      <FieldGroup footer={t("unitHelp")}>
        <PickerField
          label={t("unit")}
          placeholder={t("unitPlaceholder")}
          {...form.field("unit")}
          supporting={unit?.name ?? undefined}
          onPress={() => router.push(correctionsHref("/corrections/unit"))}
        />
      </FieldGroup>
      {advance && (
        <Section>
          <Row icon="wallet" title={t("advance")} value={money.full(advance)} valueTone="brand" />
          {balanceState(advance) === "advance" ? (
            <Row
              icon="doneAll"
              title={t("all")}
              onPress={() => form.change({ amount: money.figure(advance) })}
              testID="refund-all"
            />
          ) : (
            <Row icon="info" title={t("noAdvance")} />
          )}
        </Section>
      )}
    </>
  );
}

/** Money leaves the residence through the bank. */
export function RefundMoney({ form }: Props) {
  const t = useT("mobile.corrections.refundForm");
  const today = useToday();
  // The method decides the label of the reference and is also that field's key, so a change of
  // method mounts a fresh field. Picking the current method again changes nothing and keeps the
  // reference already typed.
  const { method } = form.draft;
  return (
    <FieldGroup footer={t("methodHelp")}>
      <AmountField label={t("amount")} {...form.field("amount")} />
      <DateField label={t("date")} {...form.field("refundedOn")} max={today} />
      <MenuPicker
        label={t("method")}
        {...form.field("method")}
        options={[
          { key: "TRANSFER", label: t("transfer"), icon: "transfer" },
          { key: "CHEQUE", label: t("cheque"), icon: "cheque" },
        ]}
        // The number of a cheque says nothing about a transfer.
        onChange={(chosen) => chosen !== method && form.change({ method: chosen, reference: "" })}
      />
      <CodeField
        key={method}
        label={t(method === "CHEQUE" ? "chequeNumber" : "transferReference")}
        {...form.field("reference")}
        maxLength={40}
      />
    </FieldGroup>
  );
}
