import { formatDate, formatMoney, formatPhone, type Language, ltr } from "@/core/format";
import { isDay } from "../world/days";
import { type Centimes, decimal } from "../world/money";
import { residenceOf } from "../world/residence";
import { settingsOf } from "../world/settings";
import { COLON, COMMA, type Words } from "../world/words";
import type { World } from "../world/world";
import { type Paper, PDF } from "./files";
import { NEXT_CELL, NEXT_PAGE, pdf } from "./pdf";
import type { Cell } from "./xlsx";

/** A paper under the residence's name. */
export function paper(world: World, title: string, language: Language, lines: readonly string[]): Paper {
  const { rib, bank_name } = residenceOf(world).details;
  const account = rib && settingsOf(world)["printing.bank_account"] ? [`${bank_name} - RIB ${rib}`] : [];
  return paperFrom([...letterhead(world, language), ...account], title, language, lines);
}

/** The sheet for the board at the entrance: large enough to be read from afar, and without the bank account. */
export function poster(world: World, title: string, language: Language, lines: readonly string[]): Paper {
  const { phone } = residenceOf(world).details;
  const sender = [...letterhead(world, language), ...(phone ? [formatPhone(phone)] : [])];
  return paperFrom(sender, title, language, lines, 1.6);
}

function letterhead(world: World, language: Language): string[] {
  const { details } = residenceOf(world);
  const told = (name: "name" | "address" | "city") =>
    (language === "ar" && details[`${name}_ar`]) || details[name];
  const place = [told("address"), told("city")].filter(Boolean);
  return [told("name"), place.join(COMMA[language])];
}

/** The same under another sender's name. */
export const paperFrom = (
  sender: readonly string[],
  title: string,
  language: Language,
  lines: readonly string[],
  scale?: number,
): Paper => {
  const head = [...sender, ""];
  const headed = lines.flatMap((line) => (line === NEXT_PAGE ? [line, ...head] : [line]));
  return {
    name: `${title.replace(/[^\p{L}\p{N}]+/gu, "-")}-${language}.pdf`,
    type: PDF,
    bytes: () => pdf(title, [...head, ...headed], language, scale),
  };
};

/** Several letters in one file: each stands on a page of its own, under the sender's name and one title. */
export const inPages = (papers: readonly (readonly string[])[]): string[] =>
  papers.flatMap((lines, at) => (at ? [NEXT_PAGE, ...lines] : lines));

/** Cells of a table, which is made of the lines that follow each other. */
export const cells = (...texts: readonly string[]): string =>
  texts.map((text) => text.replaceAll(NEXT_CELL, " ")).join(NEXT_CELL);

/** The rows of a workbook as a paper shows them: its numbers are amounts. */
export const printed = (rows: readonly (readonly Cell[])[], language: Language): string[] =>
  rows.map((row) =>
    cells(
      ...row.map((cell) => {
        if (typeof cell === "number") return formatMoney(cell.toFixed(2), language, { currency: false });
        return isDay(cell) ? formatDate(cell, language) : cell;
      }),
    ),
  );

const ARABIC = /\p{Script=Arabic}/u;

/** Words, amounts and days as a paper in that language writes them. */
export function writing(language: Language) {
  const say = (words: Words) => words[language];
  /** A name in the other script keeps to itself what stands beside it. */
  const name = (text: string) => (ARABIC.test(text) === (language === "ar") ? text : `\u2068${text}\u2069`);
  return {
    say,
    name,
    money: (amount: Centimes) => ltr(formatMoney(decimal(amount), language)),
    day: (date: string) => formatDate(date, language, "long"),
    fact: (label: Words, value: string) => `${say(label)}${say(COLON)}${name(value)}`,
  };
}

export const UNIT = { fr: "Lot", ar: "الوحدة" };
export const AMOUNT = { fr: "Montant", ar: "المبلغ" };
export const CANCELLED = { fr: "ANNULÉ", ar: "ملغى" };
export const SIGNATURE = { fr: "Signature :", ar: "التوقيع:" };
export const TOTAL = { fr: "Total", ar: "المجموع" };
