/*
 * Gives a started world two assemblies, one to come in 12 days and one held 353 days ago, and lets
 * new ones be added. They are made in two steps: book holds the bare assemblies, and lived adds
 * invitations, papers, attendance and decisions when assembliesOf is first asked. Both steps
 * change the same objects, so part has to hand back the same list each time and run lived once per
 * world.
 */
import { PDF, storeFile } from "../papers/files";
import { pdf } from "../papers/pdf";
import { type Assembly, type AssemblyFacts, newLine, type Scan } from "./assembly";
import { type Asked, makeAttendanceList, makeInvitations, makeMoneyPaper } from "./assemblyPapers";
import { categoriesOf } from "./categories";
import { addDays, officeHour, yearOf } from "./days";
import type { Centimes } from "./money";
import { staffOf } from "./staff";
import { unitsOf } from "./units";
import { newId, part, today, type World } from "./world";

const PLACE = "Salle du rez-de-chaussée, immeuble A";

/**
 * Last year's assembly takes the first three only, which match the three decision texts in held by
 * position.
 */
const POINTS = [
  "Comptes de l’année écoulée",
  "Plan de dépenses de l’année prochaine",
  "Réfection de l’étanchéité de la terrasse",
  "Élection des membres du conseil syndical",
];

/** By category, in their order. */
const PLANNED: readonly Centimes[] = [4_500_000, 2_500_000, 2_600_000, 2_400_000, 1_000_000, 800_000];

/** One line for each unit in use. */
function assembly(world: World, id: string, facts: AssemblyFacts, agenda: readonly string[]): Assembly {
  // Lines are drawn from the units in use at this moment; each line id joins the assembly's id and
  // the unit's.
  return {
    ...facts,
    id,
    agenda: agenda.map((text) => ({ id: newId(world, "point"), text })),
    lines: unitsOf(world)
      .filter(({ isActive }) => isActive)
      .map((unit) => newLine(`${id}-${unit.id}`, unit)),
    decisions: [],
    minutes: [],
    sheets: [],
    papers: [],
    invitationsProducedAt: null,
    invitationsOutdated: false,
    plan: null,
  };
}

/**
 * The order matters: lived takes the first for the coming assembly and the second for the past
 * one.
 */
const book = part("assemblies", (world): Assembly[] =>
  world.recipe.started
    ? [
        assembly(world, "assembly-2", ordinary(world, 12), POINTS),
        assembly(world, "assembly-1", ordinary(world, -353), POINTS.slice(0, 3)),
      ]
    : [],
);

/** Their papers and all that was noted. The home screen needs none of it, and a large residence has thousands. */
const lived = part("what became of assemblies", (world) => {
  // Both are undefined in a world that has not started, and nothing is added then.
  const [next, past] = book(world);
  if (next) prepared(world, next);
  if (past) held(world, past);
});

export function assembliesOf(world: World): Assembly[] {
  // Has to come before the list is handed out, or callers would see assemblies without papers and
  // decisions.
  lived(world);
  return book(world);
}

const ordinary = (world: World, inDays: number): AssemblyFacts => {
  // Counted from the day the world was made, not from today. An assembly held in 2026 shows the
  // accounts of 2025.
  const date = addDays(world.madeOn, inDays);
  return {
    title: "Assemblée générale ordinaire",
    date,
    time: "18:30",
    place: PLACE,
    yearShown: yearOf(date) - 1,
  };
};

const asked = (world: World, inDays: number): Asked => ({
  language: "fr",
  by: staffOf(world)[0]?.name ?? null,
  at: officeHour(addDays(world.madeOn, inDays), 95),
});

/** Its invitations are being handed over. */
function prepared(world: World, next: Assembly): void {
  makeInvitations(world, next, asked(world, -4));
  for (const [index, line] of next.lines.entries())
    if (index % 3 === 0)
      line.given = {
        how: index % 2 ? "REGISTERED_LETTER" : "BY_HAND",
        on: addDays(world.madeOn, -2),
        note: "",
      };
}

/** Last year's, with all that an assembly leaves behind. */
function held(world: World, past: Assembly): void {
  const { date, lines, agenda } = past;
  makeInvitations(world, past, asked(world, -375));
  // Pairs the first six categories with PLANNED by position, 13 800 000 centimes in all.
  const amounts = categoriesOf(world)
    .slice(0, PLANNED.length)
    .map((category, index) => [category, PLANNED[index] ?? 0] as const);
  // Whenever it was held, what it planned runs today.
  past.plan = { year: yearOf(world.madeOn), amounts: new Map(amounts) };
  // Made after the plan is set, so that the assembly handed over already carries it.
  for (const kind of ["MONEY_IN", "MONEY_OUT", "WHAT_IS_LEFT", "YEAR_PLAN"] as const)
    makeMoneyPaper(world, past, kind, asked(world, -355));
  makeAttendanceList(world, past, asked(world, -353));
  for (const [index, line] of lines.entries()) {
    // That is 368 days before the world was made, a week after the invitations were produced.
    line.given = { how: "BY_HAND", on: addDays(date, -15), note: "" };
    line.attendance = index % 7 === 3 ? "REPRESENTED" : index % 3 ? "PRESENT" : "ABSENT";
    if (line.attendance === "REPRESENTED") line.representedBy = lines[index - 1]?.unit.owners[0]?.name ?? "";
  }
  past.decisions = agenda.map((point, index) => ({
    id: newId(world, "decision"),
    text:
      ["Les comptes sont approuvés.", "Le plan de dépenses est adopté.", "Les travaux sont reportés."][
        index
      ] ?? "",
    result: index === 2 ? "REFUSED" : "ACCEPTED",
    point,
  }));
  past.sheets = [scan(world, "Feuille d’émargement signée", -352)];
  past.minutes = [scan(world, "Procès-verbal signé", -350)];
}

function scan(world: World, title: string, inDays: number): Scan {
  // A function, so the PDF is drawn up only when its bytes are asked for.
  const bytes = () => pdf(title, [world.recipe.name]);
  const { at, by } = asked(world, inDays);
  const file = storeFile(world, { name: `${title}.pdf`, type: PDF, bytes });
  return { id: newId(world, "scan"), file, addedAt: at, addedBy: by };
}

export function prepare(world: World, facts: AssemblyFacts, agenda: readonly string[]): Assembly {
  const made = assembly(world, newId(world, "assembly"), facts, agenda);
  // Going through assembliesOf runs lived before the push. In a world that began empty, lived
  // would otherwise take this new assembly for the sample and hand out its invitations.
  assembliesOf(world).push(made);
  return made;
}

/**
 * On its own day an assembly does not count as held yet, so nextAssembly can still return it.
 */
export const isHeld = (world: World, { date }: AssemblyFacts): boolean => date < today(world);

/**
 * Reads book directly, which spares making all the papers. The filter gives a new array, so
 * sorting leaves the book's order alone.
 */
export const nextAssembly = (world: World): Assembly | undefined =>
  book(world)
    .filter((each) => !isHeld(world, each))
    .sort((one, other) => (one.date < other.date ? -1 : 1))[0];
