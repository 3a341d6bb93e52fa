import { useMoney, useT } from "@/core/messages";
import type { DraftOf } from "@/shell/kits/draft";
import type { Submit } from "@/shell/kits/form";
import { useToday } from "@/shell/me";
import {
  AmountField,
  Chip,
  DateField,
  FieldGroup,
  MenuPicker,
  PickerField,
  TextField,
  type TextTone,
} from "@/ui";
import { isPostdated, type PaymentDraft, type PaymentProblem, withMethod } from "../data/draft";
import { METHODS } from "../data/payments";
import { ReceiverField } from "./ReceiverField";

const METHOD_ICONS = { CASH: "payments", CHEQUE: "chequePaper", TRANSFER: "transfer" } as const;

/** The server's names of the fields that are on screen for a draft. */
export const shownFields = ({ method }: PaymentDraft) => [
  "unit_id",
  "amount",
  method !== "CASH" && "reference",
  method === "CHEQUE" && "bank",
  method === "CHEQUE" && "cheque_date",
  "received_by_id",
  "received_on",
  "paid_by",
  "note",
];

type Props = Pick<DraftOf<PaymentDraft>, "draft" | "change" | "text"> & {
  form: Pick<Submit, "at">;
  problems: readonly PaymentProblem[];
  unit: { title?: string; supporting?: string; tone?: TextTone; onPick?: () => void };
  /** An amount that one press fills in. */
  quick?: { label: string; figure: string };
};

/** Money received from an owner: for which unit, how much, how, and by whom. */
export function MoneyFields(props: Props) {
  const { draft, change, text, form, problems, unit, quick } = props;
  const t = useT("mobile.record");
  const method = useT("syndics.home.method");
  const money = useMoney();
  const today = useToday();
  /** What is wrong with a field: the form's own word before the server's. */
  const error = (field: string, problem?: PaymentProblem) =>
    form.at(field, problem && problems.includes(problem) && t(`problem.${problem}`));
  const postdated = isPostdated(draft);
  const help = { CASH: t("cashHelp"), CHEQUE: undefined, TRANSFER: t("transferHelp") }[draft.method];

  return (
    <>
      <FieldGroup>
        <PickerField
          label={t("unit")}
          // One that is chosen has its name still to be read.
          placeholder={draft.unitId ? "…" : t("unitPlaceholder")}
          value={unit.title}
          supporting={unit.supporting}
          supportingTone={unit.tone}
          error={error("unit_id", "unit")}
          onPress={unit.onPick}
          testID="unit"
        />
      </FieldGroup>
      <FieldGroup>
        <AmountField
          label={t("amount")}
          currency={money.currency}
          {...text("amount")}
          error={error("amount", "amount")}
          // What is typed needs the room.
          trailing={
            quick &&
            !draft.amount && (
              <Chip
                icon="doneAll"
                label={quick.label}
                onPress={() => change({ amount: money.figure(quick.figure) })}
                testID="all-owed"
              />
            )
          }
          testID="amount"
        />
      </FieldGroup>
      <FieldGroup footer={postdated ? t("postdatedHelp") : help}>
        <MenuPicker
          label={t("method")}
          value={draft.method}
          options={METHODS.map((key) => ({ key, label: method(key), icon: METHOD_ICONS[key] }))}
          onChange={(chosen) => change(withMethod(draft, chosen))}
          testID="method"
        />
        {draft.method === "CHEQUE" && (
          <TextField
            label={t("chequeNumber")}
            {...text("reference")}
            error={error("reference", "reference")}
            {...CODE}
            testID="reference"
          />
        )}
        {draft.method === "CHEQUE" && (
          <TextField
            label={t("bank")}
            {...text("bank")}
            error={error("bank")}
            maxLength={100}
            testID="bank"
          />
        )}
        {draft.method === "CHEQUE" && (
          <DateField
            label={t("chequeDate")}
            placeholder={t("chequeDateEmpty")}
            value={draft.chequeDate}
            onChange={(chequeDate) => change({ chequeDate })}
            onClear={() => change({ chequeDate: "" })}
            clearLabel={t("chequeDateClear")}
            error={error("cheque_date")}
            testID="cheque-date"
          />
        )}
        {postdated && (
          <MenuPicker
            label={t("timing")}
            value={draft.timing}
            options={[
              { key: "AT_HANDOVER", label: t("timingNow") },
              { key: "WHEN_CASHED", label: t("timingCashed") },
            ]}
            onChange={(timing) => change({ timing })}
            testID="timing"
          />
        )}
        {draft.method === "TRANSFER" && (
          <TextField
            label={t("transferReference")}
            {...text("reference")}
            error={error("reference")}
            {...CODE}
            testID="reference"
          />
        )}
        <ReceiverField
          receiverId={draft.receivedById}
          onChange={(receivedById) => change({ receivedById })}
          error={error("received_by_id")}
        />
        <DateField
          label={t("date")}
          value={draft.receivedOn}
          onChange={(receivedOn) => change({ receivedOn })}
          max={today}
          error={error("received_on")}
          testID="received-on"
        />
      </FieldGroup>
      <FieldGroup footer={t("noteHelp")}>
        <TextField
          label={t("paidBy")}
          placeholder={t("paidByPlaceholder")}
          {...text("paidBy")}
          error={error("paid_by", "paidBy")}
          maxLength={200}
          testID="paid-by"
        />
        <TextField
          label={t("note")}
          {...text("note")}
          error={error("note")}
          maxLength={500}
          multiline
          testID="note"
        />
      </FieldGroup>
    </>
  );
}

/** Numbers of cheques and transfers: what is typed is what is printed. */
const CODE = { autoCapitalize: "characters", autoCorrect: false, maxLength: 40, direction: "ltr" } as const;
