/*
 * Runs `usePages` in a real query client against a mocked `read`, and checks which rows, states
 * and page requests come out as pages arrive, fail or shift. `open` serves pages that a test may
 * change in place between reads; `openLong` builds on it with one row a page and totals that agree
 * with the rows. Several later tests read the whole list, change the server's rows, then refresh,
 * ask about one row or leave. A page is held back or failed where a test has to act halfway
 * through a read.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { ApiError } from "@/core/api";
import { keys } from "@/core/api/keys";
import { member } from "@/core/guards";
import { refreshSetup } from "../../refresh";
import { rowAgain } from "../again";
import { usePages } from "./paged";

type Unit = { name: string; owes: boolean };

/** A server with one list per page: a page that is missing fails. */
async function open(pages: (Unit[] | null)[], keep?: (unit: Unit) => boolean) {
  const read = jest.fn(async ({ page }: { page: number }) => {
    const results = pages[page - 1];
    if (!results) throw new Error("unreachable");
    // `count` is 9 whatever the pages hold, so a list served here is complete only with nine rows.
    // `summary` carries the page number, which shows what page the hook took it from.
    return { results, count: 9, page, total_pages: pages.length, summary: { total: page } };
  });
  // Without retries a failed read shows at once, and without garbage collection the cache outlives
  // the unmounted hook.
  const client = new QueryClient({
    defaultOptions: { queries: { retry: false, gcTime: Number.POSITIVE_INFINITY } },
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const shown: string[] = [];
  const list = await renderHook(
    () => {
      const now = usePages<Unit, { total: number }>(keys.units.of(), read, { keep });
      // Each render is noted, since a state that lasts for one render could be gone before
      // `waitFor` looks.
      shown.push(`${now.state} ${now.rows.length}`);
      return now;
    },
    { wrapper },
  );
  return { read, pages, shown, client, list: list.result, leave: list.unmount };
}

const paid = (name: string): Unit => ({ name, owes: false });
const owing = (name: string): Unit => ({ name, owes: true });
const owes = (unit: Unit) => unit.owes;

test("pages are read one after the other, and no further than the last", async () => {
  const { list, read } = await open([[paid("A")], [paid("B")]]);
  await waitFor(() => expect(list.current.state).toBe("ready"));
  expect(list.current).toMatchObject({ rows: [paid("A")], count: 9, summary: { total: 1 } });
  await act(async () => list.current.loadMore());
  await waitFor(() => expect(list.current.rows).toEqual([paid("A"), paid("B")]));
  await act(async () => list.current.loadMore());
  expect(read).toHaveBeenCalledTimes(2);
});

test("while the kept rows are none and there are more pages, it reads on instead of saying that there is none", async () => {
  // Pages 1 and 2 keep no row, so the hook's effect asks for the next each time; page 3 keeps C
  // and ends that. D's page is not asked for, hence three reads.
  const { list, read, shown } = await open([[paid("A")], [paid("B")], [owing("C")], [owing("D")]], owes);
  await waitFor(() => expect(list.current.rows).toEqual([owing("C")]));
  expect(list.current.state).toBe("ready");
  expect(shown).not.toContain("ready 0");
  expect(read).toHaveBeenCalledTimes(3);
});

test("there is none only once every page was read", async () => {
  const { list, read } = await open([[paid("A")], [paid("B")]], owes);
  await waitFor(() => expect(list.current.state).toBe("ready"));
  expect(list.current.rows).toEqual([]);
  expect(read).toHaveBeenCalledTimes(2);
});

test("a first page that fails is a failure, and can be read again", async () => {
  const { list, pages } = await open([null]);
  await waitFor(() => expect(list.current.state).toBe("failed"));
  pages[0] = [paid("A")];
  await act(() => list.current.refresh());
  await waitFor(() => expect(list.current).toMatchObject({ state: "ready", rows: [paid("A")] }));
});

test("a later page that fails leaves the rows, and can be asked for again", async () => {
  const { list, pages } = await open([[paid("A")], null]);
  await waitFor(() => expect(list.current.state).toBe("ready"));
  await act(async () => list.current.loadMore());
  await waitFor(() => expect(list.current.error).toBeTruthy());
  expect(list.current).toMatchObject({ state: "ready", rows: [paid("A")] });
  pages[1] = [paid("B")];
  await act(async () => list.current.loadMore());
  await waitFor(() => expect(list.current.rows).toHaveLength(2));
});

test("that there was none is not said any more once it can't be read again", async () => {
  const { list, pages } = await open([[]]);
  await waitFor(() => expect(list.current.state).toBe("ready"));
  // `pages[0]` is now undefined, so the refresh fails. The old answer is still cached but holds no
  // rows, so the error outweighs it.
  pages.pop();
  await act(() => list.current.refresh());
  await waitFor(() => expect(list.current.state).toBe("failed"));
  pages.push([paid("A")]);
  await act(() => list.current.refresh());
  await waitFor(() => expect(list.current).toMatchObject({ state: "ready", rows: [paid("A")] }));
});

test("rows that the account may no longer see go, and the list says why", async () => {
  const { list, read } = await open([[paid("A")]]);
  await waitFor(() => expect(list.current.state).toBe("ready"));
  const refusal = new ApiError({ status: 403, code: "PERMISSION_DENIED" });
  // Unlike the "unreachable" error of other tests, which leaves the rows standing, a 403 takes the
  // cached rows and summary away.
  read.mockRejectedValue(refusal);
  await act(() => list.current.refresh());
  await waitFor(() => expect(list.current.state).toBe("failed"));
  expect(list.current).toMatchObject({ rows: [], summary: undefined, error: refusal });
});

test("a failure while reading on is told, not taken for emptiness", async () => {
  // Page 1 keeps no row and page 2 fails, which has to end the reading on; otherwise the state
  // would stay "loading".
  const { list } = await open([[paid("A")], null], owes);
  await waitFor(() => expect(list.current.state).toBe("failed"));
});

test("the end reached while the list is read again is not forgotten", async () => {
  const { list } = await open([[paid("A")], [paid("B")]]);
  await waitFor(() => expect(list.current.state).toBe("ready"));
  await act(async () => {
    // Not awaited, so that the end can be reached while this read is under way. `loadMore` then
    // remembers the length of one page, and the effect fetches page 2 once nothing is being read.
    void list.current.refresh();
  });
  await act(async () => list.current.loadMore());
  await waitFor(() => expect(list.current.rows).toEqual([paid("A"), paid("B")]));
});

test("after a next page that failed nothing is asked by itself, and the list says so", async () => {
  const { list, read } = await open([[paid("A")], null]);
  await waitFor(() => expect(list.current.state).toBe("ready"));
  await act(async () => list.current.loadMore());
  await waitFor(() => expect(list.current.moreFailed).toBe(true));
  expect(list.current.loadingMore).toBe(false);
  expect(read).toHaveBeenCalledTimes(2);
});

test("a list that can't be read again is asked once more at its end, says so, and goes on after a press", async () => {
  const { list, pages, read } = await open([[paid("A")], [paid("B")]]);
  await waitFor(() => expect(list.current.state).toBe("ready"));
  pages.fill(null);
  await act(() => list.current.refresh());
  await waitFor(() => expect(list.current.error).toBeTruthy());
  // After a failed refresh `loadMore` reads the known page again rather than page 2; that fails
  // too and is the third read. The end stays remembered, so the press after the repair reads page
  // 1 and then goes on to B by itself.
  await act(async () => list.current.loadMore());
  await waitFor(() => expect(list.current).toMatchObject({ moreFailed: true, loadingMore: false }));
  expect(read).toHaveBeenCalledTimes(3);
  pages.splice(0, 2, [paid("A")], [paid("B")]);
  await act(async () => list.current.loadMore());
  await waitFor(() => expect(list.current.rows).toEqual([paid("A"), paid("B")]));
  expect(list.current.moreFailed).toBe(false);
});

test("all rows are those of one moment, also when one left while they were read", async () => {
  const { list, pages, read } = await open([[paid("A")], [paid("B")], [paid("C")]]);
  await waitFor(() => expect(list.current.state).toBe("ready"));
  const count = (of: number) =>
    read.mockImplementation(async ({ page }) => ({
      results: pages[page - 1] ?? [],
      count: of,
      page,
      total_pages: of,
      summary: { total: page },
    }));
  // A is gone: B has moved to the page that was read already.
  pages.shift();
  // The page read first holds A and a count of 9. Page 2 now gives C, so A and C would stand
  // together without B. The counts don't fit, so `loadAll` reads both pages again and gets B and
  // C.
  count(2);
  let all: Unit[] = [];
  await act(async () => {
    all = await list.current.loadAll();
  });
  expect(all).toEqual([paid("B"), paid("C")]);
  await waitFor(() => expect(list.current.complete).toBe(true));
});

/** A list of one row a page, as the server cuts it when a page is asked for. */
async function openLong(names: string) {
  const units = [...names].map(paid);
  const opened = await open([]);
  const { list, read } = opened;
  // `units` is cut anew at each call, so once the first of ABC is gone, page 1 holds B and page 2
  // holds C.
  const answer = async ({ page }: { page: number }) => ({
    results: units.slice(page - 1, page),
    count: units.length,
    page,
    total_pages: units.length,
    summary: { total: units.length },
  });
  read.mockImplementation(answer);
  await act(() => list.current.refresh());
  await waitFor(() => expect(list.current.hasMore).toBe(true));
  // Forgets the calls made while opening but keeps `answer`. Page 1 is known by now, so reading on
  // starts at page 2.
  read.mockClear();
  return {
    ...opened,
    units,
    answer,
    asked: () => read.mock.calls.map(([{ page }]) => page),
    shownNames: () => list.current.rows.map(({ name }) => name).join(""),
  };
}

const later = () => new Promise((done) => setTimeout(done, 50));

describe("a list that was scrolled far is read again", () => {
  const scrolled = async () => {
    const opened = await openLong("ABCDEFGH");
    await act(() => opened.list.current.loadAll());
    await waitFor(() => expect(opened.shownNames()).toBe("ABCDEFGH"));
    const { inSight, rows } = opened.list.current;
    // No list is drawn here, so the test itself says that F, on page 6, is in sight.
    if (inSight)
      inSight.current = { rows: () => rows.slice(5, 6), keyOf: (row) => String(member(row, "name")) };
    opened.read.mockClear();
    return opened;
  };

  test("after a write: first what is in sight, and a write doesn't wait for more", async () => {
    const { list, read, units, answer, client, leave } = await scrolled();
    units[5] = owing("F");
    // Page 2 never answers, so the write could not finish if it waited for the whole list. F, on
    // page 6, has to be new all the same.
    const held = new Promise<never>(() => undefined);
    read.mockImplementation((asked) => (asked.page === 2 ? held : answer(asked)));
    await act(() => refreshSetup(client));
    await waitFor(() => expect(list.current.rows[5]).toEqual(owing("F")));
    expect(list.current.rows).toHaveLength(8);
    // Whoever leaves before all was read finds none of the old rows when they come back.
    await leave();
    // Idle, so the read held at page 2 was given up; still invalidated, so the cached rows count
    // as stale.
    expect(client.getQueryState(keys.units.of())).toMatchObject({ fetchStatus: "idle", isInvalidated: true });
  });

  test.each([
    ["one that left", (units: Unit[]) => units.splice(2, 1), "ABDEFGH"],
    ["one that came", (units: Unit[]) => units.unshift(paid("X")), "XABCDEFGH"],
  ])(
    "%s moves others between pages, and none of them is missed while the line is gone",
    async (...[, change, all]) => {
      const { list, read, units, answer, client, shownNames } = await scrolled();
      change(units);
      read.mockImplementation(async (asked) => {
        if (asked.page === 2) throw new Error("unreachable");
        return answer(asked);
      });
      await act(() => refreshSetup(client));
      await waitFor(() => expect(list.current.error).toBeTruthy());
      // Old or doubled names may stand among these for now; what counts is that no current row is
      // absent.
      expect([...shownNames()]).toEqual(expect.arrayContaining([...all]));
      expect(list.current.complete).toBe(false);
      read.mockImplementation(answer);
      await act(() => list.current.refresh());
      // Eight pages were known, so at most eight are read again: of the nine names in XABCDEFGH
      // the last, H, is left for the next page. With C gone there are only seven.
      await waitFor(() => expect(shownNames()).toBe(all.slice(0, 8)));
    },
  );

  test("before a question names one of its rows, which isn't asked about something that can't be read", async () => {
    const { read, units, client, list } = await scrolled();
    const again = rowAgain(client, list.current.rows[5] ?? {});
    // Only the next read fails, and the question rejects instead of answering. After that it gives
    // true while F is unchanged, and false once the server's F differs.
    read.mockRejectedValueOnce(new Error("unreachable"));
    await act(() => expect(again()).rejects.toThrow("unreachable"));
    await act(async () => expect(await again()).toBe(true));
    units[5] = owing("F");
    await act(async () => expect(await again()).toBe(false));
  });

  test("before its next page, when it could not be read again", async () => {
    const { list, read, units, answer, shownNames } = await openLong("ABC");
    read.mockRejectedValueOnce(new Error("unreachable"));
    await act(() => list.current.refresh());
    await waitFor(() => expect(list.current.error).toBeTruthy());
    units.shift();
    read.mockImplementation(answer);
    // Page 1 still shows A, but the server now has B there and C on page 2. Reading page 2
    // straight away would give AC and lose B, so page 1 is read again first.
    await act(async () => list.current.loadMore());
    await waitFor(() => expect(shownNames()).toBe("BC"));
  });

  test("but not to its end once nobody sees it", async () => {
    const { list, read, answer, leave, asked } = await scrolled();
    const held: { goOn?: () => void } = {};
    read.mockImplementation(async (page) => {
      if (page.page === 2) await new Promise<void>((done) => (held.goOn = done));
      return answer(page);
    });
    await act(async () => void list.current.refresh());
    // While page 2 is held, the three pages after it are already asked for; page 6 is not.
    await waitFor(() => expect(asked()).toEqual([1, 2, 3, 4, 5]));
    await leave();
    held.goOn?.();
    await later();
    expect(asked()).toEqual([1, 2, 3, 4, 5]);
  });
});

test("whoever leaves a list while it is read for a question is still told what a colleague has changed in it", async () => {
  const { list, client, units, read, answer, leave, shownNames } = await openLong("ABC");
  await act(() => list.current.loadAll());
  await waitFor(() => expect(shownNames()).toBe("ABC"));
  const again = rowAgain(client, list.current.rows[2] ?? {});
  units[2] = owing("C");
  read.mockImplementation(async (asked) => {
    // Slow enough that the hook is unmounted while `again` is still reading. The answer must come
    // from that read, not from the old row.
    if (asked.page === 2) await later();
    return answer(asked);
  });
  const isSame = again();
  await leave();
  expect(await isSame).toBe(false);
});

test("all rows are read several pages at once, and no further than somebody waits for them", async () => {
  const { list, read, answer, asked, leave } = await openLong("ABCDEFGHIJKL");
  const held: { goOn?: () => void } = {};
  read.mockImplementation(async (page) => {
    if (page.page === 5) await new Promise<void>((done) => (held.goOn = done));
    return answer(page);
  });
  const stop = new AbortController();
  await act(async () => void list.current.loadAll(undefined, undefined, stop.signal));
  // Page 5 is held with 6 to 8 asked for ahead, which makes seven of the eleven pages left. After
  // the abort, 9 to 12 must not follow.
  await waitFor(() => expect(asked()).toEqual([2, 3, 4, 5, 6, 7, 8]));
  stop.abort();
  await leave();
  held.goOn?.();
  await later();
  expect(asked()).toHaveLength(7);
});
