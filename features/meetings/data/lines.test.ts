/*
 * Tests that a handover dated before the day its invitation was produced counts as holding an
 * older one, and that noting a delivery corrects the cached list of such owners. The cache cases
 * share one client and one key, so the client is emptied after each.
 */
import { QueryClient } from "@tanstack/react-query";
import { keys } from "@/core/api/keys";
import { followDelivery, holdsOlder } from "./lines";

const invitation = { paper_id: "p1", produced_at: "2026-12-21T12:00:00Z", language: "fr" } as const;

test.each([
  ["after it was made", "2026-12-23", false],
  ["on the day on which it was made", "2026-12-21", false],
  ["before the one that counts now was made", "2026-12-20", true],
])("an invitation handed over %s", (_, given_on, older) => {
  expect(holdsOlder({ given_how: "BY_HAND", given_on, invitation })).toBe(older);
});

describe("the owners with an older invitation", () => {
  const client = new QueryClient();
  const key = keys.assembly.older("a1", invitation.produced_at);
  afterEach(() => client.clear());

  test("lose one that was noted while they were read", async () => {
    // The answer is held back until the delivery is noted, so l1 still arrives in it and has to be
    // taken out afterwards.
    const answer = Promise.withResolvers<string[]>();
    const read = client.fetchQuery({ queryKey: key, queryFn: () => answer.promise });
    followDelivery(client, "a1", ["l1"], "2026-12-22");
    answer.resolve(["l1", "l2"]);
    await read;
    expect(client.getQueryData(key)).toEqual(["l2"]);
  });

  test("are read once more when one went meanwhile, which moves others out of sight", async () => {
    const read = client.fetchQuery({ queryKey: key, queryFn: async () => ["l2"] });
    followDelivery(client, "a1", ["l1"], null);
    await read;
    expect(client.getQueryState(key)?.isInvalidated).toBe(true);
  });

  test("are read again in time for what colleagues have noted, however much is noted here", () => {
    // The time of 1 must outlast the removal of l1: a fresh one would make the list look newly
    // read.
    client.setQueryData(key, ["l1", "l2"], { updatedAt: 1 });
    followDelivery(client, "a1", ["l1"], "2026-12-22");
    expect(client.getQueryState(key)).toMatchObject({ data: ["l2"], dataUpdatedAt: 1 });
  });
});
