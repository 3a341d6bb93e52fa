const { createHash } = require("node:crypto");
const { readFileSync } = require("node:fs");
const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

/*
 * The browser app carries its build settings inside a transformed file, and Metro keeps transformed
 * files without regard to them: a release could get the settings of an earlier demonstration. What signs a package is no part of it.
 */
const settings = Object.entries(process.env).filter(([name]) => /^NELVO_(?!KEY_)/.test(name));
config.cacheVersion = createHash("sha256")
  .update(JSON.stringify([config.cacheVersion, settings.sort()]))
  .update(readFileSync(`${__dirname}/app.config.ts`))
  .digest("hex");

// A module runs when it is first used, not when a file that imports it does: the start needs few of them.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.transformer.babelTransformerPath = require.resolve("./metro.transformer.js");

// Arabic as it is written takes half the bytes of its escapes.
config.transformer.minifierConfig.output.ascii_only = false;

module.exports = config;
