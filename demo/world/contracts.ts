/*
 * Builds the residence's contracts from a table of seeds whose dates are offsets in days from
 * world.madeOn. A first pass finds the supplier, lays the seed over default terms and adds the
 * signed paper. A second pass links an old contract to the one that renewed it. Contracts hold
 * supplier, building and successor as objects, and datesOf works out the term's end and the status
 * from their dates.
 */
import type { AmountPeriod } from "@/features/upkeep/data/contracts";
import { type StoredFile, storeFile } from "../papers/files";
import { paper } from "../papers/paper";
import type { Building } from "./buildings";
import { addDays, type IsoDay, type IsoInstant, officeHour } from "./days";
import type { Centimes } from "./money";
import { type Payee, payeesOf } from "./payees";
import { part, type World } from "./world";

/** What a contract says; a renewal and a form write the same. */
export interface Terms {
  payee: Payee;
  title: string;
  reference: string;
  building: Building | null;
  startsOn: IsoDay;
  /** The end of the first term. */
  endsOn: IsoDay | null;
  /**
   * Has effect only with both endsOn and termMonths; lacking either, the term's end stays endsOn.
   */
  autoRenews: boolean;
  termMonths: number | null;
  /**
   * Nothing counts as zero days. With an end 89 days ahead and 60 days' notice, datesOf puts
   * lastDay 29 days ahead.
   */
  noticeDays: number | null;
  amount: Centimes | null;
  period: AmountPeriod | null;
  note: string;
}

export interface Contract extends Terms {
  id: string;
  /**
   * Goes before next and endsOn when the end of the term is worked out.
   */
  endedEarlyOn: IsoDay | null;
  endReason: string;
  /** The contract that renewed this one. */
  next: Contract | null;
  files: { file: StoredFile; addedAt: IsoInstant }[];
}

export const newContract = (id: string, terms: Terms): Contract => ({
  ...terms,
  id,
  endedEarlyOn: null,
  endReason: "",
  next: null,
  files: [],
});

interface Seed extends Partial<Omit<Terms, "payee" | "startsOn" | "endsOn">> {
  title: string;
  /** By id: the supplier may have another name before anybody reads its contracts. */
  payee: string;
  /** Days from today. */
  starts: number;
  ends?: number;
  endedEarly?: { daysAgo: number; reason: string };
  /** Its place among the seeds, when that one renewed it. */
  renewedBy?: number;
  signed?: boolean;
}

/**
 * A start at 90 - YEAR and an end at 89 span 365 days, as both ends count.
 */
const YEAR = 365;

/**
 * Positions matter: they give the ids, from contract-1, and renewedBy points at one. The older
 * cleaning contract ends at -201, the day before its successor starts.
 */
const SEEDS: readonly Seed[] = [
  {
    title: "Entretien des ascenseurs",
    payee: "payee-1",
    reference: "AT-2291",
    starts: 90 - YEAR,
    ends: 89,
    autoRenews: true,
    termMonths: 12,
    noticeDays: 60,
    amount: 1_800_00,
    period: "MONTHLY",
    note: "Deux visites par mois, pièces non comprises.",
    signed: true,
  },
  {
    title: "Assurance multirisque",
    payee: "payee-6",
    reference: "88 120 45 MR",
    starts: 20 - YEAR,
    ends: 19,
    autoRenews: true,
    termMonths: 12,
    noticeDays: 30,
    amount: 9_600_00,
    period: "YEARLY",
    signed: true,
  },
  {
    title: "Nettoyage des parties communes",
    payee: "payee-2",
    starts: -200,
    ends: 529,
    noticeDays: 30,
    amount: 4_500_00,
    period: "MONTHLY",
    signed: true,
  },
  {
    title: "Entretien du jardin",
    payee: "payee-3",
    starts: -400,
    amount: 2_100_00,
    period: "QUARTERLY",
  },
  {
    title: "Peinture des cages d’escalier",
    payee: "payee-7",
    starts: 25,
    ends: 85,
    amount: 38_000_00,
    period: "ONE_OFF",
  },
  {
    title: "Nettoyage des parties communes",
    payee: "payee-2",
    starts: -201 - YEAR,
    ends: -201,
    amount: 4_200_00,
    period: "MONTHLY",
    renewedBy: 2,
  },
  {
    title: "Dépannage de plomberie",
    payee: "payee-5",
    starts: -500,
    ends: -136,
    amount: 300_00,
    period: "MONTHLY",
    endedEarly: { daysAgo: 210, reason: "Trop de retards" },
  },
];

export const contractsOf = part("contracts", (world): Contract[] => {
  const payees = payeesOf(world);
  const made = SEEDS.flatMap(({ payee: id, starts, ends, endedEarly, ...told }, index): Contract[] => {
    const payee = payees.find((each) => each.id === id);
    if (!payee) return [];
    const startsOn = addDays(world.madeOn, starts);
    // Defaults come first so that the seed's own terms replace them; payee and the dates come
    // last, turned from an id and offsets into real values.
    const contract = newContract(`contract-${index + 1}`, {
      reference: "",
      building: null,
      autoRenews: false,
      termMonths: null,
      noticeDays: null,
      amount: null,
      period: null,
      note: "",
      ...told,
      payee,
      startsOn,
      endsOn: ends === undefined ? null : addDays(world.madeOn, ends),
    });
    return [
      {
        ...contract,
        endedEarlyOn: endedEarly ? addDays(world.madeOn, -endedEarly.daysAgo) : null,
        endReason: endedEarly?.reason ?? "",
        files: told.signed
          ? [{ file: signed(world, contract), addedAt: officeHour(startsOn, 15 * index) }]
          : [],
      },
    ];
  });
  // Needs finished objects, as next holds the contract itself and not its id.
  SEEDS.forEach(({ renewedBy }, index) => {
    const [old, next] = [made[index], renewedBy === undefined ? undefined : made[renewedBy]];
    if (old && next) old.next = next;
  });
  return made;
});

/**
 * Reads just title and payee, so it can take the contract before endedEarlyOn and the files are
 * filled in.
 */
const signed = (world: World, { title, payee }: Contract) =>
  storeFile(world, paper(world, `Contrat ${title}`, "fr", [payee.name, "", "Signature :"]));
