/*
 * Lists the kinds of records that the log speaks of, each with its category, its words and a way
 * to find a record by its id. The finders return the record as the log should see it, with amounts
 * or lists worked out where its own fields do not tell enough. The types at the end are derived
 * from what the finders return, less what `LeftOut` names. They hold the table of labels to the
 * records: a new field in a book has to be labelled or left out before the program compiles.
 */
import { PERMISSION_CODES } from "@/shell/permissions";
import { announcementsOf } from "../world/announcements";
import { reminderRule } from "../world/arrears";
import { assembliesOf } from "../world/assemblies";
import { mandatesOf, positionsOf } from "../world/board";
import { buildingsOf, unitTypesOf } from "../world/buildings";
import { categoriesOf } from "../world/categories";
import { collectionsOf } from "../world/collections";
import { contractsOf } from "../world/contracts";
import { depositAmount, depositsOf } from "../world/deposits";
import { documentsOf } from "../world/documents";
import { type Equipment, equipmentOf } from "../world/equipment";
import { expensesOf } from "../world/expenses";
import { ownerRefundsOf } from "../world/givenBack";
import { sum } from "../world/money";
import { moneyBook } from "../world/moneyIn";
import { payeeRefundsOf } from "../world/payeeRefunds";
import { payeesOf } from "../world/payees";
import { potOpening } from "../world/potOpening";
import { repairsOf } from "../world/repairs";
import { residenceOf } from "../world/residence";
import { ownRolesOf } from "../world/roles";
import { ABOUT_SETTINGS, isSetting, settingsOf } from "../world/settings";
import { withdrawalsOf } from "../world/smallCash";
import { staffOf } from "../world/staff";
import { ticketsOf } from "../world/tickets";
import { ownersOf, unitsOf } from "../world/units";
import { billingOf } from "../world/vendorAccount";
import type { Words } from "../world/words";
import { jobsOf, workersOf } from "../world/workers";
import type { World } from "../world/world";
import type { LeftOut } from "./leftOut";

export type Category =
  | "FINANCIAL"
  | "DATA"
  | "ACCESS_CONTROL"
  | "AUTHENTICATION"
  | "CONFIGURATION"
  | "EXPORT"
  | "SUPPORT"
  | "BILLING"
  | "TENANT_LIFECYCLE";

interface Kind extends Words {
  /**
   * The category that `about` gives to the calls of this kind when it is not told another.
   */
  category: Category;
  /** What the only record of its kind goes by. */
  called?: Words;
  /** The record as the log looks at it; nothing where its line says all. */
  find?: (world: World, id: string) => object | undefined;
}

/** Finds a record in its book, with what the log tells besides its own fields. */
const inBook =
  <Item extends { id: string }, More extends object = object>(
    book: (world: World) => readonly Item[],
    more?: (item: Item) => More,
  ) =>
  (world: World, id: string): Item | More | undefined => {
    const item = book(world).find((each) => each.id === id);
    // What `more` gives is spread last and wins over a field of the same name. Without `more` the
    // very item of the book is returned, not a copy, so its facts must be taken before a write
    // alters it.
    return item && more ? { ...item, ...more(item) } : item;
  };

/** The amount of a post-dated cheque enters the books when it is cashed. */
function moneyIn(world: World, id: string) {
  // Payments and contributions share one book, so both kinds use this finder.
  const money = moneyBook(world).byId.get(id);
  // While the cheque waits, its amount is null and `toCash` holds the sum. Once it is cashed, the
  // comparison shows `toCash` emptied and the amount filled. For an id that is not in the book the
  // result is undefined.
  return money?.status === "WAITING" ? { ...money, amount: null, toCash: money.amount } : money;
}

/** The last amount that was decided for a year. */
const decided = (changes: readonly { amount: number | null; withdrawn: boolean }[]) =>
  changes.findLast(({ withdrawn }) => !withdrawn)?.amount ?? null;

/**
 * The details are spread so that each is a field with its own label; left as one object, they
 * would be told by a name alone. There is one residence, so no id is taken.
 */
function residence(world: World) {
  const { details, logo, chosenLogo } = residenceOf(world);
  return { ...details, logo, chosenLogo };
}

/**
 * Gives each visit the shape that `knownOf` expects of a field told one by one: an id to recognise
 * it by, and all that is told of it in a list. Missing parts are filtered out, since each would
 * leave a stray comma in the joined text.
 */
const visited = ({ visits }: Equipment) => ({
  visits: visits.map(({ id, servicedOn, performer, technician, note }) => ({
    id,
    all: [servicedOn, performer?.name, technician, note].filter(Boolean),
  })),
});

/**
 * Words in place of a list, so that access to everything is told as such and not as the names of
 * all the buildings of the day.
 */
