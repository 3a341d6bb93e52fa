import { type Call, on } from "../server/calls";
import { remember } from "../server/history";
import type { Body } from "../server/input";
import { folded, itemIn } from "../server/lists";
import { ownerRecord, visibleOwner } from "../server/owners";
import { check, REQUIRED, Refusal, tooLong } from "../server/refusal";
import { visibleUnit } from "../server/sight";
import { type Owner, setOwners } from "../world/unit";
import { ownersOf } from "../world/units";
import { newId } from "../world/world";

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
} as const;

const PHONE = { fr: "Ce numéro de téléphone n’est pas valable.", ar: "رقم الهاتف هذا غير صالح." };
const EMAIL = { fr: "Cette adresse e-mail n’est pas valable.", ar: "عنوان البريد هذا غير صالح." };

/** A number as it is dialled from anywhere, so that two ways to write it are one. */
const dialled = (phone: string) => phone.replace(/[\s.-]/g, "").replace(/^0(?=\d{9}$)/, "+212");
const isPhone = (phone: string) => /^\+?\d{9,15}$/.test(dialled(phone));

function checked(body: Body): void {
  const wrongPhone = (name: string) => !!body.text(name) && !isPhone(body.text(name)) && PHONE;
  check({
    ...Object.fromEntries(
      Object.entries(LONGEST).map(([name, most]) => [name, body.text(name).length > most && tooLong(most)]),
    ),
    ...(body.has("name") && !body.text("name") && { name: REQUIRED }),
    phone: wrongPhone("phone"),
    second_phone: wrongPhone("second_phone"),
    email: !!body.text("email") && !/^\S+@\S+\.\S+$/.test(body.text("email")) && EMAIL,
    ice: !!body.text("ice") &&
      !/^\d{15}$/.test(body.text("ice")) && { fr: "L’ICE compte 15 chiffres.", ar: "يتكون ICE من 15 رقمًا." },
  });
}

/** Those who share a phone, an identity card or the whole name with what is typed. */
function alike({ world }: Call, body: Body, self?: Owner): Owner[] {
  const [name, phone, card] = [body.text("name"), body.text("phone"), body.text("id_card_number")];
  return ownersOf(world).filter(
    (owner) =>
      owner !== self &&
      ((name && folded(owner.name) === folded(name)) ||
        (phone && owner.phone && dialled(owner.phone) === dialled(phone)) ||
        (card && folded(owner.idCardNumber ?? "") === folded(card))),
  );
}

function refuseAlike(call: Call, self?: Owner): void {
  const matches = alike(call, call.body, self);
  if (!matches.length || call.body.flag("confirm_duplicate")) return;
  const words = { fr: "Ce copropriétaire existe peut-être déjà.", ar: "قد يكون هذا المالك مسجلا من قبل." };
  throw new Refusal(409, "POSSIBLE_DUPLICATE_OWNER", words, {
    extra: {
      matches: matches.map(({ name, units }) => ({ name, units: units.map(({ reference }) => reference) })),
    },
  });
}

/** Takes over what was sent; what is missing stays as it was. */
function take(owner: Owner, body: Body): void {
  const kept = <Value>(name: string, now: Value, sent: (text: string) => Value) =>
    body.has(name) ? sent(body.text(name)) : now;
  const text = (value: string) => value || null;
  owner.kind = kept("kind", owner.kind, (kind) => (kind === "COMPANY" ? "COMPANY" : "PERSON"));
  owner.name = kept("name", owner.name, String);
  owner.contactPerson = kept("contact_person", owner.contactPerson, String);
  owner.phone = kept("phone", owner.phone, (phone) => text(dialled(phone)));
  owner.secondPhone = kept("second_phone", owner.secondPhone, (phone) => text(dialled(phone)));
  owner.email = kept("email", owner.email, text);
  owner.idCardNumber = kept("id_card_number", owner.idCardNumber, text);
  owner.ice = kept("ice", owner.ice, text);
  owner.rcNumber = kept("rc_number", owner.rcNumber, text);
  owner.address = kept("address", owner.address, text);
  owner.note = kept("note", owner.note, String);
  if (body.has("lives_abroad")) {
    const { lives_abroad } = body.raw;
    owner.livesAbroad = typeof lives_abroad === "boolean" ? lives_abroad : null;
  }
}

on("POST", "/owners/", "owners.create", (call) => {
  const { body, world } = call;
  check({ name: !body.text("name") && REQUIRED });
  checked(body);
  refuseAlike(call);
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
  remember(call, `owners ${owner.id}`, { fr: "Propriétaire ajouté", ar: "أُضيف المالك" }, owner.name);
  return ownerRecord(owner);
});

on("PATCH", "/owners/{owner_id}/", "owners.change", (call) => {
  const owner = visibleOwner(call, call.path.owner_id);
  checked(call.body);
  refuseAlike(call, owner);
  take(owner, call.body);
  remember(call, `owners ${owner.id}`, { fr: "Propriétaire modifié", ar: "عُدّل المالك" }, owner.name);
  return ownerRecord(owner);
});

on("POST", "/owners/lookup/", "owners.see", ({ body, query, world }) => {
  const [phone, card] = [dialled(body.text("phone")), folded(body.text("id_card_number"))];
  const holders = ownersOf(world).filter((owner) =>
    phone
      ? [owner.phone, owner.secondPhone].some((known) => known && dialled(known) === phone)
      : !!card && folded(owner.idCardNumber ?? "") === card,
  );
  return {
    results: holders.slice(0, query.count("page_size", 10)).map(({ id, name, phone, units }) => ({
      id,
      name,
      phone,
      units: units.map(({ reference }) => ({ reference })),
    })),
  };
});

on("POST", "/units/{unit_id}/owners/", "owners.change", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const owner = itemIn(ownersOf(call.world), call.body.text("owner_id"));
  const others = unit.owners.filter((each) => each !== owner);
  const isMain = call.body.flag("is_main_contact") || !others.length;
  setOwners(unit, isMain ? [owner, ...others] : [...others, owner]);
  const label = { fr: "Copropriétaire ajouté au lot", ar: "أُضيف مالك إلى الوحدة" };
  remember(call, `units ${unit.id}`, label, owner.name);
  return { id: owner.id, name: owner.name, is_main_contact: isMain };
});
