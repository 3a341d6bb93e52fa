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
  const sorted = (configs) => [...configs].sort(_getStateFromPathforks.getRouteConfigSorter(segments));
  if (!known.has(groups))
    known.set(groups, { ...first, configs: sorted(first.configs), configWithRegexes: sorted(first.configWithRegexes) });
  const resources = known.get(groups);
  // Some addresses change their order, in place.
  return { ...resources, configWithRegexes: [...resources.configWithRegexes] };
}
`;

const CHANGES = {
  "expo-router/build/fork/getStateFromPath.js": (source) =>
    changed(
      source,
      "} = getConfigResources(options, segments);",
      "} = keptConfigResources(options, segments);",
    ) + KEPT,
  // The rules of a language take long to load, and names of routes need none.
  "expo-router/build/fork/getStateFromPath-forks.js": (source) =>
    changed(
      source,
      "return b.routeNames.join('>').localeCompare(a.routeNames.join('>'));",
      "return b.routeNames.join('>') < a.routeNames.join('>') ? -1 : 1;",
    ),
  // A busy browser takes longer to go back, and its late answer counted as the user's own way back.
  "expo-router/build/global-state/browserHistoryAdapter.js": (source) =>
    changed(source, "setTimeout(done, 100)", "setTimeout(done, 3000)"),
};

function changed(source, from, to) {
  if (!source.includes(from))
    throw new Error(`The router has changed: look at metro.transformer.js for "${from}"`);
  return source.replace(from, to);
}

module.exports = {
  ...expo,
  transform(file) {
    const [, name] = file.filename.replaceAll("\\", "/").split("node_modules/");
    const change = CHANGES[name];
    return expo.transform(change ? { ...file, src: change(file.src) } : file);
  },
};
