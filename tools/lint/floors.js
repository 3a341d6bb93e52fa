import { ast, createMutation, defineRule, factory, registerDiagnostic } from "@biomejs/runtime/plugin";

/** From top to bottom: a file imports only from floors below its own. */
const FLOORS = ["demo", "routes", "features", "shell", "ui", "core"];
const PLACE = new RegExp(`^(?:.*/)?((?:${FLOORS.join("|")})/.*)$`);

/**
 * The features, from top to bottom: what runs in one builds on those after it only. Types may come from any.
 * A new feature takes its place here.
 */
const FEATURES = [
  "home",
  "expenses",
  "upkeep",
  "money",
  "reminders",
  "meetings",
  "residence",
  "team",
  "imports",
  "buildings",
  "units",
  "owners",
  "documents",
  "vendor",
  "sign-in",
];

/** Inside the features: what each floor may use of any feature. Parts and data may also use their neighbours. */
const FEATURE_FLOORS = { screens: ["parts", "data"], parts: ["data"], data: ["data"] };

/** The design system knows no server, no rights and no messages. */
const NOT_FOR_UI = /^(?:messages\/.*|core\/(?:api|session|messages(?:\/.*)?))$/;

/** The part of the house that a path lies in: a floor, or a single feature. */
const home = ([floor, feature]) => (floor === "features" ? `features/${feature}` : floor);

const isTest = (path) => /\.test\./.test(path.at(-1));

/** Where an import leads, as a path from the project's folder. Packages lead nowhere. */
function target(from, source) {
  if (source.startsWith("@/")) return source.slice(2).split("/");
  if (!source.startsWith(".")) return undefined;
  const path = from.slice(0, -1);
  for (const step of source.split("/")) {
    if (step === "..") path.pop();
    else if (step !== ".") path.push(step);
  }
  return path;
}

/** Between floors only "@/" leads, inside one only a relative path. */
function wayTo(from, to) {
  if (home(from) !== home(to)) return `@/${to.join("/")}`;
  const folder = from.slice(0, -1);
  const shared = folder.findIndex((step, at) => step !== to[at]);
  const same = shared < 0 ? folder.length : shared;
  return `${"../".repeat(folder.length - same) || "./"}${to.slice(same).join("/")}`.replace(/\/$/, "");
}

function objection(from, to) {
  const inside = home(from) === home(to);
  const [floor, , above] = from;
  const [floorOfTarget, , below] = to;
  if (FLOORS.includes(floorOfTarget) && FLOORS.indexOf(floorOfTarget) < FLOORS.indexOf(floor))
    return "A file imports only from floors below its own: routes, features, shell, ui, core.";
  if (floor === "ui" && NOT_FOR_UI.test(to.join("/")))
    return "The design system knows no server, no rights and no messages.";
  if (floorOfTarget === "ui" && !inside && to.length > 1) return "The design system is reached through @/ui.";
  if (floorOfTarget !== "features" || floor === "routes") return undefined;
  const neighbours = inside && above === below;
  if (below === "screens" && !(neighbours && isTest(from)))
    return "Nothing imports a screen but its route: what two of them share lies in parts/.";
  if (neighbours) return undefined;
  if (floor === "features" && !FEATURE_FLOORS[above]?.includes(below))
    return "Inside the features, screens build on parts and data, parts on data.";
  return undefined;
}

/** What two features share lies in the lower one, or in the shell. */
function upwards([floor, feature], [floorOfTarget, below]) {
  if (floor !== "features" || floorOfTarget !== "features") return undefined;
  if (!FEATURES.includes(feature))
    return `Give "${feature}" its place among the features in tools/lint/floors.js.`;
  return FEATURES.indexOf(below) < FEATURES.indexOf(feature)
    ? `"${below}" builds on "${feature}", not the other way round (tools/lint/floors.js): move what both need down to "${feature}" or to shell/, or import its types alone.`
    : undefined;
}

/** The demonstration runs in Node, where nothing of the phone can be loaded. */
const notForDemo = (from, to) =>
  from[0] === "demo" && to[0] === "features" && !isTest(from)
    ? "The demonstration takes only types from the features."
    : undefined;
const runs = (node) => !/^(?:import\s+|export\s+)?type\b/.test(node.parent.text.trim());

/** Calls whose text is the path of a module. */
const LOADS = /^(?:import|require|jest\.\w+)\b/;

export const floors = defineRule({
  query: ast("JS_MODULE_SOURCE", "JS_STRING_LITERAL_EXPRESSION"),
  run(node, { filePath }) {
    if (node.kind !== "JS_MODULE_SOURCE" && !LOADS.test(node.parent.parent.parent.text)) return;
    const from = PLACE.exec(filePath)?.[1].split("/");
    const source = node.text.slice(1, -1);
    const to = from && target(from, source);
    if (!to) return;
    const wrong =
      objection(from, to) ?? (runs(node) ? (notForDemo(from, to) ?? upwards(from, to)) : undefined);
    if (wrong) return registerDiagnostic(node, "error", wrong);
    const way = wayTo(from, to);
    if (source.startsWith("@/") === way.startsWith("@/")) return;
    const [written] = node.childrenWithTokens();
    const mutation = createMutation(node);
    mutation.replaceToken(written, factory.token(written.kind, `"${way}"`));
    const message = 'Between floors and features only "@/" leads, inside one a relative path.';
    registerDiagnostic(node, "error", message, { mutation, message: `Write "${way}".`, kind: "safe" });
  },
});
