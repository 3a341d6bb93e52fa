import { answeredOnce, submissionKeys } from "./submission";

test("a form keeps its key as long as its body stays, and never takes an old one again", () => {
  const keyOf = submissionKeys();
  const [first, again, changed, back] = [{ a: 1 }, { a: 1 }, { a: 2 }, { a: 1 }].map(keyOf);
  expect(again).toBe(first);
  expect(new Set([first, changed, back, submissionKeys()({ a: 1 })]).size).toBe(4);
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
