/*
 * Lists cash not yet deposited and lets those with the right choose items to take to the bank. The
 * query supplies rows and a summary, the choice is kept over those rows, and the bar turns it into
 * a deposit. The chosen items then pass through a shared store to the deposit form. Without that
 * right the rows get no choice and serve to open the records behind them.
 */
import { useRouter } from "expo-router";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { DEPOSIT_FORM, placeHref, useMoneyRecords } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { ChoiceBar, ChooseAll, useChoice } from "@/shell/kits/list/choice";
import { useCan } from "@/shell/me";
import { Button, Row, Section, toneTint, useTheme } from "@/ui";
import {
  type CashItem,
  type CashSummary,
  cashChoice,
  cashKey,
  useCashSelection,
  useUndepositedCash,
  wholeOf,
} from "../data/cash";
import { CashRow } from "../parts/CashRow";

/** The till: cash that waits for its way to the bank, and the choice of what goes there now. */
export function CashScreen() {
  const t = useT("mobile.cash");
  const router = useRouter();
  const money = useMoney();
  const date = useDate();
  const mayDeposit = useCan()("payments.record");
  const { openPayment, openReceipt } = useMoneyRecords();
  const handOver = useCashSelection((state) => state.set);
  const cash = useUndepositedCash();
  const choice = useChoice(cash, cashChoice);
  const { summary } = cash;

  // A payment opens by its own id, anything else through its receipt. A contribution without a
  // receipt opens nothing.
  const open = ({ id, kind, receipt }: CashItem) => {
    if (kind === "PAYMENT") openPayment(id);
    else if (receipt) openReceipt(receipt.id);
  };
  // The address is a constant and carries no items, so the choice has to be in the store before
  // the form opens.
  const deposit = (items: readonly CashItem[], whole: string | null) => {
    handOver(items, whole);
    router.push(DEPOSIT_FORM);
  };

  // The total and everything in the head depend on the summary and stay away until it is there.
  return (
    <ListFrame
      title={t("title")}
      list={cash}
      rows={cash.rows}
      rowsTitle={t("items")}
      keyOf={cashKey}
      renderRow={(item) => <CashRow item={item} choice={mayDeposit ? choice : undefined} onOpen={open} />}
      total={
        summary && {
          label: t("hero"),
          amount: summary.total,
          tone: summary.is_late ? "destructive" : "default",
          context: inLine(
            t("count", { count: summary.count }),
            summary.oldest_received_on && t("oldest", { date: date(summary.oldest_received_on, "long") }),
          ),
        }
      }
      head={
        summary && (
          <>
            {summary.is_late && <Late days={summary.late_days} />}
            <Bank bank={summary.bank} />
            {mayDeposit && <ChooseAll choice={choice} all={t("chooseAll")} none={t("chooseNone")} />}
          </>
        )
      }
      firstUse={{ icon: "bank", title: t("empty"), body: t("emptyBody") }}
      skeletons={5}
      bar={
        <ChoiceBar choice={choice}>
          {(chosen) => {
            // A total from wholeOf means the entire till is chosen, and the button names the
            // amount, such as 6000.00 for all 60 items. Otherwise it is null and the button gives
            // the number of chosen rows. The same value goes into the store, so label and
            // hand-over agree.
            const whole = wholeOf(chosen, summary);
            return (
              <Button
                icon="bank"
                label={
                  whole
                    ? t("depositAll", { amount: money.full(whole) })
                    : t("depositSome", { count: chosen.rows.length })
                }
                onPress={() => deposit(chosen.rows, whole)}
                testID="deposit"
              />
            );
          }}
        </ChoiceBar>
      }
      testID="cash"
    />
  );
}

function Late({ days }: { days: CashSummary["late_days"] }) {
  const t = useT("mobile.cash");
  const { colors } = useTheme();
  return (
    <Section footer={t("lateBody", { days })}>
      <Row icon="warning" {...toneTint(colors, "warning")} title={t("late")} />
    </Section>
  );
}

/**
 * The way to the deposits is there even without a bank; only the footer naming it drops out.
 */
function Bank({ bank }: Pick<CashSummary, "bank">) {
  const t = useT("mobile.cash");
  const router = useRouter();
  return (
    <Section footer={bank ? t("bank", { bank: bank.bank_name }) : undefined}>
      <Row
        icon="bank"
        title={t("deposits")}
        onPress={() => router.push(placeHref("more", "deposits"))}
        testID="deposits"
      />
    </Section>
  );
}
