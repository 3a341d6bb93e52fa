/*
 * Holds a cash withdrawal while it is typed and turns it into the request body, with the slip's
 * file id passed in separately.
 */
import type { DecimalString, IsoDay } from "@/core/format";
import { amountOf } from "@/core/format/amounts";

/** Cash taken from the bank, as it is being typed. */
export type WithdrawalDraft = { amount: string; withdrawnOn: IsoDay; reference: string; description: string };

export const emptyWithdrawal = (withdrawnOn: IsoDay): WithdrawalDraft => ({
  amount: "",
  withdrawnOn,
  reference: "",
  description: "",
});

export type WithdrawalBody = {
  amount: DecimalString;
  withdrawn_on: IsoDay;
  reference?: string;
  description?: string;
  slip_file_id?: string;
};

/**
 * Blank texts become undefined, so JSON leaves them out: a reference of "  " is not sent. An
 * amount that amountOf cannot read goes out as "0.00".
 */
export function withdrawalBody(draft: WithdrawalDraft, slipFileId?: string): WithdrawalBody {
  return {
    amount: amountOf(draft.amount) ?? "0.00",
    withdrawn_on: draft.withdrawnOn,
    reference: draft.reference.trim() || undefined,
    description: draft.description.trim() || undefined,
    slip_file_id: slipFileId,
  };
}
