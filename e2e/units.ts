import type { Reader } from "../tools/lib/phone.mjs";

export interface Unit {
  id: string;
  reference: string;
  building: string;
  owner: string;
  /** In dirhams; below zero for one that has paid in advance. */
  owed: number;
}

interface Row {
  unit: { id: string; reference: string; building: { name: string } | null };
  main_contact_name: string | null;
  balance: string;
}

/** The units in use, as the list shows them. Which of them owe, and how much, is another matter every day. */
export async function unitsOf(colleague: Reader): Promise<Unit[]> {
  const path = "/unit-balances/?is_active=true&ordering=reference&page_size=100";
  const { results } = await colleague<{ results: Row[] }>(path);
  return results.map(({ unit, main_contact_name, balance }) => ({
    id: unit.id,
    reference: unit.reference,
    building: unit.building?.name ?? "",
    owner: main_contact_name ?? "",
    owed: -Number(balance),
  }));
}

export async function unitThat(colleague: Reader, fits: (unit: Unit) => boolean): Promise<Unit> {
  const unit = (await unitsOf(colleague)).find(fits);
  if (!unit) throw new Error("The residence has no such unit today.");
  return unit;
}

/** The day it is in the residence. */
export const todayOf = async (colleague: Reader): Promise<string> =>
  (await colleague<{ as_of: string }>("/pot/")).as_of;
