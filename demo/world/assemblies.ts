import { PDF, storeFile } from "../papers/files";
import { pdf } from "../papers/pdf";
import { type Assembly, type AssemblyFacts, newLine, type Scan } from "./assembly";
import { type Asked, makeAttendanceList, makeInvitations, makeMoneyPaper } from "./assemblyPapers";
import { categoriesOf } from "./categories";
import { addDays, officeHour, yearOf } from "./days";
import { staffOf } from "./staff";
import { unitsOf } from "./units";
import { newId, part, today, type World } from "./world";

const PLACE = "Salle du rez-de-chaussée, immeuble A";

const POINTS = [
  "Comptes de l’année écoulée",
  "Plan de dépenses de l’année prochaine",
  "Réfection de l’étanchéité de la terrasse",
  "Élection des membres du conseil syndical",
];

/** One line for each unit in use. */
function assembly(world: World, id: string, facts: AssemblyFacts, agenda: readonly string[]): Assembly {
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

export const assembliesOf = part("assemblies", (world): Assembly[] =>
  world.recipe.started ? [coming(world), held(world)] : [],
);

const ordinary = (world: World, inDays: number): AssemblyFacts => {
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
function coming(world: World): Assembly {
  const next = assembly(world, "assembly-2", ordinary(world, 12), POINTS);
  makeInvitations(world, next, asked(world, -4));
  for (const [index, line] of next.lines.entries())
    if (index % 3 === 0)
      line.given = {
        how: index % 2 ? "REGISTERED_LETTER" : "BY_HAND",
        on: addDays(world.madeOn, -2),
        note: "",
      };
  return next;
}

/** Last year's, with all that an assembly leaves behind. */
function held(world: World): Assembly {
  const past = assembly(world, "assembly-1", ordinary(world, -353), POINTS.slice(0, 3));
  const { date, lines, agenda } = past;
  makeInvitations(world, past, asked(world, -375));
  const amounts = categoriesOf(world)
    .slice(0, 6)
    .map((category, index) => [category, (index + 2) * 600_000] as const);
  past.plan = { year: yearOf(date), amounts: new Map(amounts) };
  for (const kind of ["MONEY_IN", "MONEY_OUT", "WHAT_IS_LEFT", "YEAR_PLAN"] as const)
    makeMoneyPaper(world, past, kind, asked(world, -355));
  makeAttendanceList(world, past, asked(world, -353));
  for (const [index, line] of lines.entries()) {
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
  return past;
}

function scan(world: World, title: string, inDays: number): Scan {
  const bytes = () => pdf(title, [world.recipe.name]);
  const { at, by } = asked(world, inDays);
  const file = storeFile(world, { name: `${title}.pdf`, type: PDF, bytes });
  return { id: newId(world, "scan"), file, addedAt: at, addedBy: by };
}

export function prepare(world: World, facts: AssemblyFacts, agenda: readonly string[]): Assembly {
  const made = assembly(world, newId(world, "assembly"), facts, agenda);
  assembliesOf(world).push(made);
  return made;
}

export const isHeld = (world: World, { date }: AssemblyFacts): boolean => date < today(world);

export const nextAssembly = (world: World): Assembly | undefined =>
  assembliesOf(world)
    .filter((each) => !isHeld(world, each))
    .sort((one, other) => (one.date < other.date ? -1 : 1))[0];
