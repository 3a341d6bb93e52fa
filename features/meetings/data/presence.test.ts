/*
 * Tests that noting attendance patches the cached line lists and their counts without a request,
 * and that a delivery's note is sent only in the right shape. The first test fills a query cache
 * by hand, calls `showNoted` and reads the cache back; the second feeds `deliveryBody` pairs of
 * new and former notes.
 */
import { QueryClient } from "@tanstack/react-query";
import { keys } from "@/core/api/keys";
import { deliveryBody } from "./delivery";
import type { AssemblyLine, Attendance } from "./lines";
import { attendanceBody, showNoted } from "./presence";

const line = (id: string, attendance: Attendance | null): AssemblyLine => ({
  id,
  unit: { reference: id },
  owner_name: "",
  given_how: null,
  given_on: null,
  given_note: "",
  invitation: null,
  attendance,
  represented_by: null,
  proxy_scan_count: 0,
  debt_shown: null,
});

test("what was noted stands in every list at once, and its counts follow", () => {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  // A1 has no attendance yet but is counted as absent, which is why `counts` starts with two
  // absent.
  const [first, second, third] = [line("A1", null), line("A2", "PRESENT"), line("A3", "ABSENT")];
  const counts = { count: 3, given: 0, not_given: 3, present: 1, represented: 0, absent: 2 };
  const pages = [
    { results: [first, second], summary: counts },
    { results: [third], summary: counts },
  ];
  client.setQueryData(keys.assembly.lines("1", {}, ""), { pages, pageParams: [1, 2] });
  // Assembly "2" holds the very same page objects, so a write that changed them in place would
  // show up here too.
  client.setQueryData(keys.assembly.lines("2", {}, ""), { pages, pageParams: [1, 2] });
  // Several were just named, for their invitations: that is no list.
  client.setQueryData(keys.assembly.line("1", ["A1", "A3"]), [first, third]);

  showNoted(client, "1", [first, second], attendanceBody("REPRESENTED", " Salma "));

  // Worked through: A1 leaves absent (2 to 1), A2 leaves present (1 to 0), and both join
  // represented (0 to 2).
  const summary = { ...counts, present: 0, represented: 2, absent: 1 };
  expect(client.getQueryData(keys.assembly.lines("1", {}, ""))).toMatchObject({
    pages: [
      { summary, results: [{ represented_by: "Salma" }, { attendance: "REPRESENTED" }] },
      { summary, results: [third] },
    ],
  });
  expect(client.getQueryData(keys.assembly.lines("2", {}, ""))).toMatchObject({ pages });
  client.clear();
});

// An untouched empty note is left undefined, a cleared one goes out as an empty string so that the
// old text is replaced, and a changed one is trimmed.
test.each([
  ["", "", undefined],
  ["", "RR 123", ""],
  [" RR 124 ", "RR 123", "RR 124"],
])("the note %j after %j is sent as %j", (note, before, sent) => {
  expect(deliveryBody({ how: "POST", on: "2026-01-02", note }, before).given_note).toBe(sent);
});
