import type { Language } from "@/core/format";
import type { Announcement } from "../world/announcements";
import type { World } from "../world/world";
import type { Paper } from "./files";
import { day, paper } from "./paper";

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
  const { revisions, showUntil, isImportant } = announcement;
  const [published] = revisions;
  const updated = revisions.length > 1 && revisions.at(-1);
  const lines = [
    ...(draft ? ["BROUILLON", ""] : []),
    ...(isImportant ? ["IMPORTANT", ""] : []),
    ...announcement[`body_${language}`].split("\n"),
    "",
    ...(published ? [`Publiée le ${day(published.at.slice(0, 10))}`] : []),
    ...(updated ? [`Mise à jour le ${day(updated.at.slice(0, 10))}`] : []),
    ...(showUntil ? [`Valable jusqu’au ${day(showUntil)}`] : []),
    ...(appLine ? ["Aussi dans l’application des copropriétaires"] : []),
    "",
    "Cachet et signature du syndic :",
  ];
  return paper(world, announcement[`title_${language}`] || "Annonce", language, lines);
}
