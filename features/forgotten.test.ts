import { readdirSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { MODALS } from "@/shell/gate/modals";

/*
 * What is easily forgotten when a field or a screen is added, and what no type asks for.
 */

const filesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .map((file) => `${folder}/${file}`);

const sources = ["features", "shell", "core"].flatMap(filesIn).map((file) => ({
  file,
  text: readFileSync(file, "utf8"),
}));

/** A member of a type stands on a line of its own, with a semicolon. */
const MEMBER = /^ +(\w+)\??: .*;$/gm;

const textOf = (isIn: (file: string) => boolean) =>
  sources.flatMap(({ file, text }) => (isIn(file) ? text : [])).join("\n");

const imported = (file: string, text: string) =>
  [...text.matchAll(/ from "(.+)"/g)].map(([, from = ""]) =>
    from.startsWith("@/") ? from.slice(2) : join(dirname(file), from),
  );

/**
 * The fields of every form's draft, each with the files that know that draft. The search goes by names: one that stands
 * there for something else, too, hides a field that was forgotten.
 */
const drafts = sources.flatMap(({ file, text }) => {
  const path = file.replace(/\.tsx?$/, "");
  const knowing = sources.filter(
    (each) => each.file === file || imported(each.file, each.text).includes(path),
  );
  const code = knowing.map((each) => each.text).join("\n");
  const drawn = knowing.flatMap((each) => (each.file.endsWith(".tsx") ? each.text : [])).join("\n");
  return [...text.matchAll(/(?:interface|type) \w*Draft\b[^;{]*\{([^}]*)\}/g)]
    .flatMap(([, members = ""]) => [...members.matchAll(/(?:^|[;\n])\s*(\w+)\??: /g)])
    .map(([, name = ""]) => ({ name, place: `${file}: ${name}`, drawn, code }));
});

test("no field of a draft goes unnamed where its form is drawn", () => {
  const isDrawn = (name: string) =>
    new RegExp(`[fF]ield\\("${name}"|(draft|row)\\.${name}\\b|\\b${name}\\b[^{}]*\\} = (\\w+\\.)?draft`);
  expect(drafts.flatMap(({ name, place, drawn }) => (isDrawn(name).test(drawn) ? [] : place))).toEqual([]);
});

test("no field of a draft goes unread", () => {
  // As `draft.name` or taken out of it: to declare, fill and draw a field reads nothing.
  const isRead = (name: string) => new RegExp(`(?<!")\\b${name}\\b(?!"|\\??:)`);
  const unread = drafts.flatMap(({ name, place, code }) => (isRead(name).test(code) ? [] : place));
  // These go out with the rest of their draft.
  const whole = ["selection", "language", "order"].map(
    (name) => `features/reminders/data/letters.ts: ${name}`,
  );
  expect(unread).toEqual(whole);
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
  const isForm = (file: string) => /draft\.ts$/i.test(file);
  const others = textOf((file) => !isForm(file));
  const used = new Set(others.replace(MEMBER, "").match(/\w+/g));
  const told = new Set([...others.matchAll(MEMBER)].map(([, name = ""]) => name));
  expect([...told].filter((name) => !used.has(name)).sort()).toEqual(OF_FORMS);
});

/** Every demonstration residence has a subscription: `last_ended_on` is told to those without. */
test("the demonstration residence knows every field of the server", () => {
  const known = new Set(filesIn("demo").flatMap((file) => readFileSync(file, "utf8").match(/\w+/g) ?? []));
  const fields = [...textOf(() => true).matchAll(MEMBER)].map(([, name = ""]) => name);
  expect(fields.filter((name) => /^[a-z].*_/.test(name) && !known.has(name))).toEqual(["last_ended_on"]);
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

test("every address beside the tabs says how it opens, and is closed until the sign-in", () => {
  const beside = readdirSync("routes").filter((name) => !/^[(_+]|^index/.test(name));
  expect(beside.map((name) => name.replace(/\.tsx$/, "")).sort()).toEqual(Object.keys(MODALS).sort());
});

test("what a form repeats goes out as the same request", () => {
  const keyless = /\bsend: (async )?\(\w*(: \w+)?\) =>\s*\{?[^;]*?\bapi\./;
  expect(sources.flatMap(({ file, text }) => (keyless.test(text) ? file : []))).toEqual([]);
});
