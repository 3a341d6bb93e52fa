/*
 * Edits the charges and payments that make up a new unit's opening balance. The rows live in
 * draft.history and every change is written there through set, after which the balance below is
 * worked out again. Refusals from the server count rows by their place in what was sent, so
 * sentRows is kept beside the present rows to bring each refusal back to the row it belongs to.
 */
import { fieldError } from "@/core/api";
import { type DecimalString, toWesternDigits, unsigned } from "@/core/format";
import { isNoAmount } from "@/core/format/amounts";
import { useMoney, useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { same } from "@/shell/kits/form/draft";
import { AmountField } from "@/shell/kits/form/fields";
import { useToday } from "@/shell/me";
import { DateField, FieldError, FieldGroup, Row, Section, SummaryBlock, TextField } from "@/ui";
import { useBooks } from "../data/books";
import {
  historyBalance,
  newHistoryRow,
  OPENING_HISTORY_MAX,
  type OpeningRowDraft,
  type OpeningRowKind,
} from "../data/opening";
import type { UnitDraft } from "../data/unitDraft";
import { type RowField, rowFieldName } from "../data/unitRefusals";

type Props = { form: FormOf<UnitDraft>; sentRows: readonly OpeningRowDraft[] };

/** The charges and payments from before the books, one by one, and what they come to. */
export function OpeningHistoryFields({ form: { draft, set, error, field }, sentRows }: Props) {
  const t = useT("syndics.unitForm.history");
  const balanceWords = useBalanceWords();
  const { waits, latestYear } = useBooks();
  const { history } = draft;
  // Worked out from the draft at each render, so the summary follows the typing. A leading minus
  // means that the unit owes, which turns the summary to the warning tone.
  const balance = historyBalance(history);
  // One error with two places: when it is theirs it stands in the section below, otherwise it goes
  // to the rows as unread, where those without a readable amount show it.
  const told = field("history");
  // The kind is given at drawing time and the returned function is the press handler. The new row
  // is made from now.history, so that two quick presses build on each other instead of on the same
  // old list.
  const add = (kind: OpeningRowKind) => () =>
    set((now) => ({ ...now, history: [...now.history, newHistoryRow(now.history, kind, latestYear)] }));
  return (
    <>
      {history.map((row, index) => (
        <HistoryRowFields
          key={row.key}
          row={row}
          number={index + 1}
          latestYear={latestYear}
          sentRows={sentRows}
          error={error}
          unread={told.theirs ? undefined : told.error}
          set={set}
        />
      ))}
      <Section footer={t(waits ? "helpWaiting" : "help")}>
        {!history.length && <Row title={t("empty")} titleTone="secondary" />}
        <FieldError
          name="history"
          // A colleague's rows stand among the others.
          error={
            (same(sentRows, history) && fieldError(error, "opening_history")) || (told.theirs && told.error)
          }
        />
        {history.length < OPENING_HISTORY_MAX && (
          <>
            <Row icon="add" title={t("addCharge")} onPress={add("CHARGE")} testID="add-charge" />
            <Row icon="add" title={t("addPayment")} onPress={add("PAYMENT")} testID="add-payment" />
          </>
        )}
      </Section>
      <SummaryBlock
        tone={balance.startsWith("-") ? "warning" : "info"}
        lines={[balanceWords(balance)]}
        testID="opening-balance"
      />
    </>
  );
}

/**
 * The row gets set and error rather than the whole form, and makes its own handlers from them.
 */
type RowProps = Pick<FormOf<UnitDraft>, "set" | "error"> & {
  row: OpeningRowDraft;
  /**
   * Counts from one and follows the place on the screen, so it changes when an earlier row is
   * removed. The key, not this number, identifies the row.
   */
  number: number;
  latestYear: number;
  /** Refusals count the rows as they were sent. */
  sentRows: readonly OpeningRowDraft[];
  /** Said of an amount that can't be read, once the form was to be sent. */
  unread: string | undefined;
};

/** It takes nothing that is made anew at every key pressed: the other rows, up to a hundred, stay as they are drawn. */
function HistoryRowFields({ row, number, latestYear, sentRows, error, unread, set }: RowProps) {
  const t = useT("syndics.unitForm.history");
  const today = useToday();
  const charged = row.kind === "CHARGE";
  // The place in what was sent, not on the screen. With A, B and C sent and A removed since, C is
  // now the second row but its place is still 2, and a refusal of index 2 still finds it. A row
  // added later gets -1.
  const place = sentRows.findIndex(({ key }) => key === row.key);
  // A refusal is shown only while the field still holds the value that was refused; typing
  // something else takes it away. For a row that was not sent, sentRows[-1] is undefined, which no
  // filled field equals.
  const errorOf = (field: RowField) =>
    sentRows[place]?.[field] === row[field] ? fieldError(error, rowFieldName(place, field)) : undefined;
  // Only the row with this key is replaced by a new object. The others keep theirs, which is what
  // lets them stay as drawn.
  const onChange = (fields: Partial<OpeningRowDraft>) =>
    set((now) => ({
      ...now,
      history: now.history.map((each) => (each.key === row.key ? { ...each, ...fields } : each)),
    }));
  // Filtering by key leaves the other rows' keys alone, so their inputs stay tied to the same
  // rows.
  const onRemove = () =>
    set((now) => ({ ...now, history: now.history.filter(({ key }) => key !== row.key) }));
  return (
    <>
      <FieldGroup title={t(charged ? "chargeTitle" : "paymentTitle")}>
        {charged ? (
          <TextField
            label={t("year")}
            placeholder={String(latestYear)}
            value={row.year}
            onChangeText={(text) => onChange({ year: toWesternDigits(text).replace(/\D/g, "") })}
            keyboardType="number-pad"
            maxLength={4}
            direction="ltr"
            error={errorOf("year")}
            testID={`row-${number}-year`}
          />
        ) : (
          <DateField
            label={t("date")}
            value={row.date}
            onChange={(date) => onChange({ date })}
            max={today}
            error={errorOf("date")}
            testID={`row-${number}-date`}
          />
        )}
        <AmountField
          label={t(charged ? "amountCharge" : "amountPayment")}
          value={row.amount}
          onChangeText={(amount) => onChange({ amount })}
          error={isNoAmount(row.amount) ? unread : errorOf("amount")}
          testID={`row-${number}-amount`}
        />
        <TextField
          label={t("note")}
          placeholder={t(charged ? "notePlaceholderCharge" : "notePlaceholderPayment")}
          value={row.note}
          onChangeText={(note) => onChange({ note })}
          maxLength={200}
          error={errorOf("note")}
          testID={`row-${number}-note`}
        />
      </FieldGroup>
      <Row
        icon="trash"
        destructive
        title={t("remove", { number })}
        onPress={onRemove}
        testID={`row-${number}-remove`}
      />
    </>
  );
}

/** Says where a unit stands with its opening. */
function useBalanceWords() {
  const t = useT("syndics.unitForm.history");
  const money = useMoney();
  // The message marks a part as strong, but a summary line is plain text, so the marked part is
  // given back as it is and the result stays a string.
  const plain = (text: string) => text;
  // "0.00" is compared as text and has its own sentence. Otherwise the sign picks the sentence and
  // is dropped from the amount: "-350.00" gives balanceOwes with 350.00.
  return (balance: DecimalString): string =>
    balance === "0.00"
      ? t("balanceNothing")
      : t.rich(balance.startsWith("-") ? "balanceOwes" : "balanceAdvance", {
          amount: money.full(unsigned(balance)),
          strong: plain,
        });
}
