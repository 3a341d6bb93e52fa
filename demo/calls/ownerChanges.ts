/*
 * Lists the owners' requests to change their e-mail address or name, and confirms or rejects them.
 * The two kinds share one store and differ only by kind, so both pairs of routes run through the
 * same helpers. What asked returns is the base for the lists, the pending count and the lookup of
 * a single request, which keeps them to the same visible owners.
 */
import { type Call, on } from "../server/calls";
import { readReason } from "../server/fields";
import { remember } from "../server/history";
import { found, itemIn, paged } from "../server/lists";
import { unitsOfOwner, visibleOwners } from "../server/owners";
import { Refusal } from "../server/refusal";
import { decide, type OwnerChange, ownerChangesOf } from "../world/ownerChanges";

/** The requests of one kind, as the query narrows and orders them. */
function asked(call: Call, kind: OwnerChange["kind"]): OwnerChange[] {
  const { query, world } = call;
  const owners = visibleOwners(call);
  // Owners are matched by identity, so a change has to hold the same object that visibleOwners
  // returns.
  const changes = ownerChangesOf(world).filter(
    (change) => change.kind === kind && owners.includes(change.owner),
  );
  // Both filter names read the same field: one is for a single status, the other for a set of
  // them.
  return found(query, changes, {
    filters: { status: ({ status }) => status, status__in: ({ status }) => status },
    orders: { requested_at: ({ requestedAt }) => requestedAt, decided_at: ({ decidedAt }) => decidedAt },
  });
}

const shown = (call: Call, { id, owner, status, requestedAt, decidedAt, reason }: OwnerChange) => ({
  id,
  owner: { name: owner.name },
  status,
  requested_at: requestedAt,
  decided_at: decidedAt,
  rejection_reason: reason,
  units: unitsOfOwner(call, owner).map(({ reference }) => reference),
});

on("GET", "/owner-email-changes/", "owners.see", (call) =>
  paged(call.query, asked(call, "email"), (change) => ({
    ...shown(call, change),
    current_email: change.before,
    new_email: change.after,
  })),
);

on("GET", "/owner-name-changes/", "owners.see", (call) =>
  paged(call.query, asked(call, "name"), (change) => ({
    ...shown(call, change),
    current_name: change.before,
    new_name: change.after,
  })),
);

// The count starts from asked, so filters in the query narrow it too.
on("GET", "/owner-email-changes/figures/", "owners.see", (call) => ({
  pending_count: asked(call, "email").filter(({ status }) => status === "PENDING").length,
}));

function answerTo(
  call: Call<"{change_id}">,
  kind: OwnerChange["kind"],
  status: "CONFIRMED" | "REJECTED",
): void {
  // The id must belong to a request of this kind and of a visible owner: a name change can't be
  // answered through the e-mail route.
  const change = itemIn(asked(call, kind), call.path.change_id);
  // An answer is final: a second one, even the same, is refused with 409.
  if (change.status !== "PENDING") {
    throw new Refusal(409, "CHANGE_ALREADY_DECIDED", {
      fr: "Cette demande est déjà traitée.",
      ar: "سبقت معالجة هذا الطلب.",
    });
  }
  // The entry is filed under the owner's id, not the id of the request.
  remember(call, { id: change.owner.id });
  const isConfirmed = status === "CONFIRMED";
  // A reason is read only for a rejection; a confirmation passes an empty one. It is read before
  // decide runs, so a refused reason leaves the request pending.
  decide(call.world, change, status, isConfirmed ? "" : readReason(call));
}

on("POST", "/owner-email-changes/{change_id}/confirm/", "owners.change", (call) =>
  answerTo(call, "email", "CONFIRMED"),
);
on("POST", "/owner-email-changes/{change_id}/reject/", "owners.change", (call) =>
  answerTo(call, "email", "REJECTED"),
);
on("POST", "/owner-name-changes/{change_id}/confirm/", "owners.change", (call) =>
  answerTo(call, "name", "CONFIRMED"),
);
on("POST", "/owner-name-changes/{change_id}/reject/", "owners.change", (call) =>
  answerTo(call, "name", "REJECTED"),
);
