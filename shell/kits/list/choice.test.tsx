/*
 * Drives a choice by handing it one list after another, as a screen does on each render, and reads
 * the result through `useChosen`. What a list was asked and whether it is complete decide if a
 * missing row is dropped. The last test draws real rows, to see which of them render and that a
 * reset clears the ticks.
 */
import { act, fireEvent, render, renderHook, screen } from "@testing-library/react-native";
import { runResets } from "@/core/session/resets";
import { Row } from "@/ui";
import { type Choice, makeChoice, useChoice, useChosen, useTick } from "./choice";
import type { PagedRead } from "./paged";

type Cash = { kind: "PAYMENT" | "CONTRIBUTION"; id: string };
const cash = (id: string, kind: Cash["kind"] = "PAYMENT"): Cash => ({ id, kind });
const keyOf = ({ id, kind }: Cash) => kind + id;

/**
 * By default a whole list, read to its end, for the question "till"; a test overrides what it
 * needs.
 */
const read = (rows: Cash[], rest: Partial<PagedRead<Cash>> = {}): PagedRead<Cash> => ({
  rows,
  summary: undefined,
  count: rows.length,
  state: "ready",
  error: null,
  refreshing: false,
  loadingMore: false,
  moreFailed: false,
  hasMore: false,
  complete: true,
  asked: "till",
  loadMore: jest.fn(),
  // Ignores the limit, the filter and the signal it is given, so the choice itself has to apply
  // them.
  loadAll: async () => rows,
  refresh: async () => undefined,
  ...rest,
});

/**
 * The first two share the id "1" and differ by kind alone: their keys are PAYMENT1 and
 * CONTRIBUTION1.
 */
const [a, b, c] = [cash("1"), cash("1", "CONTRIBUTION"), cash("2")];

async function choose(list: PagedRead<Cash>, limit?: number, inAll?: (row: Cash) => boolean) {
  const choice = makeChoice({ keyOf, limit, always: true, inAll });
  choice.follow(list);
  const { result } = await renderHook(() => useChosen(choice));
  return { choice, chosen: result, readAgain: (next: PagedRead<Cash>) => act(() => choice.follow(next)) };
}

test("rows of two kinds with one id are two rows, given in the order of the list", async () => {
  const { choice, chosen } = await choose(read([a, b, c]));
  await act(() => choice.toggle(c));
  await act(() => choice.toggle(b));
  expect(chosen.current.rows).toEqual([b, c]);
});

test("a row that is gone leaves the choice; one that another view or an unread page may hold stays", async () => {
  const { choice, chosen, readAgain } = await choose(read([a, b, c]));
  await act(() => choice.set([a, b, c]));
  // The rows were chosen under "till", so their absence from "found" proves nothing.
  await readAgain(read([], { asked: "found" }));
  expect(chosen.current).toMatchObject({ rows: [a, b, c], all: false });
  // A list that starts anew knows its first page alone, and a row that has moved may be on none for a moment.
  for (const rows of [[a], [a, b], [a, b, b]]) {
    const unsure = read(rows, { complete: false, hasMore: true });
    await readAgain(unsure);
    expect(chosen.current.rows).toEqual([a, b, c]);
    // It reads on until that is known.
    expect(unsure.loadMore).toHaveBeenCalled();
  }
  // Not through a list of thousands.
  const long = read([a, c], { complete: false, hasMore: true, count: 2800 });
  // 2798 rows are still unread, too many to page through just to settle whether b is gone.
  await readAgain(long);
  expect(chosen.current.rows).toHaveLength(3);
  expect(long.loadMore).not.toHaveBeenCalled();
  // The same two rows as before, but now complete: that change alone lets `follow` go on and drop
  // b.
  await readAgain(read([a, c]));
  expect(chosen.current).toMatchObject({ rows: [a, c], all: true });
});

test("whoever looks for something else while all rows are read has chosen none of what is found", async () => {
  const { choice, chosen, readAgain } = await choose(read([a, b, c]));
  await act(async () => {
    const reading = choice.all();
    // Another question aborts the read before its rows arrive, so they are never set.
    choice.follow(read([b], { asked: "found" }));
    await reading;
  });
  await readAgain(read([a, b, c]));
  expect(chosen.current.rows).toEqual([]);
});

test("everything is chosen only while every row there is was read", async () => {
  const { choice, chosen, readAgain } = await choose(read([a, b], { complete: false, hasMore: true }));
  await act(() => choice.set([a, b]));
  expect(chosen.current.all).toBe(false);
  await readAgain(read([a, b]));
  expect(chosen.current.all).toBe(true);
  await readAgain(read([a, b, c]));
  expect(chosen.current.all).toBe(false);
});

test("what was dealt with is chosen by hand alone, and stays chosen beside all others", async () => {
  const { choice, chosen } = await choose(read([a, b, c]), undefined, ({ kind }) => kind === "PAYMENT");
  // The read returns b as well; it is filtered out because `inAll` refuses it and it isn't chosen
  // yet.
  await act(async () => choice.all());
  expect(chosen.current).toMatchObject({ rows: [a, c], all: true });
  await act(() => choice.set([b]));
  expect(chosen.current.all).toBe(false);
  // Now b is already chosen, which carries it through the same filter.
  await act(async () => choice.all());
  expect(chosen.current).toMatchObject({ rows: [a, b, c], all: true });
});

test("more than the server takes at once is too many", async () => {
  const { choice, chosen } = await choose(read([a, b, c]), 2);
  await act(() => choice.set([a, b]));
  expect(chosen.current.tooMany).toBe(false);
  // The limit doesn't stop a toggle: three rows are chosen against a limit of two, and only the
  // flag tells.
  await act(() => choice.toggle(c));
  expect(chosen.current.tooMany).toBe(true);
});

const list = read([a, b]);
const drawn: string[] = [];

function Line({ choice, row }: { choice: Choice<Cash>; row: Cash }) {
  drawn.push(keyOf(row));
  // The tick is spread last, so its `onPress` replaces the row's own.
  return <Row title={keyOf(row)} onPress={jest.fn()} {...useTick(choice, row)} />;
}

function Till() {
  const choice = useChoice(list, { keyOf, always: true });
  return list.rows.map((row) => <Line key={keyOf(row)} choice={choice} row={row} />);
}

test("a press draws its own row alone, and the choice ends with the session", async () => {
  await render(<Till />);
  const tick = () => screen.getByRole("checkbox", { name: "PAYMENT1" });
  drawn.length = 0;
  await fireEvent.press(tick());
  expect(tick()).toBeChecked();
  // Each row subscribes to its own tick, and only this one went from false to true; `Till` reads
  // no state of the choice.
  expect(drawn).toEqual(["PAYMENT1"]);
  // With `always` set, the reset empties the choice but choosing goes on, so the checkbox is still
  // there, unticked.
  await act(runResets);
  expect(tick()).not.toBeChecked();
});
