/*
 * Records money that came back from a supplier, with an optional credit note. If the address names
 * an expense, it is read along with the user and fills in payee, expense and building; otherwise
 * the form opens without them. While the draft isn't tied to an expense, the form also asks for a
 * category and a building. After saving, the corrections are refreshed and the new refund's page
 * opens.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { correctionsHref, supplierRefundRecordHref, useGoOn, useParams } from "@/shell/addresses";
import { useUploads } from "@/shell/files";
import { FormGate, type FormOf, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { BuildingField } from "@/shell/kits/form/buildingField";
import { FilesSection } from "@/shell/kits/form/fields";
import { useOnPicked } from "@/shell/kits/form/picks";
import { together } from "@/shell/kits/read";
import { useMe, useToday } from "@/shell/me";
import { refreshCorrections } from "@/shell/refresh";
import { FieldGroup, PickerField, TextField } from "@/ui";
import { type Expense, useExpense } from "../data/expenses";
import {
  emptySupplierRefund,
  isTied,
  type SupplierRefundDraft,
  supplierRefundBody,
  supplierRefundIssues,
} from "../data/supplierRefundDraft";
import { RefundedFields } from "../parts/RefundedFields";
import { RefundMoney } from "../parts/RefundMoney";

/** Records money that a supplier gave back, for the expense that the address names or for one that is chosen. */
export function RecordSupplierRefundScreen() {
  const { expense: expenseId } = useParams("expense");
  const t = useT("mobile.corrections.supplierRefundForm");
  // Called even when the address names no expense, because a hook can't be skipped. Its result is
  // joined to the read only if there is an id, so an empty one doesn't hold up the form.
  const expense = useExpense(expenseId);
  return (
    <FormGate title={t("title")} read={together(useMe(), expenseId && expense)}>
      {([{ all_buildings: allBuildings }, refunded]) => (
        <RefundForm allBuildings={allBuildings} refunded={refunded} />
      )}
    </FormGate>
  );
}

/**
 * Takes from an expense what the refund shares with it. Payee and building may be missing, and
 * then stay unset. The payee's kind is written in, since a picked payee could also be a worker.
 */
const startOf = ({ id, payee, building }: Expense) => ({
  payee: payee && { kind: "PAYEE" as const, id: payee.id, name: payee.name },
  expense: id,
  building: building?.id,
});

function RefundForm({ allBuildings, refunded }: { allBuildings: boolean; refunded?: Expense }) {
  const t = useT("mobile.corrections.supplierRefundForm");
  const goOn = useGoOn();
  const creditNote = useUploads("PAYEE_CREDIT_NOTE");
  // The draft begins with today's date, and with the expense's details if one was read.
  const edit = useDraft(emptySupplierRefund(useToday(), refunded && startOf(refunded)));
  const { draft } = edit;
  const form = useForm(edit, {
    names: {
      payee: "payee_id",
      expense: "expense_id",
      category: "category_id",
      building: "building_id",
    },
    issues: supplierRefundIssues(draft, t, allBuildings),
    files: creditNote,
    // A refund carries one credit note at most, as the files section also allows just one. Without
    // an upload this is undefined.
    body: () => supplierRefundBody(draft, creditNote.ids[0]),
    // The answer must have an id, because the page opened next is addressed by it.
    send: (body, idempotencyKey) => api.post("/payee-refunds/", { body, idempotencyKey, needs: "id" }),
    refresh: refreshCorrections,
    // The payee's name comes from the saved refund and not from the draft.
    notice: ({ payee }) => t("saved", { payee: payee.name }),
    next: ({ id }) => goOn(supplierRefundRecordHref(id)),
  });
  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("submit")}
      hint={t("bank")}
      testID="supplier-refund-form"
    >
      <RefundedFields form={form} refunded={refunded} />
      <RefundMoney form={form} />
      {!isTied(draft) && <Place form={form} />}
      <FieldGroup title={t("why")}>
        <TextField
          label={t("description")}
          placeholder={t("descriptionPlaceholder")}
          {...form.field("description")}
          maxLength={1000}
          multiline
        />
      </FieldGroup>
      <FilesSection title={t("creditNote")} footer={t("creditNoteHelp")} files={creditNote} max={1} />
    </FormPage>
  );
}

/** What the money was once spent on, and where, when no expense tells it. */
function Place({ form: { change, field } }: { form: FormOf<SupplierRefundDraft> }) {
  // Drawn only while the draft isn't tied, so the listener for a picked category exists only then
  // too.
  const t = useT("mobile.corrections.supplierRefundForm");
  const router = useRouter();
  // The category is chosen on a screen of its own. The field below merely opens that screen, and
  // the choice comes back here and is written into the draft, while this form stays mounted
  // underneath.
  useOnPicked("category", (category) => change({ category }));
  return (
    <FieldGroup title={t("where")}>
      <PickerField
        label={t("category")}
        placeholder={t("categoryPlaceholder")}
        {...field("category")}
        onPress={() => router.push(correctionsHref("/corrections/category"))}
      />
      <BuildingField
        label={t("building")}
        whole={t("wholeResidence")}
        choose={t("chooseBuilding")}
        {...field("building")}
      />
    </FieldGroup>
  );
}
