const preset = require("jest-expo/android/jest-preset");

const SCRIPTS = "\\.[jt]sx?$";
const [transformer, options] = preset.transform[SCRIPTS];

/** The phone's own preset: tests run the files that the phone runs. */
module.exports = {
  ...preset,
  testPathIgnorePatterns: ["/node_modules/", "/e2e/", "/dist/", "/build/"],
  transform: {
    ...preset.transform,
    // The catalog of a language is loaded when it is chosen; Jest itself knows no such import.
    [SCRIPTS]: [transformer, { ...options, plugins: ["@babel/plugin-transform-dynamic-import"] }],
  },
  // The message parser comes as an ES module only.
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace("(.pnpm|", "(.pnpm|@formatjs|"),
  ),
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    "^@/(.*)$": "<rootDir>/$1",
    // Without a phone: storage in memory, random values from Node.
    "^expo-crypto$": "node:crypto",
    "^@react-native-async-storage/async-storage$":
      "@react-native-async-storage/async-storage/jest/async-storage-mock",
  },
};
