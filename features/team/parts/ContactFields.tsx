/*
 * Lays out the name, e-mail, phone and language fields for a `ContactDraft` that the caller's form
 * owns. Each field takes its props from `form.field` under the draft's own key, so values and
 * changes pass straight between input and form.
 */
import { useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { PhoneField } from "@/shell/kits/form/fields";
import { EMAIL } from "@/shell/kits/form/inputs";
import { FieldGroup, MenuPicker, TextField } from "@/ui";
import type { ContactDraft } from "../data/member";

type Props = {
  /**
   * Asks for `field` alone, so this component can neither send nor check the form; that stays with
   * the caller.
   */
  form: Pick<FormOf<ContactDraft>, "field">;
  /** Explains what each is for. */
  isNew?: boolean;
  footer?: string;
};

/** Who somebody is, how they are reached, and with which address they sign in. */
export function ContactFields({ form, isNew = false, footer }: Props) {
  const t = useT("syndics.team.create.identity");
  const languages = useT("syndics.team.language");
  // The order of props matters below: `maxLength` and `EMAIL` come after the spread and win over
  // whatever `form.field` returns, while `label` and `supporting` come before it.
  return (
    <FieldGroup footer={footer}>
      <TextField label={t("name")} {...form.field("name")} maxLength={150} />
      <TextField
        label={t("nameAr")}
        supporting={isNew ? t("nameArHelp") : undefined}
        {...form.field("nameAr")}
        maxLength={150}
        direction="rtl"
      />
      <TextField
        label={t("email")}
        supporting={t("emailHelp")}
        {...form.field("email")}
        maxLength={254}
        {...EMAIL}
      />
      <PhoneField
        label={t("phone")}
        supporting={isNew ? t("phoneHelp") : undefined}
        {...form.field("phone")}
      />
      <PhoneField label={t("secondPhone")} {...form.field("secondPhone")} />
      <MenuPicker
        label={t("language")}
        options={[
          { key: "fr", label: languages("fr") },
          { key: "ar", label: languages("ar") },
        ]}
        {...form.field("language")}
      />
    </FieldGroup>
  );
}
