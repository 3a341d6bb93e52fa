import { addDays, type IsoDay } from "./days";
import { type Expense, expensesOf } from "./expenses";
import { strike } from "./ledger";
import type { Centimes } from "./money";
import { countGivenBack } from "./pot";
import type { Unit } from "./unit";
import { part, type World } from "./world";

/** Money that the residence gave back to an owner who was in advance. */
export interface OwnerRefund {
  id: string;
  unit: Unit;
  amount: Centimes;
  refundedOn: IsoDay;
  method: "TRANSFER" | "CHEQUE";
  reference: string;
  paidTo: string;
  reason: string;
  cancelReason: string | null;
}

/** Money that a payee gave back to the residence. */
export interface PayeeRefund {
  id: string;
  expense: Expense | null;
  payeeId: string;
  amount: Centimes;
  receivedOn: IsoDay;
  method: "TRANSFER" | "CHEQUE";
  reference: string;
  description: string;
  cancelReason: string | null;
}

export const ownerRefundsOf = part("owner refunds", (): OwnerRefund[] => []);

export const payeeRefundsOf = part("payee refunds", (world): PayeeRefund[] => {
  const expense = expensesOf(world).findLast(({ category }) => category === "Plomberie");
  if (!expense?.payee) return [];
  return [
    {
      id: "payee-refund-1",
      expense,
      payeeId: expense.payee.id,
      amount: 20_000,
      receivedOn: [addDays(expense.paidOn, 10), world.madeOn].sort()[0] ?? world.madeOn,
      method: "TRANSFER",
      reference: "VIR55120",
      description: "Joint remplacé sous garantie",
      cancelReason: null,
    },
  ];
});

const valid = <Refund extends { cancelReason: string | null }>({ cancelReason }: Refund) =>
  cancelReason === null;

countGivenBack("toOwners", (world: World) =>
  ownerRefundsOf(world)
    .filter(valid)
    .map(({ refundedOn, amount }) => ({ day: refundedOn, amount })),
);

countGivenBack("byPayees", (world: World) =>
  payeeRefundsOf(world)
    .filter(valid)
    .map(({ receivedOn, amount }) => ({ day: receivedOn, amount })),
);

/** The unit has its advance again. */
export function cancelOwnerRefund(refund: OwnerRefund, reason: string): void {
  refund.cancelReason = reason;
  strike(refund.unit.ledger, refund.id);
}
