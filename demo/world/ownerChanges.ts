/*
 * Keeps the email and name changes that owners ask for, and settles them. The list starts with up
 * to four examples, two waiting and two decided, each tied to a different owner. A change refers
 * to the owner's record itself, so confirming one writes straight into it.
 */
import { addDays } from "./days";
import type { Owner } from "./unit";
import { ownersOf } from "./units";
import { notAhead, now, part, today, type World } from "./world";

/** What an owner has asked for in the co-owners' own app. */
export interface OwnerChange {
  id: string;
  /**
   * Also the name of the owner's field that `decide` overwrites, so a new kind has to match a
   * field that holds text.
   */
  kind: "email" | "name";
  owner: Owner;
  before: string;
  after: string;
  status: "PENDING" | "CONFIRMED" | "REJECTED";
  requestedAt: string;
  /**
   * Null as long as the change is pending.
   */
  decidedAt: string | null;
  reason: string;
}

export const ownerChangesOf = part("owner changes", (world): OwnerChange[] => {
  const at = (days: number) => notAhead(world, `${addDays(today(world), days)}T08:00:00.000Z`);
  // The base of each story; decided ones spread it first and then override status, date and, where
  // needed, reason.
  const asked = (days: number) =>
    ({ status: "PENDING", requestedAt: at(days), decidedAt: null, reason: "" }) as const;
  const stories: ((owner: Owner) => Omit<OwnerChange, "id" | "owner">)[] = [
    ({ id, email }) => ({ ...asked(0), kind: "email", before: email ?? "", after: `${id}@example.com` }),
    ({ name }) => ({ ...asked(-1), kind: "name", before: name, after: `${name} Alami` }),
    ({ email }) => ({
      ...asked(-12),
      kind: "email",
      before: "ancienne.adresse@example.com",
      after: email ?? "nouvelle.adresse@example.com",
      status: "CONFIRMED",
      decidedAt: at(-11),
    }),
    ({ name }) => ({
      ...asked(-20),
      kind: "name",
      before: name,
      after: "Mme Filali",
      status: "REJECTED",
      decidedAt: at(-19),
      reason: "Le titre foncier porte un autre nom.",
    }),
  ];
  // Passes over the first three owners: the first story goes to the fourth owner, the last to the
  // seventh.
  const owners = ownersOf(world).slice(3);
  return stories.flatMap((story, index) => {
    // Undefined when there are fewer owners than stories; that story is then left out.
    const owner = owners[index];
    return owner ? [{ ...story(owner), id: `change-${index + 1}`, owner }] : [];
  });
});

/** Keeps what was asked for, or leaves the owner's record as it is. */
export function decide(
  world: World,
  change: OwnerChange,
  status: "CONFIRMED" | "REJECTED",
  reason = "",
): void {
  Object.assign(change, { status, reason, decidedAt: now(world) });
  if (status === "CONFIRMED") change.owner[change.kind] = change.after;
}
