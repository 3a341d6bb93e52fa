/** The phone's own preset: tests run the files that the phone runs. */
module.exports = {
  preset: "jest-expo/android",
  testPathIgnorePatterns: ["/node_modules/", "/e2e/", "/dist/", "/build/"],
  moduleNameMapper: { "^@/(.*)$": "<rootDir>/$1" },
};
