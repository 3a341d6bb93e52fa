import type { Payee } from "./payees";

export type PayeeDraft = {
  kind: Payee["kind"];
  name: string;
  contactName: string;
  phone: string;
  phoneSecondary: string;
  email: string;
  address: string;
  city: string;
  ice: string;
  rc: string;
  taxId: string;
  bankName: string;
  rib: string;
  note: string;
};

export const emptyPayee = (): PayeeDraft => ({
  kind: "COMPANY",
  name: "",
  contactName: "",
  phone: "",
  phoneSecondary: "",
  email: "",
  address: "",
  city: "",
  ice: "",
  rc: "",
  taxId: "",
  bankName: "",
  rib: "",
  note: "",
});

export const payeeDraftOf = (payee: Payee): PayeeDraft => ({
  kind: payee.kind === "PERSON" ? "PERSON" : "COMPANY",
  name: payee.name,
  contactName: payee.contact_name ?? "",
  phone: payee.phone ?? "",
  phoneSecondary: payee.phone_secondary ?? "",
  email: payee.email ?? "",
  address: payee.address ?? "",
  city: payee.city ?? "",
  ice: payee.ice ?? "",
  rc: payee.rc ?? "",
  taxId: payee.tax_id ?? "",
  bankName: payee.bank_name ?? "",
  rib: payee.rib ?? "",
  note: payee.note ?? "",
});

/** A number as it is kept, without the spaces and hyphens of the paper that it was copied from. */
const digitsOf = (typed: string): string => typed.replace(/[\s-]/g, "");

const ICE_DIGITS = 15;
const RIB_DIGITS = 24;

function isNumber(typed: string, length: number): boolean {
  const digits = digitsOf(typed);
  return /^[0-9]*$/.test(digits) && digits.length === length;
}

export type PayeeIssue = "name" | "ice" | "rib";

export function payeeIssues({ kind, name, ice, rib }: PayeeDraft): PayeeIssue[] {
  const issues: (PayeeIssue | false)[] = [
    !name.trim() && "name",
    kind === "COMPANY" && digitsOf(ice) !== "" && !isNumber(ice, ICE_DIGITS) && "ice",
    digitsOf(rib) !== "" && !isNumber(rib, RIB_DIGITS) && "rib",
  ];
  return issues.filter((issue) => issue !== false);
}

export type PayeeBody = {
  kind: Payee["kind"];
  name: string;
  contact_name: string;
  phone: string;
  phone_secondary: string;
  email: string;
  address: string;
  city: string;
  ice: string | null;
  rc: string;
  tax_id: string;
  bank_name: string;
  rib: string | null;
  note: string;
  is_employer?: true;
};

/** The whole record, for a new supplier and for a change alike. A person has none of a company's numbers. */
export function payeeBody(draft: PayeeDraft, isEmployer: boolean): PayeeBody {
  const ofCompany = (text: string) => (draft.kind === "COMPANY" ? text.trim() : "");
  return {
    kind: draft.kind,
    name: draft.name.trim(),
    contact_name: ofCompany(draft.contactName),
    phone: draft.phone.trim(),
    phone_secondary: draft.phoneSecondary.trim(),
    email: draft.email.trim(),
    address: draft.address.trim(),
    city: draft.city.trim(),
    ice: ofCompany(digitsOf(draft.ice)) || null,
    rc: ofCompany(draft.rc),
    tax_id: ofCompany(draft.taxId),
    bank_name: draft.bankName.trim(),
    rib: digitsOf(draft.rib) || null,
    note: draft.note.trim(),
    is_employer: isEmployer || undefined,
  };
}
