/*
 * Builds one paper of reminder letters for units in arrears. Each unit's letter becomes a list of
 * lines, in which open items and waiting cheques are rows of cells that follow each other and so
 * form one table. The letters are then joined with page breaks and put under the residence's
 * letterhead.
 */
import type { Language } from "@/core/format";
import { type Arrears, itemLabel } from "../world/arrears";
import type { Unit } from "../world/unit";
import { today, type World } from "../world/world";
import type { Paper } from "./files";
import { cells, inPages, paper, writing } from "./paper";

export interface Addressed {
  unit: Unit;
  arrears: Arrears;
}

/** Only what the account shows: neither threat nor date. */
function letter(world: World, { unit, arrears }: Addressed, language: Language, message: string): string[] {
  const { say, name, money, day } = writing(language);
  const { debt, items, cheques } = arrears;
  const [date, owed] = [day(today(world)), money(debt)];
  // The message is split at its line breaks because the PDF writer turns a break inside a line
  // into a space. An empty message adds nothing, not even the blank line before it.
  return [
    say({ fr: `${name(unit.owners[0]?.name ?? "")},`, ar: `${name(unit.owners[0]?.name ?? "")}،` }),
    "",
    say({
      fr: `Au ${date}, votre lot ${unit.reference} doit ${owed} :`,
      ar: `في ${date}، على وحدتكم ${unit.reference} مبلغ ${owed}:`,
    }),
    ...items.map(({ line, left }) => cells(say(itemLabel(line.kind, line.year)), money(left))),
    ...cheques.map(({ reference, amount }) =>
      cells(
        say({ fr: `Chèque n° ${reference} en attente`, ar: `الشيك رقم ${reference} في الانتظار` }),
        money(amount),
      ),
    ),
    "",
    say({
      fr: "Merci de passer au bureau du syndic ou de régler par virement.",
      ar: "المرجو المرور إلى مكتب السنديك أو الأداء بتحويل بنكي.",
    }),
    ...(message ? ["", ...message.split("\n")] : []),
    "",
    say({ fr: "Cachet et signature", ar: "الختم والتوقيع" }),
  ];
}

/** One page for each unit. */
export function reminderLetters(
  world: World,
  units: readonly Addressed[],
  { language, message = "" }: { language: Language; message?: string },
): Paper {
  const { say } = writing(language);
  // A single unit's reference ends the title, and so reaches the file name too; with several units
  // the title stays general.
  const reference = units.length === 1 ? ` ${units[0]?.unit.reference}` : "";
  const title = say({ fr: "Lettre de rappel", ar: "رسالة تذكير" }) + reference;
  const letters = units.map((unit) => letter(world, unit, language, message));
  return paper(world, title, language, inPages(letters));
}
