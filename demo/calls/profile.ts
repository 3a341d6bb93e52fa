/*
 * Reads and changes the profile of the residence, its logo and its bank details, and makes a trial
 * page to print. The handlers share the object from residenceOf and assign to its details, logo,
 * chosenLogo and bankChange. The function profile shapes that state for reading and also answers a
 * change, so the caller gets the result at once. Uploaded logos and the trial page go through
 * storeFile, and fileAddress turns a stored file into something to fetch.
 */
import type { ResidenceProfile } from "@/features/residence/data/profile";
import { fileAddress, storeFile } from "../papers/files";
import { paper, writing } from "../papers/paper";
import { type Call, on } from "../server/calls";
import { choice, read, readChanges, required, text, upload } from "../server/fields";
import { check, forbidden, REQUIRED, Refusal } from "../server/refusal";
import { addDays, dayAt } from "../world/days";
import { ibanOf, residenceOf } from "../world/residence";
import { now, today } from "../world/world";

/** The server draws one for each residence. */
const DRAWN_LOGO = "l-12";
/**
 * Sending any of these counts as a change of the bank account: it is closed to support and leaves
 * a dated trace.
 */
const BANK_FIELDS = ["bank_name", "account_holder", "rib", "swift_bic"] as const;
/** How long a change of the account stays in sight of everybody. */
const RECENT_DAYS = 30;

function profile({ world, hostName }: Call): ResidenceProfile {
  const { details, logo, chosenLogo, bankChange } = residenceOf(world);
  const kind = details.manager_kind;
  // The spread comes first so that the lines below can replace empty texts with null. The bank
  // change counts as recent up to and including the 30th day: on 31 March a change of 1 March
  // still shows, one from the day before does not.
  return {
    ...details,
    phone: details.phone || null,
    phone_secondary: details.phone_secondary || null,
    email: details.email || null,
    rib: details.rib || null,
    swift_bic: details.swift_bic || null,
    manager_kind: kind === "COMPANY" || kind === "PERSON" ? kind : null,
    manager_ice: details.manager_ice || null,
    manager_rc: details.manager_rc || null,
    iban: ibanOf(details.rib),
    logo_url: logo && fileAddress(logo, hostName).url,
    placeholder_logo: chosenLogo ?? DRAWN_LOGO,
    placeholder_logo_chosen: chosenLogo !== null,
    bank_details_recently_changed:
      !!bankChange && dayAt(Date.parse(bankChange.at)) >= addDays(today(world), -RECENT_DAYS),
    bank_details_changed_at: bankChange?.at ?? null,
    bank_details_changed_by: bankChange && { label: bankChange.by },
  };
}

on("GET", "/residence/", "self", profile);

