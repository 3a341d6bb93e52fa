/*
 * Follows the home screen from its first requests to what it opens: panels, tabs, notifications,
 * simple mode and the setup of a new residence. The tests steer the server through `residence` and
 * falsify single answers with page.route, then look at what the screen makes of it. Where a read
 * is made to fail, the order matters: the failure has to be on screen before the server recovers
 * and the retry is pressed. Accounts with other rights or settings come from test.use, which holds
 * for its whole describe block.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { amountOf, confirm, on, shown } from "./screen";

/** The panels that were asked for, in the order of asking. */
function panelsAsked(page: Page): string[] {
  // The listener goes on filling this very array after the function has returned. Call it before
  // the page is opened, or the first requests are missed.
  const asked: string[] = [];
  page.on("request", (request) => {
    // The first group takes a dashboard panel, the second the repairs:
    // /v1/dashboard/next-assembly/ gives "next-assembly" and /v1/repairs/summary/ gives "repairs".
    // An address with a query doesn't end in the slash and isn't counted.
    const panel = /\/v1\/(?:dashboard\/(.+)|(repairs)\/summary)\/$/.exec(request.url());
    if (panel && request.method() === "GET") asked.push(panel[1] ?? panel[2] ?? "");
  });
  return asked;
}

test("the home screen asks once for everything that it shows", async ({ page }) => {
  const asked = panelsAsked(page);
  await page.goto("/");
  await expect(on(page, "follow-owing")).toBeVisible();
  await expect(on(page, "pot-left")).toBeVisible();
  await expect(on(page, "tab-reminders")).toHaveAccessibleName(/^Relances, \d+$/);
  // Sorted, because the order of asking doesn't matter. The whole list is compared, so a panel
  // that is asked for twice fails as surely as one that is left out. The waits above give the
  // requests time to go out first.
  expect(asked.sort()).toEqual(["next-assembly", "owed", "payments", "pot", "reminders", "repairs"]);

  await on(page, "follow-cheques").click();
  await expect(on(page, "list-cheques")).toBeVisible();
  await on(page, "tab-home").click();
  await on(page, "home-fab").click();
  await expect(page).toHaveURL(/\/money\/payment\?tab=home/);
});

test("a home screen that is open at midnight goes on with the figures of the new day", async ({
  page,
  residence,
}) => {
  // The clock has to be replaced before the page loads, so that the timers the page sets for
  // midnight are ones the test can wind forward.
  await page.clock.install();
  await page.goto("/home");
  const received = on(page, "home").getByText(/^Aujourd’hui\s:/);
  // No digit may stand between the colon and 0,00, so 1 250,00 doesn't pass for zero. The day has
  // to begin with money received, or the zero after midnight would prove nothing.
  await expect(received).not.toHaveText(/:\D*0,00/);
  // Server and phone have clocks of their own, and both go on by a day. The server goes first, so
  // that what the phone asks for at its midnight is already answered for the new day.
  await residence.later(24);
  await page.clock.fastForward("24:00:00");
  await expect(received).toHaveText(/:\D*0,00/);
});

test("a right that is taken back takes its figures along", async ({ page, residence }) => {
  // One failing panel is enough to bring up the retry button, which the test needs later to make
  // the screen read again.
  await residence.down("/repairs/summary/");
  await page.goto("/home");
  await expect(on(page, "follow-owing")).toBeVisible();

  // Set only after the first load, so the figures have been in sight with the right still there.
  // The true answer is fetched and passed on with charges.see taken out and the rest as it was.
  await page.route("**/v1/me/", async (route) => {
    const response = await route.fetch();
    const me = await response.json();
    const permissions = me.permissions.filter((code: string) => code !== "charges.see");
    await route.fulfill({ response, json: { ...me, permissions } });
  });
  // The button has to be there before the server recovers: a read that succeeded earlier would
  // leave nothing to press.
  await on(page, "partly-retry").waitFor();
  await residence.up();
  await on(page, "partly-retry").click();
  await expect(on(page, "follow-repairs")).toBeVisible();
  await expect(page.getByTestId("follow-owing")).toHaveCount(0);
});

