/*
 * Lists the charges and payments behind a unit's opening balance, then their two totals, then one
 * line on the outcome. Rows and totals come from the same read, so nothing is added up here.
 */
import { balanceState, unsigned } from "@/core/format";
import { useDate, useMoney, useT } from "@/core/messages";
import { Row, Section, SummaryBlock } from "@/ui";
import { type OpeningHistoryRow, useOpeningHistory } from "../data/opening";

/** How the balance that a unit began with was worked out; nothing for a unit without a past. */
export function OpeningDetail({ unitId }: { unitId: string }) {
  const t = useT("syndics.unitAccounts.opening");
  const money = useMoney();
  const { data } = useOpeningHistory(unitId);
  // Both the rows and the summary are needed: while loading, with an empty list or without a
  // summary, nothing is drawn.
  if (!data?.results.length || !data.summary) return null;
  const { balance, charges_total, payments_total } = data.summary;
  const state = balanceState(balance);
  // The wording carries the direction, so the amount goes in without its sign. The state doubles
  // as the message key, except for "zero", which has a sentence without an amount.
  const outcome = state === "zero" ? t("nothing") : t(state, { amount: money.full(unsigned(balance)) });
  return (
    <>
      <Section title={t("title")} footer={t("description")}>
        {data.results.map((row) => (
          <OpeningRow key={row.id} row={row} />
        ))}
        <Row title={t("charges")} value={money.full(charges_total)} />
        <Row title={t("payments")} value={money.full(payments_total)} />
      </Section>
      <SummaryBlock tone="info" lines={[outcome]} />
    </>
  );
}

function OpeningRow({ row }: { row: OpeningHistoryRow }) {
  const t = useT("syndics.unitAccounts.opening");
  const money = useMoney();
  const date = useDate();
  // The kind decides wording, sign and colour: a charge of "1200.00" is shown as "-1200.00" in the
  // destructive tone, while a payment keeps its amount as it came.
  const charged = row.kind === "CHARGE";
  return (
    <Row
      title={
        charged
          ? t("charge", { year: String(row.year ?? "") })
          : t("payment", { date: row.date ? date(row.date) : "" })
      }
      subtitle={row.note}
      value={money.full(charged ? `-${row.amount}` : row.amount)}
      valueTone={charged ? "destructive" : "success"}
    />
  );
}
