import type { Owner } from "./unit";
import { ownersOf } from "./units";
import { part, today } from "./world";

/** What an owner has asked for in the co-owners' own app. */
export interface OwnerChange {
  id: string;
  kind: "email" | "name";
  owner: Owner;
  before: string;
  after: string;
  status: "PENDING" | "CONFIRMED" | "REJECTED";
  requestedAt: string;
  decidedAt: string | null;
  reason: string;
}

export const ownerChangesOf = part("owner changes", (world): OwnerChange[] => {
  const [, , , asks, renamed] = ownersOf(world);
  if (!asks || !renamed) return [];
  const waiting = {
    status: "PENDING",
    requestedAt: `${today(world)}T08:00:00.000Z`,
    decidedAt: null,
  } as const;
  const address = `${asks.id}@example.com`;
  return [
    {
      ...waiting,
      id: "change-1",
      kind: "email",
      owner: asks,
      before: asks.email ?? "",
      after: address,
      reason: "",
    },
    {
      ...waiting,
      id: "change-2",
      kind: "name",
      owner: renamed,
      before: renamed.name,
      after: `${renamed.name} Alami`,
      reason: "",
    },
  ];
});
