import type { AccountSession, EmailPreference, SignInEntry } from "./account";
import type { PasswordRule } from "./passwordDraft";
import type { AuthenticatorSetup } from "./secondStep";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /notifications/preferences/": { results: EmailPreference[] };
    "PUT /notifications/preferences/": { results: EmailPreference[] };
    "GET /auth/sessions/": { results: AccountSession[] };
    "GET /auth/sign-ins/": { results: SignInEntry[] };
    "POST /auth/password-policy/check/": { rules: PasswordRule[] };
    "POST /auth/second-step/setup/": AuthenticatorSetup;
    "POST /auth/second-step/confirm/": { access_token: string; recovery_codes: string[] };
    "POST /auth/second-step/recovery-codes/": { recovery_codes: string[] };
  }
}
