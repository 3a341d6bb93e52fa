import { Stack, useLocalSearchParams } from "expo-router";
import { type ReactElement, useState } from "react";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { monthTitle } from "@/core/format/days";
import { useLanguage, useT } from "@/core/messages";
import { useMoneyRecords } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/search";
import { useCan, useToday } from "@/shell/me";
import { IconButton, LargeTitleBar, SegmentedControl } from "@/ui";
import { groupCheques } from "../data/cheques";
import { usePaymentFigures, useReceivedToday } from "../data/figures";
import { usePayments, useWaitingCheques } from "../data/payments";
import { useReceipts } from "../data/receipts";
import { ChequeRow } from "../parts/ChequeRow";
import { PaymentRow } from "../parts/PaymentRow";
import { ReceiptRow } from "../parts/ReceiptRow";
import { Takings, ToCash } from "../parts/Totals";
import { usePaymentMoves } from "../parts/usePaymentMoves";

const PAYMENTS_VIEWS = ["payments", "cheques", "receipts"] as const;
type PaymentsView = (typeof PAYMENTS_VIEWS)[number];

/** The payments tab: money received, cheques that wait for their day, and receipts. */
export function PaymentsScreen() {
  const t = useT("mobile.payments");
  const actions = useT("mobile.actions");
  const language = useLanguage();
  const today = useToday();
  const { top } = useSafeAreaInsets();
  const mayRecord = useCan()("payments.record");
  const { openReceipt, record } = useMoneyRecords();
  const movesOf = usePaymentMoves();

  const typed = useSearch();
  // An emptied field counts at once, so that its old text doesn't search the next view.
  const search = { ...typed, settled: typed.text && typed.settled };
  const [searching, setSearching] = useState(false);
  const searchOpen = searching || search.text !== "";
  const [view, setView] = useAskedView(() => typed.setText(""));

  const searchIn = (one: PaymentsView) => (view === one ? search.settled : "");
  const payments = usePayments(searchIn("payments"));
  const cheques = useWaitingCheques(searchIn("cheques"));
  const receipts = useReceipts(searchIn("receipts"));
  const figures = usePaymentFigures();
  const received = useReceivedToday();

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

  const waiting = figures.data?.tabs.waiting_cheques;
  const segments = [
    { key: "payments", label: t("segmentPayments") },
    {
      key: "cheques",
      label: waiting === undefined ? t("segmentChequesBare") : t("segmentCheques", { count: waiting }),
    },
    { key: "receipts", label: t("segmentReceipts") },
  ] as const;

  const toggleSearch = () => {
    typed.setText("");
    setSearching(!searchOpen);
  };

  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <ListFrame
        list={list}
        sections={sections}
        keyOf={keyOf}
        renderRow={rowOf}
        onRefresh={() => void Promise.all([list.refresh(), figures.refetch(), received.refetch()])}
        top={
          <>
            <LargeTitleBar
              title={t("title")}
              topInset={top}
              trailing={
                <IconButton
                  icon={searchOpen ? "close" : "search"}
                  label={t(`search.${view}`)}
                  onPress={toggleSearch}
                  testID="toggle-search"
                />
              }
            />
            <SegmentedControl look="tabs" value={view} onChange={setView} segments={segments} />
          </>
        }
        search={
          searchOpen ? { ...search, placeholder: t(`search.${view}`), autoFocus: searching } : undefined
        }
        head={view === "cheques" ? <ToCash totals={cheques.summary} /> : <Takings panel={received.data} />}
        noMatch={(query) => ({ title: t("none", { query }) })}
        firstUse={{
          icon,
          title: t(`empty.${view}`),
          body: t(`emptyBody.${view}`),
          action:
            view === "payments" && mayRecord
              ? { label: actions("recordPayment"), onPress: () => record() }
              : undefined,
        }}
        fab={
          mayRecord && {
            icon: "payments",
            label: actions("pay"),
            onPress: () => record(),
            testID: "record-payment",
          }
        }
        testID={`list-${view}`}
      />
    </>
  );
}

type Item = { id: string; row: ReactElement };
const keyOf = ({ id }: Item) => id;
const rowOf = ({ row }: Item) => row;

/** The three lists hold different records: each row comes with its own way to be drawn. */
const section = <Record extends { id: string }>(
  key: string,
  records: readonly Record[],
  draw: (record: Record) => ReactElement,
  title?: string,
) => ({ key, title, data: records.map((record) => ({ id: record.id, row: draw(record) })) });

/** The view chosen last, on this screen or by a link that opens the tab on one of them. */
function useAskedView(onChange: () => void) {
  const { view: param } = useLocalSearchParams<{ view?: string }>();
  const asked = PAYMENTS_VIEWS.find((one) => one === param);
  const [seen, setSeen] = useState(asked);
  const [view, setView] = useState<PaymentsView>(asked ?? "payments");
  const choose = (next: PaymentsView) => {
    setView(next);
    onChange();
  };
  if (asked !== seen) {
    setSeen(asked);
    if (asked) choose(asked);
  }
  return [view, choose] as const;
}
