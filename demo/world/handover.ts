/*
 * Turns the text fields of a call into a Handover, the record that goes into the money book, or
 * throws with the words for the fields that are wrong. Lookups come first and leave undefined or
 * null where nothing matches. A table of tests, keyed by the names of the call's fields, then
 * judges them together, and the record is built only when none fails.
 */
import type { Call } from "../server/calls";
import { failsAny, REQUIRED, tooLong, type Words, wrongFields } from "../server/refusal";
import { isDay } from "./days";
import { centimesOf } from "./money";
import { type Collection, type Handover, METHODS, moneyBook } from "./moneyIn";
import { maySee } from "./sight";
import { staffOf } from "./staff";
import { unitsOf } from "./units";
import { today } from "./world";

const POSITIVE: Words = {
  fr: "Le montant doit être plus grand que zéro.",
  ar: "يجب أن يكون المبلغ أكبر من صفر.",
};
const NOT_A_DAY: Words = { fr: "Cette date n’est pas valable.", ar: "هذا التاريخ غير صالح." };
/**
 * Today itself passes, as the comparison is strict. Days are compared as text, which gives the
 * right order only because isDay is tested first.
 */
const FUTURE: Words = { fr: "Cette date est dans le futur.", ar: "هذا التاريخ في المستقبل." };
/**
 * Stands both for a unit that does not exist and for one the caller may not see, so the answer
 * does not tell them apart.
 */
const CHOOSE_UNIT: Words = { fr: "Choisissez le lot.", ar: "اختر الوحدة." };
const UNKNOWN_CHOICE: Words = { fr: "Ce choix n’existe plus.", ar: "هذا الاختيار لم يعد موجودًا." };
/**
 * Also the answer for an unknown id and for a payment of another unit.
 */
const NOT_CANCELLED: Words = {
  fr: "Le paiement à remplacer n’est pas annulé, ou il est déjà remplacé.",
  ar: "الأداء المراد تعويضه غير ملغى أو سبق تعويضه.",
};

/** What is wrong with a day on which something has happened. */
export const pastDayTest = (day: string, today: string) =>
  (!day && REQUIRED) || (!isDay(day) && NOT_A_DAY) || (day > today && FUTURE);

/** Reads money that an owner hands over from the body of a call, or says what is wrong with it. */
export function readHandover(call: Call, collection: Collection | null): Handover {
  const { world, session, body } = call;
  const { account } = session;
  const unit = unitsOf(world).find(({ id }) => id === body.text("unit_id"));
  // "12.5" becomes 1250, while "12,50" or an empty text becomes null. The test below answers null,
  // zero and negative amounts alike.
  const amount = centimesOf(body.text("amount"));
  const method = METHODS.find((each) => each === body.text("method"));
  const receivedOn = body.text("received_on");
  const [reference, bank, chequeDate] = [body.text("reference"), body.text("bank"), body.text("cheque_date")];
  const [paidBy, note] = [body.text("paid_by"), body.text("note")];
  const receiverId = body.text("received_by_id");
  const receiver = staffOf(world).find(({ id, isActive }) => isActive && id === receiverId);
  const replacesId = body.text("replaces_id");
  const replaces = moneyBook(world).byId.get(replacesId) ?? null;

  // Each entry is falsy when the field is in order, otherwise the words to show. Optional fields
  // are tested only when filled in; a reference is required for a cheque alone.
  const tests = {
    unit_id: (!unit || !maySee(call, unit)) && CHOOSE_UNIT,
    amount: (amount === null || amount <= 0) && POSITIVE,
    method: !method && UNKNOWN_CHOICE,
    received_on: pastDayTest(receivedOn, today(world)),
    reference: (method === "CHEQUE" && !reference && REQUIRED) || (reference.length > 40 && tooLong(40)),
    bank: bank.length > 100 && tooLong(100),
    cheque_date: chequeDate && !isDay(chequeDate) && NOT_A_DAY,
    paid_by: paidBy.length > 200 && tooLong(200),
    note: note.length > 500 && tooLong(500),
    received_by_id: receiverId && !receiver && UNKNOWN_CHOICE,
    replaces_id:
      replacesId &&
      (replaces?.status !== "CANCELLED" || replaces.replacedBy || replaces.unit !== unit) &&
      NOT_CANCELLED,
  };
  // The first three conditions have failed a test already; they are repeated so that the types
  // below are narrowed. The whole table is passed on, not just the first failure.
  if (!unit || !amount || !method || failsAny(tests)) throw wrongFields(tests);
  // Details that do not fit the method are dropped rather than refused. A cheque without a date
  // takes the day it was received, so isPostdated is false and it counts at once; one received on
  // the 10th and dated the 20th has to wait.
  return {
    unit,
    collection,
    amount,
    method,
    receivedOn,
    reference: method === "CASH" ? "" : reference,
    bank: method === "CHEQUE" ? bank : "",
    chequeDate: method === "CHEQUE" ? chequeDate || receivedOn : null,
    receiptWhenCashed: body.text("receipt_timing") === "WHEN_CASHED",
    paidBy,
    note,
    receivedBy: receiver?.name ?? account.name,
    recordedBy: account.name,
    inSupportSession: account.isSupport,
    language: body.text("receipt_language") === "ar" ? "ar" : "fr",
    replaces,
  };
}
