/*
 * Turns one refund to an owner into a paper of labelled facts under the residence's letterhead,
 * with a place to sign at its foot.
 */
import type { Language } from "@/core/format";
import type { OwnerRefund } from "../world/givenBack";
import type { World } from "../world/world";
import type { Paper } from "./files";
import { AMOUNT, CANCELLED, paper, SIGNATURE, UNIT, writing } from "./paper";

/** Signed by the owner who has the money back. */
export function refundPaper(world: World, refund: OwnerRefund, language: Language): Paper {
  const { say, fact, money, day } = writing(language);
  const { unit, paidTo, amount, refundedOn, method, reference, cancelReason } = refund;
  const title = { fr: `Argent rendu ${unit.reference}`, ar: `إرجاع مبلغ ${unit.reference}` };
  // Whatever isn't a cheque is written as a transfer.
  const how = method === "CHEQUE" ? { fr: "chèque", ar: "شيك" } : { fr: "virement", ar: "تحويل" };
  // A cancelled refund still gets its paper, marked at the top. The test is for null, and the
  // reason itself isn't printed.
  return paper(world, say(title), language, [
    ...(cancelReason === null ? [] : [say(CANCELLED), ""]),
    fact(UNIT, unit.reference),
    fact({ fr: "Rendu à", ar: "أُرجع إلى" }, paidTo),
    fact(AMOUNT, money(amount)),
    fact({ fr: "Rendu le", ar: "أُرجع في" }, day(refundedOn)),
    fact({ fr: "Par", ar: "بواسطة" }, `${say(how)} ${reference}`),
    "",
    say(SIGNATURE),
  ]);
}
