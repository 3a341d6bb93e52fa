/*
 * Draws one list screen with three views, payments, waiting cheques and receipts, that share a
 * search box, a tab bar and one ListFrame. All three lists are read on each render, but only the
 * view on show is given the search text. That view then picks its list, icon and sections for the
 * frame. Sections carry rows that are already drawn, so the frame handles three kinds of record
 * with one render function. The total on top is money received, except for cheques, which bring
 * their own summary.
 */
import type { ReactElement } from "react";
import { monthTitle } from "@/core/format/days";
import { useLanguage, useMoney, useT } from "@/core/messages";
import { useMoneyRecords } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import type { Total } from "@/shell/kits/list/total";
import { useAskedView } from "@/shell/kits/list/views";
import { useCan, useToday } from "@/shell/me";
import { SegmentedControl } from "@/ui";
import { groupCheques } from "../data/cheques";
import { usePaymentFigures, useReceivedToday } from "../data/figures";
import { usePayments, useWaitingCheques } from "../data/payments";
import { useReceipts } from "../data/receipts";
import { ChequeRow } from "../parts/ChequeRow";
import { PaymentRow } from "../parts/PaymentRow";
import { ReceiptRow } from "../parts/ReceiptRow";
import { usePaymentMoves } from "../parts/usePaymentMoves";

const PAYMENTS_VIEWS = ["payments", "cheques", "receipts"] as const;

type PaymentsView = (typeof PAYMENTS_VIEWS)[number];

/** The payments tab: money received, cheques that wait for their day, and receipts. */
export function PaymentsScreen() {
  const t = useT("mobile.payments");
  const actions = useT("mobile.actions");
  const language = useLanguage();
  const today = useToday();
  const money = useMoney();
  const mayRecord = useCan()("payments.record");
  const { openReceipt, record } = useMoneyRecords();
  const movesOf = usePaymentMoves();

  const search = useSearch();
  const clearSearch = () => search.setText("");
  const [view, setView] = useAskedView(PAYMENTS_VIEWS, clearSearch);
  // A press on a tab also empties the search, so words typed for payments don't go on to filter
  // receipts.
  const choose = (next: PaymentsView) => {
    setView(next);
    clearSearch();
  };

  // With "cheques" on show and "12" settled in the box, useWaitingCheques gets "12" while the
  // other two reads get no search text.
  const searchIn = (one: PaymentsView) => (view === one ? search.settled : "");
  const payments = usePayments(searchIn("payments"));
  const cheques = useWaitingCheques(searchIn("cheques"));
  const receipts = useReceipts(searchIn("receipts"));
  const figures = usePaymentFigures();
  const received = useReceivedToday();

  // The object is built whole on each render and [view] then takes one entry, so the sections of
  // hidden views are made as well. Cheque rows get status "WAITING" added because movesOf is asked
  // about a payment with a status.
  const { list, icon, sections } = {
    payments: {
      list: payments,
      icon: "payments" as const,
      sections: [
        section("payment", payments.rows, (payment) => (
          <PaymentRow payment={payment} can={movesOf(payment)} />
        )),
      ],
    },
    cheques: {
      list: cheques,
      icon: "cheque" as const,
      sections: groupCheques(cheques.rows, today, t("thisWeek"), (month) => monthTitle(month, language)).map(
        ({ key, title, data }) =>
          section(
            key,
            data,
            (cheque) => <ChequeRow cheque={cheque} can={movesOf({ ...cheque, status: "WAITING" })} />,
            title,
          ),
      ),
    },
    receipts: {
      list: receipts,
      icon: "receipt" as const,
      sections: [
        section("receipt", receipts.rows, (receipt) => (
          <ReceiptRow receipt={receipt} open={() => openReceipt(receipt.id)} />
        )),
      ],
    },
  }[view];

  // Only undefined means the figure isn't known yet: a count of 0 still gives the label with a
  // number.
  const waiting = figures.data?.tabs.waiting_cheques;
  const segments = [
    { key: "payments", label: t("segmentPayments") },
    {
      key: "cheques",
      label: waiting === undefined ? t("segmentChequesBare") : t("segmentCheques", { count: waiting }),
    },
    { key: "receipts", label: t("segmentReceipts") },
  ] as const;

  // The month's takings are the large amount and today's go in the line below; undefined until the
  // read has data.
  const takings: Total | undefined = received.data && {
    label: t("thisMonth"),
    amount: received.data.received_this_month,
    context: t("today", { amount: money.full(received.data.received_today) }),
  };
  // This comes with the cheque list itself, not with the figures, so the cheque view shows no
  // "loading" total while the summary is missing.
  const toCash: Total | undefined = cheques.summary && {
    label: t("toCash"),
    amount: cheques.summary.total,
    context: t("chequesContext", {
      count: cheques.summary.count,
      due: cheques.summary.can_be_cashed_count,
    }),
  };

  // Pulling down reads the list on show and both figures again; the two hidden lists are left as
  // they are.
  return (
    <ListFrame
      title={t("title")}
      tabStart
      list={list}
      sections={sections}
      renderRow={rowOf}
      onRefresh={() => void Promise.all([list.refresh(), figures.refetch(), received.refetch()])}
      search={{ ...search, placeholder: t(`search.${view}`), folded: true }}
      tools={<SegmentedControl look="tabs" value={view} onChange={choose} segments={segments} />}
      total={view === "cheques" ? toCash : (takings ?? (received.isLoading && "loading"))}
      noMatch={(query) => ({ title: t("none", { query }) })}
      ofBuildings
      firstUse={{
        icon,
        title: t(`empty.${view}`),
        body: t(`emptyBody.${view}`),
      }}
      fab={
        mayRecord && {
          icon: "payments",
          label: actions("pay"),
          // The wrapper keeps the press event from reaching record as an argument.
          onPress: () => record(),
          testID: "record-payment",
        }
      }
      testID={`list-${view}`}
    />
  );
}

type Item = { id: string; row: ReactElement };
/**
 * Defined outside the component, so it stays the same function from one render to the next.
 */
const rowOf = ({ row }: Item) => row;

/** The three lists hold different records: each row comes with its own way to be drawn. */
const section = <Record extends { id: string }>(
  key: string,
  records: readonly Record[],
  draw: (record: Record) => ReactElement,
  title?: string,
) => ({ key, title, data: records.map((record) => ({ id: record.id, row: draw(record) })) });
