/*
 * Describes payees and gives a started world its first ones. Each is built in layers: the blank
 * record from `newPayee`, then a drawn phone number, then whatever the table tells, so the table
 * has the last word. A world that has not started has no payees.
 */
import { phoneNumber } from "./people";
import { part } from "./world";

/** A supplier, or a company that sends workers. */
export interface Payee {
  id: string;
  kind: "COMPANY" | "PERSON";
  name: string;
  /** Whom to call at a company. */
  contactName: string;
  phone: string | null;
  secondPhone: string | null;
  email: string | null;
  address: string;
  city: string;
  ice: string | null;
  rc: string | null;
  taxId: string | null;
  bankName: string;
  rib: string | null;
  note: string;
  isActive: boolean;
  isEmployer: boolean;
}

/** One of which only the name is known. */
export const newPayee = (id: string, name: string): Payee => ({
  id,
  kind: "COMPANY",
  name,
  contactName: "",
  phone: null,
  secondPhone: null,
  email: null,
  address: "",
  city: "",
  ice: null,
  rc: null,
  taxId: null,
  bankName: "",
  rib: null,
  note: "",
  isActive: true,
  isEmployer: false,
});

/**
 * The position gives the id, from `payee-1` on, so an entry put in the middle renumbers those
 * after it. Fields left out keep the blank value.
 */
const PAYEES: readonly (Partial<Payee> & { name: string })[] = [
  {
    name: "Ascenseurs Tafoukt",
    contactName: "Karim Naciri",
    email: "contact@tafoukt.example",
    address: "12, rue des Orangers",
    city: "Casablanca",
    ice: "001520000000041",
    rc: "40112 Casablanca",
    taxId: "15200041",
    bankName: "Banque Al Manar",
    rib: "007780000112340000056789",
    note: "Passe le premier mardi du mois.",
  },
  { name: "Noujoum Nettoyage", contactName: "Houda Rami", isEmployer: true, ice: "001520000000058" },
  { name: "Jardins Azalaï" },
  { name: "Régie d’eau et d’électricité" },
  { name: "Plomberie Ba Lahcen", kind: "PERSON" },
  { name: "Assurances Al Hisn" },
  { name: "Peinture Zellige" },
  // The plumber once more, added in a hurry.
  { name: "Ba Lahcen plomberie", kind: "PERSON" },
  { name: "Serrurerie du Port", isActive: false },
];

/**
 * One number is drawn for each entry, in table order, so an added entry changes the draws that
 * follow. A `phone` in the table would replace the drawn one.
 */
export const payeesOf = part("payees", ({ recipe }, luck): Payee[] =>
  recipe.started
    ? PAYEES.map((told, index) => ({
        ...newPayee(`payee-${index + 1}`, told.name),
        phone: phoneNumber(luck),
        ...told,
      }))
    : [],
);
