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
  const change = usePreferences((preferences) => preferences.change);
  const wanted = me ? chooseLanguage(language, me) : language;

  useEffect(() => {
    if (wanted === language || typing) return;
    const follow = async () => {
      await change({ language: wanted });
      if (await applyDirection(wanted)) return;
      locale.set(wanted);
      setLanguage(wanted);
    };
    void follow();
  }, [wanted, language, typing, change, setLanguage]);
}
