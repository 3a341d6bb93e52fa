import { type Building, buildingsOf } from "../world/buildings";
import { type MoneyIn, moneyBook } from "../world/moneyIn";
import { type NoticeBatch, noticeBatchesOf } from "../world/notices";
import { type Ticket, ticketsOf } from "../world/tickets";
import type { Unit } from "../world/unit";
import { unitsOf } from "../world/units";
import { type Worker, workersOf } from "../world/workers";
import type { Call } from "./calls";
import { itemIn } from "./lists";

export type Sight = Pick<Call, "session" | "world">;
type Placed = { building: Building | null };

/** Staff see what belongs to their own buildings; what belongs to none is seen by those who cover them all. */
export function maySee({ session }: Sight, { building }: Placed): boolean {
  const { buildings } = session.account;
  return buildings === "all" || (building !== null && buildings.includes(building.id));
}

/** Those of the items whose place the account covers. */
export const inSight = <Item>(call: Sight, items: Item[], placeOf: (item: Item) => Placed): Item[] =>
  call.session.account.buildings === "all" ? items : items.filter((item) => maySee(call, placeOf(item)));

export const visibleBuildings = (call: Sight): Building[] =>
  inSight(call, buildingsOf(call.world), (building) => ({ building }));

export const visibleUnits = (call: Sight): Unit[] => inSight(call, unitsOf(call.world), (unit) => unit);

export const visibleUnit = (call: Sight, unitId: string): Unit => itemIn(visibleUnits(call), unitId);

export const visibleMoney = (call: Sight): MoneyIn[] =>
  inSight(call, moneyBook(call.world).all, ({ unit }) => unit);

/** A request to the vendor is between whoever wrote it, the administrators and the vendor. */
export const visibleTickets = ({ session: { account }, world }: Sight): Ticket[] =>
  ticketsOf(world).filter(({ requesterId }) => account.isAdmin || requesterId === account.staffId);

/** A file with the notices of many units is for those who see them all. */
export const visibleBatches = (call: Sight): NoticeBatch[] =>
  noticeBatchesOf(call.world).filter(
    ({ units }) => inSight(call, [...units], (unit) => unit).length === units.length,
  );

/** Whoever works for the whole residence does so in every building. */
export const visibleWorkers = (call: Sight): Worker[] =>
  workersOf(call.world).filter(({ building }) => !building || maySee(call, { building }));
