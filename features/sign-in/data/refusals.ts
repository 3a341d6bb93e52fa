import { isApiError } from "@/core/api";

/** What the pending page is told through its address. Empty texts are absent. */
export type PendingParams = {
  kind: "pending" | "no-residence";
  /** "0" when the e-mail address is still to be confirmed. */
  confirmed: "0" | "1";
  phone: string;
  email: string;
  hours: string;
};

const textOf = (contact: unknown, field: string): string => {
  const value: unknown = typeof contact === "object" && contact !== null ? Reflect.get(contact, field) : "";
  return typeof value === "string" ? value.trim() : "";
};

const contactOf = (contact: unknown) => ({
  phone: textOf(contact, "phone"),
  email: textOf(contact, "email"),
  hours: textOf(contact, "hours"),
});

/** An account that nobody has approved yet. */
export function pendingOf(thrown: unknown): PendingParams | undefined {
  if (!isApiError(thrown) || thrown.code !== "ACCOUNT_PENDING_APPROVAL") return undefined;
  const { email_confirmed, contact } = thrown.extra;
  return { kind: "pending", confirmed: email_confirmed === false ? "0" : "1", ...contactOf(contact) };
}

/** An account whose residences are all gone. */
export function noResidenceOf(thrown: unknown): PendingParams | undefined {
  if (!isApiError(thrown) || thrown.code !== "NO_RESIDENCE_LEFT") return undefined;
  return { kind: "no-residence", confirmed: "1", ...contactOf(thrown.extra.contact) };
}
