import { expect, test } from "./journey";

test.describe("somebody new", () => {
  test.use({ signedIn: false });

  test("starts at the sign-in, whatever the address", async ({ page }) => {
    await page.goto("/units");
    await expect(page.getByRole("button", { name: "Se connecter" })).toBeVisible();
  });
});

test("a kept session opens the address that was asked for", async ({ page }) => {
  await page.goto("/units");
  await expect(page.getByText("Immeuble A")).toBeVisible();
});
