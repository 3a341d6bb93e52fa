/*
 * Swaps the account's recovery codes for new ones in two stages on one screen. `RenewForm` asks
 * for the password and a six-digit code and sends them; the codes that come back go into the
 * secret held by `RenewCodes`, which then draws `RecoveryCodes` in the form's place.
 */
import { useT } from "@/core/messages";
import { isWholeCode } from "@/features/sign-in/data/code";
import { FormPage, useDraft, useForm } from "@/shell/kits/form";
import { PasswordField } from "@/shell/kits/form/fields";
import { useSecret } from "@/shell/kits/record/secret";
import { refreshAccount } from "@/shell/refresh";
import { FieldGroup } from "@/ui";
import { renewCodes } from "../data/secondStep";
import { Explained, RecoveryCodes } from "./RecoveryCodes";
import { SixDigits } from "./SixDigits";

/** New recovery codes in place of those that were used or lost. */
export function RenewCodes() {
  const t = useT("syndics.account.security");
  const codes = useSecret<string[]>();
  // Holding a value is what switches the stage. `show` passes the codes up from the form, and the
  // next render takes the form away, with the password typed in it.
  if (!codes.value) return <RenewForm onCodes={codes.show} />;
  return (
    <RecoveryCodes
      title={t("codes.title")}
      heading={t("codes.doneTitle")}
      body={t("codes.doneDescription")}
      codes={codes.value}
      secret={codes}
    />
  );
}

function RenewForm({ onCodes }: { onCodes: (codes: string[]) => void }) {
  const t = useT("syndics.account.security");
  const words = useT("mobile.secondStep");
  const edit = useDraft({ password: "", code: "" });
  const { draft } = edit;
  // An issue is a message, or false when the field is in order: an empty password gives the
  // `required` text, and a code that `isWholeCode` turns down gives `codeMissing`.
  const form = useForm(edit, {
    issues: {
      password: !draft.password && t("disable.required"),
      code: !isWholeCode(draft.code) && words("codeMissing"),
    },
    body: () => draft,
    // The codes are handed up only after the request has succeeded; if it fails, `onCodes` isn't
    // called and the form stays. The key from the form goes along with the request.
    send: async (body, idempotencyKey) => onCodes(await renewCodes({ body, idempotencyKey })),
    refresh: refreshAccount,
    // The form stays for the codes.
    next: () => undefined,
  });
  return (
    <FormPage title={t("codes.title")} form={form} submit={t("codes.submit")} testID="renew-codes">
      <Explained body={t("codes.description")} />
      <FieldGroup>
        <PasswordField
          label={t("disable.password")}
          {...form.field("password")}
          autoComplete="current-password"
        />
        <SixDigits label={t("disable.code")} {...form.field("code")} />
      </FieldGroup>
    </FormPage>
  );
}
