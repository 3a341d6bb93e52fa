import type { Named } from "@/core/api";
import type { IsoDay } from "@/core/format";
import { type Repairer, repairerName } from "./repairs";

/** When something was repaired, and by whom: a supplier, somebody by name, or both. */
export type Repaired = {
  repairedOn: IsoDay;
  repairer: Named | null;
  repairerName: string;
};

/** The repairer that a record names, as a form holds it. */
export function repairedBy(repairer: Repairer | null): Pick<Repaired, "repairer" | "repairerName"> {
  const payee = repairer?.payee;
  return {
    repairer: payee ? { id: payee.id, name: repairerName(repairer) ?? "" } : null,
    repairerName: repairer?.name ?? "",
  };
}

/** Nobody is named yet. */
export const lacksRepairer = ({ repairer, repairerName }: Repaired): boolean =>
  !repairer && !repairerName.trim();

export type RepairedBody = {
  repaired_on: IsoDay;
  repaired_by_payee_id?: string;
  repaired_by_name?: string;
};

export const completeBody = ({ repairedOn, repairer, repairerName }: Repaired): RepairedBody => ({
  repaired_on: repairedOn,
  repaired_by_payee_id: repairer?.id,
  repaired_by_name: repairerName.trim() || undefined,
});
