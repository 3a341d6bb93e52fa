import { formatDate, formatMoney, type Language } from "@/core/format";
import { type Centimes, decimal } from "../world/money";
import { residenceOf } from "../world/residence";
import { settingsOf } from "../world/settings";
import type { World } from "../world/world";
import { type Paper, PDF } from "./files";
import { NEXT_PAGE, pdf } from "./pdf";

/**
 * A paper under the residence's name. All are written in French, whatever the language asked: their font has no Arabic
 * letters. The name of the file and a line below the title tell which one was asked.
 */
export function paper(world: World, title: string, language: Language, lines: readonly string[]): Paper {
  const { name, address, city, rib, bank_name } = residenceOf(world).details;
  const account = rib && settingsOf(world)["printing.bank_account"] ? [`${bank_name} - RIB ${rib}`] : [];
  return paperFrom([name, `${address}, ${city}`, ...account], title, language, lines);
}

/** The same under another sender's name. */
export function paperFrom(
  sender: readonly string[],
  title: string,
  language: Language,
  lines: readonly string[],
): Paper {
  const asked = language === "ar" ? ["Version arabe", ""] : [""];
  return {
    name: `${title.replace(/[^\p{L}\p{N}]+/gu, "-")}-${language}.pdf`,
    type: PDF,
    bytes: () => pdf(title, [...sender, ...asked, ...lines]),
  };
}

/** Several papers in one, each on a page of its own. */
export const inPages = (papers: readonly (readonly string[])[]): string[] =>
  papers.flatMap((lines, at) => (at ? [NEXT_PAGE, ...lines] : lines));

export const money = (amount: Centimes) => formatMoney(decimal(amount), "fr");
export const day = (date: string) => formatDate(date, "fr", "long");
