/*
 * Lists refunds given to owners, with a total, a search and a button to give a new one. The screen
 * holds the list, the right to correct and one shared document opener, and passes what a row needs
 * down to RefundRow. A row never changes a refund itself: it calls the opener, or goes on to the
 * reason step for a cancellation.
 */
import { useRouter } from "expo-router";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { RECORD_REFUND, useWorkRecords } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { isCancelled } from "../data/payments";
import { type OwnerRefund, useRefunds } from "../data/refunds";
import { useRefundPaper } from "../parts/useRefundPaper";

/** Money paid in advance that went back to its owners. */
export function RefundsScreen() {
  const t = useT("mobile.corrections.refunds");
  const router = useRouter();
  // One right covers both giving and cancelling: it shows the button here and goes to each row as
  // mayCancel.
  const mayGive = useCan()("payments.correct");
  const search = useSearch();
  // The list is read with the settled text, while the search box below works with the whole search
  // object.
  const refunds = useRefunds(search.settled);
  // Shared by all rows, so opening one document marks the whole frame as busy.
  const paper = useRefundPaper();
  const give = () => router.push(RECORD_REFUND);
  const { summary } = refunds;
  // The total stays away until the summary has been read. It covers amount and count as the
  // summary gives them; nothing is added up from the rows.
  return (
    <ListFrame
      title={t("title")}
      busy={paper.busy}
      list={refunds}
      rows={refunds.rows}
      renderRow={(refund) => <RefundRow refund={refund} openPaper={paper.open} mayCancel={mayGive} />}
      search={{ ...search, placeholder: t("search") }}
      total={
        summary && {
          label: t("total"),
          amount: summary.total_amount,
          context: t("count", { count: summary.refund_count }),
        }
      }
      noMatch={(query) => ({ title: t("none", { query }) })}
      ofBuildings
      firstUse={{
        icon: "refund",
        title: t("empty"),
        body: t("emptyBody"),
      }}
      skeletons={4}
      fab={mayGive && { icon: "refund", label: t("give"), onPress: give, testID: "give-refund" }}
      testID="refunds"
    />
  );
}

type RowProps = { refund: OwnerRefund; openPaper: (refund: OwnerRefund) => void; mayCancel: boolean };

function RefundRow({ refund, openPaper, mayCancel }: RowProps) {
  const t = useT("mobile.corrections.refunds");
  const money = useMoney();
  const date = useDate();
  const { reason } = useWorkRecords();
  const { id, unit, method, status } = refund;
  const amount = money.full(refund.amount);
  const title = inLine(unit.reference, refund.paid_to);
  // A cancelled refund keeps its row and its amount, told apart by a quieter tone and a note.
  const cancelled = isCancelled(refund);
  // Any method but "CHEQUE" reads as a transfer. The document can be opened whatever the status,
  // while cancelling needs both the right and the status "RECORDED", so a refund already cancelled
  // doesn't offer it again.
  return (
    <MoveRow
      icon="refund"
      title={title}
      subtitle={inLine(
        date(refund.refunded_on, "long"),
        t(method === "CHEQUE" ? "method.CHEQUE" : "method.TRANSFER"),
        refund.reference,
      )}
      value={amount}
      valueTone={cancelled ? "secondary" : "default"}
      valueNote={cancelled ? t("cancelled") : undefined}
      menuTitle={title}
      list={moves(
        { key: "paper", label: t("paper"), icon: "document", run: () => openPaper(refund) },
        mayCancel &&
          status === "RECORDED" && {
            key: "cancel",
            label: t("cancel"),
            icon: "cancel",
            tone: "destructive",
            // Only the kind of step and the refund's id are handed over; the reason is asked for
            // there.
            run: () => reason("refund-cancel", id),
          },
      )}
      testID={`refund-${id}`}
    />
  );
}
