import { addMonths } from "@/core/format/days";
import type { ContractStatus } from "@/features/upkeep/data/contracts";
import type { Contract } from "./contracts";
import { addDays, type IsoDay } from "./days";
import { settingsOf } from "./settings";
import { today as todayOf, type World } from "./world";

/**
 * The end of the term under way: the last day of service of a contract that was ended early. One that renews itself
 * has a new term at each end, until another contract took over.
 */
function termEnd(contract: Contract, today: IsoDay): IsoDay | null {
  const { startsOn, endsOn, endedEarlyOn, autoRenews, termMonths, next } = contract;
  if (endedEarlyOn) return endedEarlyOn;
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
  const status = (): ContractStatus => {
    if (end && end < today) return "ENDED";
    if (startsOn > today) return "UPCOMING";
    return warningFrom && warningFrom <= today ? "ENDING_SOON" : "ACTIVE";
  };
  return { termEnd: end, lastDay, warningFrom, status: status() };
}
