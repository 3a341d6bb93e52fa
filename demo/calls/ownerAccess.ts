/*
 * Gives owners access to their accounts, one at a time or for all main contacts in one run, and
 * prepares the slips that carry the temporary passwords. Single grants go through grant, which
 * differs per route only in the state it demands. A run uses foreseen both for the preview and for
 * the real work, so the two follow the same rules. Its slips wait in slipsOf under the job's id
 * until they are fetched.
 */
import type { OwnerAccessGrant, OwnerAccessPreviewRow } from "@/features/owners/data/access";
import { accessSlips, type Slip } from "../papers/access";
import { type Call, on } from "../server/calls";
import { readReason } from "../server/fields";
import { remember } from "../server/history";
import { startJob } from "../server/jobs";
import { paged } from "../server/lists";
import { ownerRecord, unitsOfOwner, visibleOwner } from "../server/owners";
import { notFound, Refusal } from "../server/refusal";
import { accessOf, giveAccess, isAddressTaken, isSameAddress } from "../world/access";
import type { Owner } from "../world/unit";
import { unitsOf } from "../world/units";
import { part, type World } from "../world/world";

/** A new password and the slip that it is handed over on. The answer is the only place that ever holds them. */
function grant(
  call: Call<"{owner_id}", "slip_language">,
  isFitting: (hasAccess: boolean) => boolean,
): OwnerAccessGrant {
  const { world, body } = call;
  const owner = visibleOwner(call, call.path.owner_id);
  // All refusals come before giveAccess, so a refused request makes no password.
  if (!owner.email) {
    throw new Refusal(409, "OWNER_EMAIL_MISSING", {
      fr: "Ajoutez d’abord l’adresse e-mail de ce copropriétaire.",
      ar: "أضف أولاً عنوان البريد الإلكتروني لهذا المالك.",
    });
  }
  if (isAddressTaken(world, owner)) {
    throw new Refusal(409, "OWNER_EMAIL_TAKEN", {
      fr: "Un autre compte se connecte déjà avec cette adresse e-mail.",
      ar: "حساب آخر يستعمل عنوان البريد هذا.",
    });
  }
  // The state is checked at the moment of the request: a first access needs an owner without one,
  // while a new password or switching on needs one that exists.
  if (!isFitting(!!accessOf(world, owner))) {
    throw new Refusal(409, "OWNER_ACCESS_STATE", {
      fr: "L’accès de ce copropriétaire a changé. Rouvrez sa fiche.",
      ar: "تغيّر وصول هذا المالك. أعد فتح بطاقته.",
    });
  }
  const { password, until } = giveAccess(world, owner);
  // A copy whose units are those the caller may see, so the slip carries no others. The owner's
  // own record keeps its full list.
  const seen = { ...owner, units: unitsOfOwner(call, owner) };
  const slip = accessSlips(world, [{ owner: seen, password, until }], body.language("slip_language"));
  return {
    temporary_password: password,
    expires_at: until,
    access: { email: owner.email },
    slip_pdf: Buffer.from(slip).toString("base64"),
  };
}

const hasNone = (hasAccess: boolean) => !hasAccess;
const hasOne = (hasAccess: boolean) => hasAccess;

on("POST", "/owners/{owner_id}/access/", "owners.create", (call) => grant(call, hasNone));
on("POST", "/owners/{owner_id}/access/temporary-password/", "owners.change", (call) => grant(call, hasOne));
on("POST", "/owners/{owner_id}/access/switch-on/", "owners.change", (call) => grant(call, hasOne));

on("POST", "/owners/{owner_id}/access/switch-off/", "owners.change", (call) => {
  const owner = visibleOwner(call, call.path.owner_id);
  const access = accessOf(call.world, owner);
  if (!access) throw notFound();
  readReason(call);
  // The access is marked and not removed, which is what lets switch-on, with its demand for an
  // existing access, apply afterwards.
  access.isOff = true;
  return ownerRecord(call, owner);
});

/**
 * Runs work on the units of the whole world without narrowing to the caller's sight, hence the
 * demand for all buildings.
 */
