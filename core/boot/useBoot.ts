import { useEffect, useEffectEvent, useState } from "react";
import type { Language } from "../format";
import { loadMessages } from "../messages";
import { locale } from "../messages/locale";
import { usePreferences } from "./preferences";
import { type StartSession, takeStart } from "./start";
import { useOutdated } from "./useOutdated";

/** As long as a good line takes, nobody needs to be told that the server is awaited. */
const PATIENCE_MS = 1500;

type Options = { appVersion: string; policyUrl: string; startSession: StartSession };

/** What must be known before the first screen is drawn: language, direction, session. */
export function useBoot({ appVersion, policyUrl, startSession }: Options) {
  const [language, setLanguage] = useState<Language>("ar");
  const [step, setStep] = useState<"language" | "session" | "awaited" | "ready">("language");
  const outdated = useOutdated(policyUrl, appVersion, step !== "language");
  const stored = usePreferences((preferences) => preferences.language);

  /** Draws in another language as soon as its texts are there. */
  const show = async (next: Language) => {
    locale.set(next);
    await loadMessages(next);
    // The user may have chosen again meanwhile.
    if (locale.get() === next) setLanguage(next);
  };

  const start = useEffectEvent(async () => {
    const begun = await takeStart(startSession);
    // A restart is under way: nothing is drawn until the app's script begins again.
    if (!begun) return;
    const shown = show(begun.language);
    setStep("session");
    await shown;
    const timer = setTimeout(() => setStep("awaited"), PATIENCE_MS);
    await begun.session;
    clearTimeout(timer);
    setStep("ready");
  });
  useEffect(() => {
    void start();
  }, []);

  const ready = step === "ready";
  const follow = useEffectEvent(() => {
    // The texts of another language may still be on their way.
    if (stored && (stored !== language || stored !== locale.get())) void show(stored);
  });
  useEffect(() => {
    if (ready && stored) follow();
  }, [ready, stored]);

  return {
    ready,
    awaited: step === "awaited",
    language,
    setLanguage: (next: Language) => void show(next),
    outdated,
  };
}
