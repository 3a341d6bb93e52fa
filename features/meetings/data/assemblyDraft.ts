import { type IsoDay, toWesternDigits } from "@/core/format";
import type { Words } from "@/core/messages";
import { changesOf, type Issues } from "@/shell/kits/form/draft";
import { type Assembly, hourOf } from "./assemblies";

export const TITLE_MAX = 200;
export const PLACE_MAX = 300;

const DAY = /^\d{4}-\d{2}-\d{2}$/;

export type AssemblyFacts = {
  title: string;
  date: IsoDay;
  /** "18:00" */
  time: string;
  place: string;
  /** Four digits, once it is typed whole. */
  year: string;
};

export type NewAssembly = AssemblyFacts & {
  /** The user typed the year of the accounts: it no longer follows the date. */
  ownYear: boolean;
  agenda: readonly string[];
  /** A point that is typed and not added yet: it goes with the others. */
  point: string;
};

/** An assembly speaks of the money of the year before. */
const yearBefore = (date: IsoDay) => String(Number(date.slice(0, 4)) - 1);

/** With another date, and the accounts of the year before it unless the user typed their year. */
export const heldOn = (draft: NewAssembly, date: IsoDay): NewAssembly => ({
  ...draft,
  date,
  year: draft.ownYear || !DAY.test(date) ? draft.year : yearBefore(date),
});

export const newAssembly = (today: IsoDay): NewAssembly => ({
  title: "",
  date: today,
  time: "18:00",
  place: "",
  year: yearBefore(today),
  ownYear: false,
  agenda: [],
  point: "",
});

export const assemblyFactsOf = ({ title, date, time, place, year_shown }: Assembly): AssemblyFacts => ({
  title,
  date,
  time: hourOf(time),
  place,
  year: String(year_shown),
});

const CLOCK = /^([01]\d|2[0-3]):[0-5]\d$/;

/** Which of the fields are not filled in. */
export const factsMissing = (
  { title, date, time, place, year }: AssemblyFacts,
  t: Words<"syndics.assemblies.prepare">,
  meetings: Words<"mobile.meetings">,
): Issues<AssemblyFacts> => ({
  title: !title.trim() && t("required"),
  date: !DAY.test(date) && t("required"),
  time: !CLOCK.test(time) && t("required"),
  place: !place.trim() && t("required"),
  year: !isYear(year) && meetings("yearWrong"),
});

export const isYear = (text: string): boolean => /^\d{4}$/.test(text);

/** What is kept of a year while it is typed. */
export const yearDigits = (text: string): string => toWesternDigits(text).replace(/\D/g, "").slice(0, 4);

export type AssemblyFactsBody = {
  title: string;
  date: IsoDay;
  time: string;
  place: string;
  year_shown: number;
};
export type NewAssemblyBody = AssemblyFactsBody & { agenda?: string[] };

const factsBody = ({ title, date, time, place, year }: AssemblyFacts): AssemblyFactsBody => ({
  title: title.trim(),
  date,
  time,
  place: place.trim(),
  year_shown: Number(year),
});

export function newAssemblyBody(draft: NewAssembly): NewAssemblyBody {
  const body: NewAssemblyBody = factsBody(draft);
  const agenda = [...draft.agenda, draft.point].map((text) => text.trim()).filter(Boolean);
  if (agenda.length) body.agenda = agenda;
  return body;
}

export const factsPatch = (before: AssemblyFacts, after: AssemblyFacts) =>
  changesOf(factsBody(before), factsBody(after));

/** Whether saving makes the invitations wrong that are printed already. */
export function outdatesInvitations(assembly: Assembly, facts: AssemblyFacts): boolean {
  const { date, time, place } = factsPatch(assemblyFactsOf(assembly), facts);
  return assembly.invitations_produced_at !== null && [date, time, place].some((part) => part !== undefined);
}

/** The list with one of its items a step further up (-1) or down (1). */
export function moved<Item>(list: readonly Item[], index: number, step: -1 | 1): Item[] {
  const [item, other] = [list[index], list[index + step]];
  if (item === undefined || other === undefined) return [...list];
  return list.map((each, place) => (place === index ? other : place === index + step ? item : each));
}
