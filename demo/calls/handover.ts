/*
 * Reads and checks what is sent when money is handed over, cancelled or cashed. The reader for new
 * money only builds a Handover and stores nothing, so its caller has to record the result. The
 * other two change an existing record, and do so in their last step, after the status and the
 * fields have been looked at, so that a refusal leaves the money as it was.
 */
import type { MoneyBody } from "@/features/money/data/draft";
import type { Call } from "../server/calls";
import {
  amount,
  choice,
  day,
  language,
  oneOf,
  pastDay,
  read,
  readReason,
  required,
  sentAs,
  text,
} from "../server/fields";
import { alreadyCancelled, check, REQUIRED, Refusal } from "../server/refusal";
import { visibleUnits } from "../server/sight";
import type { Collection } from "../world/collections";
import { cancel, cash, type Handover, METHODS, type MoneyIn, moneyBook } from "../world/moneyIn";
import { staffOf } from "../world/staff";
import { today } from "../world/world";

/*
 * What payments and contributions have in common: money that an owner hands over, is cancelled or cashed in the same way.
 */

const CHOOSE_UNIT = { fr: "Choisissez le lot.", ar: "اختر الوحدة." };
const NOT_CANCELLED = {
  fr: "Le paiement à remplacer n’est pas annulé, ou il est déjà remplacé.",
  ar: "الأداء المراد تعويضه غير ملغى أو سبق تعويضه.",
};

/**
 * A null collection marks an ordinary payment, and an empty replacesId means that nothing is being
 * replaced.
 */
export function readHandover(
  call: Call<string, keyof MoneyBody>,
  collection: Collection | null,
  replacesId = "",
): Handover {
  const { world, session, body } = call;
  const { account } = session;
  // These two are taken out because the result holds them in another form, as receiptWhenCashed
  // and receivedBy. The rest is spread into the result as read.
  const {
    receipt_timing: timing,
    received_by_id: receiver,
    ...given
  } = read(body, {
    unit: sentAs("unit_id", required(oneOf(visibleUnits(call)), CHOOSE_UNIT)),
    amount: required(amount),
    method: required(choice(METHODS)),
    receivedOn: sentAs("received_on", required(pastDay(today(world)))),
    reference: text(40),
    bank: text(100),
    chequeDate: sentAs("cheque_date", day),
    receipt_timing: choice(["AT_HANDOVER", "WHEN_CASHED"]),
    paidBy: sentAs("paid_by", text(200)),
    note: text(500),
    received_by_id: oneOf(staffOf(world).filter(({ isActive }) => isActive)),
    language: sentAs("receipt_language", language),
  });
  const { unit, method, receivedOn, reference } = given;
  const replaces = moneyBook(world).byId.get(replacesId) ?? null;
  // Only cancelled money of the same unit that nothing has replaced yet will do. An unknown id
  // gives null and so fails here too.
  const isReplaceable = replaces?.status === "CANCELLED" && !replaces.replacedBy && replaces.unit === unit;
  // Each entry is falsy when its field is in order, else the message to show. Only a cheque must
  // have a reference, and replaces_id is judged only if one was given.
  check({
    reference: method === "CHEQUE" && !reference && REQUIRED,
    replaces_id: replacesId && !isReplaceable && NOT_CANCELLED,
  });
  // What follows the spread overrides it, so details that do not fit the method are dropped, such
  // as a bank sent with a transfer. A cheque without a date takes the day of its handover:
  // received on 2025-03-10, it is dated 2025-03-10.
  return {
    ...given,
    collection,
    reference: method === "CASH" ? "" : reference,
    bank: method === "CHEQUE" ? given.bank : "",
    chequeDate: method === "CHEQUE" ? (given.chequeDate ?? receivedOn) : null,
    receiptWhenCashed: timing === "WHEN_CASHED",
    receivedBy: receiver?.name ?? account.name,
    recordedBy: account.name,
    inSupportSession: account.isSupport,
    replaces,
  };
}

export function cancelMoney(call: Call<string, "reason" | "bank_fee">, money: MoneyIn): MoneyIn {
  const { body, world, session } = call;
  if (money.status === "CANCELLED") throw alreadyCancelled();
  const reason = readReason(call);
  const { bank_fee: fee } = read(body, { bank_fee: amount });
  // A bank fee is passed on only for a cheque; for other methods it becomes null even if one was
  // sent.
  cancel(world, money, { reason, who: session.account.name, fee: money.method === "CHEQUE" ? fee : null });
  return money;
}

export function cashMoney(
  { body, world }: Call<string, "cashed_on" | "receipt_language">,
  money: MoneyIn,
): MoneyIn {
  // Only waiting money can be cashed, so a second request for the same cheque is refused once its
  // status has changed.
  if (money.status !== "WAITING") {
    throw new Refusal(409, "CHEQUE_NOT_WAITING", {
      fr: "Ce chèque n’attend plus d’être encaissé.",
      ar: "هذا الشيك لم يعد في انتظار الصرف.",
    });
  }
  const { cashed_on: cashedOn } = read(body, { cashed_on: required(pastDay(today(world))) });
  // The day of the handover itself is allowed: for a cheque received on 2025-03-10, 2025-03-10
  // passes and 2025-03-09 is refused.
  check({
    cashed_on: cashedOn < money.receivedOn && {
      fr: "Ce jour est avant la remise du chèque.",
      ar: "هذا اليوم قبل تسليم الشيك.",
    },
  });
  cash(world, money, cashedOn, body.language("receipt_language"));
  return money;
}
