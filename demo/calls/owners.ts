/*
 * Reads owners for the list, the single record and its history. Each handler begins with the
 * owners the caller may see, and the list narrows their units in the same way.
 */
import { on } from "../server/calls";
import { history } from "../server/history";
import { byName, found, paged } from "../server/lists";
import { ownerRecord, unitsOfOwner, visibleOwner, visibleOwners } from "../server/owners";
import { startYear } from "../world/buildings";
import { decimal, sum } from "../world/money";
import { staffOf } from "../world/staff";

on("GET", "/owners/", "owners.see", (call) => {
  // The copies hold visible units only, so search, listed references and balance leave the others
  // out.
  const visible = visibleOwners(call).map((owner) => ({ ...owner, units: unitsOfOwner(call, owner) }));
  const owners = found(call.query, visible, {
    search: ({ name, phone, email, units }) => [
      name,
      phone,
      email,
      ...units.map(({ reference }) => reference),
    ],
    orders: byName,
  });
  // Without this permission the balance is null, not zero, so it can't be mistaken for a settled
  // account.
  const seesAccounts = call.session.account.permissions.includes("charges.see");
  return paged(call.query, owners, ({ id, name, phone, units }) => ({
    id,
    name,
    units: units.map(({ reference }) => ({ reference })),
    phone,
    balance: seesAccounts ? decimal(sum(units, ({ ledger }) => ledger.balance)) : null,
  }));
});

on("GET", "/owners/{owner_id}/", "owners.see", (call) =>
  ownerRecord(call, visibleOwner(call, call.path.owner_id)),
);

on("GET", "/owners/{record_id}/history/", "owners.see", (call) => {
  const { id } = visibleOwner(call, call.path.record_id);
  const actor = staffOf(call.world)[0]?.name ?? "";
  // With a start year of 2031 this gives 13 December 2030.
  const at = `${startYear(call.world) - 1}-12-13T10:00:00.000Z`;
  return history(call, `owners ${id}`, [
    { label: { fr: "Propriétaire ajouté", ar: "أُضيف المالك" }, actor, at },
  ]);
});
