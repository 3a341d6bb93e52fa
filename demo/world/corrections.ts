/*
 * Turns a request to cancel or cash money received into a change in the books. The state of the
 * money is tested first, then the fields that were sent, and cancel or cash runs last, so a
 * refused request does not reach them. Refusals carry their words in French and Arabic.
 */
import type { Call } from "../server/calls";
import { failsAny, REQUIRED, Refusal, tooLong, type Words, wrongFields } from "../server/refusal";
import { pastDayTest } from "./handover";
import { centimesOf } from "./money";
import { cancel, cash, type MoneyIn } from "./moneyIn";
import { today } from "./world";

const REASON_MAX = 500;

const ALREADY_CANCELLED: Words = { fr: "C’est déjà annulé.", ar: "سبق إلغاؤه." };

/** The reason that every cancellation asks for. */
export function readReason({ body }: Pick<Call, "body">): string {
  const reason = body.text("reason");
  // A reason of exactly 500 characters passes.
  const tests = { reason: (!reason && REQUIRED) || (reason.length > REASON_MAX && tooLong(REASON_MAX)) };
  if (failsAny(tests)) throw wrongFields(tests);
  return reason;
}

export const alreadyCancelled = () => new Refusal(409, "ALREADY_CANCELLED", ALREADY_CANCELLED);

export function cancelMoney(call: Call, money: MoneyIn): MoneyIn {
  const { body, world, session } = call;
  if (money.status === "CANCELLED") throw alreadyCancelled();
  // A fee is read for a cheque alone; for other methods whatever was sent is ignored.
  const fee = body.has("bank_fee") && money.method === "CHEQUE" ? centimesOf(body.text("bank_fee")) : 0;
  if (fee === null || fee < 0) {
    throw wrongFields({
      bank_fee: {
        fr: "Les frais doivent être plus grands que zéro.",
        ar: "يجب أن تكون المصاريف أكبر من صفر.",
      },
    });
  }
  // A fee of zero is passed on as null.
  cancel(world, money, { reason: readReason(call), who: session.account.name, fee: fee || null });
  return money;
}

export function cashMoney({ body, world }: Call, money: MoneyIn): MoneyIn {
  if (money.status !== "WAITING") {
    throw new Refusal(409, "CHEQUE_NOT_WAITING", {
      fr: "Ce chèque n’attend plus d’être encaissé.",
      ar: "هذا الشيك لم يعد في انتظار الصرف.",
    });
  }
  const day = body.text("cashed_on");
  // The day is compared with the receipt only once pastDayTest finds nothing wrong; cashing on the
  // day of receipt passes.
  const tests = {
    cashed_on:
      pastDayTest(day, today(world)) ||
      (day < money.receivedOn && {
        fr: "Ce jour est avant la remise du chèque.",
        ar: "هذا اليوم قبل تسليم الشيك.",
      }),
  };
  if (failsAny(tests)) throw wrongFields(tests);
  cash(world, money, day, body.text("receipt_language") === "ar" ? "ar" : "fr");
  return money;
}
