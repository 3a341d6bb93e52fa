/*
 * Tests how owners and staff are merged into rows, how a row names both sides of a person, and how
 * the draft of a mandate is checked and turned into a request body.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import {
  type BoardCandidate,
  boardBody,
  boardIssues,
  emptyBoardDraft,
  mergeCandidates,
  whoOfRow,
} from "./mandates";

const candidate = (id: string, match: string | null = null): BoardCandidate => ({
  id,
  name: `Name of ${id}`,
  match_id: match,
  match_name: null,
  seated: false,
  avatar_key: null,
});

test("an owner who is on the staff is one candidate; a second member of staff with the same match stands alone", () => {
  const owners = [candidate("O1", "S1"), candidate("O2")];
  // S1 joins O1 through the owner's match, S2 joins O2 through its own. S4 names O1 too, but that
  // staff side is taken by then, so it gets a row after S3.
  const staff = [candidate("S1"), candidate("S3"), candidate("S2", "O2"), candidate("S4", "O1")];
  const rows = mergeCandidates(owners, staff).map(({ owner, staff }) => [owner?.id, staff?.id]);
  expect(rows).toEqual([
    ["O1", "S1"],
    ["O2", "S2"],
    [undefined, "S3"],
    [undefined, "S4"],
  ]);
});

test("who was matched is named on both sides, also when only one was listed", () => {
  // With match_name null, the staff side borrows the owner's name beside the id S9.
  const [row] = mergeCandidates([candidate("O1", "S9")], []);
  expect(row && whoOfRow(row)).toEqual({
    owner: { id: "O1", name: "Name of O1" },
    staff: { id: "S9", name: "Name of O1" },
  });
});

test("a mandate needs a person, a position and days in their order", () => {
  const draft = emptyBoardDraft("2026-03-01");
  expect(wrongFields(boardIssues(draft, String, String))).toEqual(["owner", "positionId"]);
  const whole = { ...draft, owner: { id: "O1", name: "Amina" }, positionId: "P1", note: "  " };
  expect(wrongFields(boardIssues({ ...whole, endedOn: "2026-03-01" }, String, String))).toEqual([]);
  expect(wrongFields(boardIssues({ ...whole, endedOn: "2026-02-28" }, String, String))).toEqual(["endedOn"]);
  const body = {
    position_id: "P1",
    started_on: "2026-03-01",
    ended_on: null,
    note: "",
    owner_id: "O1",
    staff_id: null,
  };
  // toEqual passes over undefined keys, so same_person_confirmed need not stand in the body
  // without the confirmation.
  expect(boardBody(whole, false)).toEqual(body);
  expect(boardBody(whole, true)).toEqual({ ...body, same_person_confirmed: true });
});
