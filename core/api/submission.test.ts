import { ApiError } from "./error";
import { answeredOnce, submissionKeys } from "./submission";

test("a form keeps its key as long as its body stays, and never takes an old one again", () => {
  const keyOf = submissionKeys();
  const [first, again, changed, back] = [{ a: 1 }, { a: 1 }, { a: 2 }, { a: 1 }].map(keyOf);
  expect(again).toBe(first);
  expect(new Set([first, changed, back, submissionKeys()({ a: 1 })]).size).toBe(4);
});

test("a refused write is new work, one that was turned away at the door is not", async () => {
  const once = answeredOnce();
  const keys: string[] = [];
  for (const status of [0, 401, 429, 409, 409])
    await once({}, async ({ idempotencyKey }) => {
      keys.push(idempotencyKey);
      throw new ApiError({ status, code: "REFUSED" });
    }).catch(() => undefined);
  expect(keys.map((key) => keys.indexOf(key))).toEqual([0, 0, 0, 0, 4]);
});

test("what another write undid since is done anew", async () => {
  const once = answeredOnce({ inARow: true });
  const keyOf = (attendance: string, isLost = false) =>
    once({ attendance }, async ({ idempotencyKey }) => {
      if (isLost) throw idempotencyKey;
      return idempotencyKey;
    }).catch((key) => key);
  const lost = await keyOf("PRESENT", true);
  expect(await keyOf("PRESENT", true)).toBe(lost);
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
  expect(new Set([lost, other, await keyOf({ language: "fr" })]).size).toBe(3);
});
