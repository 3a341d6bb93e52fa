/*
 * Renders the inputs for a supplier: identity, contact, company numbers, bank and note. The fields
 * read and write one draft through the form's field helper, and this component keeps no state of
 * its own. The kind in the draft decides which of them appear, while isEmployer takes away the
 * choice of kind. Validation is not done here beyond the length limits and the keyboards of the
 * inputs.
 */
import { useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { CodeField, PhoneField } from "@/shell/kits/form/fields";
import { EMAIL } from "@/shell/kits/form/inputs";
import { FieldGroup, MenuPicker, TextField } from "@/ui";
import type { PayeeDraft } from "../data/payeeDraft";

/**
 * With isEmployer the kind picker is hidden, but the kind is not set here: the fields still follow
 * draft.kind, so whoever opens the form for an employer must start the draft with the right one.
 */
type Props = { form: FormOf<PayeeDraft>; isEmployer: boolean };

/** All that is known of a supplier. What only companies have comes back if the kind does. */
export function PayeeFields({ form: { draft, field }, isEmployer }: Props) {
  const t = useT("syndics.suppliers.form");
  // One test decides the label of the name, the footer, the contact person and the whole block of
  // company numbers. Switching to PERSON merely unmounts those inputs; nothing here clears their
  // values, which is why they reappear on switching back. Whatever sends the draft therefore has
  // to look at the kind too. In each input the limits and keyboard settings stand after the spread
  // of field(...), so they win over a prop of the same name from there.
  const isCompany = draft.kind === "COMPANY";
  return (
    <>
      <FieldGroup title={t("blocks.identity")} footer={isCompany ? undefined : t("kind.toPerson")}>
        {!isEmployer && (
          <MenuPicker
            label={t("kind.label")}
            {...field("kind")}
            options={[
              { key: "COMPANY", label: t("kind.COMPANY"), icon: "corporate" },
              { key: "PERSON", label: t("kind.PERSON"), icon: "person" },
            ]}
          />
        )}
        <TextField
          label={t(isCompany ? "name.company" : "name.person")}
          placeholder={t("name.placeholder")}
          {...field("name")}
          maxLength={150}
        />
        {isCompany && (
          <TextField
            label={t("contactName")}
            supporting={t("contactNameHelp")}
            {...field("contactName")}
            maxLength={150}
          />
        )}
      </FieldGroup>
      <FieldGroup title={t("blocks.contact")}>
        <PhoneField label={t("phone")} {...field("phone")} />
        <PhoneField label={t("phoneSecondary")} {...field("phoneSecondary")} />
        <TextField
          label={t("email")}
          placeholder={t("placeholders.email")}
          {...field("email")}
          {...EMAIL}
          maxLength={254}
        />
        <TextField
          label={t("address")}
          placeholder={t("addressPlaceholder")}
          {...field("address")}
          maxLength={300}
        />
        <TextField label={t("city")} placeholder={t("placeholders.city")} {...field("city")} maxLength={80} />
      </FieldGroup>
      {isCompany && (
        <FieldGroup title={t("blocks.ids")} footer={t("blocks.idsHelp")}>
          <CodeField label={t("ice")} {...field("ice")} keyboardType="number-pad" maxLength={20} />
          <TextField label={t("rc")} placeholder={t("placeholders.rc")} {...field("rc")} maxLength={30} />
          <CodeField label={t("taxId")} {...field("taxId")} maxLength={20} />
        </FieldGroup>
      )}
      <FieldGroup title={t("blocks.bank")} footer={t("blocks.bankHelp")}>
        <TextField
          label={t("bankName")}
          placeholder={t("placeholders.bank")}
          {...field("bankName")}
          maxLength={100}
        />
        <CodeField label={t("rib")} {...field("rib")} keyboardType="number-pad" maxLength={30} />
      </FieldGroup>
      <FieldGroup title={t("blocks.note")} footer={t("blocks.noteHelp")}>
        <TextField label={t("note")} {...field("note")} maxLength={2000} multiline />
      </FieldGroup>
    </>
  );
}
