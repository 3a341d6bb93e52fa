import type { ProfileDraft } from "@/features/residence/data/profile";
import type { StoredFile } from "../papers/files";
import { type IsoInstant, yearOf } from "./days";
import { part } from "./world";

/** The residence's own facts, as its syndic keeps them. */
export interface ResidenceFacts {
  /** What its papers print. An empty text says nothing. */
  details: ProfileDraft;
  logo: StoredFile | null;
  /** The built-in logo that somebody chose. */
  chosenLogo: string | null;
  bankChange: { at: IsoInstant; by: string } | null;
  /** The last year charged to the units; null until the residence has started. */
  chargedUntil: number | null;
}

export const residenceOf = part("residence", ({ recipe, madeOn }): ResidenceFacts => {
  const { name, nameAr, city, started } = recipe;
  const known = (text: string) => (started ? text : "");
  return {
    details: {
      name,
      name_ar: nameAr,
      address: known("12, rue des Orangers"),
      address_ar: known("12، زنقة البرتقال"),
      city,
      city_ar: "",
      phone: known("+212500000020"),
      phone_secondary: "",
      email: known("syndic@orangers.test"),
      bank_name: known("Banque des Orangers"),
      account_holder: known(name),
      rib: known("999780000123456789012345"),
      swift_bic: "",
      manager_kind: known("COMPANY"),
      manager_name: known("Atlas Gestion"),
      manager_name_ar: known("أطلس للتدبير"),
      manager_ice: known("000123456000078"),
      manager_rc: "",
    },
    logo: null,
    chosenLogo: null,
    bankChange: null,
    chargedUntil: started ? yearOf(madeOn) : null,
  };
});

/** The account number as banks abroad write it: two check digits make the whole divisible, with one over. */
export function ibanOf(rib: string): string | null {
  if (!/^\d{24}$/.test(rib)) return null;
  // The letters M and A count as 22 and 10.
  const check = 98n - (BigInt(`${rib}221000`) % 97n);
  return `MA${String(check).padStart(2, "0")}${rib}`;
}
