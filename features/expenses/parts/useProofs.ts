import { useQueryClient } from "@tanstack/react-query";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { type Uploads, useUploads } from "@/shell/files";
import { refreshExpenses } from "@/shell/refresh";
import { showNotice } from "@/ui";

/** Photos and papers on their way to an expense that is in the books already. */
export function useProofs(expenseId: string): Uploads {
  const t = useT("mobile.expense");
  const client = useQueryClient();
  return useUploads("EXPENSE_PROOF", {
    record: expenseId,
    attach: async (fileId, idempotencyKey) => {
      await api.post("/expenses/{expense_id}/attachments/", {
        path: { expense_id: expenseId },
        body: { file_id: fileId },
        idempotencyKey,
      });
      showNotice(t("paperAdded"));
      // Until the expense is read again, its row stands for the new proof.
      await refreshExpenses(client);
    },
  });
}
