/*
 * Makes the papers of an owners' assembly: invitations, the delivery and attendance lists, and the
 * money papers shown there. The first three go through the assembly's lines, one for each unit,
 * and share the sentence on day, time and place. The money papers take their figures from the pot
 * over the days counted in the year shown, from unit balances as of today, or from the plan.
 */
import type { Language } from "@/core/format";
import type { MoneyPaper } from "@/features/meetings/data/papers";
import type { Assembly, AssemblyLine } from "../world/assembly";
import { spendingByCategory } from "../world/categorySpending";
import type { IsoDay } from "../world/days";
import { balanceOn } from "../world/ledger";
import { countedFrom, potOf, yearOfPot } from "../world/pot";
import { COMMA, nameIn, type Words } from "../world/words";
import { today, type World } from "../world/world";
import type { Paper } from "./files";
import { cells, inPages, paper, TOTAL, writing } from "./paper";

/**
 * Dots leave room for writing by hand: a delivery date not yet known, or a signature.
 */
const TO_FILL_IN = "…………";

/**
 * Only the first owner is named, and a unit without owners gives an empty text, so the cells after
 * it keep their place.
 */
const ownerOf = ({ unit }: AssemblyLine) => unit.owners[0]?.name ?? "";
const unitLine = (line: AssemblyLine, ...more: string[]) =>
  cells(line.unit.reference, ownerOf(line), ...more);

function where({ date, time, place }: Assembly, language: Language): string {
  const { say, name, day } = writing(language);
  return say({
    fr: `Le ${day(date)} à ${time}, ${name(place)}`,
    ar: `يوم ${day(date)} على الساعة ${time}، ${name(place)}`,
  });
}

/** Writes an invitation for any of the units; what all have in common is written once. */
function invitationsTo(assembly: Assembly, language: Language): (line: AssemblyLine) => string[] {
  const { say, name } = writing(language);
  const title = name(assembly.title);
  // Built once, before any unit is known, and shared by all invitations. Nothing that differs
  // between units may go in here.
  const common = [
    "",
    say({ fr: `Vous êtes convoqué à : ${title}`, ar: `أنتم مدعوون إلى: ${title}` }),
    where(assembly, language),
    "",
    say({ fr: "Ordre du jour", ar: "جدول الأعمال" }),
    ...assembly.agenda.map(({ text }, index) => `${index + 1}. ${name(text)}`),
  ];
  return (line) => {
    const [owner, unit] = [name(ownerOf(line)), line.unit.reference];
    return [say({ fr: `${owner}, lot ${unit}`, ar: `${owner}، الوحدة ${unit}` }), ...common];
  };
}

/** The invitation of each unit, and all of them in one file with a page for each. */
export function invitations(world: World, assembly: Assembly, language: Language) {
  const title = writing(language).say({ fr: "Convocation", ar: "استدعاء" });
  const to = invitationsTo(assembly, language);
  // A single invitation is laid out when it is asked for; the joint paper is put together at once,
  // from the same writer of lines.
  return {
    one: (line: AssemblyLine): Paper => paper(world, `${title} ${line.unit.reference}`, language, to(line)),
    all: paper(world, title, language, inPages(assembly.lines.map(to))),
  };
}

export function deliveryList(world: World, assembly: Assembly, language: Language): Paper {
  const { say, day } = writing(language);
  return paper(world, say({ fr: "Liste des remises", ar: "لائحة التسليم" }), language, [
    where(assembly, language),
    "",
    ...assembly.lines.map((line) => unitLine(line, line.given ? day(line.given.on) : TO_FILL_IN)),
  ]);
}

export function attendanceList(world: World, assembly: Assembly, language: Language): Paper {
  const { say, money } = writing(language);
  // The debt is the one noted on the assembly's line, not the ledger's present balance; where none
  // is noted, 0 is printed.
  return paper(world, say({ fr: "Liste d’émargement", ar: "ورقة الحضور" }), language, [
    where(assembly, language),
    "",
    ...assembly.lines.map((line) => unitLine(line, money(line.debtShown ?? 0), TO_FILL_IN)),
  ]);
}

/**
 * Typed by kind, so a new kind of money paper doesn't compile until it has a title.
 */
const TITLES: Record<MoneyPaper["kind"], Words> = {
  MONEY_IN: { fr: "Argent reçu", ar: "الأموال المقبوضة" },
  MONEY_OUT: { fr: "Dépenses par catégorie", ar: "المصاريف حسب الفئة" },
  WHAT_IS_LEFT: { fr: "Ce qui reste", ar: "ما تبقى" },
  WHO_HAS_NOT_PAID: { fr: "Lots qui n’ont pas payé", ar: "الوحدات التي لم تؤدِّ" },
  YEAR_PLAN: { fr: "Plan de l’année prochaine", ar: "مخطط السنة المقبلة" },
};

