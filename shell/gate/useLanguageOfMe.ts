import { useEffect } from "react";
import { applyDirection, chooseLanguage, locale, usePreferences } from "@/core/boot";
import type { Language } from "@/core/format";
import { useHasChangedForm } from "../frames";
import { useMe } from "../me";

/**
 * The interface speaks the user's own language. The other reading direction restarts the app: that
 * waits until no open form holds anything unsaved.
 */
export function useLanguageOfMe(language: Language, setLanguage: (language: Language) => void): void {
  const { data: me } = useMe();
  const typing = useHasChangedForm();
  const { change, language: chosen } = usePreferences();
  const wanted = me ? chooseLanguage(language, me) : language;

  useEffect(() => {
    // What the user has just chosen by hand is on its way already, restart included.
    if (wanted === language || wanted === chosen || typing) return;
    const follow = async () => {
      await change({ language: wanted });
      if (await applyDirection(wanted)) return;
      locale.set(wanted);
      setLanguage(wanted);
    };
    void follow();
  }, [wanted, language, chosen, typing, change, setLanguage]);
}
