/*
 * Journeys through reports, the activity log and the budget, which hold what the screen shows
 * against a second source: the text of the PDF handed over, or figures from the API. sharedText
 * catches the download and turns it into text, from which amountAfter takes single figures.
 * Failures are arranged through the residence fixture before the request they are meant for. Years
 * are derived from what the server says, so the journeys aren't tied to a calendar year.
 */
import { readFile } from "node:fs/promises";
import type { Page } from "@playwright/test";
import { readPaper } from "../demo/papers/reading";
import type { BudgetLine } from "../features/residence/data/budget";
import { expect, test } from "./journey";
import { keysSent, on, press, written } from "./screen";
import { todayOf } from "./units";

/** What stands in the PDF that a press hands over. */
async function sharedText(page: Page, share: () => Promise<void>): Promise<string> {
  // The wait for the download begins before the press. Were the press awaited first, a quick
  // download could be over before anybody listened.
  const [download] = await Promise.all([page.waitForEvent("download"), share()]);
  // path() resolves only when the download has finished, so the file is read whole.
  return readPaper(await readFile(await download.path()));
}

/** The amount at the end of a line of a paper, in dirhams. */
const amountAfter = (paper: string, words: string): number =>
  Number(new RegExp(`^${words} (-?[\\d ,]+)$`, "m").exec(paper)?.[1]?.replaceAll(" ", "").replace(",", "."));

test("the accounts of last year are made and shared, and agree with the pot", async ({ page, colleague }) => {
  const { year: thisYear } = await colleague<{ year: number }>("/pot/");
  const year = thisYear - 1;
  await page.goto("/more/reports");
  await on(page, "report-kind-YEARLY_ACCOUNTS").click();
  await on(page, "year").click();
  await on(page, `year-${year}`).click();
  await on(page, "submit").click();
  await expect(on(page, "report-ready")).toContainText("Le rapport est prêt");
  const paper = await sharedText(page, () => on(page, "share").click());
  expect(paper).toContain(`Comptes de ${year}`);

  await on(page, "yearly-pot").click();
  await on(page, "pot-year-last").click();
  const pot = on(page, "pot");
  // For a line "Reste -1 234,50", amountAfter drops the spaces, turns the comma into a point and
  // gives -1234.5. A line that is missing gives NaN, so the comparison fails instead of passing
  // with 0.
  for (const words of ["Au début", "Payé par les propriétaires", "Reste"])
    await expect(pot).toContainText(written(amountAfter(paper, words)));
  // The paper and the screen give the money spent with opposite signs, hence the minus.
  await expect(pot).toContainText(written(-amountAfter(paper, "Dépensé")));

  // Other choices, another file: the one that is ready is not offered for them.
  await page.goBack();
  await on(page, "format").click();
  await on(page, "format-XLSX").click();
  await expect(page.getByTestId("share")).toHaveCount(0);
  await page.goBack();
  await expect(on(page, /^report-job/)).toContainText("Prêt");
});

test("a report that was lost says so, and is asked for anew", async ({ page, residence }) => {
  // Collecting starts before the page opens, so that no request escapes it.
  const keys = keysSent(page, "/reports/");
  await page.goto("/office/report?kind=UNPAID_UNITS");
  await on(page, "minimum-owed").fill("beaucoup");
  await on(page, "submit").click();
  await expect(on(page, "minimum-owed")).toHaveAttribute("aria-invalid", "true");
  await on(page, "minimum-owed").fill("1 000");
  // The path is that of one report, not the one that orders it: the order is accepted, and looking
  // it up then fails twice with 404.
  await residence.next({ path: "/reports/unpaid-units/{report_id}/", times: 2, refuse: { status: 404 } });
  await on(page, "submit").click();
  await expect(on(page, "report-failed")).toContainText("La préparation s'est interrompue.");
  await on(page, "report-retry").click();
  await on(page, "submit").click();
  await expect(on(page, "report-ready")).toBeVisible();
  // Sends under the same key count once in the set. Two therefore means that the report was asked
  // for anew under a key of its own, not repeated under the old one.
  expect(new Set(keys).size).toBe(2);
});

test("a period that the server refuses is told about until another is chosen", async ({
  page,
  residence,
}) => {
  const message = "Cette période n’a pas encore commencé.";
  // The general message is left empty and the text stands only under the period, so the form has
  // to find it there.
  const body = { code: "VALIDATION_ERROR", message: "", errors: { period: [{ message }] } };
  await page.goto("/office/report?kind=PAYMENTS");
  // Refused once only, so the second submit, with another period, gets through.
  await residence.next({ method: "POST", path: "/reports/payments/", refuse: { status: 422, body } });
  await on(page, "submit").click();
  await expect(on(page, "report-form")).toContainText(message);
  await on(page, "period-type").click();
  await on(page, "period-type-YEAR").click();
  await expect(on(page, "report-form")).not.toContainText(message);
  await on(page, "submit").click();
  await expect(on(page, "report-ready")).toBeVisible();
});

