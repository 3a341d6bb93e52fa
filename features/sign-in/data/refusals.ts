import { isApiError } from "@/core/api";
import { textAt } from "@/core/guards";

/** What the pending page is told through its address. Empty texts are absent. */
export type PendingParams = {
  kind: "pending" | "no-residence";
  /** "0" when the e-mail address is still to be confirmed. */
  confirmed: "0" | "1";
  phone: string;
  email: string;
  hours: string;
};

const contactOf = (contact: unknown) => ({
  phone: textAt(contact, "phone"),
  email: textAt(contact, "email"),
  hours: textAt(contact, "hours"),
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
