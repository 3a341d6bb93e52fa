import { useEffect, useState } from "react";
import { api } from "@/core/api";
import type { Words } from "@/core/messages";
import type { Issues } from "@/shell/kits/form/draft";
import { useSettled } from "@/shell/kits/list/search";

export const emptyPassword = () => ({ current: "", next: "", again: "" });

export type PasswordDraft = ReturnType<typeof emptyPassword>;

/** What keeps a new password from being sent. The server alone judges whether it is a good one. */
export const passwordIssues = (
  { current, next, again }: PasswordDraft,
  t: Words<"mobile.password">,
): Issues<PasswordDraft> => ({
  current: !current && t("currentMissing"),
  next: !next && t("newMissing"),
  again: again !== next && t("againDiffers"),
});

/** The server's judgement of a password, by one of its rules. */
export interface PasswordRule {
  rule: string;
  met: boolean;
}

/** The rules as the form tells them, each with those of the server that it sums up. */
const RULE_LINES = {
  length: ["MIN_LENGTH", "MAX_LENGTH"],
  common: ["NOT_COMMON", "NOT_IDENTITY"],
  others: ["NOT_CURRENT", "NOT_TEMPORARY"],
} as const;

export type RuleLine = keyof typeof RULE_LINES;

/** Whether each line is met; null where the server said nothing about it. */
export function ruleLines(rules: readonly PasswordRule[] | undefined): Record<RuleLine, boolean | null> {
  const judge = (codes: readonly string[]) => {
    const judged = (rules ?? []).filter(({ rule }) => codes.includes(rule));
    return judged.length ? judged.every(({ met }) => met) : null;
  };
  const { length, common, others } = RULE_LINES;
  return { length: judge(length), common: judge(common), others: judge(others) };
}

/**
 * What the server thinks of a password while it is typed; nothing while it is being asked. The answer stays in the
 * screen: a query would keep the password as its key.
 */
export function usePasswordCheck(typed: string) {
  const password = useSettled(typed);
  const [judged, setJudged] = useState<{ password: string; rules: PasswordRule[] }>();
  useEffect(() => {
    if (!password) return;
    const stop = new AbortController();
    api
      .post("/auth/password-policy/check/", { body: { password }, needs: "rules", signal: stop.signal })
      .then(({ rules }) => setJudged({ password, rules }))
      // Without a judgement the password can be sent all the same.
      .catch(() => undefined);
    return () => stop.abort();
  }, [password]);
  return ruleLines(password && judged?.password === password ? judged.rules : undefined);
}
