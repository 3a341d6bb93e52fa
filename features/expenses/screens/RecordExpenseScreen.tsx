import { api } from "@/core/api";
import { amountOf } from "@/core/format/amounts";
import { useDate, useMoney, useT } from "@/core/messages";
import { useCollection } from "@/features/money/data/collections";
import { useBuildings } from "@/features/units/data/buildings";
import { BuildingField } from "@/features/units/parts/BuildingField";
import { useRepair } from "@/features/upkeep/data/repairs";
import { expenseHref, useGivenTab, useGoOn, useParams, useWorkRecords } from "@/shell/addresses";
import { useUploads } from "@/shell/files";
import { CodeField } from "@/shell/kits/fields";
import { FormGate, type FormOf, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { optional, type Read, together } from "@/shell/kits/read";
import { useCan, useMe, useToday } from "@/shell/me";
import { refreshExpenses } from "@/shell/refresh";
import { Button, FieldGroup, TextField } from "@/ui";
import {
  againBody,
  draftFromExpense,
  type ExpenseDraft,
  type ExpenseIssue,
  emptyExpense,
  expenseBody,
  expenseIssues,
} from "../data/expenseDraft";
import { type Expense, useExpense } from "../data/expenses";
import { usePayee } from "../data/payees";
import { expenseRefusal } from "../data/refusals";
import { useWorker } from "../data/workers";
import { ExpenseAbout } from "../parts/ExpenseAbout";
import { ExpenseFields } from "../parts/ExpenseFields";
import { ProofFields } from "../parts/ProofFields";

type Opened = {
  allBuildings: boolean;
  start: ExpenseDraft;
  /** The cancelled expense. */
  replaces?: Expense;
  /** Pays in place of the common pot. */
  collection?: { id: string; name: string } | null;
  repair?: { id: string; title?: string };
};

/**
 * Records money paid out. Its address may say who was paid, which repair it was for, which collection pays, or which
 * cancelled expense it replaces.
 */
export function RecordExpenseScreen() {
  const t = useT("mobile.expenseForm");
  return (
    <FormGate title={t("title")} read={useOpening()}>
      {(opened) => <ExpenseForm {...opened} />}
    </FormGate>
  );
}

function useOpening(): Read<Opened> {
  const given = useParams("again", "collection", "repair", "payee", "worker", "method");
  const { figure } = useMoney();
  const today = useToday();
  const me = useMe();
  const buildings = useBuildings();
  const again = useExpense(given.again);
  const paying = useCollection(given.collection, !!given.collection);
  const mended = useRepair(given.repair);
  const supplier = usePayee(given.payee);
  const employee = useWorker(given.worker);
  const read = together(
    me,
    // Whoever works in some buildings only has to name one.
    me.data?.all_buildings ? optional(buildings) : buildings,
    given.again && again,
    given.collection && paying,
    given.repair && optional(mended),
    given.payee && optional(supplier),
    given.worker && optional(employee),
  );
  if (!read.data) return { ...read, data: undefined };
  const [{ all_buildings: allBuildings }, choices, replaces, collection, repair, payee, worker] = read.data;
  if (replaces) {
    const start = draftFromExpense(replaces, figure);
    return { ...read, data: { allBuildings, start, replaces, collection: replaces.collection } };
  }
  const [only, ...others] = choices?.results ?? [];
  const own = allBuildings || others.length ? undefined : only;
  const start = emptyExpense(today, {
    method: given.method === "CASH" ? "CASH" : "TRANSFER",
    payee: payee
      ? { kind: "PAYEE", id: payee.id, name: payee.name }
      : worker && { kind: "WORKER", id: worker.id, name: worker.name },
    building: (worker?.building ?? repair?.building ?? own)?.id,
  });
  const named = given.repair ? { id: given.repair, title: repair?.title } : undefined;
  return { ...read, data: { allBuildings, start, collection, repair: named } };
}

function ExpenseForm({ allBuildings, start, replaces, collection, repair }: Opened) {
  const t = useT("mobile.expenseForm");
  const againTitle = useT("mobile.corrections.again")("title");
  const money = useMoney();
  const goOn = useGoOn();
  const tab = useGivenTab("more");
  const askDuplicate = useDuplicateQuestion();
  const edit = useDraft(start);
  const { draft } = edit;
  const proofs = useUploads("EXPENSE_PROOF");

  const carriable = replaces?.attachments.length ?? 0;
  const papers = proofs.uploads.length + (draft.carriesProofs ? carriable : 0);
  const issues = expenseIssues(draft, { allBuildings, papers });
  const issue = (name: ExpenseIssue) => issues.includes(name) && t(`issue.${name}`);

  const form = useForm(edit, {
    names: {
      category: "category_id",
      payee: ["payee_id", "worker_id"],
      building: "building_id",
      invoice: "invoice_reference",
      carriesProofs: "proof_file_ids",
    },
    issues: {
      amount: issue("amount"),
      category: issue("category"),
      payee: issue("payee"),
      reference: issue("reference"),
      building: issue("building"),
      carriesProofs: issue("papers"),
    },
    files: proofs,
    body: (confirmDuplicate) =>
      (replaces ? againBody : expenseBody)(draft, proofs.ids, {
        confirmDuplicate,
        collectionId: collection?.id,
      }),
    send: async (body, idempotencyKey) => {
      const request = { body, idempotencyKey, needs: "id" } as const;
      const expense = await (replaces
        ? api.post("/expenses/{expense_id}/record-again/", { path: { expense_id: replaces.id }, ...request })
        : api.post("/expenses/", request));
      return { expense, isLinked: !repair || (await link(repair.id, expense.id)) };
    },
    refresh: refreshExpenses,
    // Money may come into the small cash before the next try.
    anew: true,
    explain: (error, sent) => {
      const refusal = expenseRefusal(error);
      if (refusal?.kind !== "cashShort") return undefined;
      if (draft.method !== "CASH" || sent.amount !== amountOf(draft.amount)) return null;
      const left = refusal.remaining && t("cashLeft", { amount: money.full(refusal.remaining) });
      return [t("cashShort"), left].filter(Boolean).join(" ");
    },
    overrule: askDuplicate,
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
      lost={t("lost")}
      faulty={t("fields")}
      more={<Withdraw form={form} />}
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
      () => false,
    );

function useDuplicateQuestion() {
  const t = useT("mobile.expenseForm");
  const money = useMoney();
  const date = useDate();
  return (error: unknown) => {
    const refusal = expenseRefusal(error);
    if (refusal?.kind !== "duplicate") return null;
    const lines = refusal.matches.map(({ paid_on, amount }) =>
      t("match", { date: date(paid_on, "long"), amount: money.full(amount) }),
    );
    return {
      title: t("duplicateTitle"),
      message: lines.join("\n"),
      keep: t("duplicateCancel"),
      confirm: t("duplicateConfirm"),
    };
  };
}

type FormProps = { form: FormOf<ExpenseDraft> };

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
function Withdraw({ form }: FormProps) {
  const t = useT("mobile.expenseForm");
  const mayWithdraw = useCan()({ code: "expenses.record", allBuildings: true });
  const { withdraw } = useWorkRecords();
  const isShort = expenseRefusal(form.error)?.kind === "cashShort" && form.told.refusal;
  if (!isShort || !mayWithdraw) return null;
  return (
    <Button
      variant="secondary"
      icon="wallet"
      label={t("withdraw")}
      disabled={form.sending}
      onPress={withdraw}
      testID="withdraw"
    />
  );
}
