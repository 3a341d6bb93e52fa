/*
 * Asks for the second proof of the sign-in, either a code or a recovery code, with one field that
 * serves both. `way` decides the texts, the keyboard, the check and the name under which the entry
 * is sent. A refused entry is cleared, whereas one that got no answer stays and can be sent again
 * with another press.
 */
import { useState } from "react";
import { isUnanswered, useErrorText } from "@/core/api";
import { useT } from "@/core/messages";
import { AuthFrame, Banner, Button, TextField } from "@/ui";
import { codeOf, isWholeCode } from "../data/code";
import { useSecondStep } from "../data/steps";

export function SecondStepScreen() {
  const t = useT("mobile.secondStep");
  const errorText = useErrorText();
  const [way, setWay] = useState<"code" | "recovery">("code");
  const [entry, setEntry] = useState("");
  // Keeps the field from being called wrong before the first press.
  const [tried, setTried] = useState(false);
  const step = useSecondStep();
  const byCode = way === "code";
  // A recovery code is checked for being there at all; its spaces at the ends are cut off when it
  // is sent.
  const valid = byCode ? isWholeCode(entry) : entry.trim() !== "";

  const clear = () => {
    setEntry("");
    setTried(false);
  };
  const submit = () => {
    setTried(true);
    if (valid)
      step.mutate(byCode ? { code: entry } : { recovery_code: entry.trim() }, {
        // Without an answer the code may be right; the next one may be typed already.
        onError: (error) => {
          // `entry` is the value at the time of the press. If "123456" is refused while the field
          // already reads "12", the "12" stays.
          if (!isUnanswered(error)) setEntry((now) => (now === entry ? "" : now));
          // An emptied field is not valid, so with `tried` still set it would show its own error
          // beside the banner.
          setTried(false);
        },
      });
  };
  // The entry of one way makes no sense in the other, and `reset` takes away the banner of the
  // last attempt. The button is off while a request runs, so none is reset halfway.
  const changeWay = () => {
    setWay(byCode ? "recovery" : "code");
    clear();
    step.reset();
  };
  return (
    <AuthFrame
      subtitle={t(byCode ? "body" : "recoveryBody")}
      fields={
        <TextField
          // The phone does not change the keyboard of a field that is open.
          key={way}
          label={t(way)}
          value={entry}
          onChangeText={(text) => setEntry(byCode ? codeOf(text) : text)}
          autoFocus
          direction="ltr"
          autoCapitalize="none"
          autoCorrect={false}
          spellCheck={false}
          keyboardType={byCode ? "number-pad" : "default"}
          autoComplete={byCode ? "one-time-code" : "off"}
          returnKeyType="go"
          // A wrong code is typed again.
          blurOnSubmit={false}
          onSubmitEditing={submit}
          error={tried && !valid ? t(byCode ? "codeInvalid" : "recoveryRequired") : undefined}
        />
      }
    >
      {step.error && <Banner boxed tone="destructive" icon="error" message={errorText(step.error)} />}
      <Button label={t("submit")} busy={step.isPending} onPress={submit} />
      <Button
        label={t(byCode ? "useRecovery" : "useCode")}
        variant="plain"
        disabled={step.isPending}
        onPress={changeWay}
      />
    </AuthFrame>
  );
}
