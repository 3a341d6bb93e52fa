/*
 * Builds the notice-board poster of an announcement in the language asked for. Marks such as draft
 * and important come first, then the body, the dates, and a place for stamp and signature.
 */
import type { Language } from "@/core/format";
import type { Announcement } from "../world/announcements";
import type { World } from "../world/world";
import type { Paper } from "./files";
import { poster, writing } from "./paper";

interface Wishes {
  draft?: boolean;
  /** Says that the owners find it in their app too. */
  appLine?: boolean;
}

/** The sheet for the board at the entrance, in one language. */
export function boardPaper(
  world: World,
  announcement: Announcement,
  language: Language,
  { draft = false, appLine = false }: Wishes,
): Paper {
  const { say, day } = writing(language);
  const { revisions, showUntil, isImportant } = announcement;
  // The first revision gives the publication date and the last one the update. With three
  // revisions the middle one isn't mentioned; with one there is no update line, and with none
  // neither date appears.
  const [published] = revisions;
  const updated = revisions.length > 1 && revisions.at(-1);
  const on = (fr: string, ar: string, date: string) =>
    say({ fr: `${fr} ${day(date)}`, ar: `${ar} ${day(date)}` });
  // Each optional part spreads an empty list when it doesn't apply, so it leaves no gap. Line
  // breaks in the body are kept.
  const lines = [
    ...(draft ? [say({ fr: "BROUILLON", ar: "مسودة" }), ""] : []),
    ...(isImportant ? [say({ fr: "IMPORTANT", ar: "مهم" }), ""] : []),
    ...announcement[`body_${language}`].split("\n"),
    "",
    ...(published ? [on("Publiée le", "نُشر في", published.at.slice(0, 10))] : []),
    ...(updated ? [on("Mise à jour le", "حُيّن في", updated.at.slice(0, 10))] : []),
    ...(showUntil ? [on("Valable jusqu’au", "صالح إلى غاية", showUntil)] : []),
    ...(appLine
      ? [say({ fr: "Aussi dans l’application des copropriétaires", ar: "متوفر أيضا في تطبيق الملاك" })]
      : []),
    "",
    say({ fr: "Cachet et signature du syndic :", ar: "ختم وتوقيع السنديك:" }),
  ];
  // An empty title also falls back to the general word, which ?? would not do.
  const title = announcement[`title_${language}`] || say({ fr: "Annonce", ar: "إعلان" });
  return poster(world, title, language, lines);
}
