/*
 * Types the account's calls for the shared API client by merging entries into its Bodies and
 * Answers interfaces, keyed by method and path. It holds types alone, so nothing of it runs.
 */
import type { Language } from "@/core/format";
import type { AccountSession, EmailPreference, SignInEntry } from "./account";
import type { IdentityChanges } from "./identityDraft";
import type { PasswordRule } from "./passwordDraft";
import type { AuthenticatorSetup } from "./secondStep";

/**
 * The top-level imports make this a module, so the block adds to the existing interfaces instead
 * of declaring a module of its own. Keys must match exactly, trailing slash included:
 * secondStep.ts builds such keys from a template type.
 */
declare module "@/core/api/answers" {
  interface Bodies {
    "PATCH /me/": IdentityChanges | { language: Language };
    "PUT /me/photo/": FormData;
    "PUT /me/avatar-key/": { avatar_key: string };
    "PUT /notifications/preferences/": {
      /**
       * has_optional_email comes with the answer and is not sent back.
       */
      preferences: Pick<EmailPreference, "event_group" | "email_enabled">[];
    };
    "POST /auth/password-policy/check/": { password: string };
    "POST /auth/change-password/": { current_password: string; new_password: string };
    "POST /auth/second-step/setup/": { password: string };
    "POST /auth/second-step/confirm/": { code: string };
    "POST /auth/second-step/recovery-codes/": { password: string; code: string };
    "POST /auth/second-step/disable/": { password: string } & ({ code: string } | { recovery_code: string });
  }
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
