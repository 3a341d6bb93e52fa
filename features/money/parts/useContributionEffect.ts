import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { type ContributionPreview, contributionQuery, useContributionPreview } from "../data/contributions";
import { isReceiptLater, type PaymentDraft } from "../data/draft";
import { useMatchLine } from "../data/words";

/** What the unit gave to the collection before, and recorded gifts that look like the one being typed. */
export function useContributionEffect(draft: PaymentDraft, collectionId: string, sent: boolean) {
  const t = useT("mobile.contribution");
  const record = useT("mobile.record");
  const matchLine = useMatchLine();
  const before = useGivenBefore();
  const { data, known } = useContributionPreview(contributionQuery(draft, collectionId), sent);
  if (!known) return t("hint");

  // What the unit gave stays true for another amount; gifts that look like this one don't.
  const similar = data?.similar ?? [];
  const alike = similar.length ? [t("similar"), ...similar.map(matchLine)] : [];
  const given = before(known.unit_given);
  return {
    tone: similar.length ? ("warning" as const) : ("success" as const),
    lines: [given, ...alike, record(isReceiptLater(draft) ? "receiptLater" : "receiptMade")],
    brief: inLine(...alike.slice(0, 1), given),
  };
}

function useGivenBefore() {
  const t = useT("mobile.contribution");
  const { full } = useMoney();
  const date = useDate();
  return ({ count, total, last_received_on: last }: ContributionPreview["unit_given"]) =>
    count > 0
      ? t("given", { total: full(total), count, date: last ? date(last, "long") : "—" })
      : t("nothingYet");
}
