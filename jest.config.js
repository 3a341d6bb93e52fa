const preset = require("jest-expo/android/jest-preset");

/** The phone's own preset: tests run the files that the phone runs. */
module.exports = {
  ...preset,
  testPathIgnorePatterns: ["/node_modules/", "/e2e/", "/dist/", "/build/"],
  // The message parser comes as an ES module only.
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace("(.pnpm|", "(.pnpm|@formatjs|"),
  ),
  moduleNameMapper: { ...preset.moduleNameMapper, "^@/(.*)$": "<rootDir>/$1" },
};
