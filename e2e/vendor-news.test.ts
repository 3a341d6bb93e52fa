/*
 * Checks the vendor's messages and support sessions as a reader meets them, from the home screen
 * to their own lists. The first test follows one message through opening, a refused and a repeated
 * dismissal, and the return home, while a listener gathers the POST requests sent along the way.
 * The others cover a blocking page that can't be read at first, the account of a past support
 * visit, and an open session in Arabic.
 */
import { expect, test } from "./journey";
import { on } from "./screen";

test("a message of the vendor is opened from home, read once, and its banner hidden", async ({
  page,
  residence,
}) => {
  const sent: string[] = [];
  // Listens from before the first page, so that no POST is missed. The dismissals land in the list
  // too, which is why only addresses ending in `/read/` are counted later.
  page.on("request", (request) => request.method() === "POST" && sent.push(request.url()));
  await page.goto("/home");
  await on(page, "news-news-1").click();
  await expect(on(page, "news-body")).toContainText("Ce message corrige « Maintenance samedi soir ».");

  // Refuses only the next dismissal: the first press must show an alert and leave the button
  // usable, and the second succeeds.
  await residence.next({
    method: "POST",
    path: "/platform-announcements/{announcement_id}/dismiss/",
    refuse: { status: 500 },
  });
  await on(page, "news-dismiss").click();
  await expect(on(page, "news-body").getByRole("alert")).toBeVisible();
  await on(page, "news-dismiss").click();
  await expect(page.getByText("Le bandeau de ce message est masqué.")).toBeVisible();
  await expect(page.getByTestId("news-dismiss")).toHaveCount(0);
  expect(sent.filter((url) => url.endsWith("/read/"))).toHaveLength(1);
  await page.goBack();
  // Home must be back before the absence of the banner means anything.
  await expect(on(page, "home")).toBeVisible();
  await expect(page.getByTestId("news-news-1")).toHaveCount(0);

  await page.goto("/more/news");
  await expect(page.getByTestId("news-unread-news-1")).toHaveCount(0);
  await on(page, "news-view-unread").click();
  // Opening the last unread message marks it as read, so going back must find the view empty.
  await on(page, "news-news-2").click();
  await expect(on(page, "news-body")).toBeVisible();
  await page.goBack();
  await expect(page.getByText("Aucune actualité non lue.")).toBeVisible();
});

test("the page for what must be read leads home when nothing waits, once it could be read", async ({
  page,
  residence,
}) => {
  // A failed read must not count as "nothing waits": the page stays with a retry and leads home
  // only after a successful answer.
  await residence.down("/platform-announcements/attention/");
  await page.goto("/must-read");
  const retry = on(page, "must-read").getByRole("button", { name: "Réessayer" });
  await expect(retry).toBeVisible();
  await residence.up();
  await retry.click();
  await expect(page).toHaveURL(/\/home$/);
});

test("what the vendor's support changed during a visit is told there", async ({ page }) => {
  await page.goto("/more/support-sessions");
  await on(page, "support-sessions-view-open").click();
  await expect(page.getByText("Aucune session dans cette vue")).toBeVisible();
  await on(page, "support-sessions-view-write").click();
  await on(page, /^support-session-support/).click();
  const visit = on(page, "support-session");
  await expect(visit).toContainText("22 minutes");
  await expect(visit).toContainText("S-1987");
  await expect(visit).toContainText("2 changements");
  // No session has this id, so the screen must explain itself instead of staying blank.
  await page.goto("/more/support-session/none");
  await expect(page.getByText("Cette session n’existe pas ou ne vous est pas visible.")).toBeVisible();
});

test.describe(() => {
  test.use({ like: "support", language: "ar" });

  test("in Arabic the list tells that the support is here now", async ({ page }) => {
    await page.goto("/home/support-sessions");
    await expect(page.getByText("توجد جلسة مساعدة مفتوحة الآن.")).toBeVisible();
    await on(page, "support-session-nelvo-support").click();
    await expect(on(page, "support-session")).toContainText("60 دقيقة");
  });
});
