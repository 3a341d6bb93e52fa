import type { IsoDay } from "./days";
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

export const ownerRefundsOf = part("owner refunds", (): OwnerRefund[] => []);

countGivenBack("toOwners", (world) =>
  ownerRefundsOf(world)
    .filter(({ cancelReason }) => cancelReason === null)
    .map(({ refundedOn, amount }) => ({ day: refundedOn, amount })),
);

/** Takes it out of what the unit has in advance. */
export function refundOwner(
  world: World,
  told: Omit<OwnerRefund, "id" | "cancelReason">,
  id = newId(world, "refund"),
): OwnerRefund {
  const refund = { ...told, id, cancelReason: null };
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
