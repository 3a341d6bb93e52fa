import type { IsoDay } from "@/core/format";
import { addDays } from "@/core/format/days";
import type { PermissionRule } from "@/shell/permissions";
import type { Contract } from "./contracts";

export type ContractMove = "renew" | "edit" | "end" | "undo" | "delete";

type Moved = Pick<Contract, "next_contract_id" | "ended_early_on" | "status">;

/** What the account may do with a contract, in the order of the menu. */
export function contractMoves(contract: Moved, can: (rule: PermissionRule) => boolean): ContractMove[] {
  const mayChange = can("payees.change");
  const endedEarly = !!contract.ended_early_on;
  const moves: (ContractMove | false)[] = [
    can("payees.create") && !contract.next_contract_id && "renew",
    mayChange && "edit",
    mayChange && endedEarly && "undo",
    mayChange && !endedEarly && contract.status !== "ENDED" && "end",
    can("payees.delete") && "delete",
  ];
  return moves.filter((move) => move !== false);
}

/** The first day of the contract that would renew this one. */
export const renewalStart = ({ current_term_end: end }: Pick<Contract, "current_term_end">, today: IsoDay) =>
  end ? addDays(end, 1) : today;

/** The last day of service that is offered first when a contract is ended early. */
export function endDefault(
  { starts_on: start, current_term_end: end }: Pick<Contract, "starts_on" | "current_term_end">,
  today: IsoDay,
): IsoDay {
  if (today < start) return start;
  return end && today > end ? end : today;
}
