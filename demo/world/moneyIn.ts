import type { Method } from "@/shell/kits/paymentMethods";
import type { Collection } from "./collections";
import { addDays, dayAt, type IsoDay, type IsoInstant, officeHour, yearOf } from "./days";
import { post, strike } from "./ledger";
import type { Centimes } from "./money";
import type { Unit } from "./unit";
import { newId, now, part, today, type World } from "./world";

export const METHODS = ["CASH", "CHEQUE", "TRANSFER"] satisfies Method[];

export interface Receipt {
  id: string;
  year: number;
  /** Counted afresh every year. */
  rank: number;
  language: "fr" | "ar";
  madeAt: IsoInstant;
  ownerName: string;
  balanceAfter: Centimes | null;
  money: MoneyIn;
  /** Reads left before its document is ready. */
  making: number;
}

/** What is known of money when it is handed over. */
export interface Handover {
  unit: Unit;
  collection: Collection | null;
  amount: Centimes;
  method: Method;
  receivedOn: IsoDay;
  reference: string;
  bank: string;
  chequeDate: IsoDay | null;
  /** The receipt of a post-dated cheque waits until it is cashed. */
  receiptWhenCashed: boolean;
  paidBy: string;
  note: string;
  receivedBy: string;
  recordedBy: string;
  inSupportSession: boolean;
  language: "fr" | "ar";
  replaces: MoneyIn | null;
}

/** Money from an owner: a payment, or a contribution to a collection. */
export interface MoneyIn extends Handover {
  id: string;
  status: "RECORDED" | "WAITING" | "CANCELLED";
  createdAt: IsoInstant;
  /** The day on which it counts in the account; null while it does not. */
  countedOn: IsoDay | null;
  cashedOn: IsoDay | null;
  receipt: Receipt | null;
  deposit: Deposit | null;
  cancelledAt: IsoInstant | null;
  cancelledBy: string | null;
  cancelReason: string | null;
  bankFee: Centimes | null;
  replacedBy: MoneyIn | null;
}

/** Cash that went from the till to the bank. */
export interface Deposit {
  id: string;
  /** The day printed on the bank's slip. */
  depositedOn: IsoDay;
  bankReference: string;
  note: string;
  recordedBy: string;
  cancelReason: string | null;
  /** It keeps them when it is cancelled. One that is recorded anew takes the place of the wrong one. */
  items: readonly MoneyIn[];
}

/** All money ever received, in the order in which it was recorded, and its receipts. */
export const moneyBook = part("money", () => ({
  all: [] as MoneyIn[],
  byId: new Map<string, MoneyIn>(),
  receipts: new Map<string, Receipt>(),
  ranks: new Map<number, number>(),
}));

export const isPostdated = ({ method, chequeDate, receivedOn }: Handover) =>
  method === "CHEQUE" && chequeDate !== null && chequeDate > receivedOn;

export const receiptNumber = ({ year, rank }: Receipt) => `${year}-${String(rank).padStart(4, "0")}`;

function makeReceipt(world: World, money: MoneyIn, madeAt: IsoInstant): Receipt {
  const { ranks, receipts } = moneyBook(world);
  const year = yearOf(dayAt(Date.parse(madeAt)));
  const rank = (ranks.get(year) ?? 0) + 1;
  ranks.set(year, rank);
  const receipt: Receipt = {
    id: `receipt-${year}-${rank}`,
    year,
    rank,
    language: money.language,
    madeAt,
    ownerName: money.unit.owners[0]?.name ?? money.paidBy,
    balanceAfter: money.countedOn && !money.collection ? money.unit.ledger.balance : null,
    money,
    making: 0,
  };
  receipts.set(receipt.id, receipt);
  money.receipt = receipt;
  return receipt;
}

function count(money: MoneyIn, day: IsoDay): void {
  money.status = "RECORDED";
  money.countedOn = day;
  if (money.collection) return;
  post(money.unit.ledger, {
    id: `${money.id}-line`,
    kind: "PAYMENT",
    year: null,
    date: day,
    amount: money.amount,
    reason: "",
    source: money.id,
  });
}

/** Cash that went to the bank is still there when its payment is recorded anew. */
function keepAtBank(wrong: MoneyIn, right: MoneyIn): void {
  const { deposit } = wrong;
  if (!deposit || right.method !== "CASH" || right.receivedOn > deposit.depositedOn) return;
  deposit.items = deposit.items.map((item) => (item === wrong ? right : item));
  right.deposit = deposit;
  wrong.deposit = null;
}

/** Writes money into the books: the account, unless a post-dated cheque has to wait, and the receipt. */
export function receive(world: World, handover: Handover, past?: { id: string; at: IsoInstant }): MoneyIn {
  const { all, byId } = moneyBook(world);
  const money: MoneyIn = {
    ...handover,
    id: past?.id ?? newId(world, handover.collection ? "contribution" : "payment"),
    status: "WAITING",
    createdAt: past?.at ?? now(world),
    countedOn: null,
    cashedOn: null,
    receipt: null,
    deposit: null,
    cancelledAt: null,
    cancelledBy: null,
    cancelReason: null,
    bankFee: null,
    replacedBy: null,
  };
  all.push(money);
  byId.set(money.id, money);
  if (money.replaces) {
    money.replaces.replacedBy = money;
    keepAtBank(money.replaces, money);
  }
  const waits = isPostdated(money);
  if (!waits) count(money, money.receivedOn);
  if (!waits || !money.receiptWhenCashed) {
    const receipt = makeReceipt(world, money, money.createdAt);
    if (!past) receipt.making = 2;
  }
  return money;
}

/** The bank has paid a waiting cheque: it counts from that day. */
export function cash(world: World, money: MoneyIn, day: IsoDay, language: "fr" | "ar"): void {
  money.cashedOn = day;
  count(money, day);
  if (money.receipt) return;
  money.language = language;
  makeReceipt(world, money, now(world)).making = 2;
}

/** Takes money back out of the books. The record and its receipt stay, marked as cancelled. */
export function cancel(
  world: World,
  money: MoneyIn,
  by: { reason: string; who: string; fee: Centimes | null; at?: IsoInstant },
): void {
  strike(money.unit.ledger, money.id);
  money.status = "CANCELLED";
  money.countedOn = null;
  money.cancelledAt = by.at ?? now(world);
  money.cancelledBy = by.who;
  money.cancelReason = by.reason;
  money.bankFee = by.fee;
  if (!by.fee) return;
  post(money.unit.ledger, {
    id: `${money.id}-fee`,
    kind: "FEE",
    year: null,
    date: by.at ? by.at.slice(0, 10) : today(world),
    amount: -by.fee,
    reason: by.reason,
    source: `${money.id}-fee`,
  });
}

const ALIKE_DAYS = 7;

/** Money already in the books that looks like the one being recorded. */
export function lookAlikes(
  world: World,
  { unit, amount, receivedOn, collection }: Pick<Handover, "unit" | "amount" | "receivedOn" | "collection">,
): MoneyIn[] {
  const [from, to] = [addDays(receivedOn, -ALIKE_DAYS), addDays(receivedOn, ALIKE_DAYS)];
  return moneyBook(world).all.filter(
    (money) =>
      money.unit === unit &&
      money.amount === amount &&
      money.collection === collection &&
      money.status !== "CANCELLED" &&
      money.receivedOn >= from &&
      money.receivedOn <= to,
  );
}

export const atOffice = (day: IsoDay, index: number) => officeHour(day, index * 7);
