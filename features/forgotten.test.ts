import { readdirSync, readFileSync } from "node:fs";

/*
 * What is easily forgotten when a field or a screen is added, and what no type asks for.
 */

const filesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .map((file) => `${folder}/${file}`);

const sources = [...filesIn("features"), ...filesIn("shell")].map((file) => ({
  file,
  feature: file.split("/")[1] ?? "",
  text: readFileSync(file, "utf8"),
}));

const textOf = (isIn: (file: string) => boolean) =>
  sources.flatMap(({ file, text }) => (isIn(file) ? text : [])).join("\n");

test("every field of a form's draft is drawn", () => {
  const undrawn = sources.flatMap(({ file, feature, text }) => {
    const screens = textOf((each) => each.startsWith(`features/${feature}/`) && each.endsWith(".tsx"));
    const isDrawn = (name: string) =>
      new RegExp(
        `[fF]ield\\("${name}"|(draft|row)\\.${name}\\b|\\b${name}\\b[^{}]*\\} = (\\w+\\.)?draft`,
      ).test(screens);
    return [...text.matchAll(/(?:interface|type) \w*Draft\b[^;{]*\{([^}]*)\}/g)]
      .flatMap(([, members = ""]) => [...members.matchAll(/(?:^|[;\n])\s*(\w+)\??: /g)])
      .flatMap(([, name = ""]) => (isDrawn(name) ? [] : `${file}: ${name}`));
  });
  expect(undrawn).toEqual([]);
});

/** What only forms go by; records leave it out. */
const OF_FORMS = [
  "default_visible_to_owners",
  "default_visible_to_owners_on_unit",
  "id_card_number",
  "occupant_phone",
  "rc_number",
];

test("what the server tells isn't only put into a form", () => {
  /** A member of a type stands on a line of its own, with a semicolon. */
  const MEMBER = /^ +(\w+)\??: .*;$/gm;
  const isForm = (file: string) => /draft\.ts$/i.test(file);
  const forms = textOf(isForm);
  const others = textOf((file) => !isForm(file));
  const used = new Set(others.replace(MEMBER, "").match(/\w+/g));
  const told = new Set([...others.matchAll(MEMBER)].map(([, name = ""]) => name));
  expect([...told].filter((name) => !used.has(name) && forms.includes(`.${name}`)).sort()).toEqual(OF_FORMS);
});

test("something leads to every screen", () => {
  const addresses = textOf((file) => file.startsWith("shell/addresses/"));
  // What a form reads from its address stands there whether or not anything leads to it.
  const all = textOf((file) => !/addresses\/reads|gate\/modals/.test(file));
  const routes = filesIn("routes").filter((file) => !/_layout|index|not-found|\(auth\)/.test(file));
  const unled = routes.filter((file) => {
    const route = file.replace(/^routes|(\/\[\w+\])?\.tsx$/g, "");
    const name = route.split("/").at(-1);
    // The places of the tabs are named in a type, which asks for the rest.
    if (route.startsWith("/(tabs)/")) return !new RegExp(`["/]${name}["/]`).test(addresses);
    return !all.includes(`"${route}"`) && !all.includes(`FormHref("${name}"`);
  });
  expect(unled).toEqual([]);
});
