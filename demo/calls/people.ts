/*
 * Gathers owners, staff and workers into persons, finds them by name, and tells which other roles
 * one of them has. Both handlers build the whole list anew with peopleOf, which takes only the
 * kinds of record the account has the right to see and joins them by phone number. What an account
 * may not see is therefore missing from the answer and also cannot join two records.
 */
import type { PersonMatch } from "@/features/owners/data/people";
import type { PermissionCode } from "@/shell/permissions";
import { type Call, on } from "../server/calls";
import { unitsOfOwner, visibleOwners } from "../server/owners";
import { notFound } from "../server/refusal";
import { searcher } from "../server/search";
import { visibleWorkers } from "../server/sight";
import { isSeated, mandatesOf } from "../world/board";
import { type Staff, staffOf } from "../world/staff";
import type { Owner } from "../world/unit";
import type { Worker } from "../world/workers";

/**
 * At least one side is set, because peopleOf makes each person out of a record. Where sides are
 * read with ??, the owner comes before the staff member, and the staff member before the worker.
 */
interface Person {
  owner: Owner | null;
  staff: Staff | null;
  worker: Worker | null;
}

const SEES_PEOPLE = { any: ["owners.see", "team.see", "payees.see"] } as const;

/**
 * A missing right gives an empty list and not a refusal, so an account that sees only the team
 * still gets an answer, made of staff alone.
 */
const seen = <Item>({ session }: Call, right: PermissionCode, items: readonly Item[]): readonly Item[] =>
  session.account.permissions.includes(right) ? items : [];

/** Everybody whom the account may see. Whoever has the same phone number is the same person. */
function peopleOf(call: Call): Person[] {
  const owners = seen(call, "owners.see", visibleOwners(call));
  const people: Person[] = owners.map((owner) => ({ owner, staff: null, worker: null }));
  const phoneOf = ({ owner, staff, worker }: Person) => (owner ?? staff ?? worker)?.phone;
  const join = <Side extends "staff" | "worker">(
    side: Side,
    records: readonly NonNullable<Person[Side]>[],
  ) => {
    for (const record of records) {
      // Records without a phone must not match, or everybody lacking one would become one person.
      // A side already filled is passed over: when two staff members share an owner's number, the
      // first joins the owner and the second becomes a person of their own.
      const same = people.find((person) => record.phone && !person[side] && phoneOf(person) === record.phone);
      if (same) same[side] = record;
      else people.push({ owner: null, staff: null, worker: null, [side]: record });
    }
  };
  // Staff go before workers, so a worker can also join a staff member who was just added without
  // an owner.
  join("staff", seen(call, "team.see", staffOf(call.world)));
  join("worker", seen(call, "payees.see", visibleWorkers(call)));
  return people;
}

const references = (call: Call, owner: Owner) => unitsOfOwner(call, owner).map(({ reference }) => reference);
const jobOf = ({ job }: Worker) => ({ name_fr: job.name, name_ar: job.nameAr });

function found(call: Call, { owner, staff, worker }: Person): PersonMatch {
  // Name and phone come from the first record present, even if its phone is missing. The email
  // does fall through, from an owner without one to the staff record.
  return {
    name: (owner ?? staff ?? worker)?.name ?? "",
    phone: (owner ?? staff ?? worker)?.phone ?? null,
    second_phone: (owner ?? staff)?.secondPhone ?? null,
    email: owner?.email ?? staff?.email ?? null,
    owner: owner && { id: owner.id, units: references(call, owner) },
    staff: staff && { id: staff.id },
    worker: worker && { id: worker.id, job: jobOf(worker) },
  };
}

on("GET", "/people/", SEES_PEOPLE, (call) => {
  const answers = searcher(call.query.text("search"));
  const people = peopleOf(call).map((person) => found(call, person));
  // The cut to 20 comes after the filter, so it limits the matches and not the people searched.
  return { people: people.filter(({ name }) => answers([name])).slice(0, 20) };
});

on("GET", "/people/roles/", SEES_PEOPLE, (call) => {
  const { query, world } = call;
  // If several ids are sent, the first kind in this order wins and the others are ignored. No id
  // at all ends in the same not-found answer as a person the account cannot see.
  const kind = (["owner", "staff", "worker"] as const).find((name) => query.text(name));
  const person = kind && peopleOf(call).find((each) => each[kind]?.id === query.text(kind));
  if (!person) throw notFound();
  const { owner, staff, worker } = person;
  // The checks on owner and staff come before each comparison because a missing side is null, and
  // null would equal the empty side of somebody else's mandate.
  const mandates = seen(call, "board.see", mandatesOf(world)).filter(
    (mandate) =>
      isSeated(world, mandate) && ((owner && mandate.owner === owner) || (staff && mandate.staff === staff)),
  );
  // The kind that was asked about is left out, so only the person's other roles are told.
  return {
    owners: owner && kind !== "owner" ? [{ id: owner.id, units: references(call, owner) }] : [],
    staff: staff && kind !== "staff" ? [{ id: staff.id, is_active: staff.isActive }] : [],
    board: mandates.map(({ id, position: { name } }) => ({
      id,
      position: { name_fr: name.fr, name_ar: name.ar },
    })),
    workers:
      worker && kind !== "worker" ? [{ id: worker.id, job: jobOf(worker), is_current: !worker.endedOn }] : [],
  };
});
