import { create } from "zustand";
import { isApiError } from "@/core/api";
import { textAt } from "@/core/guards";

/** What the pending page tells. Empty texts are absent. */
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

/** A refusal that has a page of its own. */
export const turnedAway = (thrown: unknown) => pendingOf(thrown) ?? noResidenceOf(thrown);

/**
 * The refusal that the last sign-in met. Its page shows nothing else: an address could name anybody as the people to
 * turn to.
 */
export const useTurnedAway = create<{ told?: PendingParams }>(() => ({}));
