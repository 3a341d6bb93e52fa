/*
 * Compares the French and Arabic catalogs with each other, then holds each to writing rules of its
 * own language. Nested trees are flattened into dotted keys with their texts, and parsed messages
 * are walked recursively through branches and tags. Each test expects an empty list of problems,
 * so a failed comparison shows the offending keys together.
 */
import { type MessageFormatElement, parse, TYPE } from "@formatjs/icu-messageformat-parser";
import type { Tree } from "@/core/messages/catalog";
import ar from "./ar";
import fr from "./fr";

function textsOf(tree: Tree, path = ""): [key: string, text: string][] {
  return Object.entries(tree).flatMap(([segment, inner]) =>
    typeof inner === "string"
      ? [[path + segment, inner] as [string, string]]
      : textsOf(inner, `${path}${segment}.`),
  );
}

/** What a message asks for: its arguments and tags by name, the branches of a select with them. */
function askedBy(elements: MessageFormatElement[]): string[] {
  return elements.flatMap((element) => {
    switch (element.type) {
      case TYPE.literal:
      // The number sign repeats the value of the plural around it, which is already listed there.
      case TYPE.pound:
        return [];
      case TYPE.plural:
      case TYPE.select: {
        // Select branches must match in both languages, in whatever order: "kind a,b,other".
        // Plural branches are left out, since languages differ in their forms.
        const branches = element.type === TYPE.select ? ` ${Object.keys(element.options).sort()}` : "";
        const inner = Object.values(element.options).flatMap(({ value }) => askedBy(value));
        return [element.value + branches, ...inner];
      }
      case TYPE.tag:
        return [`<${element.value}>`, ...askedBy(element.children)];
      case TYPE.argument:
        return [element.value];
      default:
        return [`${element.value} in a style of its own`];
    }
  });
}

/**
 * The set drops repeats, so an argument used in six Arabic plural branches equals one used in two
 * French ones.
 */
const asked = (text: string) => [...new Set(askedBy(parse(text)))].sort().join(", ");

test("both languages hold the same texts, asking for the same values", () => {
  const french = new Map(textsOf(fr));
  const arabic = new Map(textsOf(ar));
  const problems = [...new Set([...french.keys(), ...arabic.keys()])].flatMap((key) => {
    const [one, other] = [french.get(key), arabic.get(key)];
    // A key that one language lacks gives undefined and counts as empty.
    if (!one?.trim() || !other?.trim()) return [`${key}: empty in ${one?.trim() ? "Arabic" : "French"}`];
    try {
      const [wanted, given] = [asked(one), asked(other)];
      return wanted === given ? [] : [`${key}: ${wanted} in French, ${given} in Arabic`];
    } catch (error) {
      // A message that does not parse becomes one more problem, and the remaining keys are still
      // compared.
      return [`${key}: ${String(error)}`];
    }
  });
  expect(problems).toEqual([]);
});

test("every French elision before a value is typographic: the other apostrophe would quote the brace", () => {
  expect(textsOf(fr).filter(([, text]) => /'[{<#]/.test(text))).toEqual([]);
});

/** All that stands somewhere in a message, the branches of its plurals with it. */
const within = (elements: MessageFormatElement[]): MessageFormatElement[] =>
  elements.flatMap((element) => [
    element,
    ...("options" in element ? Object.values(element.options).flatMap(({ value }) => within(value)) : []),
    ...("children" in element ? within(element.children) : []),
  ]);

test("Arabic has its own commas, no space before a colon, and a form for two and for a few", () => {
  const problems = textsOf(ar).flatMap(([key, text]) =>
    within(parse(text)).flatMap((element) => {
      // A comma before a digit passes: "1,5" is fine, "a, b" is not.
      if (element.type === TYPE.literal)
        return /,(?!\d)| [:؛؟،]/.test(element.value) ? [`${key}: ${element.value}`] : [];
      if (element.type !== TYPE.plural || !element.options.one) return [];
      const [count, noun] = element.options.other?.value ?? [];
      // Matches "# word" or "{count} word", where the noun must change with the number.
      const isCounted =
        count?.type !== TYPE.literal && noun?.type === TYPE.literal && /^ \p{L}/u.test(noun.value);
      return isCounted && !(element.options.two && element.options.few) ? [`${key}: ${element.value}`] : [];
    }),
  );
  expect(problems).toEqual([]);
});
