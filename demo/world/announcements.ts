/*
 * Holds the announcements of a residence and tells which of them are on show. No state is stored:
 * whether one is a draft, published or over follows from its revisions, its withdrawal and its
 * last day. Started worlds begin with four samples dated relative to the day the world was made,
 * others with none. Publishing and correcting are the same act, an appended revision, so the order
 * of that list carries meaning.
 */
import type { Language } from "@/core/format";
import type { StoredFile } from "../papers/files";
import { addDays, type IsoDay, type IsoInstant } from "./days";
import { atOffice } from "./moneyIn";
import { newId, now, part, today, type World } from "./world";

interface Revision {
  id: string;
  number: number;
  at: IsoInstant;
  by: string;
}

interface Print {
  id: string;
  language: Language;
  revision: number;
  at: IsoInstant;
  by: string;
  file: StoredFile;
}

/**
 * The Arabic may be left empty: one sample has a title without a body, another has neither.
 */
interface Texts {
  title_fr: string;
  body_fr: string;
  title_ar: string;
  body_ar: string;
}

/** What is written in an announcement; an edit changes any of it. */
export interface Written extends Texts {
  isImportant: boolean;
  /**
   * The last day it is shown, that day included.
   */
  showUntil: IsoDay | null;
}

export interface Announcement extends Written {
  id: string;
  createdBy: string;
  /** The first one is the publication; a draft has none. */
  revisions: Revision[];
  prints: Print[];
  /**
   * Kept beside the revisions instead of removing them; once set, isCurrent is false whatever
   * showUntil says.
   */
  withdrawn: { at: IsoInstant; by: string; reason: string } | null;
  /** Accounts of owners that have opened it. */
  seen: number;
}

const OFFICE = "Samira Alaoui";

/** Days since the publication and days that are left; null for never and for no end. */
const PAST: readonly (Texts & { age: number | null; left: number | null; important?: true; seen: number })[] =
  [
    {
      title_fr: "Nettoyage du garage",
      body_fr: "Le garage sera nettoyé samedi matin.\nMerci de sortir vos voitures avant 8 h.",
      title_ar: "تنظيف المرآب",
      body_ar: "",
      age: null,
      left: null,
      seen: 0,
    },
    {
      title_fr: "Coupure d’eau mardi",
      body_fr:
        "L’eau sera coupée mardi de 9 h à 13 h pour changer une vanne.\nPensez à remplir quelques bouteilles.",
      title_ar: "انقطاع الماء يوم الثلاثاء",
      body_ar: "سينقطع الماء يوم الثلاثاء من 9 إلى 13 لتغيير صمام.\nيُرجى ملء بعض القنينات.",
      age: 2,
      left: 4,
      important: true,
      seen: 2,
    },
    {
      title_fr: "Nouveaux horaires du gardien",
      body_fr: "Le gardien est à la loge de 7 h à 19 h, sauf le vendredi après-midi.",
      title_ar: "",
      body_ar: "",
      age: 25,
      left: null,
      seen: 3,
    },
    {
      title_fr: "Peinture de la cage d’escalier",
      body_fr: "Les murs sont frais jusqu’à vendredi. Attention aux vêtements.",
      title_ar: "طلاء الدرج",
      body_ar: "الجدران رطبة إلى يوم الجمعة. انتبهوا لملابسكم.",
      age: 60,
      left: -50,
      seen: 1,
    },
  ];

/** The newest first. */
export const announcementsOf = part("announcements", (world): Announcement[] =>
  world.recipe.started
    ? PAST.map(({ age, left, important = false, seen, ...texts }, index) => ({
        ...texts,
        id: `announcement-${index + 1}`,
        isImportant: important,
        showUntil: left === null ? null : addDays(world.madeOn, left),
        createdBy: OFFICE,
        revisions:
          age === null
            ? []
            : [
                {
                  id: `revision-${index + 1}`,
                  number: 1,
                  at: atOffice(addDays(world.madeOn, -age), index),
                  by: OFFICE,
                },
              ],
        prints: [],
        withdrawn: null,
        seen,
      }))
    : [],
);

/**
 * The first call of revise ends this state, since nothing here takes a revision away again.
 */
export const isDraft = ({ revisions }: Announcement) => !revisions.length;

/** Without an end it stays for a year. */
export function isCurrent(world: World, { revisions, withdrawn, showUntil }: Announcement): boolean {
  // Reads the first revision, not the latest, so a correction does not prolong an announcement
  // without an end. A draft gives undefined here.
  const published = revisions[0]?.at.slice(0, 10);
  // Days compare as text because they are written year first. Published on 2025-03-10 without an
  // end, it is current up to and including 2026-03-10.
  return !!published && !withdrawn && today(world) <= (showUntil ?? addDays(published, 365));
}

/** The publication, or a correction of it. */
export function revise(world: World, { revisions }: Announcement, by: string): void {
  // The number is taken before the push: a draft gets 1 and is thereby published, the next
  // correction gets 2. It has to go at the end, as isCurrent takes the first entry for the
  // publication.
  revisions.push({ id: newId(world, "revision"), number: revisions.length + 1, at: now(world), by });
}
