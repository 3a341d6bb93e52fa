import type { Language } from "@/core/format";
import type { MoneyPaper } from "@/features/meetings/data/papers";
import type { Assembly, AssemblyLine } from "../world/assembly";
import { spendingByCategory } from "../world/categorySpending";
import type { IsoDay } from "../world/days";
import { balanceOn } from "../world/ledger";
import { countedFrom, potOf, yearOfPot } from "../world/pot";
import { today, type World } from "../world/world";
import type { Paper } from "./files";
import { day, inPages, money, paper } from "./paper";

const ownerOf = ({ unit }: AssemblyLine) => unit.owners[0]?.name ?? "";
const unitLine = (line: AssemblyLine) => `${line.unit.reference}   ${ownerOf(line)}`;
const where = ({ date, time, place }: Assembly) => `Le ${day(date)} à ${time}, ${place}`;

/** Writes an invitation for any of the units; what all have in common is written once. */
function invitationsTo(assembly: Assembly): (line: AssemblyLine) => string[] {
  const common = [
    "",
    `Vous êtes convoqué à : ${assembly.title}`,
    where(assembly),
    "",
    "Ordre du jour",
    ...assembly.agenda.map(({ text }, index) => `${index + 1}. ${text}`),
  ];
  return (line) => [`${ownerOf(line)}, lot ${line.unit.reference}`, ...common];
}

/** The invitation of each unit, and all of them in one file with a page for each. */
export function invitations(world: World, assembly: Assembly, language: Language) {
  const to = invitationsTo(assembly);
  return {
    one: (line: AssemblyLine): Paper =>
      paper(world, `Convocation ${line.unit.reference}`, language, to(line)),
    all: paper(world, "Convocations", language, inPages(assembly.lines.map(to))),
  };
}

export const deliveryList = (world: World, assembly: Assembly, language: Language): Paper =>
  paper(world, "Liste des remises", language, [
    where(assembly),
    "",
    ...assembly.lines.map((line) => `${unitLine(line)}   ${line.given ? day(line.given.on) : "…………"}`),
  ]);

export const attendanceList = (world: World, assembly: Assembly, language: Language): Paper =>
  paper(world, "Liste d’émargement", language, [
    where(assembly),
    "",
    ...assembly.lines.map((line) => `${unitLine(line)}   ${money(line.debtShown ?? 0)}   …………`),
  ]);

const TITLES: Record<MoneyPaper["kind"], string> = {
  MONEY_IN: "Argent reçu",
  MONEY_OUT: "Dépensé par catégorie",
  WHAT_IS_LEFT: "Ce qui reste",
  WHO_HAS_NOT_PAID: "Lots qui n’ont pas payé",
  YEAR_PLAN: "Plan de l’année prochaine",
};

export const moneyPaper = (
  world: World,
  assembly: Assembly,
  kind: MoneyPaper["kind"],
  language: Language,
): Paper => paper(world, TITLES[kind], language, figures(world, assembly, kind, today(world)));

/** Which days of a year are counted, where it isn't all of them. */
function counted(world: World, shown: number): string {
  const { from, asOf } = yearOfPot(world, shown);
  const first = countedFrom(world, from);
  if (first > asOf) return `Année ${shown}, aucun jour compté`;
  return [
    `Année ${shown}`,
    ...(first > from ? [`à partir du ${day(first)}`] : []),
    ...(asOf < `${shown}-12-31` ? [`jusqu’au ${day(asOf)}`] : []),
  ].join(", ");
}

function figures(world: World, assembly: Assembly, kind: MoneyPaper["kind"], asOf: IsoDay): string[] {
  const { yearShown, plan, lines } = assembly;
  const year = yearOfPot(world, yearShown);
  const { start, paid, refunded, spent, givenBack, end } = potOf(world).during(year.from, year.asOf);
  const moneyIn = [
    `Payé par les propriétaires : ${money(paid)}`,
    `Rendu par les fournisseurs : ${money(givenBack)}`,
    `Remboursé aux propriétaires : ${money(-refunded)}`,
  ];
  switch (kind) {
    case "MONEY_IN":
      return [counted(world, yearShown), ...moneyIn, `Total : ${money(paid + givenBack - refunded)}`];
    case "MONEY_OUT":
      return [
        counted(world, yearShown),
        ...spendingByCategory(world, year.from, year.asOf).flatMap(({ category, spent }) =>
          spent ? [`${category.name} : ${money(spent)}`] : [],
        ),
        `Total : ${money(spent)}`,
      ];
    case "WHAT_IS_LEFT":
      return [
        counted(world, yearShown),
        `Au début : ${money(start)}`,
        ...moneyIn,
        `Dépensé : ${money(-spent)}`,
        `Reste : ${money(end)}`,
      ];
    case "WHO_HAS_NOT_PAID":
      return [
        `Au ${day(asOf)}`,
        ...lines.flatMap((line) => {
          const balance = balanceOn(line.unit.ledger, asOf);
          return balance < 0 ? [`${unitLine(line)}   ${money(-balance)}`] : [];
        }),
      ];
    case "YEAR_PLAN":
      return plan
        ? [
            `Année ${plan.year}`,
            ...[...plan.amounts].map(([{ name }, amount]) => `${name} : ${money(amount)}`),
          ]
        : ["Aucun montant prévu."];
  }
}
