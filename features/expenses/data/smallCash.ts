import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import type { StoredFile } from "@/shell/files";
import { type Page, usePages } from "@/shell/kits/list/paged";
import { useListed } from "@/shell/kits/list/recordInList";
import { permitted } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { WHOLE_BOOKS } from "@/shell/permissions";

/** Cash taken from the bank to pay small expenses. It never mixes with the cash of the owners. */
export type SmallCashState = {
  /** May be below zero. */
  left: DecimalString;
  as_of: IsoDay;
  withdrawn: DecimalString;
  withdrawal_count: number;
  spent: DecimalString;
  expense_count: number;
};

/** What moved it: cash from the bank, or an expense. */
export type SmallCashMovement = {
  /** The withdrawal's id, or the expense's. */
  id: string;
  type: "WITHDRAWAL" | "EXPENSE";
  date: IsoDay;
  amount: DecimalString;
  status: "RECORDED" | "CANCELLED";
  /** Of a withdrawal; may be empty. */
  reference: string;
  description: string;
  /** Of an expense. */
  paid_to: { name: string } | null;
  category: { name: string } | null;
  /** It has its bank slip, or its proof. */
  has_paper: boolean;
};

/** A withdrawal and an expense may have the same id. */
export const movementKey = ({ type, id }: SmallCashMovement) => `${type}-${id}`;

export type SmallCashWithdrawal = { id: string; amount: DecimalString; slip: StoredFile | null };

/** The small cash belongs to the whole residence: staff of some buildings never read it. */
export function useSmallCash(wanted = true) {
  const can = useCan();
  return permitted(
    useQuery({
      queryKey: keys.smallCash.state(),
      queryFn: () => api.get("/small-cash/"),
      enabled: wanted && can(WHOLE_BOOKS),
      staleTime: 0,
    }),
  );
}

const readMovements = (query: Page) => api.get("/small-cash/movements/", { query });

export const useSmallCashMovements = () => usePages(keys.smallCash.movements(), readMovements);

export const useWithdrawal = (id: string) =>
  useListed(
    keys.smallCash.movements(),
    readMovements,
    (movement: SmallCashMovement) => movement.type === "WITHDRAWAL" && movement.id === id,
  );
