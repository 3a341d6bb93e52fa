/*
 * Builds the web addresses for opening an account and for the resend part of that same page.
 */
import type { Language } from "@/core/format";
import { LANDING_ORIGIN } from "@/core/settings";

/** Accounts are opened on the web. */
export const signUpUrl = (language: Language, origin = LANDING_ORIGIN): string =>
  `${origin}/${language}/sign-up`;

export const resendUrl = (language: Language, origin?: string): string =>
  `${signUpUrl(language, origin)}#resend`;
