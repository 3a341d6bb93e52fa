/*
 * Plays a form through from its opening to the press, and checks which of four answers decide
 * gives. A case names only what departs from one base record; pressed turns it into the form as
 * the user saw it and the same form after its record was read again. Those states come from the
 * real opened, typedIn and followed, so a change in these can turn the answers here too. A second
 * test looks at the merged draft itself, where two people changed the rights.
 */
import { decide } from "./decision";
import { followed, opened, typedIn } from "./draft";

/**
 * Hides TypeScript's own Record type within this module.
 */
type Record = { name: string; note: string; all: boolean; rights: readonly string[] };
type Fields = Partial<Record>;
type Case = {
  /** What the user typed, after the request that got no answer. */
  typed?: Fields;
  /** What that request had changed. */
  lost?: Fields;
  /** What they had typed in between, before the screen showed more of the record. */
  early?: Fields;
  /** What the record holds when it is read again, after what the screen has shown of that already. */
  read?: Fields;
  /**
   * It stays in force under read, so a case where a colleague takes something back has to name
   * that field again.
   */
  shown?: Fields;
  /** What is sent, if it isn't the draft. */
  body?: object;
  /**
   * With nothing typed and nothing new in the record, this turns the answer from "unchanged" to
   * "done".
   */
  isDue?: boolean;
} & Parameters<typeof decide>[0]["way"];

const record: Record = { name: "Alami", note: "", all: false, rights: ["a", "b", "c"] };
/**
 * Both fields make one decision: whoever ticked a right has to see that a colleague gave all
 * meanwhile.
 */
const groups = [["all", "rights"]] as const;

/**
 * The body defaults to the whole record, so only a case that passes an empty one has nothing to
 * send.
 */
function pressed({ typed = {}, lost, early, shown, read, body = record, isDue, ...way }: Case) {
  // Both sides are needed to tell whose change it is: the note was empty before and went out as
  // "Vu", so a record that now says "Vu" counts as changed by the request, and one that says
  // "Rappeler" as changed by a colleague.
  const sent = lost && { now: record, draft: { ...record, ...lost } };
  const asLost = typedIn(opened(record), { ...record, ...lost }, groups);
  // Matters to one case: the note goes from "Vu" to "Rappeler", the screen then shows "Vu" in the
  // record, and the user empties the field. That is sent, whereas emptying it before the screen
  // knew that "Vu" had arrived ends in "show".
  const before = typedIn(asLost, { ...asLost.draft, ...early }, groups);
  const inSight = followed(before, { ...record, ...shown }, { groups });
  const form = typedIn(inSight, { ...inSight.draft, ...typed }, groups);
  const again = followed(form, { ...record, ...shown, ...read }, { groups });
  return { again, does: decide({ shown: form, read: again, lost: sent, way, body, isDue }) };
}

const mine = { note: "Vu" };
const theirs = { note: "Rappeler" };

