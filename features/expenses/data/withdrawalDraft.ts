import type { IsoDay } from "@/core/format";
import { amountOf } from "@/core/format/amounts";

/** Cash taken from the bank, as it is being typed. */
export type WithdrawalDraft = { amount: string; withdrawnOn: IsoDay; reference: string; description: string };

export const emptyWithdrawal = (withdrawnOn: IsoDay): WithdrawalDraft => ({
  amount: "",
  withdrawnOn,
  reference: "",
  description: "",
});

export function withdrawalBody(draft: WithdrawalDraft, slipFileId?: string) {
  const reference = draft.reference.trim();
  const description = draft.description.trim();
  return {
    amount: amountOf(draft.amount) ?? "0.00",
    withdrawn_on: draft.withdrawnOn,
    ...(reference && { reference }),
    ...(description && { description }),
    ...(slipFileId && { slip_file_id: slipFileId }),
  };
}
