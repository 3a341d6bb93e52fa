import type { Words } from "../world/words";

interface Details {
  /** Refusals by the name of the body field. */
  fields?: Record<string, Words>;
  /** Further members of the error body, read by the screens that know the code. */
  extra?: Record<string, unknown>;
  retryAfterSeconds?: number;
}

/** Thrown by a call that says no. It is told to the client in the language of the request. */
export class Refusal extends Error {
  readonly fields: Record<string, Words>;
  readonly extra: Record<string, unknown>;
  readonly retryAfterSeconds: number | undefined;

  constructor(
    readonly status: number,
    readonly code: string,
    readonly words: Words,
    details: Details = {},
  ) {
    super(code);
    this.fields = details.fields ?? {};
    this.extra = details.extra ?? {};
    this.retryAfterSeconds = details.retryAfterSeconds;
  }
}

export const notFound = () =>
  new Refusal(404, "NOT_FOUND", {
    fr: "Cette information n’existe plus.",
    ar: "هذه المعلومة لم تعد موجودة.",
  });

export const forbidden = () =>
  new Refusal(403, "PERMISSION_DENIED", {
    fr: "Vous n’avez pas le droit de faire cela.",
    ar: "ليست لك صلاحية القيام بذلك.",
  });

export const alreadyCancelled = () =>
  new Refusal(409, "ALREADY_CANCELLED", { fr: "C’est déjà annulé.", ar: "سبق إلغاؤه." });

export const atWork = () =>
  new Refusal(409, "REQUEST_IN_PROGRESS", {
    fr: "Cette demande est encore en cours de traitement.",
    ar: "لا يزال هذا الطلب قيد المعالجة.",
  });

export const unknownFields = (names: readonly string[]) =>
  new Refusal(400, "UNKNOWN_FIELD", {
    fr: `Le serveur ne connaît pas ces champs : ${names.join(", ")}.`,
    ar: `لا يعرف الخادم هذه الحقول: ${names.join("، ")}.`,
  });

export const signedOut = () =>
  new Refusal(401, "NOT_AUTHENTICATED", {
    fr: "Votre session est terminée. Connectez-vous de nouveau.",
    ar: "انتهت جلستك. سجّل الدخول من جديد.",
  });

/** What is wrong with a body, by field; nothing for a field that is right. */
export type FieldTests = Record<string, Words | false | "" | null | undefined>;

/** Refuses the body if anything is wrong with it. */
export function check(tests: FieldTests): void {
  if (Object.values(tests).some(Boolean)) throw wrongFields(tests);
}

function wrongFields(tests: FieldTests): Refusal {
  const fields: Record<string, Words> = {};
  for (const [name, words] of Object.entries(tests)) if (words) fields[name] = words;
  return new Refusal(
    422,
    "VALIDATION_ERROR",
    { fr: "Certaines informations sont à corriger.", ar: "بعض المعلومات تحتاج إلى تصحيح." },
    { fields },
  );
}

export const REQUIRED: Words = { fr: "Ce champ est obligatoire.", ar: "هذا الحقل إلزامي." };

export const tooLong = (most: number): Words => ({
  fr: `${most} caractères au plus.`,
  ar: `${most} حرفًا على الأكثر.`,
});
