/*
 * Drives the invitation, attendance, decision and paper screens of assembly-2 in a browser. The
 * tests find lines and buttons by test id and read the outcome back from the visible page; `scan`
 * and `choose` hold the two gestures that several steps share. Where an answer has to be lost,
 * `residence.next` is called before the press that sends the request, and the press is then
 * repeated to see that nothing is counted twice or undone.
 */
import type { Locator, Page } from "@playwright/test";
import { anotherPhone, expect, test } from "./journey";
import { find, on, press } from "./screen";

/**
 * A PDF reduced to its first and last marks. `scan` adds the file name to it, so a test only has
 * to say what the file is called.
 */
const SCAN = { mimeType: "application/pdf", buffer: Buffer.from("%PDF-1.4\n%%EOF\n") };

async function scan(page: Page, place: Locator, name: string) {
  await place.getByTestId("add-file").click();
  // The wait is begun but not awaited before the click that opens the chooser. Awaiting it here
  // would block, as the click would never come, and beginning it after the click could miss the
  // event.
  const picker = page.waitForEvent("filechooser");
  await on(page, "menu-choice-2").click();
  await (await picker).setFiles({ name, ...SCAN });
}

/** Chooses lines of the list, from one place to another. */
async function choose(page: Page, from: number, to: number) {
  await on(page, "header-choose").click();
  const lines = page.getByTestId(/^line-/).locator("visible=true");
  for (let at = from; at < to; at += 1) await lines.nth(at).click();
}

test("invitations are made and handed over, each with its trace", async ({ page }) => {
  await page.goto("/more/assembly-invitations/assembly-2");
  await on(page, "papers").click();
  await on(page, "produce").click();
  await expect(page.getByText("Convocations produites")).toBeVisible();

  // Whoever notes all the others changes nothing that was noted.
  await expect(on(page, "view-notGiven")).toContainText(/\d/);
  // `textContent` reads once and doesn't wait for a digit, which is why the expectation above
  // does. With no number, `open` would be undefined and the comparison below would fail.
  const open = /\d+/.exec((await on(page, "view-notGiven").textContent()) ?? "")?.[0];
  await on(page, "header-choose").click();
  await on(page, "choose-all").click();
  await expect(on(page, "note-chosen")).toContainText(`(${open})`);
  // The same button also leaves choosing. `choose` presses it first, so choosing has to be off by
  // then.
  await on(page, "header-choose").click();

  await on(page, "view-notGiven").click();
  await choose(page, 0, 3);
  await on(page, "note-chosen").click();
  await on(page, "note").fill("Laissées au gardien");
  await on(page, "submit").click();
  await expect(page.getByText("3 remises notées")).toBeVisible();

  // A note that is emptied is gone.
  await on(page, "view-all").click();
  // A2 has to be among the three lines chosen above, otherwise its sheet wouldn't hold their note.
  await on(page, "line-A2").click();
  await press(page, "Corriger la remise");
  await expect(on(page, "note")).toHaveValue("Laissées au gardien");
  await on(page, "note").fill("");
  await on(page, "submit").click();
  await expect(page.getByText("Remise notée")).toBeVisible();
  await on(page, "line-A2").click();
  await press(page, "Corriger la remise");
  await expect(on(page, "note")).toHaveValue("");
});

test("in the hall 12 units are marked over a bad line, 3 come by proxy, and the decisions follow with the minutes", async ({
  page,
  residence,
}) => {
  await page.goto("/more/assembly-attendance/assembly-2");
  await choose(page, 0, 12);
  await residence.next({ method: "POST", path: "/assemblies/{assembly_id}/units/attendance/", cut: true });
  await on(page, "mark-present").click();
  await press(page, "OK");
  await on(page, "mark-present").click();
  // The choice outlives the lost answer, so the second press sends the same 12 lines. Twelve
  // rather than 24 shows that the repetition counts nobody twice.
  await expect(page.getByText("Présence notée pour 12 lots")).toBeVisible();
  await expect(on(page, "presence-counts")).toContainText("12 présents");

  // Looked up anew at each use: once a line reads as represented it no longer fits the filter, and
  // `first()` lands on the next absent one. That is how three names reach three lines.
  const absent = page
    .getByTestId(/^line-/)
    .locator("visible=true")
    .filter({ hasText: "Absent" });
  for (const name of ["Salma Idrissi", "Omar Tazi", "Hind Alami"]) {
    await absent.first().click();
    const sheet = on(page, "assembly-presence");
    await sheet.getByTestId("attendance").click();
    await sheet.getByTestId("attendance-REPRESENTED").click();
    await sheet.getByTestId("submit").click();
    // The first submit goes without a name on purpose. The sheet must refuse it and stay open, so
    // that the name can still be filled in.
    await expect(sheet).toContainText("Écrivez le nom de la personne venue.");
    await sheet.getByTestId("name").fill(name);
    // The sheet closes before the scan has arrived.
    if (name === "Hind Alami") await scan(page, sheet, "procuration.pdf");
    await sheet.getByTestId("submit").click();
    await expect(page.getByText(`Représenté par ${name}`)).toBeVisible();
  }
  await expect(on(page, "presence-counts")).toContainText(/12 présents\W+3 représentés/);
  await expect(page.getByText("Un scan")).toBeVisible();
  // Whoever marks all the others changes nothing that was noted.
  const absences = /(\d+) absent/.exec((await on(page, "presence-counts").textContent()) ?? "")?.[1];
  await on(page, "header-choose").click();
  await on(page, "choose-all").click();
  // If choosing all also took the 12 present and 3 represented lines, this number would be 15
  // higher than the count of absent ones.
  await expect(on(page, "mark-absent")).toContainText(`(${absences})`);

  await page.goto("/more/assembly-decisions/assembly-2");
  for (const text of ["Les comptes sont approuvés.", "L’étanchéité sera refaite."]) {
    await on(page, "add-decision").click();
    await on(page, "text").fill(text);
    await on(page, "submit").click();
    await expect(on(page, "decisions")).toContainText(text);
  }
  await on(page, "decision-2").click();
  await press(page, "Monter");
  // The test id follows the place in the list and not the text, so the second decision is found
  // under the first id after it has moved up.
  await expect(on(page, "decision-1")).toContainText("étanchéité");
  await scan(page, on(page, "decisions"), "PV signé 50%.pdf");
  await expect(on(page, /^file-/)).toContainText("PV signé 50%.pdf");

  await page.goto("/more/assembly-history/assembly-2");
  await expect(page.getByText("Procès-verbal joint")).toBeVisible();
  await page.goto("/more/documents?category=MINUTES");
  await expect(page.getByText("PV signé 50%", { exact: true })).toBeVisible();
});

