/*
 * Renders the hook in French and in Arabic and checks that the sentence for a thrown value
 * contains the expected words. The messages of a language are loaded before the provider is
 * rendered with it. What the server worded itself comes out the same in both.
 */
import { renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import type { Language } from "../format";
import { I18nProvider, loadMessages } from "../messages";
import { ApiError, NETWORK_ERROR, TIMEOUT, UNEXPECTED, useErrorText } from ".";

const refusal = (message: string) => new ApiError({ status: 409, code: "TAKEN", message, requestId: "r-7" });
/**
 * Waiting times are rounded up, so 2.5 is shown as 3. A 0 counts as no time at all, and the
 * server's own message is shown.
 */
const limit = (retryAfterSeconds: number | null) =>
  new ApiError({ status: 429, code: "SLOW", message: "Doucement.", retryAfterSeconds });

test.each<[string, unknown, string, string]>([
  [
    "a lost connection",
    new ApiError({ status: 0, code: NETWORK_ERROR, message: "ECONNRESET" }),
    "Problème de connexion. Vérifiez votre réseau et réessayez.",
    "مشكل في الاتصال.",
  ],
  [
    "a server that takes too long",
    new ApiError({ status: 0, code: TIMEOUT }),
    "Le serveur met trop de temps à répondre.",
    "الخادم يستغرق",
  ],
  ["a refusal", refusal("Ce lot existe déjà."), "Ce lot existe déjà.", "Ce lot existe déjà."],
  ["a rate limit", limit(2.5), "Réessayez dans 3 s.", "3"],
  ["a rate limit without a time", limit(0), "Doucement.", "Doucement."],
  [
    "a page that is not ours",
    new ApiError({ status: 500, code: UNEXPECTED, requestId: "r-7" }),
    "r-7",
    "r-7",
  ],
  ["a fault of the app's own", new TypeError("undefined is not a function"), "Référence\u00a0: —", "—"],
])("%s is told in the user's language", async (_name, thrown, french, arabic) => {
  const textIn = async (language: Language) => {
    await loadMessages(language);
    const wrapper = (props: { children: ReactNode }) => <I18nProvider language={language} {...props} />;
    // `current` is the function that the hook returned, called here with the thrown value.
    return (await renderHook(() => useErrorText(), { wrapper })).result.current(thrown);
  };
  expect(await textIn("fr")).toContain(french);
  expect(await textIn("ar")).toContain(arabic);
});
