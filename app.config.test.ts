const SETTINGS = {
  NELVO_API_ORIGIN: "https://api.example",
  NELVO_FILES_HOST: "files.example",
  NELVO_LANDING_ORIGIN: "https://example",
  NELVO_POLICY_URL: "",
  NELVO_VERSION_CODE: "12",
};

/** The app's settings, as the phone's build reads them for a release. */
function release(settings: Record<string, string>) {
  jest.replaceProperty(process, "argv", ["node", "expo", "export:embed"]);
  jest.replaceProperty(process, "env", { ...settings, NODE_ENV: "production" });
  return jest.isolateModules(() => require("./app.config"));
}

afterEach(() => jest.restoreAllMocks());

test("a release without one of its settings is not made", () => {
  expect(() => release(SETTINGS)).not.toThrow();
  expect(() => release({ ...SETTINGS, NELVO_API_ORIGIN: "" })).toThrow("needs NELVO_API_ORIGIN.");
  const { NELVO_POLICY_URL: _, ...rest } = SETTINGS;
  expect(() => release(rest)).toThrow("needs NELVO_POLICY_URL.");
  expect(() => release({ NELVO_DEMO: "1" })).not.toThrow();
});
