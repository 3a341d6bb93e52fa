/*
 * Records an expense, either a new one or one that replaces a cancelled expense, and ties it to a
 * repair if the address names one. What the address refers to is read first and becomes the start
 * of the draft; the form then checks the draft, builds the body and sends it. Two refusals get
 * their own treatment: a likely duplicate is turned into a question, and too little small cash
 * leads to a withdrawal recorded from here. After saving, the new expense's page opens.
 */
import { api } from "@/core/api";
import { useDate, useMoney, useT } from "@/core/messages";
import { expenseHref, useGivenTab, useGoOn, useWorkRecords } from "@/shell/addresses";
import { useUploads } from "@/shell/files";
import { FormGate, type FormOf, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { BuildingField } from "@/shell/kits/form/buildingField";
import { CodeField } from "@/shell/kits/form/fields";
import { useCan } from "@/shell/me";
import { refreshExpenses } from "@/shell/refresh";
import { Button, FieldGroup, TextField } from "@/ui";
import {
  againBody,
  type ExpenseAgainBody,
  type ExpenseBody,
  type ExpenseDraft,
  expenseBody,
  expenseIssues,
} from "../data/expenseDraft";
import { expenseRefusal } from "../data/refusals";
import { ExpenseAbout } from "../parts/ExpenseAbout";
import { ExpenseFields } from "../parts/ExpenseFields";
import { ProofFields } from "../parts/ProofFields";
import { useCashFilling } from "../parts/useCashFilling";
import { type ExpenseStart, useExpenseStart } from "../parts/useExpenseStart";

/**
 * Records money paid out. Its address may say who was paid, which repair it was for, which collection pays, or which
 * cancelled expense it replaces.
 */
export function RecordExpenseScreen() {
  const t = useT("mobile.expenseForm");
  return (
    <FormGate title={t("title")} read={useExpenseStart()}>
      {(opened) => <ExpenseForm {...opened} />}
    </FormGate>
  );
}

function ExpenseForm({ allBuildings, start, replaces, collection, repair }: ExpenseStart) {
  const t = useT("mobile.expenseForm");
  const againTitle = useT("mobile.corrections.again")("title");
  const money = useMoney();
  const goOn = useGoOn();
  const tab = useGivenTab("more");
  // Made here because it uses hooks; the form calls the result later, with the error.
  const askDuplicate = useDuplicateQuestion();
  const edit = useDraft(start);
  const { draft } = edit;
  const proofs = useUploads("EXPENSE_PROOF");

  const carriable = replaces?.attachments.length ?? 0;
  // The papers the expense will have: one upload and two carried from the replaced expense make 3,
  // or 1 if the old ones are not carried.
  const papers = proofs.uploads.length + (draft.carriesProofs ? carriable : 0);
  // Follows a withdrawal that is started from this form, so that a shortage already dealt with is
  // no longer told.
  const filling = useCashFilling(draft);

  const form = useForm(edit, {
    names: {
      category: "category_id",
      payee: ["payee_id", "worker_id"],
      building: "building_id",
      invoice: "invoice_reference",
      carriesProofs: "proof_file_ids",
    },
    issues: expenseIssues(draft, t, { allBuildings, papers }),
    files: proofs,
    // Both builders take the same arguments, and replacing an expense is what selects the second.
    // The flag says whether a duplicate has been confirmed, and the collection's id is undefined
    // when none pays.
    body: (confirmDuplicate): ExpenseBody | ExpenseAgainBody =>
      (replaces ? againBody : expenseBody)(draft, proofs.ids, {
        confirmDuplicate,
        collectionId: collection?.id,
      }),
    // The body's own shape selects the endpoint: only the body for recording again has
    // carry_proofs.
    send: async (body, idempotencyKey) => {
      const request = { idempotencyKey, needs: "id" } as const;
      // The empty id is only there for the type; a body without carry_proofs goes to the path that
      // has no id.
      const path = { expense_id: replaces?.id ?? "" };
      const expense = await ("carry_proofs" in body
        ? api.post("/expenses/{expense_id}/record-again/", { path, body, ...request })
        : api.post("/expenses/", { body, ...request }));
      // Tying comes second because it needs the new expense's id. A failure there gives false
      // instead of rejecting, so an expense that was saved isn't reported as lost. With no repair
      // there is nothing to tie, and it counts as done.
      return { expense, isLinked: !repair || (await link(repair.id, expense.id)) };
    },
    refresh: refreshExpenses,
    // Gives undefined for errors it has no words for, and null for a shortage that no longer
    // concerns the draft, because the method isn't cash any more or the cash has been filled.
    explain: (error) => {
      const refusal = expenseRefusal(error);
      if (refusal?.kind !== "cashShort") return undefined;
      if (draft.method !== "CASH" || filling.isDone(error)) return null;
      // The amount left is told only if the refusal carries one; otherwise the first sentence
      // stands alone.
      const left = refusal.remaining && t("cashLeft", { amount: money.full(refusal.remaining) });
      return [t("cashShort"), left].filter(Boolean).join(" ");
    },
    overrule: askDuplicate,
    // The amount is the one the server saved, and a failed tie changes the words, not the outcome.
    notice: ({ expense, isLinked }) =>
      t(isLinked ? "saved" : "savedNotLinked", { amount: money.full(expense.amount) }),
    next: ({ expense }) => goOn(expenseHref(tab, expense.id)),
  });

  return (
    <FormPage
      title={replaces ? againTitle : t("title")}
      form={form}
      submit={t(form.repeats ? "retry" : "submit")}
      hint={t(draft.method === "CASH" ? "cashHint" : "bankHint")}
      noAnswer={t("lost")}
      faulty={t("fields")}
      more={<Withdraw form={form} onOpen={() => filling.begin(form.error)} />}
      testID="expense-form"
    >
      <ExpenseAbout repair={repair} replaces={replaces} collection={collection} />
      <ExpenseFields form={form} />
      <Details form={form} fromPot={!collection} />
      <ProofFields form={form} proofs={proofs} carriable={carriable} />
    </FormPage>
  );
}

/** The expense stands whether or not this succeeds: it can be tied to the repair later. */
const link = (repairId: string, expenseId: string): Promise<boolean> =>
  api
    .post("/repairs/{repair_id}/expenses/", {
      path: { repair_id: repairId },
      body: { expense_id: expenseId },
    })
    .then(
      () => true,
      () => isLinked(repairId, expenseId),
    );

/** The server may have tied it by itself, as it does with one that is recorded anew. */
const isLinked = (repairId: string, expenseId: string): Promise<boolean> =>
  api.get("/repairs/{repair_id}/", { path: { repair_id: repairId } }).then(
    ({ expenses }) => !!expenses?.some(({ expense }) => expense.id === expenseId),
    () => false,
  );

/**
 * Turns a duplicate refusal into the texts of a question, and gives null for any other error.
 */
function useDuplicateQuestion() {
  const t = useT("mobile.expenseForm");
  const money = useMoney();
  const date = useDate();
  return (error: unknown) => {
    const refusal = expenseRefusal(error);
    if (refusal?.kind !== "duplicate") return null;
    // One line for each expense that matches, with its date and amount, so the user can compare
    // before confirming.
    const lines = refusal.matches.map(({ paid_on, amount }) =>
      t("match", { date: date(paid_on, "long"), amount: money.full(amount) }),
    );
    return {
      title: t("duplicateTitle"),
      body: lines.join("\n"),
      keep: t("duplicateCancel"),
      submit: t("duplicateConfirm"),
    };
  };
}

type FormProps = { form: FormOf<ExpenseDraft> };

/**
 * The help under the fields is left out when a collection pays.
 */
function Details({ form: { field }, fromPot }: FormProps & { fromPot: boolean }) {
  const t = useT("mobile.expenseForm");
  const words = useT("syndics.expenses.form");
  return (
    <FieldGroup footer={fromPot && t("whereHelp")}>
      <BuildingField
        label={t("building")}
        whole={t("wholeResidence")}
        choose={t("chooseBuilding")}
        {...field("building")}
      />
      <CodeField
        label={t("invoice")}
        placeholder={words("invoicePlaceholder")}
        {...field("invoice")}
        maxLength={60}
      />
      <TextField
        label={t("description")}
        placeholder={words("descriptionPlaceholder")}
        {...field("description")}
        maxLength={1000}
        multiline
      />
    </FieldGroup>
  );
}

/** The small cash is too short: cash from the bank fills it, and this form waits beneath. */
function Withdraw({ form, onOpen }: FormProps & { onOpen: () => void }) {
  // The button depends on the form's last error, so it goes away once that is no longer a shortage
  // being told.
  const t = useT("mobile.expenseForm");
  // The right must cover all buildings, not just the one the expense is for.
  const mayWithdraw = useCan()({ code: "expenses.record", allBuildings: true });
  const { withdraw } = useWorkRecords();
  // The kind of the error alone isn't enough: the form must also still be telling the refusal.
  const isShort = expenseRefusal(form.error)?.kind === "cashShort" && form.told.refusal;
  if (!isShort || !mayWithdraw) return null;
  return (
    <Button
      variant="secondary"
      icon="wallet"
      label={t("withdraw")}
      disabled={form.sending}
      onPress={() => {
        // The present error is noted before the other form opens, so that the filling belongs to
        // this very refusal.
        onOpen();
        withdraw();
      }}
      testID="withdraw"
    />
  );
}
