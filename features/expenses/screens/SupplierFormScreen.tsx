/*
 * Serves two jobs with one form: creating a payee and changing one, the presence of an id in the
 * address deciding which. With an id the payee is read first, and the form is mounted inside the
 * gate's render function, so its draft starts from the loaded record. Without an id the draft
 * starts empty. From there the draft feeds both the issues and the request body, and the answer to
 * the request decides where the user lands next.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { supplierHref, useGoBack, useGoOn, useParams, useRecordTab } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { tellPicked } from "@/shell/kits/form/picks";
import { usePayee } from "@/shell/kits/record/payeeReads";
import { refreshCorrections } from "@/shell/refresh";
import { emptyPayee, payeeBody, payeeDraftOf, payeeIssues } from "../data/payeeDraft";
import type { Payee } from "../data/payees";
import { PayeeFields } from "../parts/PayeeFields";

/** A supplier, or an employer of workers: a new one, or one to be changed. */
export function SupplierFormScreen() {
  const { id, employer, pick } = useParams("id", "employer", "pick");
  const edit = useT("syndics.suppliers.detail")("edit");
  const notFound = useT("mobile.supplier")("notFound");
  // Called even when there is no id, because a hook below the early return would break React's
  // fixed hook order.
  const payee = usePayee(id);
  // The flags count only as the exact text "1", so employer=true in the address leaves isEmployer
  // false. When a record is edited, its own is_employer is enough as well, and picks is not passed
  // on.
  if (!id) return <PayeeForm isEmployer={employer === "1"} picks={pick === "1"} />;
  return (
    <FormGate title={edit} read={payee} notFound={notFound}>
      {(record) => <PayeeForm payee={record} isEmployer={employer === "1" || record.is_employer} />}
    </FormGate>
  );
}

type Props = {
  payee?: Payee;
  isEmployer: boolean;
  /** The form that opened this one waits for the new employer. */
  picks?: boolean;
};

function PayeeForm({ payee, isEmployer, picks = false }: Props) {
  const t = useT("syndics.suppliers.form");
  const words = useT("syndics.workers.employers.form");
  const title = isEmployer ? words : t;
  const tab = useRecordTab();
  const goOn = useGoOn();
  const goBack = useGoBack();
  const edit = useDraft(payee ? payeeDraftOf(payee) : emptyPayee(), {
    edits: !!payee,
    // Not the bank and its account: whoever corrects a bank's name must not bring an old account back.
    groups: [["kind", "contactName", "ice", "rc", "taxId"]],
  });
  const form = useForm(edit, {
    issues: payeeIssues(edit.draft, t),
    body: () => payeeBody(edit.draft, isEmployer),
    // Both routes carry the idempotency key, and both ask for "id" because next needs it from the
    // answer.
    send: (body, idempotencyKey) =>
      payee
        ? api.patch("/payees/{payee_id}/", {
            path: { payee_id: payee.id },
            body,
            idempotencyKey,
            needs: "id",
          })
        : api.post("/payees/", { body, idempotencyKey, needs: "id" }),
    refresh: refreshCorrections,
    notice: () => t(payee ? "savedEdit" : "saved"),
    // With picks, the waiting form is told the new id and name before going back to it. An edit
    // just goes back, and a plain new supplier goes on to its own record in the current tab.
    next: ({ id, name }) => {
      if (picks) tellPicked("employer", { id, name });
      if (picks || payee) goBack();
      else goOn(supplierHref(tab, id));
    },
  });
  // One issue on ice or rib is enough to replace the usual description with the red hint; issues
  // on other fields leave the description in place.
  const isNumberWrong = form.told.issues.some(({ field }) => field === "ice" || field === "rib");
  // An edit stays disabled until the draft is dirty; a new payee is not held back by that check.
  return (
    <FormPage
      title={payee ? title("titleEdit", { name: payee.name }) : title("titleNew")}
      form={form}
      submit={t(payee ? "saveEdit" : "save")}
      disabled={!!payee && !form.dirty}
      hint={isNumberWrong ? { tone: "destructive", lines: [t("fix")] } : title("description")}
      testID="supplier-form"
    >
      <PayeeFields form={form} isEmployer={isEmployer} />
    </FormPage>
  );
}
