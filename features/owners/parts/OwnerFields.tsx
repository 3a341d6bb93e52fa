/*
 * Lays out the inputs of an owner's form in four groups: identity, contact, address and note. It
 * holds no state of its own: values and changes go through the form's field function, keyed by the
 * draft's property names. The kind chosen in the first picker decides which identity fields are
 * drawn, and the other groups stay the same for both kinds.
 */
import { useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { PhoneField } from "@/shell/kits/form/fields";
import { CODE, EMAIL } from "@/shell/kits/form/inputs";
import { FieldGroup, MenuPicker, TextField } from "@/ui";
import { OWNER_PHONE_MAX, type OwnerDraft } from "../data/ownerDraft";

/** Who an owner is, and how to reach them. */
export function OwnerFields({ form: { draft, field } }: { form: FormOf<OwnerDraft> }) {
  const t = useT("mobile.setup.owner");
  // For a company, the name field changes its label and placeholder but stays bound to the same
  // name, and the contact person, ice and rc fields replace the identity card. Fields that go out
  // of view are only not drawn: nothing here empties them in the draft.
  const company = draft.kind === "COMPANY";
  // Props written after a field's spread win over those it brings, so the limits and keyboard
  // settings must stay below it. The abroad picker works with the strings none, false and true,
  // which keeps an unknown answer apart from a no. AS_TYPED may stand below the component because
  // it is read on render, when the module has already been evaluated.
  return (
    <>
      <FieldGroup title={t("identity")}>
        <MenuPicker
          label={t("kind")}
          {...field("kind")}
          options={[
            { key: "PERSON", label: t("person") },
            { key: "COMPANY", label: t("company") },
          ]}
        />
        <TextField
          label={t(company ? "companyName" : "name")}
          placeholder={t(company ? "companyPlaceholder" : "namePlaceholder")}
          {...field("name")}
          autoCapitalize="words"
          maxLength={200}
        />
        {!company && (
          <TextField
            label={t("idCard")}
            placeholder={t("idCardPlaceholder")}
            {...field("idCardNumber")}
            {...CODE}
            maxLength={20}
          />
        )}
        {company && <TextField label={t("contactPerson")} {...field("contactPerson")} maxLength={200} />}
        {company && (
          <TextField
            label={t("ice")}
            {...field("ice")}
            {...AS_TYPED}
            keyboardType="number-pad"
            maxLength={20}
          />
        )}
        {company && <TextField label={t("rc")} {...field("rcNumber")} {...AS_TYPED} maxLength={60} />}
      </FieldGroup>
      <FieldGroup title={t("contact")} footer={t("contactHelp")}>
        <PhoneField
          label={t("phone")}
          placeholder={t("phonePlaceholder")}
          {...field("phone")}
          maxLength={OWNER_PHONE_MAX}
        />
        <PhoneField label={t("secondPhone")} {...field("secondPhone")} maxLength={OWNER_PHONE_MAX} />
        <TextField
          label={t("email")}
          placeholder={t("emailPlaceholder")}
          {...field("email")}
          {...EMAIL}
          maxLength={254}
        />
      </FieldGroup>
      <FieldGroup title={t("address")}>
        <TextField label={t("addressLabel")} {...field("address")} multiline maxLength={500} />
        <MenuPicker
          label={t("abroad")}
          {...field("abroad")}
          options={[
            { key: "none", label: t("abroadUnknown") },
            { key: "false", label: t("abroadNo") },
            { key: "true", label: t("abroadYes") },
          ]}
        />
      </FieldGroup>
      <FieldGroup title={t("note")} footer={t("noteHelp")}>
        <TextField label={t("noteLabel")} {...field("note")} multiline maxLength={5000} />
      </FieldGroup>
    </>
  );
}

/** Numbers and addresses are kept as they are typed. */
const AS_TYPED = { autoCapitalize: "none", autoCorrect: false, direction: "ltr" } as const;
