import { type Building, buildingsOf } from "../world/buildings";
import { type MoneyIn, moneyBook } from "../world/moneyIn";
import type { Unit } from "../world/unit";
import { unitsOf } from "../world/units";
import type { Call } from "./calls";
import { itemIn } from "./lists";

type Sight = Pick<Call, "session" | "world">;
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
