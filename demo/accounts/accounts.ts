import { randomInt } from "node:crypto";
import type { Language } from "@/core/format";
import { PERMISSION_CODES } from "@/shell/permissions";
import { CLERK_BUILDINGS, CLERK_RIGHTS, type Person, personOf, type Staff } from "../world/staff";
import { type Clock, makeWorld, type Recipe, type World } from "../world/world";

/** A residence that an account may work in. */
export interface Residence {
  id: string;
  world: World;
  canEnter: boolean;
  /** Whoever enters it must have given a code in this session. */
  asksCode: boolean;
}

export interface Account extends Person {
  password: string;
  kind: AccountKind;
  /** Who the account is among the residence's staff. */
  staffId: string;
  isSupport: boolean;
  mustChoosePassword: boolean;
  pending: boolean;
  clock: Clock;
  residences: Residence[];
}

interface Profile extends Partial<Omit<Account, "email" | "password" | "kind" | "clock" | "residences">> {
  /** What the account is there to show, as the list at the start tells it. */
  shows: string;
  homes: Recipe[];
}

const ORANGERS: Recipe = {
  name: "Résidence Les Orangers",
  nameAr: "إقامة أشجار البرتقال",
  city: "Casablanca",
  units: 60,
  started: true,
};

const BAB_EL_BAHR: Recipe = {
  ...ORANGERS,
  name: "Résidence Bab El Bahr",
  nameAr: "إقامة باب البحر",
  city: "Rabat",
  units: 24,
};

/** The vendor's own people are on no residence's staff. */
export const SUPPORT_ID = "nelvo-support";

const PROFILES = {
  syndic: { shows: "tous les droits", homes: [ORANGERS] },
  employe: {
    shows: "un employé aux droits limités, sur deux immeubles",
    staffId: "staff-2",
    name: "Hicham Bennis",
    nameAr: "هشام بنيس",
    phone: "+212600000101",
    avatarKey: "a-01",
    permissions: CLERK_RIGHTS,
    buildings: CLERK_BUILDINGS,
    isAdmin: false,
    homes: [ORANGERS],
  },
  simple: { shows: "le mode simple", homes: [{ ...ORANGERS, simpleMode: true }] },
  support: {
    shows: "une session du support Nelvo",
    staffId: SUPPORT_ID,
    avatarKey: null,
    name: "Salma (Nelvo)",
    nameAr: "سلمى (نلفو)",
    isSupport: true,
    homes: [ORANGERS],
  },
  code: { shows: "la deuxième étape, avec le code 123456", secondStep: true, homes: [ORANGERS] },
  deux: {
    shows: "deux résidences au choix",
    homes: [ORANGERS, BAB_EL_BAHR],
  },
  nouveau: { shows: "un mot de passe à choisir", mustChoosePassword: true, homes: [ORANGERS] },
  arrivee: {
    shows: "une première connexion avec toutes ses étapes : résidence, code, mot de passe",
    secondStep: true,
    mustChoosePassword: true,
    homes: [ORANGERS, BAB_EL_BAHR],
  },
  attente: { shows: "un compte en attente d’approbation", pending: true, homes: [ORANGERS] },
  demarrage: {
    shows: "une résidence à mettre en place",
    homes: [{ name: "Résidence Tafoukt", nameAr: "إقامة تافوكت", city: "Agadir", units: 12, started: false }],
  },
  grande: {
    shows: "une grande résidence de 10 000 lots",
    homes: [{ ...ORANGERS, name: "Cité Al Boustane", nameAr: "مدينة البستان", units: 10_000 }],
  },
  "sans-residence": { shows: "un compte sans résidence", homes: [] },
} satisfies Record<string, Profile>;

/** Where people without an open account turn to. */
export const ASSISTANCE = { phone: "+212500000010", email: "assistance@nelvo.test", hours: "9:00 – 18:00" };

export type AccountKind = keyof typeof PROFILES;

export const isAccountKind = (value: string): value is AccountKind => Object.hasOwn(PROFILES, value);

const accounts = new Map<string, Account>();

const WORDS = ["olive", "figue", "menthe", "amande", "datte", "safran", "grenade", "cannelle"];

/** The one password of all accounts: drawn at each start, so that none stands in the code. */
let password = `${WORDS[randomInt(WORDS.length)]}-${WORDS[randomInt(WORDS.length)]}-${randomInt(100, 1000)}`;

export function choosePassword(wanted: string): void {
  password = wanted;
}

let residenceCount = 0;

export function addResidence(account: Account, recipe: Recipe): Residence {
  residenceCount += 1;
  const id = `syndic-${residenceCount}`;
  const residence = { id, world: makeWorld(id, recipe, account.clock), canEnter: true, asksCode: false };
  account.residences.push(residence);
  return residence;
}

export interface AccountWishes {
  language?: Language;
  /** What the account's clock says now. */
  at?: number | undefined;
  mustRead?: boolean;
  /** Switching to its other residences asks for a code. */
  codeAtSwitch?: boolean;
}

export function addAccount(kind: AccountKind, email: string, wishes: AccountWishes = {}): Account {
  const { homes, shows: _shows, ...own }: Profile = PROFILES[kind];
  const account: Account = {
    staffId: "staff-1",
    name: "Samira Alaoui",
    nameAr: "سميرة العلوي",
    phone: "+212600000100",
    secondPhone: null,
    avatarKey: "a-12",
    language: wishes.language ?? null,
    permissions: PERMISSION_CODES,
    buildings: "all",
    isAdmin: true,
    isSupport: false,
    secondStep: false,
    mustChoosePassword: false,
    pending: false,
    ...own,
    email,
    password,
    kind,
    clock: { offset: wishes.at === undefined ? 0 : wishes.at - Date.now() },
    residences: [],
  };
  for (const recipe of homes) addResidence(account, { ...recipe, mustRead: wishes.mustRead ?? false });
  for (const residence of account.residences.slice(1)) residence.asksCode = wishes.codeAtSwitch ?? false;
  accounts.set(email, account);
  return account;
}

/** Opens an account for somebody of a residence's staff, with a password that they have to replace. */
export function addMember(home: Residence, staff: Staff, clock: Clock, temporary: string): Account {
  const account: Account = {
    ...personOf(staff),
    password: temporary,
    kind: "employe",
    staffId: staff.id,
    isSupport: false,
    mustChoosePassword: true,
    pending: false,
    clock,
    residences: [{ ...home, canEnter: true, asksCode: false }],
  };
  accounts.set(account.email.toLowerCase(), account);
  return account;
}

/** Whoever changes their address signs in with the new one. */
export function moveAccount(account: Account, email: string): void {
  accounts.delete(account.email.toLowerCase());
  account.email = email;
  accounts.set(email.toLowerCase(), account);
}

/** With which account a member of the residence's staff signs in. */
export const accountOfStaff = (world: World, staffId: string): Account | undefined =>
  [...accounts.values()].find(
    (account) => account.staffId === staffId && account.residences.some((home) => home.world === world),
  );

export const accountOf = (email: string) => accounts.get(email.trim().toLowerCase());

export function addStandardAccounts(): void {
  for (const kind of Object.keys(PROFILES)) {
    if (isAccountKind(kind)) addAccount(kind, `${kind}@nelvo.test`);
  }
}

export const listAccounts = () =>
  [...accounts.values()].map((account) => ({
    email: account.email,
    password: account.password,
    shows: PROFILES[account.kind].shows,
  }));