test("the log tells who cancelled a payment, and is exported for that month", async ({ page, colleague }) => {
  const { name } = await colleague<{ name: string }>("/me/");
  type Payments = { results: { id: string; status: string }[] };
  const { results } = await colleague<Payments>("/payments/?ordering=-created_at");
  // The newest payment that isn't cancelled already, since the journey needs one that can still be
  // cancelled.
  const standing = results.find(({ status }) => status !== "CANCELLED");
  await colleague(`/payments/${standing?.id}/cancel/`, { reason: "Saisi deux fois" });
  await page.goto("/more/activity");
  const entry = page
    .getByTestId(/^entry-/)
    .filter({ hasText: "Paiement annulé" })
    .first();
  await expect(entry).toContainText(name);
  await entry.click();
  await expect(on(page, "entry")).toContainText("Après : Saisi deux fois");
  await page.goBack();

  await on(page, "header-activity-filter").click();
  await on(page, "activity-from").click();
  // Day ids end in the day of the month, so this finds a first of the month without knowing which
  // month is shown.
  await on(page, /^day-.*-01$/).click();
  await on(page, "date-ok").click();
  await on(page, "activity-category").click();
  await on(page, "activity-category-FINANCIAL").click();
  await on(page, "activity-filters-apply").click();
  await expect(on(page, "activity")).toContainText("2 filtres");
  await on(page, "header-activity-export").click();
  // Kept as a promise and awaited after the press: awaiting it here would wait for a request that
  // nothing has yet caused.
  const asked = page.waitForRequest((request) => request.url().endsWith("/activity/export/"));
  const paper = await sharedText(page, () => press(page, "Exporter en PDF"));
  expect((await asked).postDataJSON()).toMatchObject({
    occurred_after: expect.stringMatching(/-01$/),
    category: "FINANCIAL",
    format: "pdf",
    include_changes: true,
  });
  // The dot doesn't cross a line break, so the name and the reason must stand on the same line of
  // the paper.
  expect(paper).toMatch(new RegExp(`Paiement annulé ${name} .*Saisi deux fois`));
});

test.describe(() => {
  test.use({ language: "ar" });

  test("the budget, in Arabic, shows what ran over, and never a year's figures under another", async ({
    page,
    residence,
    colleague,
  }) => {
    // A year that begins has spent nothing yet.
    const year = Number((await todayOf(colleague)).slice(0, 4)) - 1;
    const { rows } = await colleague<{ rows: BudgetLine[] }>(`/budget/${year}/`);
    // The plan is set to 1.00 below, so a line with more than 1 spent is sure to run over it: 250
    // spent against 1 planned, for example.
    const spent = rows.find((line) => Number(line.spent) > 1);
    const next = await colleague<{ results: { id: string }[] }>("/assemblies/?upcoming=true");
    const lines = [{ category_id: spent?.category.id, amount: "1.00" }];
    // PUT is named here, whereas the other calls that send data leave the method out.
    await colleague(`/assemblies/${next.results[0]?.id}/year-plan/`, { year, lines }, "PUT");

    await page.goto(`/more/budget?year=${year}`);
    await on(page, "budget-view-OVER").click();
    // The pattern allows exactly two parts after "budget-row-", so ids with a further dash are
    // left out.
    const over = page.getByTestId(/^budget-row-[^-]+-[^-]+$/).locator("visible=true");
    await expect(over).toHaveCount(1);
    await expect(over).toContainText("فوق المخطط");
    await expect(page.getByTestId("budget-total")).toHaveCount(0);

    // Taken down before the year is changed, so the figures of the new year can't arrive.
    await residence.down("/budget/{year}/");
    await on(page, "budget-year").click();
    await page
      .getByText(String(year + 1), { exact: true })
      .last()
      .click();
    // The retry text must appear first. Only then does the missing figure below show that the old
    // year's amounts were cleared, and not just that the page was between two states.
    await page.getByText("إعادة المحاولة").locator("visible=true").first().waitFor();
    await expect(page.getByTestId("budget-planned")).toHaveCount(0);
    await residence.up();
    await press(page, "إعادة المحاولة");
    await expect(on(page, "budget-planned")).toBeVisible();
  });
});
