const expo = require("@expo/metro-config/babel-transformer");

/*
 * Whenever the router reads an address, it prepares the patterns of all 300 routes anew: several times at the start,
 * and once for each screen that opens. They only depend on the group of routes that the user is in, so they are kept.
 * Each change can go as soon as the router makes it itself.
 */
const KEPT = `
const keptResources = new WeakMap();
function keptConfigResources(options, segments = []) {
  if (!options) return getConfigResources(options, segments);
  const groups = segments.map((name) => (name.startsWith("(") ? name : "")).join("/").replace(/\\/+$/, "");
  const known = keptResources.get(options) ?? new Map();
  keptResources.set(options, known);
  if (!known.size) known.set(groups, getConfigResources(options, segments));
  const [first] = known.values();
  if (!known.has(groups)) {
    const configs = [...first.configWithRegexes].sort(_getStateFromPathforks.getRouteConfigSorter(segments));
    known.set(groups, { ...first, configs, configWithRegexes: configs });
  }
  const resources = known.get(groups);
  // Some addresses change their order, in place.
  return { ...resources, configWithRegexes: [...resources.configWithRegexes] };
}

/** The last part of a route that stands in each of its addresses as it is. */
function wordOf({ parts, isIndex }) {
  return parts.slice(0, isIndex ? -1 : undefined).findLast((part) => /^[\\w-]+$/.test(part));
}
`;

/** The pattern that an address is held against is made when the first one is: most never are. */
const LAZY = `word: wordOf(c), get regex() {
  const regex = _getStateFromPathforks.configRegExp(c);
  Object.defineProperty(this, "regex", { value: regex });
  return regex;
}`;

const CHANGES = {
  "expo-router/build/fork/getStateFromPath.js": (source) =>
    changed(
      source,
      ["} = getConfigResources(options, segments);", "} = keptConfigResources(options, segments);"],
      ["regex: _getStateFromPathforks.configRegExp(c)", LAZY],
      [
        "if (!config.regex) {",
        "if ((config.word && !remainingPath.includes(config.word)) || !config.regex) {",
      ],
      // Nothing reads this one.
      [
        "const regex = pattern ? _getStateFromPathforks.routePatternToRegex(pattern) : undefined;",
        "const regex = undefined;",
      ],
    ) + KEPT,
  "expo-router/build/fork/getStateFromPath-forks.js": (source) =>
    changed(
      source,
      // The rules of a language take long to load, and names of routes need none.
      [
        "return b.routeNames.join('>').localeCompare(a.routeNames.join('>'));",
        "return b.routeNames.join('>') < a.routeNames.join('>') ? -1 : 1;",
      ],
      // An empty address leads to none of the others.
      [
        "configs.filter((config)=>!config.hasChildren)",
        "configs.filter((config)=>!config.hasChildren && (!config.path || /^[:*]|\\(/.test(config.path)))",
      ],
    ),
  // Most names are in no group: finding that out by pattern takes long.
  "expo-router/build/matchers.js": (source) =>
    changed(
      source,
      ...["matchGroupName", "matchLastGroupName", "matchArrayGroupName"].map((name) => [
        `function ${name}(name) {`,
        `function ${name}(name) {\n    if (!name.includes("(")) return undefined;`,
      ]),
    ),
  // Screens are declared in an order of our own. For that alone the router drew everything again, with each navigator that opens.
  "expo-router/build/react-navigation/core/useNavigationBuilder.js": (source) =>
    changed(source, [
      "if ((0, _isArrayEqual.isArrayEqual)(committed.routeNames, routeNames)) {",
      "if (committed.routeNames.length === routeNames.length && routeNames.every((name)=>committed.routeNames.includes(name))) {",
    ]),
  // A busy browser takes longer to go back, and its late answer counted as the user's own way back.
  "expo-router/build/global-state/browserHistoryAdapter.js": (source) =>
    changed(source, ["setTimeout(done, 100)", "setTimeout(done, 3000)"]),
};

function changed(source, ...changes) {
  return changes.reduce((text, [from, to]) => {
    if (!text.includes(from))
      throw new Error(`The router has changed: look at metro.transformer.js for "${from}"`);
    return text.replace(from, () => to);
  }, source);
}

module.exports = {
  ...expo,
  transform(file) {
    const [, name] = file.filename.replaceAll("\\", "/").split("node_modules/");
    const change = CHANGES[name];
    return expo.transform(change ? { ...file, src: change(file.src) } : file);
  },
};
