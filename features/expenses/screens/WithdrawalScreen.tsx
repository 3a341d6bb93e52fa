/*
 * Records a cash withdrawal for the small cash, with an optional photo or file of the slip. The
 * form is mounted by the gate's render function, and its draft starts with today's date. Uploading
 * the slip is separate from sending the form: the upload gives an id, and the body carries that
 * id. The cash still left is read alongside, only as a hint.
 */
import { api } from "@/core/api";
import { amountOf, isPositive } from "@/core/format/amounts";
import { useMoney, useT } from "@/core/messages";
import { useUploads } from "@/shell/files";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { AmountField, CodeField, FilesSection } from "@/shell/kits/form/fields";
import { useMe, useToday } from "@/shell/me";
import { refreshExpenses } from "@/shell/refresh";
import { DateField, FieldGroup, TextField } from "@/ui";
import { useSmallCash } from "../data/smallCash";
import { emptyWithdrawal, withdrawalBody } from "../data/withdrawalDraft";

/** Cash taken from the bank for the small cash. */
export function WithdrawalScreen() {
  const t = useT("mobile.withdrawal");
  // The form is its own component so that its hooks, and with them the starting draft, first run
  // when the gate renders it.
  return (
    <FormGate title={t("title")} read={useMe()}>
      {() => <WithdrawalForm />}
    </FormGate>
  );
}

function WithdrawalForm() {
  const t = useT("mobile.withdrawal");
  const money = useMoney();
  const today = useToday();
  const { data: cash } = useSmallCash();
  const edit = useDraft(emptyWithdrawal(today));
  const { draft } = edit;
  const slip = useUploads("SMALL_CASH_SLIP");

  // An amount that passes isPositive gives false, meaning no issue; any other gives the message.
  // This is the one field checked here, so the other fields and the slip may stay empty as far as
  // this form is concerned.
  const form = useForm(edit, {
    issues: { amount: !isPositive(amountOf(draft.amount)) && t("amountMissing") },
    files: slip,
    // Without a slip, ids[0] is undefined. Taking only the first id fits the limit of one file set
    // on the files section below.
    body: () => withdrawalBody(draft, slip.ids[0]),
    // The answer must bring the amount back, because the notice after saving quotes it.
    send: (body, idempotencyKey) =>
      api.post("/small-cash/withdrawals/", { body, idempotencyKey, needs: "amount" }),
    refresh: refreshExpenses,
    notice: ({ amount }) => t("saved", { amount: money.full(amount) }),
  });
  // The upload message goes before the cash left. If the cash is not known, there is no hint at
  // all, and the form can still be used.
  const told = slip.busy ? t("slipBusy") : cash && t("leftNow", { amount: money.full(cash.left) });

  // Sending is blocked while the slip uploads, since a body built at that moment could lack its
  // id. The day cannot be later than today.
  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("submit")}
      disabled={slip.busy}
      hint={told ? { tone: "info", lines: [told] } : undefined}
      testID="withdrawal-form"
    >
      <FieldGroup footer={t("blockHelp")}>
        <AmountField label={t("amount")} supporting={t("notExpense")} {...form.field("amount")} />
        <DateField label={t("day")} {...form.field("withdrawnOn")} max={today} />
        <CodeField
          label={t("reference")}
          supporting={t("referenceHelp")}
          {...form.field("reference")}
          maxLength={60}
        />
        <TextField
          label={t("note")}
          placeholder={t("notePlaceholder")}
          {...form.field("description")}
          maxLength={1000}
          multiline
        />
      </FieldGroup>
      <FilesSection files={slip} max={1} title={t("slip")} footer={t("slipHelp")} />
    </FormPage>
  );
}
