/*
 * Turns the reader's own record into the texts of a form, and the edited form back into the body
 * of "PATCH /me/" with the changed fields alone.
 */
import type { MeRecord } from "@/shell/me";

export const identityDraft = ({ name, name_ar, email, phone, second_phone }: MeRecord) => ({
  name,
  nameAr: name_ar ?? "",
  email: email ?? "",
  phone: phone ?? "",
  secondPhone: second_phone ?? "",
});

export type IdentityDraft = ReturnType<typeof identityDraft>;

export interface IdentityChanges {
  name?: string;
  name_ar?: string;
  email?: string;
  phone?: string;
  second_phone?: string;
}

/** Only what changed. An address in other letters is still the same address. */
export function identityChanges(me: MeRecord, draft: IdentityDraft): IdentityChanges {
  const body: IdentityChanges = {};
  // The record takes the same path as the form, so a null phone equals an untouched empty field
  // and is not sent.
  const known = identityDraft(me);
  const [name, email, phone] = [draft.name.trim(), draft.email.trim(), draft.phone.trim()];
  const [nameAr, secondPhone] = [draft.nameAr.trim(), draft.secondPhone.trim()];
  if (name !== known.name) body.name = name;
  if (email.toLowerCase() !== known.email.toLowerCase()) body.email = email;
  if (phone !== known.phone) body.phone = phone;
  if (nameAr !== known.nameAr) body.name_ar = nameAr;
  // An emptied field goes out as an empty string, not as null.
  if (secondPhone !== known.secondPhone) body.second_phone = secondPhone;
  return body;
}
