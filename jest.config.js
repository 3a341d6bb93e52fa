const preset = require("jest-expo/android/jest-preset");

const SCRIPTS = "\\.[jt]sx?$";
const [transformer, options] = preset.transform[SCRIPTS];

/** The phone's own preset: tests run the files that the phone runs. */
module.exports = {
  ...preset,
  testPathIgnorePatterns: ["/node_modules/", "/e2e/", "/dist/", "/build/"],
  // The first test to use a screen also waits for its code to be prepared, on a busy machine for long.
  testTimeout: 60_000,
  setupFiles: [...preset.setupFiles, "<rootDir>/tools/jestSetup.js"],
  transform: {
    ...preset.transform,
    // The catalog of a language is loaded when it is chosen; Jest itself knows no such import.
    [SCRIPTS]: [transformer, { ...options, plugins: ["@babel/plugin-transform-dynamic-import"] }],
  },
  // The message parser and the list come as ES modules only.
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace("(.pnpm|", "(.pnpm|@formatjs|@shopify|"),
  ),
  moduleNameMapper: { ...preset.moduleNameMapper, "^@/(.*)$": "<rootDir>/$1" },
};