// Where leaves is null the whole record goes, which can't end in "done"; an object names the
// values that stay behind, so a note that is empty already does.
test.each<[string, Case, ReturnType<typeof decide>]>([
  ["the record is as it was", { typed: mine }, "send"],
  ["it has changed elsewhere", { typed: mine, read: { name: "Alaoui" } }, "send"],
  [
    "it has changed elsewhere, and what was typed goes no longer with that",
    { typed: mine, read: { name: "Alaoui" }, issues: { name: "Faux." } },
    "show",
  ],
  ["it holds something else where the user typed", { typed: mine, read: theirs }, "show"],
  ["both typed the same", { typed: mine, read: mine }, "done"],
  [
    "both typed the same, and the user something else besides",
    { typed: { ...mine, name: "Alaoui" }, read: mine },
    "send",
  ],
  ["only the case of a letter was typed", { typed: { name: "ALAMI" } }, "send"],

  ["nothing was typed", {}, "unchanged"],
  ["a mandate was to end today, and a colleague has ended it today", { isDue: true }, "done"],
  ["nothing was typed, and the record has changed", { read: theirs }, "show"],
  ["what was typed makes no difference", { typed: { note: " " }, body: {} }, "unchanged"],

  ["a lost request did not arrive", { lost: mine }, "send"],
  ["a lost request arrived", { lost: mine, read: mine }, "done"],
  ["a lost request arrived, as the screen knows", { lost: mine, shown: mine }, "done"],
  [
    "a lost request arrived, and the user typed on",
    { lost: mine, typed: { note: "Vu hier" }, read: mine },
    "send",
  ],
  [
    "a lost request arrived, and the user has put back what it changed",
    { lost: mine, typed: { note: "" }, read: mine },
    "show",
  ],
  [
    "the same, once the screen had known that it arrived",
    { lost: mine, early: theirs, shown: mine, typed: { note: "" } },
    "send",
  ],
  [
    "after a lost request a colleague changed something else, and took that back once the user was at it",
    { lost: mine, shown: { name: "Alaoui" }, typed: { name: "El Alami" }, read: { name: "Alami" } },
    "show",
  ],
  ["a lost request arrived, and a colleague went over it", { lost: mine, read: theirs }, "show"],
  ["the same, and the screen had known that it arrived", { lost: mine, shown: mine, read: theirs }, "show"],
  [
    "a colleague took back what the screen had known to have arrived",
    { lost: mine, shown: mine, read: { note: "" } },
    "show",
  ],

  ["two took away other rights", { typed: { rights: ["a", "b"] }, read: { rights: ["b", "c"] } }, "send"],
  ["two took away the same right", { typed: { rights: ["a", "b"] }, read: { rights: ["a", "b"] } }, "done"],
  [
    "one right was taken away, and a colleague gave all",
    { typed: { rights: ["a", "b"] }, read: { all: true } },
    "show",
  ],
  [
    "all were given, and a colleague took some away",
    { typed: { all: true }, read: { rights: ["a"] } },
    "show",
  ],
  ["the same, with something else typed", { typed: { all: true, ...mine }, read: { rights: ["a"] } }, "show"],
  [
    "a colleague gave a right back whose loss had arrived",
    { lost: { rights: ["a"] }, shown: { rights: ["a"] }, read: { rights: ["a", "b"] } },
    "show",
  ],

  ["all in sight is published as it was read", { sendsAll: true }, "send"],
  [
    "all in sight is published, and the record has changed",
    { sendsAll: true, typed: mine, read: { name: "Alaoui" } },
    "show",
  ],
  [
    "all in sight is published, and was saved by a lost request",
    { sendsAll: true, lost: mine, read: mine },
    "send",
  ],
  ["it is taken away as it was in sight", { leaves: null }, "send"],
  ["it is taken away, and has changed", { leaves: null, read: theirs }, "show"],
  [
    "a note is taken away that is gone already",
    { leaves: { note: "" }, shown: theirs, read: { note: "" } },
    "done",
  ],
  ["a note is taken away that has changed", { leaves: { note: "" }, shown: mine, read: theirs }, "show"],
])("%s", (_what, given, expected) => {
  expect(pressed(given).does).toBe(expected);
});

test("what a colleague has decided of the rights takes the place of what was ticked", () => {
  const given = { all: true, rights: ["a", "b", "c", "d"] };
  // Once a colleague changes all, the ticks are theirs as a whole: d comes in, and c comes back.
  expect(pressed({ typed: { rights: ["a", "b"] }, read: given }).again.draft).toMatchObject(given);
  expect(pressed({ typed: { all: true }, read: { rights: ["a"] } }).again.draft).toMatchObject({
    all: false,
    rights: ["a"],
  });
  // Only the ticks differ here, so both removals hold: c is gone by the user, a by the colleague.
  expect(pressed({ typed: { rights: ["a", "b"] }, read: { rights: ["b", "c"] } }).again.draft.rights).toEqual(
    ["b"],
  );
});
