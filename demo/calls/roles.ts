/*
 * Serves the catalogue of rights and ready roles, and the calls that list, create, change and
 * delete a residence's own roles. Create and change both go through readRole, which turns the body
 * into the three editable fields before anything is stored, so a refused body leaves the role list
 * as it was. The list that ownRolesOf gives is edited in place, and the list, create and change
 * calls shape their answers with row.
 */
import type { RoleBody, SavedRole } from "@/features/team/data/roles";
import { type Call, on } from "../server/calls";
import { readChanges, required, text } from "../server/fields";
import { itemIn, paged } from "../server/lists";
import { check, forbidden } from "../server/refusal";
import { type OwnRole, ownRolesOf, READY_ROLES, SECTIONS } from "../world/roles";
import { newId } from "../world/world";

on("GET", "/team/permission-catalogue/", { any: ["team.see", "team.create", "team.change"] }, (call) => ({
  sections: SECTIONS.map(({ area, label, rights }) => ({
    code: area,
    label: label[call.language],
    switches: rights.map((right) => ({
      code: right.code,
      label: right.label[call.language],
      switch: right.action,
      requires: right.requires,
    })),
  })),
  roles: READY_ROLES.map(({ key, name, codes, everything, buildings }) => ({
    key,
    name_fr: name.fr,
    name_ar: name.ar,
    codes: [...codes],
    can_do_everything: everything,
    buildings,
  })),
}));

const row = ({ id, name, nameAr, codes }: OwnRole): SavedRole => ({ id, name, name_ar: nameAr, codes });

on("GET", "/team/roles/", "team.see", ({ query, world }) => paged(query, ownRolesOf(world), row));

/** Support helps with the books; who may do what stays with the residence. */
function readRole({ body, session, world }: Call<string, keyof RoleBody>, role?: OwnRole) {
  if (session.account.isSupport) throw forbidden();
  const sent = readChanges(body, { name: required(text(80)), name_ar: text(80) });
  const known = SECTIONS.flatMap(({ rights }) => rights.map(({ code }) => code));
  // The known codes are filtered by what was sent, not the reverse, so unknown codes drop out and
  // repeats add nothing. Null means the field was absent, which is not the same as an empty list:
  // only the latter is refused below.
  const codes = body.has("codes") ? known.filter((code) => body.texts("codes").includes(code)).sort() : null;
  // A role being changed may keep its own name; on creation role is undefined, so every own role
  // is compared.
  const isTaken = ownRolesOf(world).some((other) => other !== role && other.name === sent.name);
  check({
    name: isTaken && { fr: "Un rôle porte déjà ce nom.", ar: "يوجد دور بهذا الاسم." },
    codes: codes?.length === 0 && { fr: "Cochez au moins un droit.", ar: "حدد صلاحية واحدة على الأقل." },
  });
  // A field left out of a change keeps the role's present value; the last fallback serves
  // creation.
  return {
    name: sent.name ?? role?.name ?? "",
    nameAr: sent.name_ar ?? role?.nameAr ?? "",
    codes: codes ?? role?.codes ?? [],
  };
}

on("POST", "/team/roles/", "team.change", (call) => {
  const role = { id: newId(call.world, "role"), ...readRole(call) };
  ownRolesOf(call.world).push(role);
  return row(role);
});

on("PATCH", "/team/roles/{role_id}/", "team.change", (call) => {
  const role = itemIn(ownRolesOf(call.world), call.path.role_id);
  // readRole runs before Object.assign writes, and the same object stays in the list.
  return row(Object.assign(role, readRole(call, role)));
});

on("DELETE", "/team/roles/{role_id}/", "team.change", ({ path, session, world }) => {
  // Deleting does not pass through readRole, so the refusal for support is repeated here.
  if (session.account.isSupport) throw forbidden();
  const roles = ownRolesOf(world);
  roles.splice(roles.indexOf(itemIn(roles, path.role_id)), 1);
});
