import { addMonths } from "@/core/format/days";
import type { ContractStatus } from "@/features/upkeep/data/contracts";
import type { Contract } from "./contracts";
import { addDays, type IsoDay } from "./days";
import { settingsOf } from "./settings";
import { today as todayOf, type World } from "./world";

/** The end of the term under way. A contract that renews itself has a new one at each end, until another took over. */
function termEnd({ startsOn, endsOn, autoRenews, termMonths, next }: Contract, today: IsoDay): IsoDay | null {
  if (next) return [addDays(next.startsOn, -1), startsOn].sort().at(-1) ?? null;
  if (!endsOn || !autoRenews || !termMonths) return endsOn;
  let terms = 0;
  while (addMonths(endsOn, terms * termMonths) < today) terms += 1;
  return addMonths(endsOn, terms * termMonths);
}

/** All that follows from a contract's dates today. The staff are warned as early as the residence wishes. */
export function datesOf(world: World, contract: Contract) {
  const today = todayOf(world);
  const warningDays = settingsOf(world)["suppliers.contract_warning_days"];
  const { startsOn, endedEarlyOn, noticeDays, next } = contract;
  const end = termEnd(contract, today);
  const lastDay = end && !endedEarlyOn && !next ? addDays(end, -(noticeDays ?? 0)) : null;
  const warningFrom = lastDay && addDays(lastDay, -warningDays);
  const over = endedEarlyOn ?? end;
  const status = (): ContractStatus => {
    if (over && over < today) return "ENDED";
    if (startsOn > today) return "UPCOMING";
    return warningFrom && warningFrom <= today ? "ENDING_SOON" : "ACTIVE";
  };
  return { termEnd: end, lastDay, warningFrom, status: status() };
}