const ALL_BUILDINGS: Words = { fr: "Tous", ar: "الكل" };

function member(world: World, id: string) {
  const staff = staffOf(world).find((each) => each.id === id);
  // Spreading undefined would give an object without a name, which would pass for a record that
  // was found.
  if (!staff) return undefined;
  const { permissions, buildings } = staff;
  // The fields after the spread replace the raw ones. Buildings are taken from their book by id,
  // which gives them their names and a steady order: ["building-3"] is told as "Immeuble C", and
  // the same choice made in another order is no change.
  return {
    ...staff,
    // However they were ticked, the same rights read the same.
    permissions: PERMISSION_CODES.filter((code) => permissions.includes(code)),
    buildings:
      buildings === "all" ? ALL_BUILDINGS : buildingsOf(world).filter((each) => buildings.includes(each.id)),
  };
}

/**
 * `as const` keeps the category as that one word. As a plain string it would not fit `Category`,
 * and the table below would not compile.
 */
const MONEY = { category: "FINANCIAL" } as const;
const DATA = { category: "DATA" } as const;
const ACCESS = { category: "ACCESS_CONTROL" } as const;
const CHOICES = { category: "CONFIGURATION" } as const;

/** What the log speaks of, in the order in which it can be chosen. */
const KINDS = {
  payments: { ...MONEY, fr: "Paiement", ar: "أداء", find: moneyIn },
  contributions: { ...MONEY, fr: "Contribution", ar: "مساهمة", find: moneyIn },
  collections: { ...MONEY, fr: "Collecte", ar: "عملية جمع", find: inBook(collectionsOf) },
  refunds: {
    ...MONEY,
    fr: "Remboursement à un copropriétaire",
    ar: "مبلغ مُرجع لمالك",
    find: inBook(ownerRefundsOf),
  },
  "cash-deposits": {
    ...MONEY,
    fr: "Dépôt à la banque",
    ar: "إيداع بنكي",
    find: inBook(depositsOf, (deposit) => ({ amount: depositAmount(deposit) })),
  },
  expenses: { ...MONEY, fr: "Dépense", ar: "مصروف", find: inBook(expensesOf) },
  "payee-refunds": { ...MONEY, fr: "Remboursement reçu", ar: "مبلغ مسترد", find: inBook(payeeRefundsOf) },
  withdrawals: {
    ...MONEY,
    fr: "Retrait pour la petite caisse",
    ar: "سحب للصندوق الصغير",
    find: inBook(withdrawalsOf),
  },
  pot: {
    ...MONEY,
    fr: "Caisse commune",
    ar: "الصندوق المشترك",
    called: { fr: "Montant d’ouverture", ar: "مبلغ الافتتاح" },
    find: potOpening,
  },
  units: {
    ...DATA,
    fr: "Lot",
    ar: "وحدة",
    find: inBook(unitsOf, ({ ledger, ownAmounts }) => ({
      balance: ledger.balance,
      yearlyAmount: decided(ownAmounts),
    })),
  },
  "unit-types": {
    ...DATA,
    fr: "Type de lot",
    ar: "نوع الوحدة",
    find: inBook(unitTypesOf, ({ changes }) => ({ yearlyAmount: decided(changes) })),
  },
  "unit-imports": { ...DATA, fr: "Import de lots", ar: "استيراد وحدات" },
  buildings: { ...DATA, fr: "Immeuble", ar: "عمارة", find: inBook(buildingsOf) },
  owners: { ...DATA, fr: "Copropriétaire", ar: "مالك", find: inBook(ownersOf) },
  board: { ...DATA, fr: "Membre du conseil", ar: "عضو المجلس", find: inBook(mandatesOf) },
  positions: { ...DATA, fr: "Poste du conseil", ar: "منصب في المجلس", find: inBook(positionsOf) },
  categories: { ...DATA, fr: "Catégorie de dépenses", ar: "صنف المصاريف", find: inBook(categoriesOf) },
  payees: { ...DATA, fr: "Fournisseur", ar: "مورد", find: inBook(payeesOf) },
  workers: { ...DATA, fr: "Employé", ar: "عامل", find: inBook(workersOf) },
  jobs: { ...DATA, fr: "Fonction du personnel", ar: "مهمة العمال", find: inBook(jobsOf) },
  contracts: { ...DATA, fr: "Contrat", ar: "عقد", find: inBook(contractsOf) },
  equipment: { ...DATA, fr: "Équipement", ar: "تجهيز", find: inBook(equipmentOf, visited) },
  repairs: { ...DATA, fr: "Problème", ar: "مشكل", find: inBook(repairsOf) },
  assemblies: {
    ...DATA,
    fr: "Assemblée",
    ar: "جمع عام",
    find: inBook(assembliesOf, ({ plan }) => ({
      planned: plan && sum(plan.amounts.values(), (each) => each),
    })),
  },
  announcements: { ...DATA, fr: "Annonce", ar: "إعلان", find: inBook(announcementsOf) },
  documents: { ...DATA, fr: "Document", ar: "وثيقة", find: inBook(documentsOf) },
  team: { ...ACCESS, fr: "Membre de l’équipe", ar: "عضو الفريق", find: member },
  roles: { ...ACCESS, fr: "Rôle", ar: "دور", find: inBook(ownRolesOf) },
  residence: {
    ...CHOICES,
    fr: "Résidence",
    ar: "الإقامة",
    find: residence,
  },
  settings: {
    ...CHOICES,
    fr: "Réglage",
    ar: "إعداد",
    // The id of a setting is its key. A key that is not a setting gives undefined, like a record
    // that is not found.
    find: (world, key) =>
      isSetting(key) ? { name: ABOUT_SETTINGS[key].label, value: settingsOf(world)[key] } : undefined,
  },
  reminder: {
    ...CHOICES,
    fr: "Relances",
    ar: "التذكيرات",
    called: { fr: "Règle des relances", ar: "قاعدة التذكيرات" },
    find: reminderRule,
  },
  subscription: { category: "BILLING", fr: "Abonnement Nelvo", ar: "الاشتراك في نلفو", find: billingOf },
  tickets: { category: "SUPPORT", fr: "Demande à Nelvo", ar: "طلب إلى نلفو", find: inBook(ticketsOf) },
  "data-exports": { category: "EXPORT", fr: "Archive des données", ar: "أرشيف المعطيات" },
  deletion: {
    category: "TENANT_LIFECYCLE",
    fr: "Suppression de la résidence",
    ar: "حذف الإقامة",
    find: residence,
  },
} satisfies Record<string, Kind>;

