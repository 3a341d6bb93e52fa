/*
 * Collects the amount, day and method of money that a supplier gave back. The method decides the
 * label of the reference, and changing it also empties that reference in the draft. The latest day
 * that can be picked is today.
 */
import { useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { AmountField, CodeField } from "@/shell/kits/form/fields";
import { useToday } from "@/shell/me";
import { DateField, FieldGroup, MenuPicker } from "@/ui";
import type { SupplierRefundDraft } from "../data/supplierRefundDraft";

/** How much came back, when and how. */
export function RefundMoney({ form: { draft, change, field } }: { form: FormOf<SupplierRefundDraft> }) {
  const t = useT("mobile.corrections.supplierRefundForm");
  const today = useToday();
  // Picking the method already set does nothing, so a typed reference survives. Going from CHEQUE
  // to TRANSFER writes the method and an empty reference in one change, and the key then mounts a
  // new input.
  const { method } = draft;
  return (
    <FieldGroup title={t("money")} footer={t("methodHelp")}>
      <AmountField label={t("amount")} {...field("amount")} />
      <DateField label={t("receivedOn")} {...field("receivedOn")} max={today} />
      <MenuPicker
        label={t("method")}
        {...field("method")}
        options={[
          { key: "TRANSFER", label: t("transfer"), icon: "transfer" },
          { key: "CHEQUE", label: t("cheque"), icon: "cheque" },
        ]}
        // The number of a cheque says nothing about a transfer.
        onChange={(chosen) => chosen !== method && change({ method: chosen, reference: "" })}
      />
      <CodeField
        key={method}
        label={t(method === "CHEQUE" ? "chequeNumber" : "transferReference")}
        {...field("reference")}
        maxLength={60}
      />
    </FieldGroup>
  );
}
