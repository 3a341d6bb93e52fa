import type { PaymentInstructions } from "@/features/vendor/data/subscription";
import type { World } from "../world/world";

/** The vendor's account. Its own reference tells it which residence has paid. */
export const paymentInstructions = ({ id }: World): PaymentInstructions => ({
  bank_name: "Banque des Oliviers",
  bank_branch: "Casablanca Centre",
  beneficiary: "Nelvo",
  beneficiary_ice: "001122334000055",
  rib: "998780000456789012345671",
  reference_to_quote: `NLV-${id.replace(/\D+/g, "").padStart(4, "0")}`,
  methods: ["TRANSFER", "CHEQUE", "CASH"],
});
