/*
 * Takes an owner from a sent body into the books. ownerFaults gathers what is wrong field by field
 * without throwing, refuseAlike stops a likely duplicate with a 409, and take copies the sent
 * fields onto an Owner through the KEPT table. take and addOwner check nothing themselves, so
 * faults and duplicates have to be dealt with before they are called.
 */
import type { OwnerBody } from "@/features/owners/data/ownerDraft";
import type { Owner } from "../world/unit";
import { ownersOf } from "../world/units";
import { newId, type World } from "../world/world";
import type { Body } from "./input";
import { unitsOfOwner, visibleOwners } from "./owners";
import { type FieldTests, REQUIRED, Refusal, tooLong } from "./refusal";
import { dialled, folded } from "./search";
import type { Sight } from "./sight";

/**
 * Lengths are held against the trimmed text, and the limit itself still passes: a name of 200
 * characters is accepted, one of 201 is not.
 */
const LONGEST = {
  name: 200,
  contact_person: 200,
  phone: 20,
  second_phone: 20,
  email: 254,
  id_card_number: 20,
  ice: 20,
  rc_number: 60,
  address: 500,
  note: 5000,
} as const satisfies Partial<Record<keyof OwnerBody, number>>;

const PHONE = { fr: "Ce numéro de téléphone n’est pas valable.", ar: "رقم الهاتف هذا غير صالح." };
const EMAIL = { fr: "Cette adresse e-mail n’est pas valable.", ar: "عنوان البريد هذا غير صالح." };

/**
 * Tests what dialled returns and not the text as typed: 9 to 15 digits, with or without a plus in
 * front.
 */
export const isPhone = (phone: string) => /^\+?\d{9,15}$/.test(dialled(phone));

/** What is wrong with an owner as it was sent. Nothing is missing from a change but what stays as it was. */
export function ownerFaults(body: Body, isNew: boolean): FieldTests {
  // An empty number gives false, which stands for no fault, so both phones may be left out or
  // cleared.
  const wrongPhone = (name: "phone" | "second_phone") =>
    !!body.text(name) && !isPhone(body.text(name)) && PHONE;
  // On a change the name is required only if it was sent: an empty name is a fault, a body without
  // the field is not.
  return {
    ...Object.fromEntries(
      Object.entries(LONGEST).map(([name, most]) => [name, body.text(name).length > most && tooLong(most)]),
    ),
    ...((isNew || body.has("name")) && !body.text("name") && { name: REQUIRED }),
    phone: wrongPhone("phone"),
    second_phone: wrongPhone("second_phone"),
    email: !!body.text("email") && !/^\S+@\S+\.\S+$/.test(body.text("email")) && EMAIL,
    ice: !!body.text("ice") &&
      !/^\d{15}$/.test(body.text("ice")) && { fr: "L’ICE compte 15 chiffres.", ar: "يتكون ICE من 15 رقمًا." },
  };
}

/** Those who share a phone, an identity card or the whole name with what is typed. */
function alike(call: Sight, body: Body, self?: Owner): Owner[] {
  // Each value must be filled in before it is compared; otherwise all owners without a card would
  // match a body without one. Leaving out self keeps an owner under change from matching their own
  // record, and only owners whom the caller may see are compared.
  const [name, phone, card] = [body.text("name"), body.text("phone"), body.text("id_card_number")];
  return visibleOwners(call).filter(
    (owner) =>
      owner !== self &&
      ((name && folded(owner.name) === folded(name)) ||
        (phone && owner.phone && dialled(owner.phone) === dialled(phone)) ||
        (card && folded(owner.idCardNumber ?? "") === folded(card))),
  );
}

/** Refuses an owner who may be in the books already, until the user says that it is another. */
export function refuseAlike(call: Sight, bodies: readonly Body[], self?: Owner): void {
  // The confirmation counts for its own body only, and only as a real true: the text "true" does
  // not pass Body.flag.
  const doubtful = bodies.filter((body) => !body.flag("confirm_duplicate"));
  // One owner may resemble several of the bodies, so the Set names them once. The bodies are not
  // compared with each other.
  const matches = [...new Set(doubtful.flatMap((body) => alike(call, body, self)))];
  if (!matches.length) return;
  const words = { fr: "Ce copropriétaire existe peut-être déjà.", ar: "قد يكون هذا المالك مسجلا من قبل." };
  // The answer carries the matches so that the user can decide; their units are cut to those in
  // the caller's sight.
  throw new Refusal(409, "POSSIBLE_DUPLICATE_OWNER", words, {
    extra: {
      matches: matches.map((owner) => ({
        name: owner.name,
        units: unitsOfOwner(call, owner).map(({ reference }) => reference),
      })),
    },
  });
}

/**
 * An empty field is kept as null, so sending "" clears what was there.
 */
const textOf = (body: Body, name: keyof OwnerBody) => body.text(name) || null;

const phoneOf = (body: Body, name: keyof OwnerBody) => dialled(body.text(name)) || null;

/** What the books keep of each field that can be sent. */
const KEPT: Record<keyof OwnerBody, (body: Body) => Partial<Owner>> = {
  // Whatever is not COMPANY becomes PERSON.
  kind: (body) => ({ kind: body.text("kind") === "COMPANY" ? "COMPANY" : "PERSON" }),
  name: (body) => ({ name: body.text("name") }),
  contact_person: (body) => ({ contactPerson: body.text("contact_person") }),
  phone: (body) => ({ phone: phoneOf(body, "phone") }),
  second_phone: (body) => ({ secondPhone: phoneOf(body, "second_phone") }),
  email: (body) => ({ email: textOf(body, "email") }),
  id_card_number: (body) => ({ idCardNumber: textOf(body, "id_card_number") }),
  ice: (body) => ({ ice: textOf(body, "ice") }),
  rc_number: (body) => ({ rcNumber: textOf(body, "rc_number") }),
  address: (body) => ({ address: textOf(body, "address") }),
  // Null is an answer of its own here, and flag alone would turn it into false; hence the look at
  // the raw value first.
  lives_abroad: (body) => ({
    livesAbroad: body.raw("lives_abroad") === null ? null : body.flag("lives_abroad"),
  }),
  note: (body) => ({ note: body.text("note") }),
};

/** Takes over what was sent; what is missing stays as it was. */
export function take(owner: Owner, body: Body): void {
  // has tells a field sent empty from one not sent: an empty email becomes null, an absent one is
  // untouched. It also marks the name as known, so Body.unread does not report it.
  for (const [name, kept] of Object.entries(KEPT)) if (body.has(name)) Object.assign(owner, kept(body));
}

/**
 * Starts from an empty owner, so that fields not sent still have a value. The returned object is
 * the very one put in the world's list, and later changes to it change the books. Without units
 * yet, it is visible to every account that maySeeOwner is asked about.
 */
export function addOwner(world: World, body: Body): Owner {
  const owner: Owner = {
    id: newId(world, "owner"),
    kind: "PERSON",
    name: "",
    contactPerson: "",
    phone: null,
    secondPhone: null,
    email: null,
    idCardNumber: null,
    ice: null,
    rcNumber: null,
    address: null,
    livesAbroad: null,
    note: "",
    units: [],
  };
  take(owner, body);
  ownersOf(world).push(owner);
  return owner;
}
