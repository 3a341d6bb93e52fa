import type { KindName, PlacedKind } from "../log/records";
import { contractsOf } from "../world/contracts";
import { depositsOf } from "../world/deposits";
import { documentsOf } from "../world/documents";
import { equipmentOf } from "../world/equipment";
import { expensesOf } from "../world/expenses";
import { ownerRefundsOf } from "../world/givenBack";
import { payeeRefundsOf } from "../world/payeeRefunds";
import { repairsOf } from "../world/repairs";
import type { Call } from "./calls";
import { visibleOwners } from "./owners";
import {
  inSight,
  maySee,
  visibleBuildings,
  visibleCollections,
  visibleMoney,
  visibleUnits,
  visibleWorkers,
} from "./sight";

/** What lies in a building is in here, or does not compile: staff of that building would miss what is done to it. */
type Books = Partial<Record<KindName, readonly { id: string }[]>> & Record<PlacedKind, unknown>;

/** Tells of each record that the log names, as "units unit-3", whether the account covers its building. */
export function recordsInSight(call: Call): (record: string) => boolean {
  if (call.session.account.buildings === "all") return () => true;
  const { world } = call;
  const books = {
    buildings: visibleBuildings(call),
    units: visibleUnits(call),
    owners: visibleOwners(call),
    payments: visibleMoney(call),
    contributions: visibleMoney(call),
    refunds: inSight(call, ownerRefundsOf(world)),
    "cash-deposits": depositsOf(world).filter(({ items }) => items.every(({ unit }) => maySee(call, unit))),
    expenses: inSight(call, expensesOf(world)),
    "payee-refunds": inSight(call, payeeRefundsOf(world)),
    documents: inSight(call, documentsOf(world)),
    repairs: inSight(call, repairsOf(world)),
    equipment: inSight(call, equipmentOf(world)),
    contracts: inSight(call, contractsOf(world)),
    collections: visibleCollections(call),
    workers: visibleWorkers(call),
  } satisfies Books;
  const seen = new Set(
    Object.entries(books).flatMap(([kind, book]) => book.map(({ id }) => `${kind} ${id}`)),
  );
  return (record) => seen.has(record);
}
