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

test("a start that waits for the server says so", async ({ page, residence }) => {
  await residence.next({ method: "POST", path: "/auth/mobile/refresh/", delay: 4000 });
  await page.goto("/units");
  const awaited = page.getByText("Connexion en cours…");
  await expect(awaited).toBeVisible();
  await expect(page.getByTestId("units")).toBeVisible();
  await expect(awaited).toHaveCount(0);
});

test("a screen first opened without a connection opens once there is one", async ({ page, context }) => {
  await page.goto("/home");
  await expect(page.getByTestId("home")).toBeVisible();
  await context.setOffline(true);
  await page.getByTestId("tab-more").click();
  await expect(page.getByTestId("notice")).toContainText("Pas de connexion");
  await context.setOffline(false);
  await expect(page.getByTestId("more")).toBeVisible();
});
