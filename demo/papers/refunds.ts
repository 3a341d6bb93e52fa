import type { Language } from "@/core/format";
import type { OwnerRefund } from "../world/givenBack";
import type { World } from "../world/world";
import type { Paper } from "./files";
import { day, money, paper } from "./paper";

/** Signed by the owner who has the money back. */
export const refundPaper = (world: World, refund: OwnerRefund, language: Language): Paper =>
  paper(world, `Argent rendu ${refund.unit.reference}`, language, [
    ...(refund.cancelReason === null ? [] : ["ANNULÉ", ""]),
    `Lot : ${refund.unit.reference}`,
    `Rendu à : ${refund.paidTo}`,
    `Montant : ${money(refund.amount)}`,
    `Rendu le : ${day(refund.refundedOn)}`,
    `Par : ${refund.method === "CHEQUE" ? "chèque" : "virement"} ${refund.reference}`,
    "",
    "Signature :",
  ]);
