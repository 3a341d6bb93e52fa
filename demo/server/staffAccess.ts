/*
 * Works out which rights and buildings a staff member will have, from what the body asks, what the
 * editor holds and what the member had before. It stores nothing: the caller gets the new access,
 * or a refusal is thrown.
 */
import type { AccessBody } from "@/features/team/data/rights";
import { PERMISSION_CODES } from "@/shell/permissions";
import { buildingsOf } from "../world/buildings";
import type { Person, Staff } from "../world/staff";
import type { Words } from "../world/words";
import type { Call } from "./calls";
import { check, forbidden } from "./refusal";
import { visibleBuildings } from "./sight";

const NOT_YOURS: Words = {
  fr: "Vous ne pouvez pas donner un droit que vous n’avez pas.",
  ar: "لا يمكنك منح صلاحية لا تملكها.",
};
const NOT_ALL: Words = {
  fr: "Vous ne pouvez pas donner tous les immeubles.",
  ar: "لا يمكنك منح جميع العمارات.",
};
const NO_BUILDING: Words = { fr: "Choisissez au moins un immeuble.", ar: "اختر عمارة واحدة على الأقل." };

type Access = Pick<Person, "isAdmin" | "permissions" | "buildings">;

/**
 * What somebody may do from now on. Nobody hands out what they don't have, and nobody takes away what they can't give:
 * rights and buildings beyond the editor's own stay with the member.
 */
export function readAccess(call: Call<string, keyof AccessBody>, before?: Staff | Person): Access {
  const { body, session, world } = call;
  const editor = session.account;
  if (body.flag("can_do_everything")) {
    if (!editor.isAdmin) throw forbidden();
    return { isAdmin: true, permissions: PERMISSION_CODES, buildings: "all" };
  }
  const asked = body.texts("permissions");
  const mayGive = (code: string) => editor.isAdmin || editor.permissions.some((own) => own === code);
  // If the member has A and B, the editor can give only A and the body asks for neither, B stays
  // and A goes.
  const kept = (before?.permissions ?? []).filter((code) => !mayGive(code));
  const permissions = PERMISSION_CODES.filter((code) => asked.includes(code) || kept.includes(code));
  // A code that the editor can't give is refused when asked for, even if the member already has it
  // and would keep it anyway.
  const foreign = asked.some((code) => !mayGive(code) || !PERMISSION_CODES.some((known) => known === code));

  const all = body.flag("all_buildings");
  const own = visibleBuildings(call).map(({ id }) => id);
  // "all" is spelled out as ids, so that taking it away still leaves the buildings beyond the
  // editor's sight.
  const had =
    before?.buildings === "all" ? buildingsOf(world).map(({ id }) => id) : (before?.buildings ?? []);
  const beyond = had.filter((id) => !own.includes(id));
  // Ids outside the editor's sight drop out here without an error.
  const chosen = own.filter((id) => body.texts("building_ids").includes(id));
  // An editor with some buildings may leave "all" standing where the member had it, but not grant
  // it anew. Buildings kept from beyond don't count as a choice.
  check({
    permissions: foreign && NOT_YOURS,
    all_buildings: all && editor.buildings !== "all" && before?.buildings !== "all" && NOT_ALL,
    building_ids: !all && !chosen.length && NO_BUILDING,
  });
  return { isAdmin: false, permissions, buildings: all ? "all" : [...chosen, ...beyond] };
}

/** The residence's administrator alone, and never the vendor's support in their place. */
export function adminOnly({ session }: Pick<Call, "session">): void {
  if (!session.account.isAdmin || session.account.isSupport) throw forbidden();
}
