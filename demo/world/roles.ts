/*
 * Gives words to the rights of staff and groups them into roles. A right's code is an area and an
 * action joined by a dot. SECTIONS crosses the table of areas with the table of actions, keeps the
 * pairs that exist as codes, and adds to each the rights it can't do without. The ready roles and
 * the residence's own roles then refer to rights by code.
 */
import { PERMISSION_CODES, type PermissionCode } from "@/shell/permissions";
import type { Words } from "./words";
import { part } from "./world";

/**
 * Takes "units" out of "units.see", and ActionOf takes "see". Over all codes they give the full
 * set of areas and actions, so the two tables below don't compile while one of them lacks its
 * words.
 */
type AreaOf<Code> = Code extends `${infer Area}.${string}` ? Area : never;
type ActionOf<Code> = Code extends `${string}.${infer Action}` ? Action : never;

/**
 * The order here is the order of the sections.
 */
const AREAS: Record<AreaOf<PermissionCode>, Words> = {
  units: { fr: "Lots", ar: "الوحدات" },
  owners: { fr: "Copropriétaires", ar: "الملاك" },
  charges: { fr: "Comptes des lots", ar: "حسابات الوحدات" },
  amounts: { fr: "Montants annuels", ar: "المبالغ السنوية" },
  payments: { fr: "Paiements", ar: "الأداءات" },
  contributions: { fr: "Appels de fonds", ar: "المساهمات" },
  reminders: { fr: "Relances", ar: "التذكيرات" },
  expenses: { fr: "Dépenses", ar: "المصاريف" },
  payees: { fr: "Fournisseurs et personnel", ar: "الموردون والعمال" },
  repairs: { fr: "Problèmes", ar: "المشاكل" },
  equipment: { fr: "Équipements", ar: "التجهيزات" },
  assemblies: { fr: "Assemblées", ar: "الجموع العامة" },
  board: { fr: "Conseil syndical", ar: "المجلس" },
  announcements: { fr: "Annonces", ar: "الإعلانات" },
  documents: { fr: "Documents", ar: "الوثائق" },
  team: { fr: "Équipe", ar: "الفريق" },
  activity: { fr: "Journal d’activité", ar: "سجل النشاط" },
  residence: { fr: "Résidence", ar: "الإقامة" },
  subscription: { fr: "Abonnement Nelvo", ar: "الاشتراك في نلفو" },
};

/**
 * The order here is the order of the rights within each section. An action needs an entry even if
 * a single area uses it.
 */
const ACTIONS: Record<ActionOf<PermissionCode>, Words> = {
  see: { fr: "Voir", ar: "عرض" },
  create: { fr: "Ajouter", ar: "إضافة" },
  record: { fr: "Enregistrer", ar: "تسجيل" },
  change: { fr: "Modifier", ar: "تعديل" },
  correct: { fr: "Corriger et annuler", ar: "تصحيح وإلغاء" },
  delete: { fr: "Supprimer ou désactiver", ar: "حذف أو تعطيل" },
};

/** Rights that are no use without one of another section. */
const ELSEWHERE: Partial<Record<PermissionCode, PermissionCode[]>> = {
  "amounts.change": ["units.see"],
  "payments.record": ["units.see"],
  "contributions.record": ["units.see"],
  "reminders.record": ["units.see"],
};

/**
 * Tells the type checker that a text put together from two parts is a real code, which lets it be
 * used as a key and in lists of codes.
 */
const isCode = (text: string): text is PermissionCode => PERMISSION_CODES.some((code) => code === text);

export interface Right {
  code: PermissionCode;
  label: Words;
  action: string;
  /**
   * Direct needs only: what a required right needs in its turn is not followed here.
   */
  requires: PermissionCode[];
}

/** All rights there are, section by section. */
export const SECTIONS = Object.entries(AREAS).map(([area, label]) => ({
  area,
  label,
  rights: Object.entries(ACTIONS).flatMap(([action, words]): Right[] => {
    const code = `${area}.${action}`;
    // Not every area has every action, and a pair without a code is left out of its section.
    if (!isCode(code)) return [];
    const see = `${area}.see`;
    // Whoever may act in an area must also see it, provided the area has a right to see. So
    // "payments.record" requires "payments.see" from here and "units.see" from the table above,
    // while "payments.see" requires nothing.
    const own = action !== "see" && isCode(see) ? [see] : [];
    return [{ code, label: words, action, requires: [...own, ...(ELSEWHERE[code] ?? [])] }];
  }),
}));

/**
 * The first role has an empty list of codes and everything set to true, so a reader must look at
 * everything before codes, or the role would seem to give no rights. The codes here are plain
 * literals that aren't checked against PermissionCode: a code that is renamed has to be changed
 * here by hand.
 */
export const READY_ROLES = [
  {
    key: "admin",
    name: { fr: "Administrateur syndic", ar: "مدير السنديك" },
    codes: [],
    everything: true,
    buildings: "ALL",
  },
  {
    key: "collector",
    name: { fr: "Encaisse", ar: "استخلاص الأداءات" },
    codes: ["owners.see", "payments.record", "payments.see", "units.see"],
    everything: false,
    buildings: "CHOSEN",
  },
  {
    key: "accountant",
    name: { fr: "Comptable", ar: "المحاسبة" },
    codes: [
      ...["units.see", "owners.see", "charges.see", "payments.see", "payments.record", "contributions.see"],
      ...["expenses.see", "expenses.record", "payees.see", "documents.see"],
    ],
    everything: false,
    buildings: "ALL",
  },
  {
    key: "upkeep",
    name: { fr: "Suit les travaux", ar: "متابعة الأشغال" },
    codes: ["equipment.see", "repairs.change", "repairs.create", "repairs.see"],
    everything: false,
    buildings: "ANY",
  },
] as const;

export interface OwnRole {
  id: string;
  name: string;
  nameAr: string;
  /**
   * Typed as plain text, so the compiler doesn't notice a code that no longer exists.
   */
  codes: string[];
}

/** Roles that the residence keeps for itself. */
export const ownRolesOf = part("own roles", (world): OwnRole[] =>
  world.recipe.started
    ? [
        {
          id: "role-1",
          name: "Accueil",
          nameAr: "الاستقبال",
          codes: ["announcements.see", "owners.see", "repairs.create", "repairs.see", "units.see"],
        },
      ]
    : [],
);
