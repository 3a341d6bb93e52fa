/*
 * Works out the list of actions for one expense from its state, its papers and the user's rights.
 * Conditions that fail put a falsy value in the list given to moves, and the order of the rest is
 * their priority. For cash there is also a slip to print, which leads on to adding a photo of the
 * signed copy. The slip is made by the server when its file is asked for.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import type { Language } from "@/core/format";
import { useT } from "@/core/messages";
import { supplierRefundHref, useParams, useWorkRecords } from "@/shell/addresses";
import type { PaperSource, Uploads, usePaperMenu } from "@/shell/files";
import { type Move, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { showNotice } from "@/ui";
import { EXPENSE_PAPERS_MAX, type Expense, isCancelled } from "../data/expenses";

export type PaperMenu = ReturnType<typeof usePaperMenu>;

/** What can be done with an expense; what comes next is the first. */
export function useExpenseMoves(expense: Expense, proofs: Uploads, openPaper: PaperMenu["open"]): Move[] {
  const t = useT("mobile.expense");
  const corrections = useT("mobile.corrections.expense");
  const router = useRouter();
  const can = useCan();
  const { recordExpense, openSupplier } = useWorkRecords();
  const { repair } = useParams("repair");
  const { id, payee, attachments } = expense;
  // Splits the list in two: a cancelled expense can be recorded again, while a standing one can
  // get papers, a slip or a refund. The link to the supplier is open to both.
  const stands = !isCancelled(expense);
  const mayRecord = can("expenses.record");
  // Saved attachments and the uploads in hand count together. With a limit of 5, for instance, 3
  // saved and 2 uploads would already remove the action.
  const mayAdd = mayRecord && stands && attachments.length + proofs.uploads.length < EXPENSE_PAPERS_MAX;

  // Called on every render, even for a transfer, because it uses a hook; the list below decides
  // whether the move is offered. It gets no callback when no further paper may be added.
  const slip = useSlip(expense, openPaper, mayAdd ? () => proofs.choose() : undefined);
  return moves(
    !stands &&
      !expense.replaced_by &&
      mayRecord && {
        key: "again",
        icon: "add",
        label: corrections("again"),
        // The repair from the route goes along, so the new expense can be tied to it again.
        run: () => recordExpense({ again: id, repair }),
      },
    stands && expense.method === "CASH" && slip,
    mayAdd && { key: "proof", icon: "camera", label: t("addPaper"), run: () => proofs.choose() },
    stands &&
      payee &&
      mayRecord && {
        key: "refund",
        icon: "refund",
        label: corrections("refund"),
        // Passing both ids opens the refund form for this expense and its payee.
        run: () => router.push(supplierRefundHref(id, payee.id)),
      },
    payee &&
      can("payees.see") && {
        key: "supplier",
        icon: "construction",
        label: t("supplier"),
        run: () => openSupplier(payee.id),
      },
  );
}

/** Whoever is paid in cash signs for it; the photo of the signed slip is the proof. */
function useSlip({ id, paid_on }: Expense, openPaper: PaperMenu["open"], addSigned?: () => void): Move {
  const t = useT("mobile.expense");
  // Without addSigned this does nothing, so the notice does not offer an upload that is not
  // allowed.
  const handed = () =>
    addSigned && showNotice(t("cashPaperHanded"), { label: t("addSigned"), run: addSigned });
  return {
    key: "slip",
    icon: "print",
    label: t("cashPaperShort"),
    // Opens the paper menu instead of a file, since the language has to be known before the slip
    // can be requested.
    run: () =>
      openPaper({
        menu: t("cashPaper"),
        title: t("cashPaperTitle", { date: paid_on }),
        source: (language) => slipPaper(id, language),
        next: handed,
      }),
  };
}

const slipPaper = (expenseId: string, language: Language): PaperSource => ({
  kind: "file",
  // A function, so that building the source sends no request. Each call posts for a slip in the
  // given language and passes on the id of the resulting file.
  fileId: async () => {
    const path = { expense_id: expenseId };
    const file = await api.post("/expenses/{expense_id}/cash-paper/", {
      path,
      body: { language },
      needs: "id",
    });
    return file.id;
  },
});
