import { expect, test } from "./journey";

test.use({ signedIn: false });

test("the app opens", async ({ page }) => {
  await page.goto("/");
  await expect(page.getByText("Bonjour")).toBeVisible();
});