/**
 * Comes from the table itself, which `satisfies` checks without widening, so a kind added there is
 * known here at once.
 */
export type KindName = keyof typeof KINDS;

/**
 * The test against `unknown` is always met; it is there to make `Omit` work on each member of a
 * union in turn. Used on the whole union, `Omit` would keep only the fields that all members
 * share.
 */
type Without<Item, Name extends PropertyKey> = Item extends unknown ? Omit<Item, Name> : never;
/**
 * What the finder of a kind returns, without undefined and without the fields left out. A kind
 * that has no finder, such as "unit-imports", gives never and adds no field names.
 */
type Found<Name> = Name extends KindName
  ? (typeof KINDS)[Name] extends { find: (world: World, id: string) => infer Found }
    ? Without<NonNullable<Found>, LeftOut<Name>>
    : never
  : never;
/**
 * Goes through a union member by member for the same reason: `keyof` on the whole would lose a
 * field such as `toCash`, which only one form of the record has.
 */
type NamesIn<Item> = Item extends unknown ? keyof Item : never;

/** All that the log sees of the records that it speaks of. */
export type FieldName = NamesIn<Found<KindName>>;

/**
 * The names of the fields decide, whatever they hold.
 */
type Placed = { building: unknown } | { unit: unknown };

/** Records that lie in a building or belong to a unit: not all of the staff may see each of them. */
export type PlacedKind = {
  /**
   * A kind is kept as soon as one form of its record has a `building` or a `unit`. The others
   * become never and drop out when the table is read by its keys.
   */
  [Name in KindName]: [Extract<Found<Name>, Placed>] extends [never] ? never : Name;
}[KindName];

/**
 * The type of a field in those records that have it; records without it add nothing.
 */
type ValueOf<Item, Name> = Item extends { [Key in Name & string]: infer Value } ? Value : never;
/**
 * Keeps only a fixed set of words. A field of type "CASH" | null gives "CASH", while a free text
 * gives never because any string would fit it. Numbers, booleans and lists give never too, so a
 * list of codes has to be marked by hand in the table of labels.
 */
type CodeIn<Value> = Value extends string ? (string extends Value ? never : Value) : never;
type CodesOf<Name> = CodeIn<ValueOf<Found<KindName>, Name>>;

/** Fields that hold one of the server's codes. */
export type CodedField = {
  /**
   * A field counts as coded if it holds codes in at least one kind of record, even if it is a free
   * text in another.
   */
  [Name in FieldName]: [CodesOf<Name>] extends [never] ? never : Name;
}[FieldName];

/** The codes that they may hold. */
export type Code = { [Name in CodedField]: CodesOf<Name> }[CodedField];

/**
 * The same table under a wider type: looked up by any kind, `find` and `called` are there as
 * optional parts. The narrow type of `KINDS` stays in use for the types above.
 */
export const ABOUT_KINDS: Readonly<Record<KindName, Kind>> = KINDS;
