import type { NativeStackNavigationOptions } from "expo-router";
import { useDeferredValue } from "react";
import { useT } from "@/core/messages";
import { useGoBack } from "../addresses";
import { BROWSER_EDGE, HeaderButton } from "./HeaderButton";
import { useLeaveQuestion } from "./useLeaveQuestion";

type Unfinished = {
  /** Something that was sent had no answer: nobody knows what became of it. */
  unanswered?: boolean;
  /** What is recorded already, though the form is not done. */
  partly?: string;
};

/**
 * The header options of a full-screen form: its close button.
 * Leaving a changed form asks first, and one whose answer was lost, though nothing was typed in it. While it is being
 * sent the form stays, since a refusal could no longer be told; once saved it goes freely. What ends the session or the
 * residence passes.
 */
export function useFormClose(
  dirty: boolean,
  sending: boolean,
  saved: boolean,
  { unanswered = false, partly }: Unfinished = {},
): NativeStackNavigationOptions {
  const t = useT("mobile.form");
  const goBack = useGoBack();
  // Guarding the way out redraws every navigator around the form: what was typed is drawn first.
  const changed = useDeferredValue(dirty || sending || unanswered);
  const question = {
    title: t(partly ? "partlyTitle" : unanswered ? "unansweredTitle" : "discardTitle"),
    body: partly ?? t(unanswered ? "unansweredBody" : "discardBody"),
    keep: t("keep"),
    submit: t("discard"),
  };
  useLeaveQuestion(changed && !saved, question, sending);

  return {
    ...BROWSER_EDGE,
    headerBackVisible: false,
    headerLeft: () => <HeaderButton icon="close" label={t("close")} disabled={sending} onPress={goBack} />,
  };
}
