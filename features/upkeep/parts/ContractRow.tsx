/*
 * Draws a contract as one row of a list and works out which day to tell under its title. The hooks
 * for that day read the words, the date format and today while rendering, then return plain
 * functions that take a contract or a day. The row uses them for its subtitle, and the wording of
 * the last day to act is exported for use elsewhere.
 */
import { useRouter } from "expo-router";
import type { IsoDay } from "@/core/format";
import { daysBetween } from "@/core/format/days";
import { inLine, useDate, useT } from "@/core/messages";
import { contractHref, useRecordTab } from "@/shell/addresses";
import { useToday } from "@/shell/me";
import { Row, StatusPill, toneTint, useTheme } from "@/ui";
import { statusTone } from "../data/contractFilters";
import type { ContractListItem } from "../data/contracts";

/** A contract in any list, with the day that matters next. It opens in the tab that the user is in. */
export function ContractRow({ contract }: { contract: ContractListItem }) {
  const statusWord = useT("syndics.contracts.status");
  const { colors } = useTheme();
  const router = useRouter();
  const tab = useRecordTab();
  const nextDay = useNextDay();
  const { id, title, payee, status } = contract;
  // The icon and the status pill share this tone, so they cannot disagree about the state.
  const tone = statusTone(status);
  return (
    <Row
      icon="contract"
      {...toneTint(colors, tone)}
      title={title}
      subtitle={inLine(payee.name, nextDay(contract))}
      valueBadge={<StatusPill label={statusWord(status)} tone={tone} />}
      onPress={() => router.push(contractHref(tab, id))}
      testID={`contract-${id}`}
    />
  );
}

function useNextDay() {
  const t = useT("mobile.upkeep.contracts");
  const words = useT("syndics.contracts.list");
  const date = useDate();
  const lastDay = useLastDay();
  return (contract: ContractListItem): string => {
    // The order of the tests matters. An early end comes first, then the last day to act unless
    // the contract has ended, then the end of the term. An ended contract that still has a last
    // day therefore shows its term's end, and one without any of these dates reads as having no
    // end.
    const { status, ended_early_on: endedOn, last_day_to_act: last, current_term_end: end } = contract;
    if (endedOn) return words("endedOn", { date: date(endedOn, "long") });
    if (last && status !== "ENDED") return lastDay(last);
    return end ? t("until", { date: date(end, "long") }) : words("noEnd");
  };
}

/** The last day to give notice, and how far off it is. */
export function useLastDay() {
  const t = useT("mobile.upkeep.contracts");
  const words = useT("syndics.contracts.list");
  const date = useDate();
  const today = useToday();
  return (day: IsoDay): string => {
    // Today itself gives 0 and still counts as in time; only a negative number has passed. On 10
    // March, 12 March gives 2 days and 9 March gives -1, which reads as passed.
    const left = daysBetween(today, day);
    const when = left < 0 ? words("passed") : words("inDays", { count: left });
    return t("lastDay", { date: date(day, "long"), when });
  };
}
