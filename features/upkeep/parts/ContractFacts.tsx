/*
 * Lays out the terms of one contract as titled lists of labels and values: dates, cost, place and
 * note. The exported component hands the contract to two private sections that work out their own
 * values, and fills in place and note itself. Several entries are built with `&&`, so where there
 * is nothing to tell, the list receives a falsy value in place of a text.
 */
import { daysBetween } from "@/core/format/days";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { WrittenSection } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { useToday } from "@/shell/me";
import { Row } from "@/ui";
import type { Contract } from "../data/contracts";

type Props = { contract: Contract };

/** The terms of a contract: its dates, what it costs, where it holds. */
export function ContractFacts({ contract }: Props) {
  const t = useT("syndics.contracts.detail");
  const { building, reference, note } = contract;
  return (
    <>
      <Dates contract={contract} />
      <Cost contract={contract} />
      <Facts
        title={t("place.title")}
        list={[
          [t("place.building"), building?.name ?? t("place.wholeResidence")],
          [t("place.reference"), reference || "—"],
        ]}
      />
      <WrittenSection title={t("note.title")} text={note} none={t("note.none")} />
    </>
  );
}

function Dates({ contract }: Props) {
  const t = useT("syndics.contracts.detail.dates");
  const terms = useT("syndics.contracts.terms");
  const inDays = useT("syndics.contracts.list");
  const date = useDate();
  const today = useToday();
  // A notice of 0 days reads the same as none. The renewal line needs both the flag and a number
  // of months, otherwise the terms read as fixed; the end of the current term is given only for a
  // contract that renews.
  const { status, auto_renews: renews, renewal_term_months: months, notice_days: notice } = contract;
  const { ends_on: end, current_term_end: termEnd, last_day_to_act: last, warning_from: warning } = contract;
  // -1 means that there is nothing to count down to: no last day, or a contract that has ended. A
  // day gone by is negative too, so the one test `left >= 0` below covers all three cases. On 10
  // March a last day of 15 March gives 5; on the day itself the count is 0 and is still shown.
  const left = last && status !== "ENDED" ? daysBetween(today, last) : -1;
  return (
    <Facts
      title={t("title")}
      list={[
        [t("start"), date(contract.starts_on, "long")],
        [t("firstEnd"), end ? date(end, "long") : t("noEnd")],
        [t("termEnd"), renews && termEnd && date(termEnd, "long")],
        [t("notice"), notice ? terms("notice", { count: notice }) : terms("noNotice")],
        [t("lastDay"), last && inLine(date(last, "long"), left >= 0 && inDays("inDays", { count: left }))],
        [t("warningFrom"), warning && date(warning, "long")],
        [t("renewal"), renews && months ? terms("renewsLong", { count: months }) : terms("fixed")],
      ]}
    />
  );
}

function Cost({ contract: { expected_amount: amount, amount_period: period, yearly_cost: yearly } }: Props) {
  const t = useT("syndics.contracts.detail.cost");
  const periodWord = useT("syndics.contracts.period");
  const noCost = useT("mobile.upkeep.contract")("noCost");
  const money = useMoney();
  // An amount says nothing without its period, so both are required. If either is absent, both
  // entries turn falsy and the "noCost" row appears, even when a yearly cost is present.
  const isKnown = amount && period;
  return (
    <Facts
      title={t("title")}
      footer={t("description")}
      list={[
        [t("expected"), isKnown && `${money.full(amount)} ${periodWord(period)}`],
        [t("yearly"), isKnown && yearly && money.full(yearly)],
      ]}
    >
      {!isKnown && <Row title={noCost} titleTone="secondary" />}
    </Facts>
  );
}
