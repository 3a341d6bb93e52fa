import { type Building, buildingsOf } from "../world/buildings";
import { type Collection, collectionsOf } from "../world/collections";
import { type MoneyIn, moneyBook } from "../world/moneyIn";
import { type NoticeBatch, noticeBatchesOf } from "../world/notices";
import { type Ticket, ticketsOf } from "../world/tickets";
import type { Unit } from "../world/unit";
import { unitsOf } from "../world/units";
import { type Worker, workersOf } from "../world/workers";
import type { Call } from "./call";
import { itemIn } from "./lists";

export type Sight = Pick<Call, "session" | "world">;
/** A record lies where its unit does, if it has one. */
type Placed = { unit: Unit } | { unit?: Unit | null; building: Building | null };

const placeOf = (record: Placed): Building | null =>
  record.unit ? record.unit.building : "building" in record ? record.building : null;

/** Staff see what belongs to their own buildings; what belongs to none is seen by those who cover them all. */
export function maySee({ session }: Sight, record: Placed): boolean {
  const { buildings } = session.account;
  const building = placeOf(record);
  return buildings === "all" || (building !== null && buildings.includes(building.id));
}

/** Those of the records that the account may see. Every answer, paper and sum begins with them. */
export const inSight = <Item extends Placed>(call: Sight, records: readonly Item[]): Item[] =>
  records.filter((record) => maySee(call, record));

export const visibleBuildings = (call: Sight): Building[] =>
  buildingsOf(call.world).filter((building) => maySee(call, { building }));

export const visibleUnits = (call: Sight): Unit[] => inSight(call, unitsOf(call.world));

export const visibleUnit = (call: Sight, unitId: string): Unit => itemIn(visibleUnits(call), unitId);

export const visibleMoney = (call: Sight): MoneyIn[] => inSight(call, moneyBook(call.world).all);

/** A request to the vendor is between whoever wrote it, the administrators and the vendor. */
export const visibleTickets = ({ session: { account }, world }: Sight): Ticket[] =>
  ticketsOf(world).filter(({ requesterId }) => account.isAdmin || requesterId === account.staffId);

/** A file with the notices of many units is for those who see them all. */
export const visibleBatches = (call: Sight): NoticeBatch[] =>
  noticeBatchesOf(call.world).filter(({ units }) => units.every((unit) => maySee(call, unit)));

/** A collection for the whole residence concerns every building. */
export const visibleCollections = (call: Sight): Collection[] =>
  collectionsOf(call.world).filter(({ building }) => !building || maySee(call, { building }));

/** Whoever works for the whole residence does so in every building. */
export const visibleWorkers = (call: Sight): Worker[] =>
  workersOf(call.world).filter(({ building }) => !building || maySee(call, { building }));
