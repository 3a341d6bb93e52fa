/*
 * Holds the form of a team member: its empty and filled drafts, its checks, and the bodies sent to
 * the server. Contact data and access are separate halves, joined for somebody new by createBody;
 * an existing member's contact data goes out through contactChanges.
 */
import type { Language } from "@/core/format";
import type { Words } from "@/core/messages";
import { changesOf, type Issues } from "@/shell/kits/form/draft";
import { type AccessBody, accessBody, lacksBuilding, type StaffAccess } from "./rights";
import type { StaffMember } from "./staff";

/** Who a member is and how they are reached. */
export interface ContactDraft {
  name: string;
  nameAr: string;
  email: string;
  phone: string;
  secondPhone: string;
  language: Language;
}

export type StaffDraft = ContactDraft & StaffAccess;

/**
 * Each entry is false where nothing is wrong. A name of spaces alone counts as missing, and a
 * building is needed only when neither everything nor all is set.
 */
export const staffIssues = (draft: StaffDraft, t: Words<"syndics.team">): Issues<StaffDraft> => ({
  name: !draft.name.trim() && t("create.identity.required"),
  email: !draft.email.trim() && t("create.identity.required"),
  chosen: lacksBuilding(draft) && t("buildings.needOne"),
});

export interface ContactBody {
  name: string;
  name_ar: string;
  email: string;
  phone: string;
  second_phone: string;
  language: Language;
}

/**
 * contactChanges puts both the start and the draft through here, so spaces typed around a name
 * make no difference.
 */
const contactBody = ({ name, nameAr, email, phone, secondPhone, language }: ContactDraft): ContactBody => ({
  name: name.trim(),
  name_ar: nameAr.trim(),
  email: email.trim(),
  phone: phone.trim(),
  second_phone: secondPhone.trim(),
  language,
});

export type NewMemberBody = ContactBody & AccessBody;

/**
 * No kept codes are passed, so all codes of the draft are sent, unless everything is set: then the
 * access half is can_do_everything alone.
 */
export const createBody = (draft: StaffDraft): NewMemberBody => ({
  ...contactBody(draft),
  ...accessBody(draft),
});

/**
 * Nulls become empty texts for the inputs, and any language but "ar" is taken as "fr".
 */
export const contactOf = (staff: StaffMember): ContactDraft => ({
  name: staff.name,
  nameAr: staff.name_ar ?? "",
  email: staff.email,
  phone: staff.phone ?? "",
  secondPhone: staff.second_phone ?? "",
  language: staff.language === "ar" ? "ar" : "fr",
});

/** Only what differs is sent. */
export const contactChanges = (start: ContactDraft, draft: ContactDraft): Partial<ContactBody> =>
  changesOf(contactBody(start), contactBody(draft));

/** Somebody new: without rights yet, and everywhere if the editor may give that. */
export const emptyMember = (language: Language, all: boolean): StaffDraft => ({
  name: "",
  nameAr: "",
  email: "",
  phone: "",
  secondPhone: "",
  language,
  everything: false,
  codes: [],
  all,
  chosen: [],
});