export const moneyPaper = (
  world: World,
  assembly: Assembly,
  kind: MoneyPaper["kind"],
  language: Language,
): Paper =>
  paper(
    world,
    writing(language).say(TITLES[kind]),
    language,
    figures(world, assembly, kind, today(world), language),
  );

/** Which days of a year are counted, where it isn't all of them. */
function counted(world: World, shown: number, language: Language): string {
  const { say, day } = writing(language);
  const { from, asOf } = yearOfPot(world, shown);
  // Counting may begin later than the year does, and it ends at asOf.
  const first = countedFrom(world, from);
  const year = say({ fr: `Année ${shown}`, ar: `سنة ${shown}` });
  // A full year adds nothing to its name. If 2026 is counted from 10 March to 30 June, both limits
  // follow the year; if the first day is after asOf, a single phrase says that no day counts.
  const days =
    first > asOf
      ? [say({ fr: "aucun jour compté", ar: "لم يُحتسب أي يوم" })]
      : [
          ...(first > from ? [say({ fr: `à partir du ${day(first)}`, ar: `ابتداء من ${day(first)}` })] : []),
          ...(asOf < `${shown}-12-31`
            ? [say({ fr: `jusqu’au ${day(asOf)}`, ar: `إلى غاية ${day(asOf)}` })]
            : []),
        ];
  return [year, ...days].join(COMMA[language]);
}

function figures(
  world: World,
  assembly: Assembly,
  kind: MoneyPaper["kind"],
  asOf: IsoDay,
  language: Language,
): string[] {
  const { say, money, day } = writing(language);
  const { yearShown, plan, lines } = assembly;
  const year = yearOfPot(world, yearShown);
  // The pot is bounded by the year's own asOf, while the asOf parameter is today and serves for
  // debts. The two can differ.
  const { start, paid, refunded, spent, givenBack, end } = potOf(world).during(year.from, year.asOf);
  const line = (words: Words, amount: number) => cells(say(words), money(amount));
  // Refunds are shown as a minus, to agree with the total: 1000 paid, 50 given back by suppliers
  // and 30 refunded make 1020.
  const moneyIn = [
    line({ fr: "Payé par les propriétaires", ar: "أداه الملاك" }, paid),
    line({ fr: "Rendu par les fournisseurs", ar: "أرجعه الموردون" }, givenBack),
    line({ fr: "Remboursé aux propriétaires", ar: "أُرجع للملاك" }, -refunded),
  ];
  switch (kind) {
    case "MONEY_IN":
      return [counted(world, yearShown, language), ...moneyIn, line(TOTAL, paid + givenBack - refunded)];
    case "MONEY_OUT":
      // Categories without spending are left out. Inside the callback, spent is that of the
      // category; the total below uses the pot's.
      return [
        counted(world, yearShown, language),
        ...spendingByCategory(world, year.from, year.asOf).flatMap(({ category, spent }) =>
          spent ? [cells(nameIn(language, category), money(spent))] : [],
        ),
        line(TOTAL, spent),
      ];
    case "WHAT_IS_LEFT":
      // Start, money in and spending lead to what is left, but the last figure is the pot's own
      // end and isn't added up here.
      return [
        counted(world, yearShown, language),
        line({ fr: "Au début", ar: "في البداية" }, start),
        ...moneyIn,
        line({ fr: "Dépensé", ar: "المصروف" }, -spent),
        line({ fr: "Reste", ar: "الباقي" }, end),
      ];
    case "WHO_HAS_NOT_PAID":
      return [
        say({ fr: `Au ${day(asOf)}`, ar: `في ${day(asOf)}` }),
        ...lines.flatMap((line) => {
          // Here line is a unit of the assembly and hides the helper of that name. A balance of
          // -45000 is listed as 45000; zero or more leaves the unit out.
          const balance = balanceOn(line.unit.ledger, asOf);
          return balance < 0 ? [unitLine(line, money(-balance))] : [];
        }),
      ];
    case "YEAR_PLAN":
      // The heading takes the plan's own year, not the year shown on the other papers.
      return plan
        ? [
            say({ fr: `Année ${plan.year}`, ar: `سنة ${plan.year}` }),
            ...[...plan.amounts].map(([category, amount]) =>
              cells(nameIn(language, category), money(amount)),
            ),
          ]
        : [say({ fr: "Aucun montant prévu.", ar: "لا يوجد أي مبلغ متوقع." })];
  }
}
