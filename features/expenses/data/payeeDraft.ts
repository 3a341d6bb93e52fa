/*
 * Carries a payee between the API record and the text fields of a form. A draft starts from
 * emptyPayee or from payeeDraftOf, which turns the record's nulls into empty strings. payeeIssues
 * checks it, and payeeBody trims it into the snake_case record to send.
 */
import { digitsOf, ICE_DIGITS, isNoCode, RIB_DIGITS } from "@/core/format/codes";
import type { Words } from "@/core/messages";
import type { Issues } from "@/shell/kits/form/draft";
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

/**
 * An entry is false when its field has no fault, otherwise the message to show. The ICE is checked
 * for a company only, because payeeBody drops it for a person.
 */
export const payeeIssues = (
  { kind, name, ice, rib }: PayeeDraft,
  t: Words<"syndics.suppliers.form">,
): Issues<PayeeDraft> => ({
  name: !name.trim() && t("name.missing"),
  ice: kind === "COMPANY" && isNoCode(ice, ICE_DIGITS) && t("iceWrong"),
  rib: isNoCode(rib, RIB_DIGITS) && t("ribWrong"),
});

export type PayeeBody = {
  kind: Payee["kind"];
  name: string;
  contact_name: string;
  phone: string;
  phone_secondary: string;
  email: string;
  address: string;
  city: string;
  /**
   * Null when no digits are left, and for a person.
   */
  ice: string | null;
  rc: string;
  tax_id: string;
  bank_name: string;
  rib: string | null;
  note: string;
  /**
   * Either true or left out: payeeBody turns false into undefined, which JSON drops, so the body
   * cannot say that somebody is no employer.
   */
  is_employer?: true;
};

/** The whole record, for a new supplier and for a change alike. A person has none of a company's numbers. */
export function payeeBody(draft: PayeeDraft, isEmployer: boolean): PayeeBody {
  // The draft may still hold a company's texts while its kind is PERSON, so they are blanked here:
  // " 123 " gives "123" for a company and "" for a person.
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
