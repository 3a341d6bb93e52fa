/*
 * Plays a user and a colleague at work on the same record, the one through change, the other
 * through rerender with a new start. Beside the draft that comes of it, the tests ask unseen which
 * typed fields hold something in the record that the user doesn't know of; keep and look are the
 * two calls that settle this. The last tests merge lists of rows with followList, without a hook.
 */
import { act, renderHook } from "@testing-library/react-native";
import { unseen } from "./decision";
import { changesOf, followList, useDraft } from "./draft";

test("a form follows what it starts from until something is typed", async () => {
  const { result, rerender } = await renderHook(useDraft<{ day: string; note: string }>, {
    initialProps: { day: "2025-03-10", note: "" },
  });
  await rerender({ day: "2025-03-11", note: "" });
  expect(result.current).toMatchObject({ draft: { day: "2025-03-11" }, dirty: false });

  await act(async () => result.current.change({ note: "Vu" }));
  // The typed note holds the day back too: without edits the form no longer follows in any field.
  await rerender({ day: "2025-03-12", note: "" });
  expect(result.current).toMatchObject({ draft: { day: "2025-03-11", note: "Vu" }, dirty: true });
});

test("an edit form follows its record in every field that nobody touched", async () => {
  const record = { name: "Alami", phone: "0612", note: "" };
  const { result, rerender } = await renderHook((start: typeof record) => useDraft(start, { edits: true }), {
    initialProps: record,
  });
  await act(async () => result.current.change({ name: "El Alami" }));
  await rerender({ ...record, phone: "0699", note: "Rappeler" });
  const { draft, now } = result.current;
  expect(draft).toEqual({ name: "El Alami", phone: "0699", note: "Rappeler" });
  expect(changesOf(now, draft)).toEqual({ name: "El Alami" });
});

test.each([
  [
    "the amount was typed, and a colleague pays by the year now",
    { amount: "1900" },
    { amount: "1900", period: "MONTH" },
  ],
  ["nothing of it was touched", { note: "Vu" }, { amount: "21600", period: "YEAR", note: "Vu" }],
])("what belongs together is the user's or the record's: %s", async (_case, typed, expected) => {
  const record = { amount: "1800", period: "MONTH", note: "" };
  const { result, rerender } = await renderHook(
    (start: typeof record) => useDraft(start, { edits: true, groups: [["amount", "period"]] }),
    { initialProps: record },
  );
  await act(async () => result.current.change(typed));
  // Taken field by field, this would leave 1900 by the year; so typing the amount holds the month
  // as well, and both then count as unseen.
  await rerender({ ...record, amount: "21600", period: "YEAR" });
  expect(result.current.draft).toMatchObject(expected);
  const isMet = "amount" in typed;
  expect(unseen(result.current)).toEqual(isMet ? ["amount", "period"] : []);
  await act(async () => result.current.look());
  expect(unseen(result.current)).toEqual([]);
});

test("whoever types past what a colleague has put there has not seen it", async () => {
  const { result, rerender } = await renderHook(
    (start: { day: string }) => useDraft(start, { edits: true }),
    {
      initialProps: { day: "5" },
    },
  );
  await act(async () => result.current.change({ day: "" }));
  await rerender({ day: "1" });
  // Typed key by key, with a render after each: on its way to "15" the draft says "1" like the
  // record, which must not pass for agreement.
  for (const day of ["1", "15"]) await act(async () => result.current.change({ day }));
  expect(unseen(result.current)).toEqual(["day"]);
});

test("an edit form follows its record tick by tick where a field holds several", async () => {
  const { result, rerender } = await renderHook(
    (rights: readonly string[]) => useDraft({ rights }, { edits: true }),
    { initialProps: ["a", "c", "d"] },
  );
  await act(async () => result.current.change({ rights: ["a", "b", "d"] }));
  // Here a goes and e comes by the colleague, while the user's own ticks hold: b stays in and c
  // stays out.
  await rerender(["c", "d", "e"]);
  expect(result.current).toMatchObject({ draft: { rights: ["b", "d", "e"] }, dirty: true });
  // The record has come to hold both edits of the user, b in and c out, so nothing differs any
  // more.
  await rerender(["b", "d"]);
  expect(result.current).toMatchObject({ draft: { rights: ["b", "d"] }, dirty: false });
});

test("what was saved is no change any more, what was typed meanwhile is", async () => {
  // Each render passes a new object that says the same, so a start must count as changed by what
  // it holds, not by identity.
  const { result } = await renderHook(() => useDraft({ day: "", note: "" }));
  await act(async () => result.current.change({ note: "Vu" }));
  const saved = result.current.draft;
  await act(async () => result.current.keep(saved));
  expect(result.current).toMatchObject({ draft: { note: "Vu" }, dirty: false });
  await act(async () => result.current.change({ day: "2025-03-10" }));
  expect(result.current.dirty).toBe(true);
});

test("what a colleague changed while a form was saved that stays open is not taken for the user's", async () => {
  const record = { day: "5", note: "" };
  const { result, rerender } = await renderHook((start: typeof record) => useDraft(start, { edits: true }), {
    initialProps: record,
  });
  await act(async () => result.current.change({ note: "Vu" }));
  const sent = result.current.draft;
  // Comes between sending and keep: what was sent still says day 5, which must neither win over 10
  // nor count as typed.
  await rerender({ ...record, day: "10" });
  await act(async () => result.current.keep(sent));
  expect(result.current).toMatchObject({ draft: { day: "10", note: "Vu" }, dirty: false });
});

test("what the server writes otherwise than the user did is nobody else's", async () => {
  const record = { amount: "400,00", name: "Alami" };
  const { result, rerender } = await renderHook((start: typeof record) => useDraft(start, { edits: true }), {
    initialProps: record,
  });
  await act(async () => result.current.change({ amount: "500", name: "El  Alami " }));
  await act(async () => result.current.keep(result.current.draft));
  await act(async () => result.current.change({ amount: "600", name: "Alaoui" }));
  // These are the saved values in the server's writing: 500 became "500,00", and the spare spaces
  // are gone. They count as the user's own, though the form has moved on to 600.
  await rerender({ amount: "500,00", name: "El Alami" });
  expect(unseen(result.current)).toEqual([]);
});

test.each([
  ["a row was added by each", "a", "a mine", "a theirs", "a mine theirs"],
  ["both added the same, or a lost answer had saved it", "a", "a new", "a new", "a new"],
  ["one was taken away by each", "a b c", "b c", "a c", "c"],
  ["one of two that say the same was taken away", "a a b", "a b", "b a a", "a b"],
])("a list that two people edit keeps what each did: %s", (_case, opened, now, start, expected) => {
  // The table gives the opened rows first, followList takes the rows in hand first. In the third
  // case the user dropped a and the other b, which leaves c; in the last, only one of two equal
  // rows goes.
  const rows = followList(now.split(" "), opened.split(" "), start.split(" "));
  expect(rows.join(" ")).toBe(expected);
});

test("rows are known by what they say, and take the ids that the server gives them", () => {
  const row = (id: number, says: string) => ({ id, says });
  // Compared with their ids, 1 and 7 would be two rows. By what they say they are one, which takes
  // the id 7, while the row that was added keeps its 0.
  const rows = followList([row(1, "a"), row(0, "mine")], [row(1, "a")], [row(7, "a")], ({ says }) => says);
  expect(rows).toEqual([row(7, "a"), row(0, "mine")]);
});
