/*
 * Shows the small cash: what is left, the sums withdrawn and spent, and the movements behind them.
 * The sums and the movements are two separate reads, so one can be on screen while the other is
 * loading or has failed. Each movement is drawn by its type: a withdrawal offers a menu with its
 * slip and its cancelling, and an expense opens its own page. Cancelling is handed over to the
 * reason sheet by kind and id.
 */
import { useMutation } from "@tanstack/react-query";
import { api, useErrorText } from "@/core/api";
import { keys } from "@/core/api/keys";
import { showDialog } from "@/core/device/dialogs";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useWorkRecords } from "@/shell/addresses";
import { useKeptFile } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import { PartlyLoaded } from "@/shell/kits/read";
import { MoveButtons, MoveRow, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Row, Section } from "@/ui";
import { isCancelled } from "../data/expenses";
import {
  movementKey,
  type SmallCashMovement,
  type SmallCashState,
  useSmallCash,
  useSmallCashMovements,
} from "../data/smallCash";

/** Cash from the bank for small expenses, and what was paid with it. */
export function SmallCashScreen() {
  const t = useT("mobile.smallCash");
  const title = useT("syndics.nav")("small_cash");
  const date = useDate();
  // Feeds the total, the head and the foot. While it loads the total shows as loading; if it fails
  // with nothing to show, the head offers a retry and the movements stay usable.
  const { data: cash, error, isLoading, refetch } = useSmallCash();
  const movements = useSmallCashMovements();
  return (
    <ListFrame
      title={title}
      list={movements}
      rows={movements.rows}
      rowsTitle={t("movements")}
      keyOf={movementKey}
      renderRow={(movement) =>
        movement.type === "WITHDRAWAL" ? (
          <WithdrawalRow withdrawal={movement} />
        ) : (
          <CashExpenseRow expense={movement} />
        )
      }
      total={
        cash
          ? { label: t("left"), amount: cash.left, context: t("asOf", { date: date(cash.as_of, "long") }) }
          : isLoading && "loading"
      }
      head={
        cash ? <Head cash={cash} /> : error && <PartlyLoaded error={error} onRetry={() => void refetch()} />
      }
      foot={cash && <Section footer={t("potNote")} />}
      firstUse={{ icon: "wallet", title: t("empty"), body: t("emptyBody") }}
      skeletons={5}
      onRefresh={useReadAgain(keys.smallCash.of())}
      testID="small-cash"
    />
  );
}

/**
 * The sums are shown whatever the rights; only the buttons need the right to record.
 */
function Head({ cash }: { cash: SmallCashState }) {
  const t = useT("mobile.smallCash");
  const money = useMoney();
  const mayRecord = useCan()("expenses.record");
  // Paying from here opens the expense form with cash already chosen as the method.
  const { withdraw, recordExpense } = useWorkRecords();
  return (
    <>
      {mayRecord && (
        <MoveButtons
          list={[
            { key: "withdraw", icon: "bank", label: t("withdraw"), run: withdraw },
            { key: "pay", icon: "wallet", label: t("pay"), run: () => recordExpense({ method: "CASH" }) },
          ]}
        />
      )}
      <Section>
        <Row
          title={t("withdrawn")}
          subtitle={t("withdrawals", { count: cash.withdrawal_count })}
          value={money.full(cash.withdrawn)}
          valueTone="default"
        />
        <Row
          title={t("spent")}
          subtitle={t("expenses", { count: cash.expense_count })}
          value={money.full(cash.spent)}
          valueTone="default"
        />
      </Section>
    </>
  );
}

/**
 * A cancelled withdrawal keeps its row and amount but is greyed and marked. The menu holds what
 * applies: the slip if there is a paper, and cancelling if the status is "RECORDED" and the user
 * may correct. A cancelled one with a slip can therefore still show it.
 */
function WithdrawalRow({ withdrawal }: { withdrawal: SmallCashMovement }) {
  const t = useT("mobile.smallCash");
  const money = useMoney();
  const mayCorrect = useCan()("expenses.correct");
  const { reason } = useWorkRecords();
  const openSlip = useSlip();
  const { id, reference, description, status } = withdrawal;
  // The day is used twice, in the subtitle and in the menu's title. Beside it the subtitle has the
  // reference, or the description when there is no reference.
  const day = useDate()(withdrawal.date, "long");
  const amount = money.full(withdrawal.amount);
  const cancelled = isCancelled(withdrawal);
  return (
    <MoveRow
      icon="bank"
      title={t("withdrawal")}
      subtitle={inLine(day, reference || description)}
      value={amount}
      valueTone={cancelled ? "secondary" : "success"}
      valueNote={t(cancelled ? "cancelled" : "in")}
      menuTitle={t("withdrawalOf", { date: day })}
      list={moves(
        withdrawal.has_paper && {
          key: "slip",
          icon: "document",
          label: t("slip"),
          // The slip is fetched when this is pressed, not for every row in the list.
          run: () => openSlip(id),
        },
        status === "RECORDED" &&
          mayCorrect && {
            key: "cancel",
            icon: "cancel",
            tone: "destructive",
            label: t("cancel"),
            // The kind must be spelled as the reason sheet knows it, since an unknown one falls
            // back to cancelling a repair.
            run: () => reason("withdrawal-cancel", id),
          },
      )}
      testID={`withdrawal-${id}`}
    />
  );
}

/** The bank's slip is only known to the withdrawal's own record. */
function useSlip() {
  // Reads the withdrawal when asked and opens its slip. It is a mutation although it only reads,
  // because it has to run on a press and not on render.
  const t = useT("mobile.smallCash");
  const errorText = useErrorText();
  const { open } = useKeptFile();
  const { mutate } = useMutation({
    mutationFn: (withdrawalId: string) =>
      api.get("/small-cash/withdrawals/{withdrawal_id}/", { path: { withdrawal_id: withdrawalId } }),
  });
  return (withdrawalId: string) =>
    mutate(withdrawalId, {
      // A withdrawal that turns out to have no slip opens nothing.
      onSuccess: ({ slip }) => slip && open(slip),
      onError: (error) =>
        showDialog({ title: t("failedTitle"), message: errorText(error), buttons: [{ label: t("ok") }] }),
    });
}

/**
 * Unlike a withdrawal it has no menu here; a press leads to the expense itself. Without a payee's
 * name the title falls back to a general word.
 */
function CashExpenseRow({ expense }: { expense: SmallCashMovement }) {
  const t = useT("mobile.smallCash");
  const money = useMoney();
  const date = useDate();
  const { openExpense } = useWorkRecords();
  const { id, paid_to, category, has_paper } = expense;
  // Decides the tone and the note under the amount, and also silences the reminder to attach a
  // paper: an expense without one is reminded only while it isn't cancelled.
  const cancelled = isCancelled(expense);
  return (
    <Row
      icon="wallet"
      title={paid_to?.name || t("expense")}
      subtitle={inLine(date(expense.date, "long"), category?.name, !has_paper && !cancelled && t("toAttach"))}
      value={money.full(expense.amount)}
      valueTone={cancelled ? "secondary" : "default"}
      valueNote={t(cancelled ? "cancelled" : "out")}
      onPress={() => openExpense(id)}
      testID={`expense-${id}`}
    />
  );
}
