import { submissionKeys } from "./submission";

test("a form keeps its key as long as its body stays, and never takes an old one again", () => {
  const keyOf = submissionKeys();
  const [first, again, changed, back] = [{ a: 1 }, { a: 1 }, { a: 2 }, { a: 1 }].map(keyOf);
  expect(again).toBe(first);
  expect(new Set([first, changed, back, submissionKeys()({ a: 1 })]).size).toBe(4);
});
