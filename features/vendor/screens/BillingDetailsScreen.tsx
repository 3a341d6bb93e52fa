/*
 * Edits the details that invoices are made out to, for those whose access allows it, and shows
 * them locked to others together with the reason. The gate waits for both the details and the
 * user's record, since the form needs the one for its draft and the other for its access. While
 * the user types, the draft is compared with the present details, and that difference decides
 * whether the form is dirty, whether it can be saved, and what is sent.
 */
import type { ComponentProps } from "react";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { PhoneField } from "@/shell/kits/form/fields";
import { EMAIL } from "@/shell/kits/form/inputs";
import { given, together } from "@/shell/kits/read";
import { type MeRecord, useMe } from "@/shell/me";
import { refreshBilling } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import {
  BILLING_MAX,
  type BillingDetails,
  type BillingField,
  billingAccess,
  billingChanges,
  billingDraftOf,
  billingIssues,
  useBillingDetails,
} from "../data/billing";

/** Whom the vendor's invoices are made out to. */
export function BillingDetailsScreen() {
  const title = useT("mobile.subscription.billing")("formTitle");
  return (
    <FormGate title={title} read={together(useBillingDetails(), given(useMe()))} notFound={title}>
      {([details, me]) => <BillingForm details={details} me={me} />}
    </FormGate>
  );
}

function BillingForm({ details, me }: { details: BillingDetails; me: MeRecord }) {
  const t = useT("mobile.subscription.billing");
  // Three outcomes matter here: "change" opens the fields, "support" locks them with its own
  // explanation, and whatever else comes back locks them with the one about administrators.
  const access = billingAccess(me);
  const isOpen = access === "change";
  const edit = useDraft(billingDraftOf(details), {
    edits: true,
    groups: [["legal_name", "ice", "tax_id"]],
  });
  const { draft, now } = edit;
  // Compared with now, which the draft hook hands back, and not with the details prop. A field put
  // back to its present value can thus drop out of the changes again.
  const changes = billingChanges(now, draft);
  // With no keys the form is neither dirty nor savable. One changed field gives one key, which is
  // enough for both.
  const isChanged = Object.keys(changes).length > 0;
  // The issues are a list of field names turned into a record: a list holding legal_name becomes
  // one entry, legal_name with the text for required.
  const form = useForm(edit, {
    issues: Object.fromEntries(billingIssues(draft).map((field) => [field, t("required")])),
    body: () => changes,
    // A patch with the changes alone, so the request doesn't write back fields the user left as
    // they were.
    send: (body, idempotencyKey) => api.patch("/subscription/billing-details/", { body, idempotencyKey }),
    refresh: refreshBilling,
    notice: () => t("saved"),
  });
  // The order of the spreads counts. What a caller passes as input comes after the common props
  // and wins over them, while testID comes last and can't be replaced.
  const field = (name: BillingField, input: Partial<ComponentProps<typeof TextField>> = {}) => (
    <TextField
      label={t(`field.${name}`)}
      {...form.field(name)}
      maxLength={BILLING_MAX[name]}
      editable={isOpen}
      {...input}
      testID={`billing-${name}`}
    />
  );
  return (
    <FormPage
      title={t("formTitle")}
      form={{ ...form, dirty: isChanged }}
      submit={t("save")}
      disabled={!isOpen || !isChanged}
      hint={
        isOpen ? undefined : { tone: "warning", lines: [t(access === "support" ? "support" : "adminMust")] }
      }
      testID="billing-details"
    >
      <FieldGroup title={t("identity")} footer={t("intro")}>
        {field("legal_name", { supporting: t("legalNameHelp") })}
        {field("ice", { supporting: t("iceHelp"), keyboardType: "number-pad", direction: "ltr" })}
        {field("tax_id", { supporting: t("optional"), direction: "ltr" })}
      </FieldGroup>
      <FieldGroup title={t("address")} footer={t("audit")}>
        {field("billing_address", { multiline: true })}
        {field("billing_email", EMAIL)}
        <PhoneField
          label={t("field.billing_phone")}
          {...form.field("billing_phone")}
          maxLength={BILLING_MAX.billing_phone}
          supporting={t("optional")}
          editable={isOpen}
          testID="billing-billing_phone"
        />
      </FieldGroup>
    </FormPage>
  );
}