test("an answer that can't be right breaks no screen: it is told where it belongs", async ({ page }) => {
  // Both answers arrive with a good status and the wrong shape: an object without fields for the
  // notices, and null for the count.
  const wrong = { "**/v1/subscription/notices/": {}, "**/unread-count/": { count: null } };
  for (const [path, json] of Object.entries(wrong))
    await page.route(path, (route) => route.fulfill({ json }));
  await page.goto("/home");
  await expect(on(page, "follow-owing")).toBeVisible();
  await on(page, "home-bell").click();
  await expect(on(page, "notification-notification-1")).toBeVisible();
  // Only the notices are put right. The count stays null to the end, and the home screen has to
  // open with it all the same.
  await page.unroute("**/v1/subscription/notices/");
  await on(page, "partly-retry").click();
  await expect(on(page, "account-notice-overdue")).toBeVisible();

  // Without a readable account there are no rights to build a screen from, so here the whole page
  // gives way to the error, not just one part of it.
  await page.route("**/v1/me/", (route) => route.fulfill({ json: { permissions: null } }));
  await page.goto("/home");
  await expect(shown(page, "Nelvo n’a pas pu charger cette page.")).toBeVisible();
  await page.unroute("**/v1/me/");
  await shown(page, "Réessayer").click();
  await expect(on(page, "follow-owing")).toBeVisible();
});

test.describe("with few rights", () => {
  test.use({ like: "employe" });

  test("home shows what the role allows, and says which part is missing", async ({ page, residence }) => {
    await residence.down("/repairs/summary/");
    const asked = panelsAsked(page);
    await page.goto("/home");
    await expect(on(page, "partly-retry")).toBeVisible();
    await expect(on(page, "follow-cheques")).toBeVisible();
    await expect(on(page, "follow-reminders")).toBeVisible();
    await expect(page.getByTestId("follow-owing")).toHaveCount(0);
    // Checked once the other panels are in sight, when the screen has done its asking. A panel
    // that the role doesn't allow must not even be requested; hiding its figures isn't enough.
    expect(asked).not.toContain("owed");
    expect(asked).not.toContain("pot");

    await on(page, "partly-retry").waitFor();
    await residence.up();
    await on(page, "partly-retry").click();
    await expect(on(page, "follow-repairs")).toBeVisible();
    await expect(page.getByTestId("partly-retry")).toHaveCount(0);

    await on(page, "tab-more").click();
    await expect(on(page, "more-owners")).toBeVisible();
    await expect(page.getByTestId("more-expenses")).toHaveCount(0);
    await expect(page.getByTestId("more-subscription")).toHaveCount(0);
  });

  test("an account that can't be read is no empty account", async ({ page, residence }) => {
    await residence.down("/me/");
    await page.goto("/more");
    await expect(shown(page, "Nelvo n’a pas pu charger cette page.")).toBeVisible();
    // Signing out has to stay within reach even when nothing is known about the account.
    await expect(on(page, "more-sign-out")).toBeVisible();
    await shown(page, "Réessayer").waitFor();
    await residence.up();
    await shown(page, "Réessayer").click();
    await expect(on(page, "more-owners")).toBeVisible();
    await expect(on(page, "tab-units")).toBeVisible();
  });
});

