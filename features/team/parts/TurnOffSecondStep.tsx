/*
 * Turns off the user's own second step, which takes the password and one proof: a code from the
 * app or a recovery code. One draft holds all the fields, and `by` decides which proof is shown,
 * checked and sent. The form then sends through turnOff, with refreshAccount to bring the account
 * up to date.
 */
import { useT } from "@/core/messages";
import { isWholeCode } from "@/features/sign-in/data/code";
import { FormPage, useDraft, useForm } from "@/shell/kits/form";
import { PasswordField } from "@/shell/kits/form/fields";
import { refreshAccount } from "@/shell/refresh";
import { FieldGroup, SegmentedControl, TextField } from "@/ui";
import { turnOff } from "../data/secondStep";
import { Explained } from "./RecoveryCodes";
import { SixDigits } from "./SixDigits";

/**
 * Both proofs have their own field, so changing `by` back and forth does not overwrite what was
 * typed in the other.
 */
type Draft = { password: string; by: "app" | "recovery"; code: string; recoveryCode: string };

const EMPTY: Draft = { password: "", by: "app", code: "", recoveryCode: "" };

/** From now on the password alone signs in. */
export function TurnOffSecondStep() {
  const t = useT("syndics.account.security.disable");
  const words = useT("mobile.secondStep");
  const edit = useDraft(EMPTY);
  const { password, by, code, recoveryCode } = edit.draft;
  const byApp = by === "app";
  // A false value means that nothing is wrong with the field. Each proof is checked only while it
  // is the chosen one; otherwise the hidden field would hold the form back with an error nobody
  // can see.
  const form = useForm(edit, {
    issues: {
      password: !password && t("required"),
      code: byApp && !isWholeCode(code) && words("codeMissing"),
      recoveryCode: !byApp && !recoveryCode.trim() && t("required"),
    },
    // Only the chosen proof goes out, never both. The recovery code is trimmed here as it is in
    // the check above, so " ab12 " is sent as "ab12" and spaces alone count as missing.
    body: () => (byApp ? { password, code } : { password, recovery_code: recoveryCode.trim() }),
    send: (body, idempotencyKey) => turnOff({ body, idempotencyKey }),
    refresh: refreshAccount,
    notice: () => t("done"),
  });
  return (
    <FormPage title={t("title")} form={form} submit={t("submit")} destructive testID="second-step-off">
      <Explained body={t("description")} />
      <FieldGroup>
        <PasswordField label={t("password")} {...form.field("password")} autoComplete="current-password" />
      </FieldGroup>
      <SegmentedControl
        segments={[
          { key: "app", label: t("byCode") },
          { key: "recovery", label: t("byRecovery") },
        ]}
        value={by}
        onChange={form.field("by").onChange}
        testID="by"
      />
      <FieldGroup>
        {byApp ? (
          <SixDigits label={t("code")} {...form.field("code")} />
        ) : (
          <TextField
            label={t("recovery")}
            {...form.field("recoveryCode")}
            autoCapitalize="none"
            autoCorrect={false}
            direction="ltr"
          />
        )}
      </FieldGroup>
    </FormPage>
  );
}
