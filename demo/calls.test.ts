/*
 * Reads the app's endpoint list as plain text and lists each quoted method and path for which no
 * route with exactly the same template is found, so a match through another template counts as
 * unanswered.
 */
import { readFileSync } from "node:fs";
import { findRoute, loadCalls } from "./server/calls";

test("every call that the app knows is answered", () => {
  loadCalls();
  const calls = readFileSync("core/api/endpoints.ts", "utf8").matchAll(/"([A-Z]+) (\/.*)"/g);
  const unanswered = [...calls].flatMap(([, method = "", path = ""]) =>
    findRoute(method, path)?.route.template === path ? [] : `${method} ${path}`,
  );
  expect(unanswered).toEqual([]);
});
