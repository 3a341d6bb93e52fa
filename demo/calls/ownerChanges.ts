import { type Call, on } from "../server/calls";
import { readReason } from "../server/fields";
import { remember } from "../server/history";
import { found, itemIn, paged } from "../server/lists";
import { visibleOwners } from "../server/owners";
import { Refusal } from "../server/refusal";
import { decide, type OwnerChange, ownerChangesOf } from "../world/ownerChanges";

/** The requests of one kind, as the query narrows and orders them. */
function asked(call: Call, kind: OwnerChange["kind"]): OwnerChange[] {
  const { query, world } = call;
  const owners = visibleOwners(call);
  const states = query.text("status") || query.text("status__in");
  const changes = ownerChangesOf(world).filter(
    (change) =>
      change.kind === kind &&
      owners.includes(change.owner) &&
      (!states || states.split(",").includes(change.status)),
  );
  return found(query, changes, {
    orders: { requested_at: ({ requestedAt }) => requestedAt, decided_at: ({ decidedAt }) => decidedAt },
  });
}

const shown = ({ id, owner, status, requestedAt, decidedAt, reason }: OwnerChange) => ({
  id,
  owner: { name: owner.name },
  status,
  requested_at: requestedAt,
  decided_at: decidedAt,
  rejection_reason: reason,
  units: owner.units.map(({ reference }) => reference),
});

on("GET", "/owner-email-changes/", "owners.see", (call) =>
  paged(call.query, asked(call, "email"), (change) => ({
    ...shown(change),
    current_email: change.before,
    new_email: change.after,
  })),
);

on("GET", "/owner-name-changes/", "owners.see", (call) =>
  paged(call.query, asked(call, "name"), (change) => ({
    ...shown(change),
    current_name: change.before,
    new_name: change.after,
  })),
);

on("GET", "/owner-email-changes/figures/", "owners.see", (call) => ({
  pending_count: asked(call, "email").filter(({ status }) => status === "PENDING").length,
}));

for (const kind of ["email", "name"] as const) {
  const changeIn = (call: Call<"{change_id}">): OwnerChange => {
    const change = itemIn(asked(call, kind), call.path.change_id);
    if (change.status === "PENDING") return change;
    throw new Refusal(409, "CHANGE_ALREADY_DECIDED", {
      fr: "Cette demande est déjà traitée.",
      ar: "سبقت معالجة هذا الطلب.",
    });
  };
  const told = (call: Call, { owner }: OwnerChange, fr: string, ar: string) =>
    remember(call, `owners ${owner.id}`, { fr, ar }, owner.name);

  on("POST", `/owner-${kind}-changes/{change_id}/confirm/`, "owners.change", (call) => {
    const change = changeIn(call);
    decide(call.world, change, "CONFIRMED");
    told(call, change, "Demande de changement confirmée", "أُكّد طلب التغيير");
  });

  on("POST", `/owner-${kind}-changes/{change_id}/reject/`, "owners.change", (call) => {
    const change = changeIn(call);
    decide(call.world, change, "REJECTED", readReason(call));
    told(call, change, "Demande de changement refusée", "رُفض طلب التغيير");
  });
}
