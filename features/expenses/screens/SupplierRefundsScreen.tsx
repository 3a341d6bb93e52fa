/*
 * Lists supplier refunds with a search, a total and, for those who may record expenses, a button
 * to add one. The search state feeds both the query and the list frame, and the query's answer
 * gives the rows as well as the summary behind the total. Pressing a row opens that refund's own
 * record.
 */
import { useRouter } from "expo-router";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { RECORD_SUPPLIER_REFUND, supplierRefundRecordHref } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { useCan } from "@/shell/me";
import { Row } from "@/ui";
import { isCancelled } from "../data/expenses";
import { type SupplierRefundListItem, useSupplierRefunds } from "../data/supplierRefunds";

/** Money that suppliers gave back. */
export function SupplierRefundsScreen() {
  const t = useT("mobile.corrections.supplierRefunds");
  const router = useRouter();
  const mayRecord = useCan()("expenses.record");
  const search = useSearch();
  // The query follows search.settled, while the frame below receives the whole search state for
  // its field. The check on the total uses settled too, so the total and the rows change together.
  const refunds = useSupplierRefunds(search.settled);
  const { summary } = refunds;
  const record = () => router.push(RECORD_SUPPLIER_REFUND);
  // The total is false as soon as a search is settled, and the summary's total_recorded shows only
  // for the unsearched list. Until the summary has arrived there is no total object to pass.
  return (
    <ListFrame
      title={t("title")}
      list={refunds}
      rows={refunds.rows}
      renderRow={(refund) => <RefundRow refund={refund} />}
      search={{ ...search, placeholder: t("search") }}
      total={search.settled ? false : summary && { label: t("total"), amount: summary.total_recorded }}
      noMatch={(query) => ({ title: t("none", { query }) })}
      ofBuildings
      firstUse={{
        icon: "refund",
        title: t("empty"),
        body: t("emptyBody"),
      }}
      skeletons={4}
      fab={mayRecord && { icon: "refund", label: t("record"), onPress: record, testID: "record-refund" }}
      testID="supplier-refunds"
    />
  );
}

/**
 * A cancelled refund stays in the list with its full amount, set in the secondary tone with a note
 * beside it. The credit note part of the subtitle is false when there is none, leaving only the
 * day and the category to join.
 */
function RefundRow({ refund }: { refund: SupplierRefundListItem }) {
  const t = useT("mobile.corrections.supplierRefunds");
  const router = useRouter();
  const money = useMoney();
  const date = useDate();
  const { id, payee, category, received_on, has_credit_note, amount } = refund;
  const cancelled = isCancelled(refund);
  return (
    <Row
      icon="refund"
      title={payee.name}
      subtitle={inLine(date(received_on, "long"), category.name, has_credit_note && t("withNote"))}
      value={money.full(amount)}
      valueTone={cancelled ? "secondary" : "default"}
      valueNote={cancelled ? t("cancelled") : undefined}
      onPress={() => router.push(supplierRefundRecordHref(id))}
      testID={`refund-${id}`}
    />
  );
}
