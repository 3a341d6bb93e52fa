/*
 * Draws the top of a collection's screen: the amount collected, the buttons that act on it, its
 * account and its expenses. The collected amount comes with the record passed in, while Account
 * and Expenses each read their own data by its id. Those two are mounted only for users with the
 * right to see them, so nobody else sets off their reads. useMoves derives the buttons from the
 * user's rights and from whether the collection is open.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { isNegative } from "@/core/format/amounts";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import type { ExpenseListItem } from "@/features/expenses/data/expenses";
import { sheetHref, useWorkRecords } from "@/shell/addresses";
import { useConfirmedWrite } from "@/shell/kits/act";
import { useSummedPart } from "@/shell/kits/list/total";
import { NoneRow, ReadSection } from "@/shell/kits/read";
import { type Move, MoveButtons, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { HeroAmount, HeroSlot, Row } from "@/ui";
import { type CollectionRecord, useCollectionAccount, useCollectionExpenses } from "../data/collections";

type Props = { collection: CollectionRecord };

/** What stands above the gifts of a collection. */
export function CollectionHead({ collection }: Props) {
  const t = useT("mobile.collections");
  const money = useMoney();
  const can = useCan();
  const part = useSummedPart();
  const { id, is_open, suggested_total: suggested } = collection;
  return (
    <>
      <HeroSlot>
        <HeroAmount
          label={t("collected")}
          amount={money.figure(collection.collected)}
          currency={money.currency}
          context={inLine(
            suggested && t("suggestedTotal", { amount: money.full(suggested) }),
            t(is_open ? "isOpen" : "isClosed"),
            part,
          )}
        />
      </HeroSlot>
      <MoveButtons list={useMoves(collection)} />
      {can({ code: "contributions.see", allBuildings: true }) && <Account id={id} />}
      {can("expenses.see") && <Expenses id={id} />}
    </>
  );
}

/**
 * A condition that fails hands false to moves in place of an entry. Recording needs an open
 * collection as well as the right to record; closing and reopening share one entry, because a
 * collection is in just one of the two states.
 */
function useMoves({ id, is_open }: CollectionRecord): Move[] {
  const t = useT("mobile.collections");
  const close = useT("mobile.corrections.collections.close");
  const reopen = useT("mobile.corrections.collections.reopen");
  const router = useRouter();
  const can = useCan();
  const { ask, busy } = useConfirmedWrite();
  // Both sets of words are fetched above whatever the state is, since hooks must run in the same
  // order on each render. Only the pick between them may depend on is_open.
  const words = is_open ? close : reopen;
  const path = { collection_id: id };
  return moves(
    is_open &&
      can("contributions.record") && {
        key: "record",
        label: t("record"),
        icon: "add",
        // Passes the collection's id along, so the contribution sheet knows which collection the
        // money is for.
        run: () => router.push(sheetHref("/money/contribution", { collection: id, tab: "more" })),
      },
    can("contributions.correct") && {
      key: is_open ? "close" : "reopen",
      label: words("submit"),
      icon: is_open ? "lock" : "reopen",
      // A press does nothing while busy is set, so a second tap can't ask again during a write.
      run: () =>
        !busy &&
        ask({
          title: words("title"),
          body: words("body"),
          keep: words("keep"),
          submit: words("submit"),
          done: words("done"),
          // Uses is_open from the render in which the button was pressed, the same value that
          // chose the words. What is sent therefore matches what the user was asked, even if the
          // record is read again in between.
          call: () =>
            is_open
              ? api.post("/collections/{collection_id}/close/", { path })
              : api.post("/collections/{collection_id}/reopen/", { path }),
        }),
    },
  );
}

/**
 * The three figures are shown as they are read; nothing is subtracted here, so they agree only as
 * far as the server makes them agree. The sign of left picks its tone: -120.00 is drawn as
 * destructive, 120.00 in the brand tone.
 */
function Account({ id }: { id: string }) {
  const t = useT("mobile.corrections.collections.account");
  const { full } = useMoney();
  const account = useCollectionAccount(id);
  return (
    <ReadSection read={account} title={t("title")} footer={t("footer")} skeletons={3}>
      {({ collected, spent, left }) => (
        <>
          <Row title={t("collected")} value={full(collected)} valueTone="default" />
          <Row title={t("spent")} value={full(spent)} valueTone="default" />
          <Row title={t("left")} value={full(left)} valueTone={isNegative(left) ? "destructive" : "brand"} />
        </>
      )}
    </ReadSection>
  );
}

/** Paid with the collection, not with the common pot. */
function Expenses({ id }: { id: string }) {
  const t = useT("mobile.corrections.collections");
  // Seeing expenses and recording them are separate rights. Without this one the list still shows,
  // but without the row that adds an expense; with it, that row is there even when the list is
  // empty.
  const mayRecord = useCan()("expenses.record");
  const { recordExpense } = useWorkRecords();
  const expenses = useCollectionExpenses(id);
  return (
    <ReadSection read={expenses} title={t("expenses")} footer={t("expensesFooter")} skeletons={1}>
      {({ results }) => (
        <>
          {results.map((expense) => (
            <ExpenseRow key={expense.id} expense={expense} />
          ))}
          {!results.length && <NoneRow title={t("noExpense")} />}
          {mayRecord && (
            <Row
              icon="add"
              title={t("addExpense")}
              onPress={() => recordExpense({ collection: id })}
              testID="add-expense"
            />
          )}
        </>
      )}
    </ReadSection>
  );
}

/**
 * The title falls back from the payee to the worker and then to the category, so a row has a title
 * even when neither person is known. The subtitle names the category in each case.
 */
function ExpenseRow({ expense }: { expense: ExpenseListItem }) {
  const cancelledNote = useT("mobile.collections")("cancelled");
  const money = useMoney();
  const date = useDate();
  const { openExpense } = useWorkRecords();
  const { id, payee, worker, category, paid_on, amount, status } = expense;
  // A cancelled expense keeps its row and its amount and can still be opened; a quieter tone and a
  // note set it apart.
  const cancelled = status === "CANCELLED";
  return (
    <Row
      icon="expense"
      title={payee?.name ?? worker?.name ?? category.name}
      subtitle={inLine(category.name, date(paid_on, "long"))}
      value={money.full(amount)}
      valueTone={cancelled ? "secondary" : "default"}
      valueNote={cancelled ? cancelledNote : undefined}
      onPress={() => openExpense(id)}
      testID={`expense-${id}`}
    />
  );
}
