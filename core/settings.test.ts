/*
 * Checks which origin a developer's build calls and how the user agent names the phone.
 */
import { phoneUserAgent, resolveApiOrigin } from "./settings";

// An address that was set wins, less its end slashes; else the host of the development server is
// used, unless that is missing or a tunnel.
test.each([
  [" https://api.test// ", "x:8081", "https://api.test"],
  ["", "192.168.1.5:8081", "http://192.168.1.5:8000"],
  [null, "exp://[fe80::1]:8081/path", "http://[fe80::1]:8000"],
  [null, "abc.exp.direct:80", "http://localhost:8000"],
  [null, undefined, "http://localhost:8000"],
])("a developer's app with the origin %j, served from %s, calls %s", (explicit, hostUri, origin) => {
  expect(resolveApiOrigin({ isDevelopment: true, explicit, hostUri })).toBe(origin);
});

test("the phone's model names itself without breaking the header", () => {
  // The settings are loaded afresh in here, so that they see the phone mocked just before.
  jest.isolateModules(() => {
    jest.doMock("./device/phone", () => ({ phone: { system: "34", model: "Galaxy A05 (2024)" } }));
    expect(require("./settings").phoneUserAgent("1.4.0")).toBe(
      "Nelvo-Mobile/1.4.0 (Android 34; Galaxy A05 2024)",
    );
    jest.doMock("./device/phone", () => ({ phone: { system: "34", model: null } }));
  });
  expect(phoneUserAgent("1.4.0")).toMatch(/^Nelvo-Mobile\/1\.4\.0 \(Android /);
});
