/*
 * Takes a direction, an amount, an optional line and a reason, and posts them as one correction to
 * a unit's account. The form is mounted once the unit has been read and is keyed by its id, so a
 * draft never passes from one unit to another. Direction and amount text are turned into a single
 * amount, which feeds both the preview of the balance and the body that is sent, so the two cannot
 * differ.
 */
import { api } from "@/core/api";
import { balanceState, type DecimalString, unsigned } from "@/core/format";
import { useDate, useMoney, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { AmountField, REASON_MAX } from "@/shell/kits/form/fields";
import { useNamedUnit } from "@/shell/kits/record/unitReads";
import { refreshSetup } from "@/shell/refresh";
import { FieldGroup, MenuPicker, SectionHeader, TextField } from "@/ui";
import type { AccountLine } from "../data/account";
import {
  type CorrectionBody,
  type CorrectionDirection,
  correctionAmount,
  useCorrectionPreview,
  useFixableLines,
} from "../data/corrections";

type Draft = { direction: CorrectionDirection; amount: string; line: string; reason: string };

/**
 * An empty line stands for "no line", the first option of the menu; it has to be text here because
 * it is also that option's key.
 */
const start: Draft = { direction: "credit", amount: "", line: "", reason: "" };

/** Adds a correction to the account of a unit. What it corrects stays as it was written. */
export function CorrectionScreen() {
  const { unit } = useParams("unit");
  const t = useT("mobile.setup.correction");
  return (
    <FormGate title={t("title")} read={useNamedUnit(unit)}>
      {({ id, reference }) => <CorrectionForm key={id} unit={id} reference={reference} />}
    </FormGate>
  );
}

function CorrectionForm({ unit, reference }: { unit: string; reference: string }) {
  const t = useT("mobile.setup.correction");
  // Until the lines are read, or if that fails, the menu offers only "no line"; the rest of the
  // form does not wait for them.
  const lines = useFixableLines(unit).data?.results ?? [];
  const lineLabel = useLineLabel();
  const edit = useDraft(start);
  const { direction, line } = edit.draft;
  // Null means that the text gives no usable amount. That raises the issue below and is also what
  // the preview receives meanwhile.
  const amount = correctionAmount(direction, edit.draft.amount);
  const reason = edit.draft.reason.trim();

  const form = useForm(edit, {
    issues: { amount: amount === null && t("amountWrong"), reason: !reason && t("reasonMissing") },
    names: { line: "corrects_line_id" },
    // The menu's empty key becomes null, so a correction of no particular line is sent without a
    // reference. The empty amount only satisfies the type: a null amount is already an issue of
    // the form.
    body: (): CorrectionBody => ({ amount: amount ?? "", reason, corrects_line_id: line || null }),
    send: (body, idempotencyKey) =>
      api.post("/units/{unit_id}/account/corrections/", { path: { unit_id: unit }, body, idempotencyKey }),
    refresh: refreshSetup,
    notice: () => t("saved"),
  });
  // The hint's last argument turns true as soon as the correction is being sent and stays so once
  // it is saved. From then on a preview read afresh could count the correction twice, as the
  // account may already hold it.
  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("submit")}
      hint={useBalances(unit, amount, line, form.sending || form.saved)}
      testID="correction-form"
    >
      <SectionHeader title={reference} />
      <FieldGroup footer={t("description")}>
        <MenuPicker
          label={t("direction")}
          {...form.field("direction")}
          options={[
            { key: "credit", label: t("credit") },
            { key: "debit", label: t("debit") },
          ]}
        />
        <AmountField label={t("amount")} {...form.field("amount")} />
        <MenuPicker
          label={t("line")}
          {...form.field("line")}
          options={[
            { key: "", label: t("noLine") },
            ...lines.map((each) => ({ key: each.id, label: lineLabel(each) })),
          ]}
        />
        <TextField
          label={t("reason")}
          placeholder={t("reasonPlaceholder")}
          supporting={t("reasonHelp")}
          {...form.field("reason")}
          multiline
          maxLength={REASON_MAX}
        />
      </FieldGroup>
    </FormPage>
  );
}

function useLineLabel() {
  const t = useT("mobile.setup.correction");
  const date = useDate();
  const money = useMoney();
  // A line of kind YEAR with year 2024 is named after that year; without a year it falls through
  // to the start label, as does every kind other than FEE. The year is passed as text, so that its
  // digits are not grouped like those of an amount.
  const nameOf = ({ kind, year }: AccountLine) => {
    if (kind === "FEE") return t("lineFee");
    return kind === "YEAR" && year !== null ? t("lineYear", { year: String(year) }) : t("lineStart");
  };
  // The amount is shown without its sign, so the label alone does not tell a credit from a debit.
  return (line: AccountLine) =>
    t("lineOption", {
      label: nameOf(line),
      amount: money.full(unsigned(line.amount)),
      date: date(line.date),
    });
}

/** Where the unit stands before and after the correction. */
function useBalances(unit: string, amount: DecimalString | null, line: string, sent: boolean) {
  const t = useT("mobile.setup.correction");
  const money = useMoney();
  const { data } = useCorrectionPreview(unit, amount, line, sent);
  // Without a preview the hint is a plain waiting text; with one it is a block with both balances,
  // of which the brief form keeps only the later.
  if (!data) return t("waiting");
  // The sign is dropped from the figure and told in words by the state instead, so both must be
  // taken from the same balance.
  const told = (balance: DecimalString) => ({
    amount: money.full(unsigned(balance)),
    state: t(`state.${balanceState(balance)}`),
  });
  return {
    tone: "info" as const,
    lines: [t("before", told(data.balance_before)), t("after", told(data.balance_after))],
    brief: t("after", told(data.balance_after)),
  };
}
