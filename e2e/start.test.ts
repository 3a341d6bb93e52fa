/*
 * Takes the app through its ways of starting: without a session, with a kept one, with a slow
 * server, without a connection, and on a phone whose screen lock has gone. The tests act on the
 * page from the fixtures of ./journey and set up the trouble first, then load or press. An absence
 * is checked after something else has appeared, since a page still loading would pass it too.
 */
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
  // Set before the page loads, because the refresh is sent while the app starts. Four seconds
  // leave time to see the message before the units take its place.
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
  // Home is already showing, so the app itself runs and the tab's screen is what the lost
  // connection holds back.
  await context.setOffline(true);
  // Without a pointer on it, nothing waits until the tab is open.
  await page.getByTestId("tab-more").press("Enter");
  await expect(page.getByTestId("notice")).toContainText("Pas de connexion");
  await context.setOffline(false);
  // Nothing is pressed again: the screen has to open by itself once the connection returns.
  await expect(page.getByTestId("more")).toBeVisible();
});

test("a phone that lost its screen lock says so, and locks nobody out after the next sign-in", async ({
  page,
  context,
  account,
}) => {
  await page.goto("/home");
  await expect(page.getByTestId("home")).toBeVisible();
  const lock = page.getByTestId("lock-screen");
  // Turns the lock on behind the app's back. The other preferences are spread in first so that
  // they survive, and the reload makes the app start with the changed ones.
  const lockAgain = async () => {
    await page.evaluate(() => {
      const kept = JSON.parse(localStorage.getItem("nelvo.preferences") ?? "{}");
      localStorage.setItem("nelvo.preferences", JSON.stringify({ ...kept, biometricUnlock: true }));
    });
    await page.reload();
  };
  await lockAgain();
  await expect(lock).toContainText("n’a plus de verrouillage d’écran");
  await lock.getByRole("button", { name: "Se déconnecter" }).click();
  await page.getByLabel("Mot de passe", { exact: true }).fill(account.password);
  await page.keyboard.press("Enter");
  await expect(page.getByTestId("home")).toBeVisible();
  // Seeing home right after the sign-in proves little; a fresh start shows whether the lock would
  // come back.
  await page.reload();
  await expect(page.getByTestId("home")).toBeVisible();
  await expect(lock).toHaveCount(0);

  // Its fingerprints are gone, its code is still there.
  await context.addInitScript(() => {
    globalThis.NELVO_BIOMETRICS = { kind: null, unlocks: true };
  });
  // The init script runs from the next load on, so the reload in here is the first start that sees
  // the phone as still able to unlock.
  await lockAgain();
  await page.goto("/more/my-account");
  const locks = page.getByTestId("biometric").getByRole("switch");
  await expect(locks).toBeChecked();
  await locks.click();
  await page.reload();
  // Waited for first, so that the missing switch below means it is no longer offered, not that the
  // screen is still loading.
  await expect(page.getByTestId("appearance")).toBeVisible();
  await expect(locks).toHaveCount(0);
});