const FOR_ALL = { code: "owners.create", allBuildings: true } as const;

/**
 * The main contact is the first owner of a unit. Someone who comes first in three units is listed
 * once, and a unit without owners adds nobody.
 */
const mainContacts = (world: World): Owner[] => [
  ...new Set(unitsOf(world).flatMap(({ owners }) => owners[0] ?? [])),
];

/** What a run for everybody would do for each main contact who has no access yet. */
function foreseen(world: World): OwnerAccessPreviewRow[] {
  const without = mainContacts(world).filter((owner) => !accessOf(world, owner));
  // The first reason that applies wins. Two contacts without access who share an address are both
  // skipped, not just the second.
  const outcomeOf = (owner: Owner): OwnerAccessPreviewRow["outcome"] => {
    if (!owner.email) return "NO_EMAIL";
    if (isAddressTaken(world, owner)) return "EMAIL_USED_BY_ANOTHER_ACCOUNT";
    const isShared = without.some((other) => other !== owner && isSameAddress(other, owner));
    return isShared ? "EMAIL_SHARED_IN_RUN" : "WILL_GET_ACCESS";
  };
  // Only units where the owner is the main contact are named, not those where they come later in
  // the list.
  return without.map((owner) => ({
    owner_id: owner.id,
    name: owner.name,
    units: owner.units.filter(({ owners }) => owners[0] === owner).map(({ reference }) => reference),
    email: owner.email ?? "",
    outcome: outcomeOf(owner),
  }));
}

// The summary counts all rows, whatever page is shown. With 10 main contacts, 6 of them without
// access and 4 fit for one, it gives 4 who will get it, 4 who have it and 2 skipped.
on("GET", "/owner-access-batches/preview/", FOR_ALL, ({ world, query }) => {
  const rows = foreseen(world);
  const will = rows.filter(({ outcome }) => outcome === "WILL_GET_ACCESS").length;
  return {
    ...paged(query, rows, (row) => row),
    summary: {
      will_get_access_count: will,
      already_have_access_count: mainContacts(world).length - rows.length,
      skipped_count: rows.length - will,
    },
  };
});

/** The slips of each run, until they are fetched: that happens once. */
const slipsOf = part("access slips", () => new Map<string, Uint8Array>());

on("POST", "/owner-access-batches/", FOR_ALL, (call) => {
  const { world, body } = call;
  const language = body.language("language");
  // Remembered before the job starts: once access is given, these owners no longer show up in
  // foreseen.
  for (const { outcome, owner_id: id } of foreseen(world))
    if (outcome === "WILL_GET_ACCESS") remember(call, { id });
  // The callback uses id, which exists only after startJob has returned, so the job must not run
  // its work within that call.
  const { id } = startJob(call, () => {
    // Worked out afresh when the job runs, so an owner given access in the meantime is left out.
    // The set is complete before the first access is given, because each one changes what foreseen
    // returns.
    const invited = new Set(
      foreseen(world).flatMap(({ owner_id, outcome }) => (outcome === "WILL_GET_ACCESS" ? [owner_id] : [])),
    );
    const slips = mainContacts(world)
      .filter((owner) => invited.has(owner.id))
      .map((owner): Slip => ({ owner, ...giveAccess(world, owner) }));
    slipsOf(world).set(id, accessSlips(world, slips, language));
    return undefined;
  });
  return { job_id: id };
});

on("GET", "/owner-access-batches/{job_id}/slips/", FOR_ALL, ({ world, path }) => {
  const slips = slipsOf(world).get(path.job_id);
  if (!slips) {
    throw new Refusal(410, "SLIPS_ALREADY_SERVED", {
      fr: "Ces feuillets ont déjà été téléchargés. Faites un nouveau mot de passe depuis la fiche du copropriétaire.",
      ar: "سبق تحميل هذه الأوراق. أنشئ كلمة سر جديدة من بطاقة المالك.",
    });
  }
  // Removed as it is handed out, so a second fetch finds nothing and gets the 410 above.
  slipsOf(world).delete(path.job_id);
  return slips;
});
