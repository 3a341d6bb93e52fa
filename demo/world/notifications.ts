import { addDays, type IsoInstant } from "./days";
import { atOffice, moneyBook } from "./moneyIn";
import type { Words } from "./words";
import { part, type World } from "./world";

export interface Notification {
  id: string;
  severity: "CRITICAL" | "WARNING" | "INFO";
  title: Words;
  body: Words;
  createdAt: IsoInstant;
  readAt: IsoInstant | null;
  /** The page of the web application that it is about. */
  link: string;
}

type Seed = Pick<Notification, "severity" | "title" | "body" | "link"> & { daysAgo: number; read?: boolean };

function seeds(world: World): Seed[] {
  const bounced = moneyBook(world).all.find(({ bankFee }) => bankFee)?.id ?? "";
  return [
    {
      severity: "CRITICAL",
      title: { fr: "Chèque revenu impayé", ar: "شيك رجع دون أداء" },
      body: { fr: "Le lot doit de nouveau la somme.", ar: "الوحدة مدينة بالمبلغ من جديد." },
      link: `/payments/${bounced}`,
      daysAgo: 0,
    },
    {
      severity: "WARNING",
      title: { fr: "Ascenseur bloqué entre deux étages", ar: "المصعد متوقف بين طابقين" },
      body: { fr: "Problème urgent, immeuble B.", ar: "مشكل مستعجل، العمارة B." },
      link: "/repairs/repair-2",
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
      daysAgo: 1,
    },
    {
      severity: "INFO",
      title: { fr: "L’assemblée approche", ar: "الجمع العام يقترب" },
      body: { fr: "Les convocations ne sont pas encore remises.", ar: "لم تُسلَّم الاستدعاءات بعد." },
      link: "/assemblies/assembly-2",
      daysAgo: 1,
      read: true,
    },
    {
      severity: "WARNING",
      title: { fr: "Contrat à renouveler", ar: "عقد يجب تجديده" },
      body: { fr: "Le contrat des ascenseurs finit dans un mois.", ar: "عقد المصاعد ينتهي بعد شهر." },
      link: "/suppliers/contracts",
      daysAgo: 4,
      read: true,
    },
    {
      severity: "INFO",
      title: { fr: "Connexion depuis un nouvel appareil", ar: "تسجيل دخول من جهاز جديد" },
      body: { fr: "", ar: "" },
      link: "/account/sessions",
      daysAgo: 9,
      read: true,
    },
    {
      severity: "INFO",
      title: { fr: "Modèle de règlement disponible", ar: "نموذج النظام الداخلي متوفر" },
      body: { fr: "À télécharger depuis un ordinateur.", ar: "للتحميل من الحاسوب." },
      link: "/templates/rules",
      daysAgo: 21,
      read: true,
    },
  ];
}

export const notificationsOf = part("notifications", (world): Notification[] => {
  if (!world.recipe.started) return [];
  return seeds(world).map(({ daysAgo, read, ...notification }, index) => {
    // Early in the day, so that none of today's lies ahead.
    const createdAt = `${addDays(world.madeOn, -daysAgo)}T00:${String(50 - 5 * index).padStart(2, "0")}:00.000Z`;
    return {
      ...notification,
      id: `notification-${index + 1}`,
      createdAt,
      readAt: read ? atOffice(addDays(world.madeOn, -daysAgo), index) : null,
    };
  });
});

export const unreadCount = (world: World) => notificationsOf(world).filter(({ readAt }) => !readAt).length;
