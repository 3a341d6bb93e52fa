/*
 * Takes a new password twice and sends it once it is long enough and both entries agree. What the
 * device finds wrong, and what the server refuses about the password itself, appears at the first
 * field; another error appears as a banner. The minimum length comes from usePasswordMinimum and
 * is named in the message.
 */
import { useRef, useState } from "react";
import type { TextInputInstance } from "react-native";
import { fieldError, useErrorText } from "@/core/api";
import { useT } from "@/core/messages";
import { useChangedForm } from "@/shell/frames";
import { PasswordField } from "@/shell/kits/form/fields";
import { AuthFrame, Banner, Button } from "@/ui";
import { useChoosePassword, usePasswordMinimum } from "../data/steps";

export function ChoosePasswordScreen() {
  const t = useT("mobile.choosePassword");
  const errorText = useErrorText();
  const min = usePasswordMinimum();
  const [password, setPassword] = useState("");
  const [confirmation, setConfirmation] = useState("");
  // Set on submit alone, so a message stays while the user types and is judged again at the next
  // press.
  const [issue, setIssue] = useState<"tooShort" | "mismatch">();
  const confirmField = useRef<TextInputInstance>(null);
  const choose = useChoosePassword();
  // Shown while the field still holds the password that was sent (`choose.variables`), so it goes
  // away with the first change. When this is set the banner stays out, and the same error is not
  // told twice.
  const refusal = fieldError(choose.error, "new_password");
  // The app restarts for the user's language only once the password is chosen.
  useChangedForm(password !== "" || confirmation !== "");

  // Length comes before equality: with a minimum of 10, "abc" and "abd" give "tooShort", not
  // "mismatch". The keyboard's go key and the button both end up here.
  const submit = () => {
    const found = password.length < min ? "tooShort" : password === confirmation ? undefined : "mismatch";
    setIssue(found);
    if (!found) choose.mutate(password);
  };
  return (
    <AuthFrame
      subtitle={t("body")}
      fields={
        <>
          <PasswordField
            label={t("password")}
            value={password}
            onChangeText={setPassword}
            autoComplete="new-password"
            returnKeyType="next"
            blurOnSubmit={false}
            onSubmitEditing={() => confirmField.current?.focus()}
            error={issue ? t(issue, { min }) : password === choose.variables ? refusal : undefined}
          />
          <PasswordField
            ref={confirmField}
            label={t("confirm")}
            value={confirmation}
            onChangeText={setConfirmation}
            autoComplete="new-password"
            returnKeyType="go"
            onSubmitEditing={submit}
          />
        </>
      }
    >
      {choose.error && !refusal && (
        <Banner boxed tone="destructive" icon="error" message={errorText(choose.error)} />
      )}
      <Button label={t("submit")} busy={choose.isPending} onPress={submit} />
    </AuthFrame>
  );
}
