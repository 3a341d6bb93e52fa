/*
 * Renders useDraft by itself and plays the two sides that move a form: rerender stands for a start
 * that was read anew, change for what the user types. Without edits, the first thing typed stops
 * the whole form from following; with edits, the untouched fields go on following. Each change is
 * awaited in act, and result.current is read afresh after it.
 */
import { act, renderHook } from "@testing-library/react-native";
import { changesOf, useDraft } from "./draft";

test("a form follows what it starts from until something is typed", async () => {
  const { result, rerender } = await renderHook(useDraft<{ day: string; note: string }>, {
    initialProps: { day: "2025-03-10", note: "" },
  });
  await rerender({ day: "2025-03-11", note: "" });
  expect(result.current).toMatchObject({ draft: { day: "2025-03-11" }, dirty: false });

  await act(async () => result.current.change({ note: "Vu" }));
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
  const { draft, opened } = result.current;
  expect(draft).toEqual({ name: "El Alami", phone: "0699", note: "Rappeler" });
  // Phone and note moved in the record and the draft alike, so only the name may go into the body
  // of the edit.
  expect(changesOf(opened, draft)).toEqual({ name: "El Alami" });
});

test("an edit form follows its record tick by tick where a field holds several", async () => {
  const { result, rerender } = await renderHook(
    (rights: readonly string[]) => useDraft({ rights }, { edits: true }),
    { initialProps: ["a", "c", "d"] },
  );
  await act(async () => result.current.change({ rights: ["a", "b", "d"] }));
  // The user added b and took c away, the colleague took a away and added e: all of that holds,
  // which leaves b, d and e.
  await rerender(["c", "d", "e"]);
  expect(result.current).toMatchObject({ draft: { rights: ["b", "d", "e"] }, dirty: true });
  await rerender(["b", "d"]);
  expect(result.current).toMatchObject({ draft: { rights: ["b", "d"] }, dirty: false });
});

test("what was saved is no change any more, what was typed meanwhile is", async () => {
  const { result } = await renderHook(() => useDraft({ day: "", note: "" }));
  await act(async () => result.current.change({ note: "Vu" }));
  const saved = result.current.draft;
  await act(async () => result.current.keep(saved));
  // The start still says an empty note; the saved draft must not fall back to it.
  expect(result.current).toMatchObject({ draft: { note: "Vu" }, dirty: false });
  await act(async () => result.current.change({ day: "2025-03-10" }));
  expect(result.current.dirty).toBe(true);
});
