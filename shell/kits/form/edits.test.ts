/*
 * Goes through the source text of the .ts and .tsx files under `features` and names those that
 * call `useForm(` and `api.patch(` or `api.put(` without the whole word `edits` in them.
 */
import { readdirSync, readFileSync } from "node:fs";

const FEATURES = "features";

/** Only a draft that `edits` has its record read again. */
test("every form that sends a change says that it edits", () => {
  const files = readdirSync(FEATURES, { recursive: true, encoding: "utf8" }).filter((name) =>
    /\.tsx?$/.test(name),
  );
  const forms = files
    .map((name) => ({ name, text: readFileSync(`${FEATURES}/${name}`, "utf8") }))
    .filter(({ text }) => text.includes("useForm(") && /api\.(patch|put)\(/.test(text));
  // Were no form found, the next check would pass on an empty list.
  expect(forms.length).toBeGreaterThan(0);
  expect(forms.filter(({ text }) => !/\bedits\b/.test(text)).map(({ name }) => name)).toEqual([]);
});
