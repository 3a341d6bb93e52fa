import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import { usePreview } from "@/shell/kits/form/preview";
import { type Page, usePages } from "@/shell/kits/list/paged";
import { useListed } from "@/shell/kits/list/recordInList";
import type { Method } from "@/shell/kits/paymentMethods";
import type { PaymentDraft } from "./draft";
import type { OneOf, PaymentStatus } from "./payments";
import type { MoneyMatch } from "./preview";

/** A gift of a unit to a collection. It never changes what the unit owes. */
export type ContributionRecord = {
  id: string;
  unit: { reference: string };
  /** Who handed it over; may be empty. */
  paid_by: string;
  /** May be empty. */
  main_contact_name: string;
  method: OneOf<Method>;
  /** The number of the cheque or the reference of the transfer; may be empty. */
  reference: string;
  receipt: { id: string; number: string } | null;
  received_on: IsoDay;
  amount: DecimalString;
  status: PaymentStatus;
};

const readContributions = (collectionId: string) => (page: Page) =>
  api.get("/contributions/", {
    query: { collection_id: collectionId, ...page, ordering: "-received_on" },
  });

export const useContributions = (collectionId: string) =>
  usePages(keys.collections.contributions(collectionId), readContributions(collectionId));

export const useContribution = (collectionId: string, id: string) =>
  useListed(
    keys.collections.contributions(collectionId),
    readContributions(collectionId),
    (contribution: ContributionRecord) => contribution.id === id,
    !!collectionId,
  );

/** What the unit gave to the collection before, and gifts that look like this one. */
export type ContributionPreview = {
  unit_given: { count: number; total: DecimalString; last_received_on: IsoDay | null };
  similar: MoneyMatch[];
};

/** Nothing until there is a unit; its gifts are known before the amount is. */
export function contributionQuery(draft: PaymentDraft, collectionId: string) {
  const amount = amountOf(draft.amount);
  if (draft.unitId === null) return null;
  return {
    collection_id: collectionId,
    unit_id: draft.unitId,
    received_on: draft.receivedOn,
    method: draft.method,
    ...(isPositive(amount) && { amount }),
  };
}

export const useContributionPreview = (typed: ReturnType<typeof contributionQuery>, sent: boolean) =>
  usePreview(typed, {
    queryKey: keys.collections.preview(),
    read: (query, signal) => api.get("/contributions/preview/", { query, signal }),
    about: ({ unit_id }) => unit_id,
    sent,
  });
