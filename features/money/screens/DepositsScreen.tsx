/*
 * Lists the deposits, with the year's total above them and an export in the header. The rows and
 * the total come from the same read, so they are refreshed together. Pressing a row opens that
 * deposit by its id.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { depositHref } from "@/shell/addresses";
import { useListExport } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import { Row } from "@/ui";
import { type DepositListItem, useDeposits } from "../data/deposits";
import { isCancelled } from "../data/payments";

/** Everything that was taken to the bank, the latest first. */
export function DepositsScreen() {
  const t = useT("mobile.deposits");
  const exporting = useT("mobile.corrections.export");
  const deposits = useDeposits();
  // The order is spelled out for the export, where the minus sign puts the latest day first. The
  // list gets its own order from its own read, so a change to one doesn't carry over to the other.
  const { busy, open } = useListExport(
    (format, lang) =>
      api.get("/cash-deposits/export/", { query: { format, lang, ordering: "-deposited_on" } }),
    t("title"),
  );
  // The total is left out while there is no summary. Its year, amount and count come from there
  // and aren't added up from the rows.
  const { summary } = deposits;
  return (
    <ListFrame
      title={t("title")}
      header={[{ key: "export", icon: "share", label: exporting("button"), run: open }]}
      busy={busy}
      list={deposits}
      rows={deposits.rows}
      renderRow={(deposit) => <DepositRow deposit={deposit} />}
      total={
        summary && {
          label: t("year", { year: summary.year }),
          amount: summary.year_total,
          context: t("count", { count: summary.year_count }),
        }
      }
      ofBuildings
      firstUse={{ icon: "bank", title: t("empty") }}
      skeletons={4}
      testID="deposits-list"
    />
  );
}

function DepositRow({ deposit }: { deposit: DepositListItem }) {
  const t = useT("mobile.deposits");
  const router = useRouter();
  const money = useMoney();
  const date = useDate();
  const { id, bank_reference: reference, item_count: count } = deposit;
  // A cancelled deposit keeps its row and its amount, but in a quieter tone and with a note, so
  // that it isn't taken for money in the bank.
  const cancelled = isCancelled(deposit);
  // Without a slip number the subtitle has the number of items alone, as `reference &&` skips the
  // wording for an empty or missing one.
  return (
    <Row
      icon="bank"
      title={date(deposit.deposited_on, "long")}
      subtitle={inLine(reference && t("slip", { reference }), t("items", { count }))}
      value={money.full(deposit.amount)}
      valueTone={cancelled ? "secondary" : "default"}
      valueNote={cancelled ? t("cancelled") : undefined}
      onPress={() => router.push(depositHref(id))}
      testID={`deposit-${id}`}
    />
  );
}
