/*
 * Keeps a separate list of the vendor's messages for each member of the staff. The first call of
 * newsOf for an id builds the list from the seeds and stores it; later calls return the same
 * objects, so a mark such as readAt lasts and does not show for colleagues. Titles and bodies are
 * shared between the lists and must not be changed in place. The recipe decides whether the
 * message that must be confirmed comes first, and madeOn anchors the days.
 */
import { addDays, type IsoInstant } from "./days";
import { atOffice } from "./moneyIn";
import type { Words } from "./words";
import { part, type World } from "./world";

/** A message of the vendor to all its residences, and what one member of the staff has done with it. */
export interface News {
  id: string;
  type: "GENERAL" | "INCIDENT" | "MAINTENANCE" | "POLICY" | "RELEASE_NOTE";
  severity: "INFO" | "WARNING" | "CRITICAL";
  title: Words;
  body: Words;
  publishedAt: IsoInstant;
  readAt: IsoInstant | null;
  mustConfirm: boolean;
  confirmedAt: IsoInstant | null;
  display: "BANNER" | "INBOX" | "MODAL";
  dismissible: boolean;
  dismissedAt: IsoInstant | null;
  /**
   * Null for a message that does not run out.
   */
  expiresAt: IsoInstant | null;
  /**
   * The words of the earlier announcement, not an id, so nothing is looked up.
   */
  corrects: Words | null;
}

/**
 * What a seed leaves out is filled in by freshNews: INFO, INBOX, nothing to confirm and nothing
 * corrected.
 */
type Seed = Pick<News, "type" | "title" | "body"> &
  Partial<Pick<News, "severity" | "display" | "mustConfirm" | "corrects">> & {
    /**
     * Counted back from madeOn. Zero also changes how the time of day is set.
     */
    daysAgo: number;
    read?: boolean;
    /** Days after publication. */
    endsAfter?: number;
  };

const MAINTENANCE: Words = { fr: "Maintenance dimanche matin", ar: "صيانة صباح الأحد" };

const MUST_READ: Seed = {
  type: "POLICY",
  severity: "WARNING",
  title: { fr: "Nouvelles règles pour les mots de passe", ar: "قواعد جديدة لكلمات المرور" },
  body: {
    fr: "Chaque membre de l’équipe garde désormais son propre mot de passe.\nNe le partagez avec personne, pas même avec le support.",
    ar: "لكل عضو في الفريق من الآن كلمة مرور خاصة به.\nلا تشاركها مع أحد، ولا حتى مع الدعم.",
  },
  mustConfirm: true,
  display: "MODAL",
  daysAgo: 0,
};

/**
 * Nothing sorts the messages later, so the seeds have to stand from newest to oldest: 1, 12, then
 * 40 days ago.
 */
const SEEDS: readonly Seed[] = [
  {
    type: "MAINTENANCE",
    severity: "WARNING",
    title: MAINTENANCE,
    body: {
      fr: "Nelvo sera fermé dimanche de 5 h à 6 h.\nVos données ne risquent rien.",
      ar: "ستتوقف نلفو يوم الأحد من الخامسة إلى السادسة صباحًا.\nبياناتك في أمان.",
    },
    display: "BANNER",
    corrects: { fr: "Maintenance samedi soir", ar: "صيانة مساء السبت" },
    daysAgo: 1,
    endsAfter: 6,
  },
  {
    type: "RELEASE_NOTE",
    title: { fr: "Les relevés se partagent en arabe", ar: "مشاركة الكشوف بالعربية" },
    body: {
      fr: "Choisissez la langue au moment de partager un relevé, un reçu ou un avis.",
      ar: "اختر اللغة عند مشاركة كشف أو وصل أو إشعار.",
    },
    daysAgo: 12,
  },
  {
    type: "GENERAL",
    title: { fr: "Le support pendant les fêtes", ar: "الدعم خلال العطل" },
    body: {
      fr: "Le support répond tous les jours ouvrables, de 9 h à 18 h.",
      ar: "يجيب الدعم في أيام العمل من التاسعة صباحًا إلى السادسة مساءً.",
    },
    daysAgo: 40,
    read: true,
  },
];

const readersOf = part("news", () => new Map<string, News[]>());

/** What a member of the staff has of them, by their id; the newest first. */
export function newsOf(world: World, staffId: string): News[] {
  const news = readersOf(world).get(staffId) ?? freshNews(world);
  // Storing is what makes a fresh list last; for a list already there it changes nothing.
  readersOf(world).set(staffId, news);
  return news;
}

const freshNews = ({ recipe, madeOn }: World): News[] =>
  (recipe.mustRead ? [MUST_READ, ...SEEDS] : SEEDS).map((seed, index) => {
    const { daysAgo, read, endsAfter } = seed;
    const day = addDays(madeOn, -daysAgo);
    // Ids follow the position: the maintenance message is news-1, or news-2 when the one to
    // confirm stands before it. A message of the day itself gets a time just after midnight UTC,
    // since an office hour might still lie ahead. The maintenance message, 1 day old and ending
    // after 6, expires 5 days after madeOn.
    return {
      id: `news-${index + 1}`,
      type: seed.type,
      severity: seed.severity ?? "INFO",
      title: seed.title,
      body: seed.body,
      publishedAt: daysAgo ? atOffice(day, index) : `${day}T00:05:00.000Z`,
      readAt: read ? atOffice(day, index + 9) : null,
      mustConfirm: seed.mustConfirm ?? false,
      confirmedAt: null,
      display: seed.display ?? "INBOX",
      dismissible: seed.display === "BANNER",
      dismissedAt: null,
      expiresAt: endsAfter ? atOffice(addDays(day, endsAfter), 0) : null,
      corrects: seed.corrects ?? null,
    };
  });
