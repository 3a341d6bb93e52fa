import { type ApiError, matchesOf } from "@/core/api";
import { toWesternDigits, typedPhone } from "@/core/format";
import { digitsOf, ICE_DIGITS, isNoCode } from "@/core/format/codes";
import { hasTexts } from "@/core/guards";
import type { Words } from "@/core/messages";
import { changesOf, type Issues } from "@/shell/kits/form/draft";
import { filled } from "@/shell/kits/form/filled";
import type { OwnerKind, OwnerRecord } from "./owners";

/** In characters. */
export const OWNER_PHONE_MAX = 20;
const LOOKUP_PHONE_DIGITS = 9;
const LOOKUP_ID_CARD = 4;

/** What the form of an owner holds, as typed. */
export interface OwnerDraft {
  kind: OwnerKind;
  name: string;
  contactPerson: string;
  phone: string;
  secondPhone: string;
  email: string;
  idCardNumber: string;
  ice: string;
  rcNumber: string;
  address: string;
  /** Whether the owner lives abroad; "none" while nobody has said. */
  abroad: "none" | "true" | "false";
  note: string;
}

export const emptyOwner = (): OwnerDraft => ({
  kind: "PERSON",
  name: "",
  contactPerson: "",
  phone: "",
  secondPhone: "",
  email: "",
  idCardNumber: "",
  ice: "",
  rcNumber: "",
  address: "",
  abroad: "none",
  note: "",
});

export const ownerDraftOf = (owner: OwnerRecord): OwnerDraft => ({
  kind: owner.kind === "COMPANY" ? "COMPANY" : "PERSON",
  name: owner.name,
  contactPerson: owner.contact_person ?? "",
  phone: owner.phone ?? "",
  secondPhone: owner.second_phone ?? "",
  email: owner.email ?? "",
  idCardNumber: owner.id_card_number ?? "",
  ice: owner.ice ?? "",
  rcNumber: owner.rc_number ?? "",
  address: owner.address ?? "",
  abroad: owner.lives_abroad === null ? "none" : owner.lives_abroad ? "true" : "false",
  note: owner.note,
});

/** An owner as the books keep them: null, or an empty text, where nothing was said. */
export interface OwnerBody {
  kind: OwnerKind;
  name: string;
  contact_person: string;
  phone: string | null;
  second_phone: string | null;
  email: string | null;
  id_card_number: string | null;
  ice: string | null;
  rc_number: string | null;
  address: string | null;
  lives_abroad: boolean | null;
  note: string;
}

/** `confirm_duplicate`: the owner is another than those that resemble them. */
export type OwnerChanges = Partial<OwnerBody> & { confirm_duplicate?: boolean };
export type NewOwnerBody = OwnerChanges & Pick<OwnerBody, "kind" | "name">;

/** A person has an identity card, a company its registrations: neither keeps the other's. */
function ownerValues(draft: OwnerDraft): OwnerBody {
  const company = draft.kind === "COMPANY";
  return {
    kind: draft.kind,
    name: draft.name.trim(),
    contact_person: company ? draft.contactPerson.trim() : "",
    phone: draft.phone.trim() || null,
    second_phone: draft.secondPhone.trim() || null,
    email: draft.email.trim() || null,
    id_card_number: company ? null : draft.idCardNumber.trim() || null,
    ice: company ? digitsOf(draft.ice) || null : null,
    rc_number: company ? draft.rcNumber.trim() || null : null,
    address: draft.address.trim() || null,
    lives_abroad: draft.abroad === "none" ? null : draft.abroad === "true",
    note: draft.note.trim(),
  };
}

export function createOwnerBody(draft: OwnerDraft, confirmed: boolean): NewOwnerBody {
  const { kind, name, ...values } = ownerValues(draft);
  return { kind, name, ...filled(values), confirm_duplicate: confirmed || undefined };
}

export const ownerChanges = (before: OwnerDraft, after: OwnerDraft): OwnerChanges =>
  changesOf(ownerValues(before), ownerValues(after));

/** Only what changed; empty when nothing did. */
export const patchOwnerBody = (owner: OwnerRecord, draft: OwnerDraft): OwnerChanges =>
  ownerChanges(ownerDraftOf(owner), draft);

const isLong = (phone: string): boolean => phone.trim().length > OWNER_PHONE_MAX;

export const ownerIssues = (
  { kind, name, ice, phone, secondPhone }: OwnerDraft,
  t: Words<"mobile.setup.owner">,
  form: Words<"mobile.form">,
): Issues<OwnerDraft> => ({
  name: !name.trim() && t("nameMissing"),
  phone: isLong(phone) && form("phoneLong"),
  secondPhone: isLong(secondPhone) && form("phoneLong"),
  ice: kind === "COMPANY" && isNoCode(ice, ICE_DIGITS) && t("iceWrong"),
});

export type OwnerLookupBody = { phone: string } | { id_card_number: string };

/** Looks an owner up by a whole phone number or identity card; less would open everybody's names to guessing. */
export function lookupBody(text: string): OwnerLookupBody | null {
  const searched = typedPhone(text.trim());
  const digits = toWesternDigits(searched).replace(/[\s.+-]/g, "");
  if (/^\d+$/.test(digits)) return digits.length >= LOOKUP_PHONE_DIGITS ? { phone: searched } : null;
  return searched.length >= LOOKUP_ID_CARD ? { id_card_number: searched } : null;
}

/** An owner already known who resembles the new one. */
interface OwnerMatch {
  name: string;
  units?: string[] | null;
}

const isMatch = (value: unknown): value is OwnerMatch => hasTexts(value, "name");

export const ownerMatches = (extra: ApiError["extra"]): OwnerMatch[] => matchesOf(extra, isMatch);
