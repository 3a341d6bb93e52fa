/*
 * Gives a started world a fixed set of staff notifications and lets other code add new ones while
 * it runs. The seeds carry an age in days instead of a date, and the list turns that age into a
 * creation time counted back from the day the world was made. Both ways in supply the same
 * wording, link and rights, while id, time and readers are filled in here. New entries go to the
 * front of the list, so the seeds have to be in newest-first order too.
 */
import { formatDate } from "@/core/format";
import type { PermissionRule } from "@/shell/permissions";
import { contractsOf } from "./contracts";
import { addDays, type IsoInstant } from "./days";
import { atOffice, moneyBook } from "./moneyIn";
import { staffOf } from "./staff";
import type { Words } from "./words";
import { newId, notAhead, now, part, type World } from "./world";

export interface Notification {
  id: string;
  severity: "CRITICAL" | "WARNING" | "INFO";
  title: Words;
  body: Words;
  createdAt: IsoInstant;
  /** When each member of the staff read it, by their id. */
  readBy: Map<string, IsoInstant>;
  /** The page of the web application that it is about. */
  link: string;
  /** The right that it takes, and the record that has to be in sight, as "repairs repair-2". */
  rule: PermissionRule;
  record?: string;
  /** The member of the staff whom it concerns: nobody else is told but the administrators. */
  to?: string;
}

/**
 * What a caller has to supply; the three omitted fields are set when the notification enters the
 * list.
 */
type Told = Omit<Notification, "id" | "createdAt" | "readBy">;
/**
 * Both extra fields serve only to work out `createdAt` and `readBy`, and are dropped from the
 * finished notification.
 */
type Seed = Told & { daysAgo: number; read?: boolean };

function seeds(world: World): Seed[] {
  // Takes the first payment with a bank fee; a fee of null or 0 does not count as one.
  const bounced = moneyBook(world).all.find(({ bankFee }) => bankFee)?.id ?? "";
  // Falls back to the day the world was made, so that the text below has a date to format even
  // without that contract.
  const lifts = contractsOf(world).find(({ id }) => id === "contract-1")?.endsOn ?? world.madeOn;
  // The position in this list sets both the id and the minute of creation, so `daysAgo` must not
  // decrease from one entry to the next.
  return [
    {
      severity: "CRITICAL",
      title: { fr: "Chèque revenu impayé", ar: "شيك رجع دون أداء" },
      body: { fr: "Le lot doit de nouveau la somme.", ar: "الوحدة مدينة بالمبلغ من جديد." },
      link: `/payments/${bounced}`,
      rule: "payments.see",
      record: `payments ${bounced}`,
      daysAgo: 0,
    },
    {
      severity: "WARNING",
      title: { fr: "Ascenseur bloqué entre deux étages", ar: "المصعد متوقف بين طابقين" },
      body: { fr: "Problème urgent, immeuble B.", ar: "مشكل مستعجل، العمارة B." },
      link: "/repairs/repair-2",
      rule: "repairs.see",
      record: "repairs repair-2",
      daysAgo: 0,
    },
    {
      severity: "INFO",
      title: { fr: "Nelvo a répondu à votre demande", ar: "أجابت نلفو على طلبك" },
      body: {
        fr: "Comment changer le contact principal d’un lot ?",
        ar: "كيف أغيّر المخاطَب الرئيسي لوحدة؟",
      },
      link: "/support/ticket-1",
      rule: "self",
      to: "staff-1",
      daysAgo: 1,
    },
    {
      severity: "INFO",
      title: { fr: "L’assemblée approche", ar: "الجمع العام يقترب" },
      body: { fr: "Les convocations ne sont pas encore remises.", ar: "لم تُسلَّم الاستدعاءات بعد." },
      link: "/assemblies/assembly-2",
      rule: "assemblies.see",
      daysAgo: 1,
      read: true,
    },
    {
      severity: "WARNING",
      title: { fr: "Contrat à renouveler", ar: "عقد يجب تجديده" },
      body: {
        fr: `Le contrat des ascenseurs finit le ${formatDate(lifts, "fr", "long")}.`,
        ar: `ينتهي عقد المصاعد في ${formatDate(lifts, "ar", "long")}.`,
      },
      link: "/suppliers/contracts",
      rule: "payees.see",
      record: "contracts contract-1",
      daysAgo: 4,
      read: true,
    },
    {
      severity: "INFO",
      title: { fr: "Connexion depuis un nouvel appareil", ar: "تسجيل دخول من جهاز جديد" },
      body: { fr: "", ar: "" },
      link: "/account/sessions",
      rule: "self",
      to: "staff-1",
      daysAgo: 9,
      read: true,
    },
    {
      severity: "INFO",
      title: { fr: "Modèle de règlement disponible", ar: "نموذج النظام الداخلي متوفر" },
      body: { fr: "À télécharger depuis un ordinateur.", ar: "للتحميل من الحاسوب." },
      link: "/templates/rules",
      rule: "documents.see",
      daysAgo: 21,
      read: true,
    },
  ];
}

export const notificationsOf = part("notifications", (world): Notification[] => {
  if (!world.recipe.started) return [];
  // Takes `daysAgo` and `read` out, so that the spread below copies only the fields of a
  // notification.
  return seeds(world).map(({ daysAgo, read, ...told }, index) => {
    const day = addDays(world.madeOn, -daysAgo);
    // The minute is 50 less 5 for each position: the first entry gets 00:50, the seventh 00:20,
    // which keeps entries of one day newest first. A twelfth entry would give a negative minute
    // and break the timestamp. A read seed counts as read by the whole staff at one and the same
    // time; the others start with an empty map.
    return {
      ...told,
      id: `notification-${index + 1}`,
      createdAt: notAhead(world, `${day}T00:${String(50 - 5 * index).padStart(2, "0")}:00.000Z`),
      readBy: new Map(read ? staffOf(world).map(({ id }) => [id, atOffice(day, index)]) : []),
    };
  });
});

/** Tells the staff what has just happened. */
export const notify = (world: World, told: Told, at = now(world)): void =>
  void notificationsOf(world).unshift({
    ...told,
    id: newId(world, "notification"),
    createdAt: at,
    readBy: new Map(),
  });
