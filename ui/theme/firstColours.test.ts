/*
 * Checks that the splash screen's settings and the static web page both contain the theme's light
 * and dark backgrounds, which are written there by hand or by other code.
 */
import { readFileSync } from "node:fs";
import config from "@/app.config";
import { phoneColors } from "./colors";

test("the start picture and the page behind the first screen have the theme's ground, by day and by night", () => {
  const grounds = (["light", "dark"] as const).map((scheme) => phoneColors(scheme).background);
  const splash = JSON.stringify(config.plugins?.find((plugin) => plugin[0] === "expo-splash-screen"));
  const page = readFileSync("public/index.html", "utf8");
  // The match is by exact text, so the same colour in other letter case fails.
  for (const text of [splash, page]) for (const ground of grounds) expect(text).toContain(ground);
});
