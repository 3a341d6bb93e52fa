import { useQueryClient } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { usePreferences } from "@/core/boot";
import { useT } from "@/core/messages";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { PhoneField } from "@/shell/kits/form/fields";
import { EMAIL } from "@/shell/kits/form/inputs";
import { type MeRecord, useMe } from "@/shell/me";
import { refreshAccount } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import { identityChanges, identityDraft } from "../data/identityDraft";

/** The user's own names, sign-in address and phones. */
export function IdentityScreen() {
  const t = useT("syndics.account.profile.identity");
  return (
    <FormGate title={t("edit.title")} read={useMe()}>
      {(me) => <Identity me={me} />}
    </FormGate>
  );
}

function Identity({ me }: { me: MeRecord }) {
  const t = useT("syndics.account.profile.identity");
  const client = useQueryClient();
  const edit = useDraft(identityDraft(me), { edits: true });
  const { draft } = edit;
  const changes = identityChanges(me, draft);
  const form = useForm(edit, {
    body: () => changes,
    send: async (body, idempotencyKey) => {
      const saved = await api.patch("/me/", { body, idempotencyKey, needs: "display_name" });
      client.setQueryData(keys.me.of(), saved);
      // The next sign-in on this phone starts with the address that works.
      if (body.email) await usePreferences.getState().change({ lastEmail: body.email });
    },
    refresh: refreshAccount,
    notice: () => t("edit.done"),
  });
  const changed = Object.keys(changes).length > 0;
  return (
    <FormPage
      title={t("edit.title")}
      form={{ ...form, dirty: changed }}
      submit={t("edit.save")}
      disabled={!changed || !draft.name.trim() || !draft.email.trim()}
      hint={changes.email ? { tone: "warning", lines: [t("edit.emailChanged")] } : undefined}
      testID="identity"
    >
      <FieldGroup footer={t("edit.description")}>
        <TextField label={t("name")} {...form.field("name")} autoComplete="name" maxLength={150} />
        <TextField
          label={t("nameAr")}
          {...form.field("nameAr")}
          supporting={t("nameArHelp")}
          direction="rtl"
          maxLength={150}
        />
        <TextField
          label={t("email")}
          {...form.field("email")}
          supporting={t("emailHelp")}
          {...EMAIL}
          autoComplete="email"
          maxLength={254}
        />
        <PhoneField
          label={t("phone")}
          {...form.field("phone")}
          supporting={t("phoneHelp")}
          autoComplete="tel"
        />
        <PhoneField label={t("secondPhone")} {...form.field("secondPhone")} autoComplete="tel" />
      </FieldGroup>
    </FormPage>
  );
}
