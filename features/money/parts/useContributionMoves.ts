/*
 * Works out which actions a gift to a collection offers and what each one opens. The hook reads
 * rights, navigation and wording once and returns a plain function, which gives a title and a list
 * of moves for each contribution passed to it.
 */
import { useRouter } from "expo-router";
import { inLine, useMoney, useT } from "@/core/messages";
import { sheetHref, useMoneyRecords, useWorkRecords } from "@/shell/addresses";
import { moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import type { ContributionRecord } from "../data/contributions";
import { isCancelled, isWaiting } from "../data/payments";

/** What can be done with the gifts to a collection. A list asks once, not in each of its rows. */
export function useContributionMoves(collection: string) {
  const t = useT("mobile.corrections.collections");
  const router = useRouter();
  const money = useMoney();
  const can = useCan();
  const { openReceipt } = useMoneyRecords();
  const { reason } = useWorkRecords();
  // This inner function calls no hooks, so it may run in a loop or for a varying number of rows.
  return (contribution: ContributionRecord) => {
    const { id, receipt } = contribution;
    const title = inLine(money.full(contribution.amount), contribution.unit.reference);
    // Each entry needs both a fitting state and a right; where either lacks, a falsy value goes to
    // moves in place of an action.
    return {
      title,
      list: moves(
        receipt &&
          can("payments.see") && {
            key: "receipt",
            label: t("receipt"),
            icon: "receipt",
            run: () => openReceipt(receipt.id),
          },
        isWaiting(contribution) &&
          can("contributions.record") && {
            key: "cashed",
            label: t("cashed"),
            icon: "success",
            // The collection travels along with the contribution's id, as it does for the
            // cancellation below.
            run: () =>
              router.push(sheetHref("/corrections-date", { kind: "contribution-cashed", id, collection })),
          },
        !isCancelled(contribution) &&
          can("contributions.correct") && {
            key: "cancel",
            label: t("cancel"),
            icon: "cancel",
            tone: "destructive",
            run: () => reason("contribution-cancel", id, { collection }),
          },
      ),
    };
  };
}