on("PATCH", "/residence/", "residence.change", (call) => {
  const { body, world, session } = call;
  const { isAdmin, isSupport, name } = session.account;
  // Names can be sent only by an administrator who is not support. The test is whether the field
  // is present, so sending the current name again is refused as well.
  if ((body.has("name") || body.has("name_ar")) && (!isAdmin || isSupport)) throw forbidden();
  const changesBank = BANK_FIELDS.some((field) => body.has(field));
  if (changesBank && isSupport) throw forbidden();
  // manager_kind is split off because its cleared value needs turning into text before it is
  // stored; the other changes can be merged as they are.
  const { manager_kind, ...changes } = readChanges(body, {
    name: text(150),
    name_ar: text(150),
    address: text(500),
    address_ar: text(500),
    city: text(80),
    city_ar: text(80),
    phone: text(30),
    phone_secondary: text(30),
    email: text(254),
    bank_name: text(200),
    account_holder: text(200),
    rib: text(40),
    swift_bic: text(11),
    manager_kind: choice(["COMPANY", "PERSON"]),
    manager_name: text(200),
    manager_name_ar: text(200),
    manager_ice: text(15),
    manager_rc: text(30),
  });
  // Spaces go before the digits are checked, so a RIB typed in groups passes and is stored without
  // them: "123 456" becomes "123456".
  if (changes.rib) changes.rib = changes.rib.replace(/\s/g, "");
  check({
    rib: !!changes.rib && !/^\d{24}$/.test(changes.rib) && { fr: "24 chiffres.", ar: "24 رقمًا." },
    manager_ice: !!changes.manager_ice &&
      !/^\d{15}$/.test(changes.manager_ice) && { fr: "15 chiffres.", ar: "15 رقمًا." },
    email: !!changes.email &&
      !/^\S+@\S+\.\S+$/.test(changes.email) && {
        fr: "Cette adresse n’est pas valable.",
        ar: "هذا العنوان غير صالح.",
      },
  });
  const residence = residenceOf(world);
  // Merged into a copy first, because whether a name remains depends on what is already stored.
  // Clearing name passes while name_ar is filled; clearing both is refused, and the stored details
  // stay untouched.
  const details = { ...residence.details, ...changes };
  const changesName = body.has("name") || body.has("name_ar");
  check({ name: changesName && !details.name && !details.name_ar && REQUIRED });
  residence.details = details;
  // Undefined means the field was not sent and the old kind stays. Null means it was cleared, and
  // is stored as an empty text.
  if (manager_kind !== undefined) residence.details.manager_kind = manager_kind ?? "";
  // Set only after all checks have passed, and even if the values sent equal the old ones. The
  // three bank_details fields of the profile are read from it.
  if (changesBank) residence.bankChange = { at: now(world), by: name };
  return profile(call);
});

const MOST_LOGO_BYTES = 1024 * 1024;

on("PUT", "/residence/logo/", "residence.change", (call) => {
  const { file } = read(call.body, { file: required(upload) });
  const { name, type, bytes } = file;
  // Exactly 1048576 bytes still pass; one more is refused.
  if (!["image/png", "image/jpeg"].includes(type) || bytes.length > MOST_LOGO_BYTES) {
    throw new Refusal(422, "LOGO_NOT_ACCEPTED", {
      fr: "Le logo doit être un PNG ou un JPEG de 1 Mo au plus.",
      ar: "يجب أن يكون الشعار بصيغة PNG أو JPEG وألا يتجاوز 1 ميغابايت.",
    });
  }
  residenceOf(call.world).logo = storeFile(call.world, { name, type, bytes: () => bytes });
});

on("DELETE", "/residence/logo/", "residence.change", ({ world }) => {
  // The chosen placeholder is kept apart from the logo, so it is still there once the logo is
  // gone.
  residenceOf(world).logo = null;
});

on("PUT", "/residence/placeholder-logo/", "residence.change", ({ world, body }) => {
  const { placeholder_logo: key } = read(body, { placeholder_logo: required(text(4)) });
  // Accepts l-01 to l-90, with two digits each time: l-00, l-91 and l-1 are refused.
  check({
    placeholder_logo: !/^l-(0[1-9]|[1-8]\d|90)$/.test(key) && {
      fr: "Ce logo n’existe pas.",
      ar: "هذا الشعار غير موجود.",
    },
  });
  residenceOf(world).chosenLogo = key;
});

on("DELETE", "/residence/placeholder-logo/", "residence.change", ({ world }) => {
  // With null the profile falls back to DRAWN_LOGO and reports that no placeholder was chosen.
  residenceOf(world).chosenLogo = null;
});

on("GET", "/residence/print-preview/", "self", ({ world, query, hostName }) => {
  const language = query.language("lang");
  const { say } = writing(language);
  const title = say({ fr: "Aperçu de l’en-tête", ar: "معاينة الرأسية" });
  const page = paper(world, title, language, [say({ fr: "Page d’essai.", ar: "صفحة تجريبية." })]);
  // The page is stored like any other file, once for each request, and the answer is its address
  // and not the page itself.
  return fileAddress(storeFile(world, page), hostName);
});
