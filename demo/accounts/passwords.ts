/*
 * Holds the rules for a new password and the two checks around it. One table, RULES, pairs each
 * rule's test with its words, and both readers go through it: judge reports on every rule at once,
 * while changePassword stops at the first broken one and otherwise writes to the account. The
 * remaining functions compare the account's present password and tell whether a temporary one has
 * run out.
 */
import type { PasswordRule } from "@/features/team/data/passwordDraft";
import { check } from "../server/refusal";
import { staffOf } from "../world/staff";
import type { Words } from "../world/words";
import { now } from "../world/world";
import type { Account } from "./accounts";

export const PASSWORD_MIN = 10;
const PASSWORD_MAX = 128;

/**
 * Anchored at the start only and blind to case: "Azerty-2024-x" is refused, "mon-azerty-24" is
 * not. The optional 0 catches "0123456…" as well as "123456…".
 */
const COMMON = /^(?:password|motdepasse|azerty|qwerty|0?123456)/i;

/** As they are handed out. */
const TEMPORARY = /^[A-Z2-9]{4}-[A-Z2-9]{4}$/;

/** What a password must be, by the codes of the server's rules. */
const RULES: Record<string, { test: (password: string, account: Account) => boolean; words: Words }> = {
  MIN_LENGTH: {
    test: (password) => password.length >= PASSWORD_MIN,
    words: { fr: `${PASSWORD_MIN} caractères au moins.`, ar: `${PASSWORD_MIN} أحرف على الأقل.` },
  },
  MAX_LENGTH: {
    test: (password) => password.length <= PASSWORD_MAX,
    words: { fr: `${PASSWORD_MAX} caractères au plus.`, ar: `${PASSWORD_MAX} حرفًا على الأكثر.` },
  },
  NOT_COMMON: {
    test: (password) => !COMMON.test(password),
    words: { fr: "Ce mot de passe est trop courant.", ar: "كلمة المرور هذه شائعة جدًا." },
  },
  NOT_IDENTITY: {
    // The name is tried word by word: for "Samira Alaoui", "xx-ALAOUI-2024" fails on "alaoui". The
    // address counts only when it appears whole.
    test: (password, { name, email }) =>
      ![email, ...name.split(" ")].some((word) => password.toLowerCase().includes(word.toLowerCase())),
    words: {
      fr: "Le mot de passe ne doit contenir ni votre nom ni votre adresse.",
      ar: "يجب ألا تحتوي كلمة المرور على اسمك أو عنوانك.",
    },
  },
  NOT_CURRENT: {
    test: (password, account) => password !== account.password,
    words: { fr: "Choisissez un autre mot de passe que l’actuel.", ar: "اختر كلمة مرور غير الحالية." },
  },
  NOT_TEMPORARY: {
    test: (password) => !TEMPORARY.test(password),
    words: { fr: "Un mot de passe temporaire ne peut pas rester.", ar: "لا يمكن الاحتفاظ بكلمة مرور مؤقتة." },
  },
};

export const judge = (account: Account, password: string): PasswordRule[] =>
  Object.entries(RULES).map(([rule, { test }]) => ({ rule, met: test(password, account) }));

/** Takes a new password, or refuses it under the name that it was sent by. */
export function changePassword(account: Account, password: string): void {
  // The order of RULES decides which words are shown: "azerty" breaks MIN_LENGTH and NOT_COMMON,
  // and only the first is told. The check has to come before the two writes, since a refusal must
  // leave the account as it was.
  const broken = Object.values(RULES).find(({ test }) => !test(password, account));
  check({ new_password: broken?.words });
  account.password = password;
  account.mustChoosePassword = false;
}

/** A temporary password was not used in time. */
export const isOver = ({ mustChoosePassword, staffId, residences }: Account): boolean =>
  mustChoosePassword &&
  residences.some(({ world }) => {
    // One residence whose waitingUntil has passed is enough. Somebody who is not found on the
    // staff, or has no such instant, is not over.
    const until = staffOf(world).find(({ id }) => id === staffId)?.waitingUntil;
    return !!until && until < now(world);
  });

/**
 * The caller gives the field name under which the refusal is reported. A matching password makes
 * the entry false instead of words.
 */
export const checkPassword = (account: Account, name: string, password: string): void =>
  check({
    [name]: password !== account.password && {
      fr: "Ce n’est pas votre mot de passe actuel.",
      ar: "هذه ليست كلمة مرورك الحالية.",
    },
  });
