import { addDays, type IsoDay } from "./days";
import { type Expense, expensesOf } from "./expenses";
import { post, strike } from "./ledger";
import type { Centimes } from "./money";
import { countGivenBack } from "./pot";
import type { Unit } from "./unit";
import { newId, part, type World } from "./world";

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
  const expense = expensesOf(world).findLast(({ category }) => category.name === "Plomberie");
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
    // What a collection had paid goes back to the collection.
    .filter(({ expense }) => !expense?.collection)
    .map(({ receivedOn, amount }) => ({ day: receivedOn, amount })),
);

/** Takes it out of what the unit has in advance. */
export function refundOwner(world: World, told: Omit<OwnerRefund, "id" | "cancelReason">): OwnerRefund {
  const refund = { ...told, id: newId(world, "refund"), cancelReason: null };
  ownerRefundsOf(world).push(refund);
  post(refund.unit.ledger, {
    id: `${refund.id}-line`,
    kind: "REFUND",
    year: null,
    date: refund.refundedOn,
    amount: -refund.amount,
    reason: "",
    source: refund.id,
  });
  return refund;
}

/** The unit has its advance again. */
export function cancelOwnerRefund(refund: OwnerRefund, reason: string): void {
  refund.cancelReason = reason;
  strike(refund.unit.ledger, refund.id);
}
