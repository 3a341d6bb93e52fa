import type { IsoDay } from "@/core/format";
import { type Repairer, repairerName } from "./repairs";

/** When something was repaired, and by whom: a supplier, somebody by name, or both. */
export type Repaired = {
  repairedOn: IsoDay;
  repairer: { id: string; name: string } | null;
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

export function completeBody({ repairedOn, repairer, repairerName }: Repaired) {
  const name = repairerName.trim();
  return {
    repaired_on: repairedOn,
    ...(repairer && { repaired_by_payee_id: repairer.id }),
    ...(name && { repaired_by_name: name }),
  };
}
