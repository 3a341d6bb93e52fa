/*
 * Checks when a write that is sent again keeps its idempotency key and when it takes a new one. No
 * server is involved: each test passes a sender that notes or returns the key it was given, or
 * fails with a chosen error. The keys are compared with one another, not with fixed values.
 */
import { ApiError, isRefused, isUnanswered, NETWORK_ERROR, UNEXPECTED } from "./error";
import { answeredOnce, oneWork, submissionKeys } from "./submission";

test("a form keeps its key as long as its body stays, and never takes an old one again", () => {
  const keyOf = submissionKeys();
  // Four separate objects: bodies are compared by their JSON text, so the second counts as the
  // first. The fourth has that text too, but comes after a change.
  const [first, again, changed, back] = [{ a: 1 }, { a: 1 }, { a: 2 }, { a: 1 }].map(keyOf);
  expect(again).toBe(first);
  expect(new Set([first, changed, back, submissionKeys()({ a: 1 })]).size).toBe(4);
});

const refusal = (status: number, code = "REFUSED") => new ApiError({ status, code });
const lost = refusal(0, NETWORK_ERROR);
/**
 * With this code a 504 counts as unanswered, so the key has to survive it.
 */
const gateway = refusal(504, UNEXPECTED);
const short = refusal(409, "CASH_SHORT");

// Each row lists the outcomes of the sends in order, then the key that each send used, numbered by
// first appearance. In "lost, then refused after all" the loss keeps key 0, and the 422 ends that
// work. The 409 then goes out with key 1 and, with no loss before it, is a plain refusal, so the
// last send has key 2.
test.each<[string, (ApiError | "done")[], number[]]>([
  ["answered: the next is new work", ["done", "done"], [0, 1]],
  ["refused: the next is new work", [refusal(409), refusal(422), "done"], [0, 1, 2]],
  ["turned away at the door: it was not read", [refusal(401), refusal(429), "done"], [0, 0, 0]],
  [
    "lost, then still at work on it, for as long as that takes",
    [lost, refusal(409), refusal(409), "done", "done"],
    [0, 0, 0, 0, 1],
  ],
  [
    "given up by a proxy, then still at work on it",
    [gateway, refusal(429), refusal(409), "done"],
    [0, 0, 0, 0],
  ],
  ["lost, then refused after all", [lost, refusal(422), refusal(409), "done"], [0, 0, 1, 2]],
  ["lost, then refused for what the caller can do something about", [lost, short, "done"], [0, 0, 1]],
])("a write that is %s", async (_what, outcomes, expected) => {
  const attempt = oneWork();
  const keys: string[] = [];
  for (const outcome of outcomes)
    await attempt(
      async (key) => {
        keys.push(key);
        if (outcome !== "done") throw outcome;
      },
      ({ code }) => code === "CASH_SHORT",
    ).catch(() => undefined);
  // Turns keys into numbers by first appearance: A, A, B becomes 0, 0, 1.
  const seen = [...new Set(keys)];
  expect(keys.map((key) => seen.indexOf(key))).toEqual(expected);
});

test("a conflict told of a lost write is no refusal, any other is", async () => {
  const attempt = oneWork();
  const told = async (error: ApiError) => {
    const thrown = await attempt(() => Promise.reject(error)).catch((each) => each);
    return [isUnanswered(thrown), isRefused(thrown)];
  };
  expect(await told(refusal(409))).toEqual([false, true]);
  expect(await told(lost)).toEqual([true, false]);
  // The same 409 as in the first check, but a loss came before it, so the attempt marks it as
  // still at work and both answers turn round.
  expect(await told(refusal(409))).toEqual([true, false]);
});

test("what another write undid since is done anew", async () => {
  const once = answeredOnce({ inARow: true });
  const keyOf = (attendance: string, isLost = false) =>
    once({ attendance }, async ({ idempotencyKey }) => {
      // Throwing the key lets the catch below return it in either case. A string is no ApiError
      // and so no refusal, which leaves the key in use.
      if (isLost) throw idempotencyKey;
      return idempotencyKey;
    }).catch((key) => key);
  const lost = await keyOf("PRESENT", true);
  expect(await keyOf("PRESENT", true)).toBe(lost);
  // In a row only the latest body is remembered, so this one pushes out the lost "PRESENT" and its
  // key.
  await keyOf("ABSENT");
  expect(await keyOf("PRESENT")).not.toBe(lost);
});

test("a write whose answer was lost keeps its key, also past another one; an answered one is new work", async () => {
  const once = answeredOnce();
  const keyOf = (body: object, isLost = false) =>
    once(body, async ({ idempotencyKey }) => {
      if (isLost) throw idempotencyKey;
      return idempotencyKey;
    }).catch((key) => key);
  const lost = await keyOf({ language: "fr" }, true);
  const other = await keyOf({ language: "ar" });
  expect(await keyOf({ language: "fr" })).toBe(lost);
  // The repeat above was answered, which ended that work. This last "fr" therefore brings a third
  // key, beside the lost one and the one for "ar".
  expect(new Set([lost, other, await keyOf({ language: "fr" })]).size).toBe(3);
});
