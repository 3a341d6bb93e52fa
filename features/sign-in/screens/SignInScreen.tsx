/*
 * Signs in with an address and a password, and holds what leads elsewhere: a forgotten password, a
 * new account, another language. No success leads to navigation here; the password is just
 * cleared. A refusal that `turnedAway` recognises goes into the shared useTurnedAway, which
 * AuthLayout watches to open the pending screen, and other errors appear as a banner. Those other
 * ways are disabled while a request runs.
 */
import { router } from "expo-router";
import { useRef, useState } from "react";
import { type TextInputInstance, View } from "react-native";
import { isUnanswered, useErrorText } from "@/core/api";
import { usePreferences } from "@/core/boot";
import { openContact } from "@/core/device/contact";
import { useLanguage, useT } from "@/core/messages";
import { useSession } from "@/core/session";
import { PasswordField } from "@/shell/kits/form/fields";
import { AuthFrame, Banner, Button, LanguageSwitch, NelvoMark, Text } from "@/ui";
import { turnedAway, useTurnedAway } from "../data/refusals";
import { useSignIn } from "../data/steps";
import { useChangeLanguage } from "../data/useChangeLanguage";
import { signUpUrl } from "../data/webPages";
import { EmailField } from "../parts/EmailField";

export function SignInScreen() {
  const t = useT("mobile.signIn");
  const language = useLanguage();
  const errorText = useErrorText();
  const changeLanguage = useChangeLanguage();
  const lastEmail = usePreferences((preferences) => preferences.lastEmail);
  const expired = useSession((session) => session.expiredNotice);
  const signIn = useSignIn();
  // Undefined means untouched, and the last address is shown. Once the user empties the field it
  // is "", which `??` keeps, so the old address doesn't come back.
  const [typed, setTyped] = useState<string>();
  const [password, setPassword] = useState("");
  const [tried, setTried] = useState(false);
  const passwordField = useRef<TextInputInstance>(null);
  // Trimmed for the check and the request, while the field shows the text as typed. The password
  // is sent with its spaces.
  const email = (typed ?? lastEmail).trim();

  // `tried` lets an empty field show its error. With an address but no password nothing is sent,
  // and the password field alone is marked.
  const submit = () => {
    setTried(true);
    // The screen stays under those of the next steps, without the password.
    if (email && password) signIn.mutate({ email, password }, { onSuccess: forget, onError: refused });
  };
  /** What was typed while the answer was on its way stays. */
  const forget = () => {
    // `password` is the value that was sent. If "abc" was sent and the field now reads "abcd", it
    // is left alone.
    setPassword((now) => (now === password ? "" : now));
    // Otherwise the emptied field would at once ask for a password.
    setTried(false);
  };
  // After a lost answer the password stays, so another press sends the same pair again, and an
  // earlier refusal is left as it was.
  const refused = (error: unknown) => {
    // Nobody has said that the password is wrong.
    if (isUnanswered(error)) return;
    forget();
    // Written for each answered refusal. One that `turnedAway` does not recognise puts an empty
    // value here, which clears an earlier `told` and closes the pending screen.
    useTurnedAway.setState({ told: turnedAway(error) });
  };
  // Opens in the language that the app runs in, with texts for a phone that has no browser.
  const signUp = () => openContact(signUpUrl(language), { title: t("noBrowser"), ok: t("ok") });

  return (
    <AuthFrame
      headerShown={false}
      head={(low) =>
        low ? (
          <NelvoMark height={36} withName nameHeight={16} />
        ) : (
          <View style={{ marginBottom: 28 }}>
            <NelvoMark height={60} withName nameHeight={26} />
          </View>
        )
      }
      title={t("title")}
      subtitle={t("subtitle")}
      fields={
        <>
          <EmailField
            value={typed ?? lastEmail}
            onChangeText={setTyped}
            autoComplete="username"
            returnKeyType="next"
            blurOnSubmit={false}
            onSubmitEditing={() => passwordField.current?.focus()}
            error={tried && !email ? t("emailRequired") : undefined}
          />
          <PasswordField
            ref={passwordField}
            label={t("password")}
            value={password}
            onChangeText={setPassword}
            autoComplete="current-password"
            returnKeyType="go"
            onSubmitEditing={submit}
            error={tried && !password ? t("passwordRequired") : undefined}
          />
        </>
      }
      foot={
        <LanguageSwitch
          current={language}
          label={t("language")}
          disabled={signIn.isPending}
          onChange={changeLanguage}
        />
      }
    >
      {expired && <Banner boxed icon="info" message={t("expired")} />}
      {signIn.error && !turnedAway(signIn.error) && (
        <Banner boxed tone="destructive" icon="error" message={errorText(signIn.error)} />
      )}
      <Button label={t("submit")} busy={signIn.isPending} onPress={submit} testID="submit" />
      {/* A late answer would pull the user out of whatever else was opened here. */}
      <Button
        label={t("forgot")}
        variant="plain"
        disabled={signIn.isPending}
        onPress={() => router.push("/forgot-password")}
      />
      <View>
        <Text variant="footnote" tone="secondary" align="center">
          {t("noAccount")}
        </Text>
        <Button label={t("signUp")} variant="plain" disabled={signIn.isPending} onPress={signUp} />
      </View>
      <Text variant="footnote" tone="secondary" align="center">
        {t("otherApp")}
      </Text>
    </AuthFrame>
  );
}