test("lines are chosen in the list on screen, also when the same assembly is open in another tab", async ({
  page,
}) => {
  await page.goto("/more/assembly-invitations/assembly-2");
  await on(page, "tab-home").click();
  await on(page, "next-assembly").click();
  await on(page, "step-invitations").click();
  // The other tab's list is still there, out of reach.
  const here = (testId: string) =>
    page.getByTestId(testId).and(page.locator(":not([inert] *)")).locator("visible=true").first();
  // Both lists carry the same test ids. `here` drops whatever lies inside an inert element and
  // takes the first visible match, so these presses reach the list in front.
  await here("view-notGiven").click();
  await here("header-choose").click();
  await here("choose-all").click();
  await expect(here("note-chosen")).toContainText("39");
});

test("two people at the door don't undo each other's notes, nor does a marking that had no answer", async ({
  page,
  browser,
  account,
  residence,
}) => {
  const door = "/more/assembly-attendance/assembly-2";
  await page.goto(door);
  // This phone reads A2 before the other one changes it. A sheet that later came up from that old
  // reading would lack the name.
  await on(page, "line-A2").click();
  await expect(on(page, "submit")).toBeVisible();
  await page.goBack();
  const other = await anotherPhone(browser, account);
  await other.goto(door);
  await on(other, "line-A2").click();
  const sheet = on(other, "assembly-presence");
  await sheet.getByTestId("attendance").click();
  await sheet.getByTestId("attendance-REPRESENTED").click();
  await sheet.getByTestId("name").fill("Salma Idrissi");
  await sheet.getByTestId("submit").click();
  await expect(sheet).toHaveCount(0);
  await on(page, "line-A2").click();
  await expect(on(page, "name")).toHaveValue("Salma Idrissi");
  await page.goBack();

  // Expects choosing to be off when it is called, as its first press switches it on.
  const mark = async (as: "present" | "absent") => {
    await on(page, "header-choose").click();
    await on(page, "line-A3").click();
    await on(page, `mark-${as}`).click();
  };
  await residence.next({ method: "POST", path: "/assemblies/{assembly_id}/units/attendance/", cut: true });
  await mark("present");
  await press(page, "OK");
  // The marking that got no answer has left choosing on. This press switches it off, so that the
  // one inside `mark` switches it on again.
  await on(page, "header-choose").click();
  await mark("absent");
  await expect(on(page, "line-A3")).toContainText("Absent");
  await mark("present");
  // The `\W` refuses a plural: without it "11 présents" would fit as well. A2 is represented and
  // doesn't count here.
  await expect(on(page, "presence-counts")).toContainText(/1 présent\W/);
  await page.reload();
  await expect(on(page, "line-A3")).toContainText("Présent");
});

test.describe("in a large residence", () => {
  test.use({ like: "grande" });

  test("papers that could not be read aren't told as missing, and are read when that is asked for", async ({
    page,
  }) => {
    const rest = /papers\/\?.*replaced=false&page=100/;
    await page.route(rest, (route) => route.abort());
    await page.goto("/more/assembly-papers/assembly-2");
    const again = page.getByText("Réessayer", { exact: true }).locator("visible=true");
    await expect(again).toBeVisible();
    // This could hold too early, while papers are still being read. The wait for the retry text
    // makes sure that the reading has failed by now.
    await expect(on(page, "paper-MONEY_IN")).not.toContainText("Pas encore produite");
    // Has to come before the press, or the new attempt would be aborted too, and needs the same
    // pattern that `route` was given.
    await page.unroute(rest);
    await again.click();
    await expect(on(page, "paper-MONEY_IN")).toContainText("Pas encore produite");
    await expect(again).toHaveCount(0);
  });
});

test.describe("in Arabic", () => {
  test.use({ language: "ar" });

  test("a line is searched at the door and marked", async ({ page }) => {
    await page.goto("/more/assembly-attendance/assembly-2");
    await find(page, "A4");
    await on(page, "line-A4").click();
    const sheet = on(page, "assembly-presence");
    await sheet.getByTestId("attendance").click();
    await sheet.getByTestId("attendance-PRESENT").click();
    await on(page, "submit").click();
    await expect(on(page, "line-A4")).toContainText("حاضر");
  });
});