for (const language of ["fr", "ar"] as const) {
  test.describe(() => {
    test.use({ language });

    test(`notifications in ${language} are read, filtered and opened`, async ({ page }) => {
      await page.goto("/home");
      // Three of the residence's own, and one about its subscription.
      await expect(on(page, "home-bell")).toHaveText(/4$/);
      await on(page, "home-bell").click();
      await expect(on(page, "account-notice-overdue")).toContainText("540,00");
      await on(page, "severity").click();
      // The third choice keeps notification 2 and drops notification 1; the first choice, further
      // down, brings notification 1 back so that it can be opened.
      await on(page, "menu-choice-2").click();
      await expect(on(page, "notification-notification-2")).toBeVisible();
      await expect(page.getByTestId("notification-notification-1")).toHaveCount(0);

      await on(page, "severity").click();
      await on(page, "menu-choice-0").click();
      await on(page, "notification-notification-1").click();
      await expect(page).toHaveURL(/\/home\/payment\//);
      await page.goBack();
      // Notification 1 was opened just before and counts as read, so it is gone from this view
      // while notification 2 still waits. Marking all then empties the view and takes the number
      // off the bell.
      await on(page, "view-unread").click();
      await expect(page.getByTestId("notification-notification-1")).toHaveCount(0);
      await on(page, "header-mark-all").click();
      await expect(page.getByTestId("notification-notification-2")).toHaveCount(0);
      await page.goBack();
      await expect(on(page, "home-bell")).not.toHaveText(/\d/);
    });
  });
}

test.describe("in simple mode", () => {
  test.use({ like: "simple" });

  test("the daily tasks are one press away, and the full menu comes back", async ({ page }) => {
    await page.goto("/home");
    await expect(on(page, "simple-owed")).toContainText("DH");
    await expect(page.getByTestId("tab-units")).toHaveCount(0);
    // Read before the press, since the next screen takes this one's place. The reminders must add
    // up to the same amount.
    const owed = await amountOf(on(page, "simple-owed"));
    await on(page, "simple-owed").click();
    expect(await amountOf(on(page, "reminders"))).toBe(owed);
    await on(page, "tab-payments").click();
    await expect(page).toHaveURL(/\/money\/payment\?tab=payments/);
    // The tab opened the payment form directly, yet the way back leads to the list of payments and
    // not to the screen before.
    await page.goBack();
    await expect(on(page, "list-payments")).toBeVisible();

    await on(page, "tab-more").click();
    await expect(page.getByTestId("more-repairs")).toHaveCount(0);
    await on(page, "more-full").click();
    await expect(on(page, "more-repairs")).toBeVisible();
    await expect(on(page, "tab-units")).toBeVisible();
  });
});

test.describe("in a new residence", () => {
  test.use({ like: "demarrage", mustRead: true });

  test("what opens by itself comes one after the other, and the badge follows the setup", async ({
    page,
  }) => {
    // Runs before the page's own scripts at every load. The mark in sessionStorage outlives a
    // reload, so the offer is reset at the first load only, and an answer given later isn't
    // undone.
    await page.addInitScript(() => {
      globalThis.NELVO_BIOMETRICS = { kind: "fingerprint", unlocks: true };
      const kept = JSON.parse(localStorage.getItem("nelvo.preferences") ?? "{}");
      if (!sessionStorage.started) kept.biometricOffered = false;
      sessionStorage.started = "1";
      localStorage.setItem("nelvo.preferences", JSON.stringify(kept));
    });
    await page.goto("/home");
    await expect(page).toHaveURL(/\/must-read$/);
    // The message can't be got round by going back: the address stays until it is acknowledged.
    // Only then come the biometric offer and the welcome, one at a time.
    await page.goBack();
    await expect(page).toHaveURL(/\/must-read$/);
    await on(page, "news-acknowledge").click();
    await expect(page).toHaveURL(/\/biometric-offer$/);
    await shown(page, "Plus tard").click();
    await expect(page).toHaveURL(/\/residence\/welcome$/);
    await page.goBack();
    await expect(on(page, "setup-card")).toBeVisible();

    await expect(on(page, "tab-more")).toHaveAccessibleName("Plus, 3");
    await on(page, "tab-more").click();
    await expect(on(page, "more-setup")).toBeVisible();
    await on(page, "more-unit_accounts").click();
    await on(page, "residence-start-button").click();
    await confirm(page, "Démarrer la résidence");
    await expect(shown(page, /La résidence a démarré\s: 12 lots débités/)).toBeVisible();
    await expect(page.getByTestId("residence-start")).toHaveCount(0);
    // Starting the residence settles one of the three open steps, so the badge goes from 3 to 2
    // without a reload.
    await expect(on(page, "tab-more")).toHaveAccessibleName("Plus, 2");
  });
});
