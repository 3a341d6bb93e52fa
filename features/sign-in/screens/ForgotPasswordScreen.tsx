/*
 * Asks for an address, sends it through useResetPassword and, once that succeeds, replaces the
 * form with a confirmation and a way back. A failure leaves the form and the typed address in
 * place under a banner.
 */
import { useState } from "react";
import { useErrorText } from "@/core/api";
import { usePreferences } from "@/core/boot";
import { useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { AuthFrame, Banner, Button } from "@/ui";
import { useResetPassword } from "../data/steps";
import { EmailField } from "../parts/EmailField";

/** Says the same whether the address has an account or not. */
export function ForgotPasswordScreen() {
  const t = useT("mobile.forgot");
  const errorText = useErrorText();
  const goBack = useGoBack();
  // Read once without subscribing: the last address is a first proposal, and later changes to it
  // must not overwrite what is typed.
  const [email, setEmail] = useState(usePreferences.getState().lastEmail);
  const reset = useResetPassword();
  const address = email.trim();
  // The keyboard's send key gets here without passing the button, so an empty address and a second
  // press are stopped here as well.
  const submit = () => {
    if (address && !reset.isPending) reset.mutate(address);
  };

  if (reset.isSuccess)
    return (
      <AuthFrame>
        <Banner boxed icon="success" message={t("sent")} />
        <Button label={t("back")} onPress={goBack} />
      </AuthFrame>
    );
  return (
    <AuthFrame
      subtitle={t("body")}
      fields={
        <EmailField
          value={email}
          onChangeText={setEmail}
          autoComplete="email"
          returnKeyType="send"
          onSubmitEditing={submit}
        />
      }
    >
      {reset.error && <Banner boxed tone="destructive" icon="error" message={errorText(reset.error)} />}
      <Button label={t("submit")} busy={reset.isPending} disabled={!address} onPress={submit} />
    </AuthFrame>
  );
}
