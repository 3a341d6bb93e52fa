/*
 * Asks for the archive of the residence's data, waits for it and shares it as a zip, then shows
 * that a support session can see archives but not ask for one.
 */
import { done, expect, test } from "./journey";
import { on, press } from "./screen";

test("the archive is asked for, waited for and fetched", async ({ page, residence }) => {
  await page.goto("/more/data-archive");
  const ask = on(page, "archive-ask");
  // The request arrives and only its answer is lost, so the page has to find out by itself that
  // work has begun.
  await residence.next({ method: "POST", path: "/data-exports/", cut: true });
  await ask.click();
  await press(page, "OK");
  // The server was at it all the same: nobody can ask twice.
  await expect(ask).toContainText("Archive en préparation");
  await expect(ask).toBeDisabled();

  // Records made after the demo's past was told get ids ending in -n and a count, so this is the
  // first archive asked for here.
  const archive = on(page, "archive-archive-n1");
  await expect(archive).toContainText("Prête");
  await expect(ask).toContainText("Demander une archive");
  await archive.click();
  await press(page, "Partager");
  await expect.poll(() => done(page, "shared")).toMatchObject([{ type: "application/zip" }]);
});

test.describe("in Arabic, during a support session", () => {
  test.use({ language: "ar", like: "support" });

  test("the archive can't be asked for in the residence's place", async ({ page }) => {
    await page.goto("/more/data-archive");
    await expect(on(page, "archive")).toContainText("لا يمكن لنلفو طلب الأرشيف نيابةً عن الإقامة.");
    await expect(on(page, "archive-ask")).toBeDisabled();
    await expect(on(page, "archive-archive-1")).toContainText("من طرف نلفو");
  });
});
