import { type Call, on } from "../server/calls";
import { history } from "../server/history";
import { byName, found, itemIn, paged } from "../server/lists";
import { maySee } from "../server/sight";
import { decimal, sum } from "../world/money";
import { staffOf } from "../world/staff";
import type { Owner } from "../world/unit";
import { ownersOf } from "../world/units";

const visibleOwners = (call: Call): Owner[] =>
  call.session.account.buildings === "all"
    ? ownersOf(call.world)
    : ownersOf(call.world).filter(({ units }) => units.some((unit) => maySee(call, unit)));

const visibleOwner = (call: Call, ownerId: string): Owner => itemIn(visibleOwners(call), ownerId);

on("GET", "/owners/", "owners.see", (call) => {
  const owners = found(call.query, visibleOwners(call), {
    search: ({ name, phone, email, units }) =>
      [name, phone, email, ...units.map(({ reference }) => reference)].join(" "),
    orders: byName,
  });
  const seesAccounts = call.session.account.permissions.includes("charges.see");
  return paged(call.query, owners, ({ id, name, phone, units }) => ({
    id,
    name,
    units: units.map(({ reference }) => ({ reference })),
    phone,
    balance: seesAccounts ? decimal(sum(units, ({ ledger }) => ledger.balance)) : null,
  }));
});

on("GET", "/owners/{owner_id}/", "owners.see", (call) => {
  const owner = visibleOwner(call, call.path.owner_id);
  return {
    id: owner.id,
    kind: owner.kind,
    name: owner.name,
    contact_person: owner.contactPerson,
    phone: owner.phone,
    second_phone: owner.secondPhone,
    email: owner.email,
    id_card_number: owner.idCardNumber,
    ice: owner.ice,
    rc_number: owner.rcNumber,
    address: owner.address,
    lives_abroad: owner.livesAbroad,
    note: owner.note,
    units: owner.units.map(({ id, reference, owners }) => ({
      id,
      reference,
      is_main_contact: owners[0] === owner,
    })),
    access_state: "NONE",
    access: null,
  };
});

on("GET", "/owners/{record_id}/history/", "owners.see", (call) => {
  const { id } = visibleOwner(call, call.path.record_id);
  const actor = staffOf(call.world)[0]?.name ?? "";
  const at = `${call.world.madeOn.slice(0, 4)}-01-04T10:00:00.000Z`;
  return history(call, `owners ${id}`, [
    { label: { fr: "Propriétaire ajouté", ar: "أُضيف المالك" }, actor, at },
  ]);
});

on("GET", "/owner-email-changes/figures/", "owners.see", () => ({ pending_count: 0 }));
