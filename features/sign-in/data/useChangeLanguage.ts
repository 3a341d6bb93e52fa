import { useQueryClient } from "@tanstack/react-query";
import { useErrorText } from "@/core/api";
import { keys } from "@/core/api/keys";
import { applyDirection, usePreferences } from "@/core/boot";
import { showDialog } from "@/core/device/dialogs";
import type { Language } from "@/core/format";
import { useLanguage, useT } from "@/core/messages";
import type { MeRecord } from "@/shell/me";
import { askFirst } from "@/shell/question";

/** Keeps the new language on the server, for a user who is signed in. */
type TellServer = (language: Language) => Promise<unknown>;

/** Asks, then speaks the other language; the app restarts to turn its reading direction. */
export function useChangeLanguage() {
  const t = useT("mobile.restart");
  const office = useT("mobile.office");
  const errorText = useErrorText();
  const shown = useLanguage();
  const cache = useQueryClient();

  /** The user's record changes with the preference: the app speaks the language of its user. */
  const speak = async (language: Language) => {
    await cache.cancelQueries({ queryKey: keys.me.of(), exact: true });
    cache.setQueryData<MeRecord>(keys.me.of(), (me) => me && { ...me, language });
    await usePreferences.getState().change({ language });
  };

  const change = async (language: Language, tellServer?: TellServer) => {
    await speak(language);
    try {
      await tellServer?.(language);
    } catch (error) {
      await speak(shown);
      showDialog({
        title: office("failedTitle"),
        message: errorText(error),
        buttons: [{ label: office("ok") }],
      });
      return;
    }
    await applyDirection(language, { asked: true });
  };

  return (language: Language, tellServer?: TellServer) => {
    if (language === shown) return;
    askFirst(
      {
        title: t("title"),
        body: t(language === "ar" ? "toArabic" : "toFrench"),
        keep: t("cancel"),
        submit: t("ok"),
      },
      () => void change(language, tellServer),
    );
  };
}
