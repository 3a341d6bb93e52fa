import { useRouter } from "expo-router";
import { useState } from "react";
import { ActivityIndicator } from "react-native";
import { useErrorText } from "@/core/api";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { placeHref, useMoneyRecords } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import type { PagedRead } from "@/shell/kits/paged";
import { useCan } from "@/shell/me";
import { Button, HeroAmount, HeroSlot, Icon, Row, Section, showNotice, toneTint, useTheme } from "@/ui";
import { type CashItem, type CashSummary, useCashSelection, useUndepositedCash } from "../data/cash";
import { CashRow } from "../parts/CashRow";

/** The till: cash that waits for its way to the bank, and the choice of what goes there now. */
export function CashScreen() {
  const t = useT("mobile.cash");
  const router = useRouter();
  const money = useMoney();
  const mayDeposit = useCan()("payments.record");
  const { openPayment, openReceipt } = useMoneyRecords();
  const handOver = useCashSelection((state) => state.set);
  const cash = useUndepositedCash();
  const choice = useChoice(cash);
  const { summary } = cash;

  const open = ({ id, kind, receipt }: CashItem) => {
    if (kind === "PAYMENT") openPayment(id);
    else if (receipt) openReceipt(receipt.id);
  };
  const deposit = () => {
    handOver(choice.items, choice.whole);
    router.push("/money/deposit");
  };

  return (
    <ListFrame
      title={t("title")}
      list={cash}
      sections={[{ key: "cash", title: t("items"), data: cash.rows }]}
      keyOf={keyOf}
      renderRow={(item) => (
        <CashRow
          item={item}
          chosen={choice.ids.has(item.id)}
          onChoose={mayDeposit ? choice.toggle : undefined}
          onOpen={open}
        />
      )}
      head={summary && <Head summary={summary} choice={mayDeposit ? choice : undefined} />}
      firstUse={{ icon: "bank", title: t("empty"), body: t("emptyBody") }}
      skeletons={5}
      bar={
        mayDeposit &&
        choice.items.length > 0 && (
          <Button
            icon="bank"
            label={
              choice.whole
                ? t("depositAll", { amount: money.full(choice.whole) })
                : t("depositSome", { count: choice.items.length })
            }
            onPress={deposit}
            testID="deposit"
          />
        )
      }
      testID="cash"
    />
  );
}

const keyOf = ({ id }: CashItem) => id;

type Choice = ReturnType<typeof useChoice>;

function useChoice({ rows, summary, loadAll }: PagedRead<CashItem, CashSummary>) {
  const errorText = useErrorText();
  const [ids, setIds] = useState<ReadonlySet<string>>(new Set());
  const [reading, setReading] = useState(false);
  // Cash that has left the till meanwhile is no longer chosen.
  const items = rows.filter(({ id }) => ids.has(id));
  const isWhole = rows.length === summary?.count && items.length === rows.length;

  const toggle = (id: string) =>
    setIds((before) => {
      const after = new Set(before);
      if (!after.delete(id)) after.add(id);
      return after;
    });

  const chooseAll = async () => {
    setReading(true);
    try {
      setIds(new Set((await loadAll()).map(keyOf)));
    } catch (error) {
      showNotice(errorText(error));
    }
    setReading(false);
  };

  return {
    ids,
    items,
    /** The till's total when all that it holds is chosen. */
    whole: isWhole ? summary.total : null,
    /** The rest of the list is being read, to be chosen with it. */
    reading,
    toggle,
    toggleAll: () => {
      if (isWhole) setIds(new Set());
      else if (!reading) void chooseAll();
    },
  };
}

function Head({ summary, choice }: { summary: CashSummary; choice: Choice | undefined }) {
  const t = useT("mobile.cash");
  const router = useRouter();
  const money = useMoney();
  const date = useDate();
  const { colors } = useTheme();
  const { total, count, oldest_received_on: oldest, is_late, late_days: days, bank } = summary;
  return (
    <>
      <HeroSlot>
        <HeroAmount
          label={t("hero")}
          amount={money.figure(total)}
          currency={money.currency}
          tone={is_late ? "destructive" : "default"}
          context={inLine(t("count", { count }), oldest && t("oldest", { date: date(oldest, "long") }))}
        />
      </HeroSlot>
      {is_late && (
        <Section footer={t("lateBody", { days })}>
          <Row icon="warning" {...toneTint(colors, "warning")} title={t("late")} />
        </Section>
      )}
      <Section footer={bank ? t("bank", { bank: bank.bank_name }) : undefined}>
        <Row
          icon="bank"
          title={t("deposits")}
          onPress={() => router.push(placeHref("more", "deposits"))}
          testID="deposits"
        />
        {choice && count > 0 && (
          <Row
            leading={
              choice.reading ? (
                <ActivityIndicator color={colors.brand} />
              ) : (
                <Icon name="checked" color={colors.textSecondary} />
              )
            }
            title={t(choice.whole ? "chooseNone" : "chooseAll")}
            onPress={choice.toggleAll}
            testID="choose-all"
          />
        )}
      </Section>
    </>
  );
}
