/*
 * Walks the contract screens in a browser: a contract is renewed, another is added, priced, ended
 * early and resumed, and the list is narrowed and exported in French and in Arabic. The steps
 * inside a test build on one another, so their order matters: a price is entered only once the
 * contract exists, and the ending can be undone only after it was made. The checks read what the
 * page shows, except for the export, where the outgoing request and the shared result count as
 * well.
 */
import { done, expect, test } from "./journey";
import { on, press, written } from "./screen";

test("a contract shows its last day for notice, is renewed at a new price, and leads to the new one", async ({
  page,
}) => {
  await page.goto("/more/contracts");
  await on(page, "search").fill("ascenseurs");
  const row = on(page, "contract-contract-1");
  await expect(row).toContainText(/Dernier jour pour agir\s: .* \(dans \d+ jours\)/);
  await row.click();
  await expect(on(page, "contract")).toContainText("prévenez Ascenseurs Tafoukt avant cette date");

  await on(page, "move-renew").click();
  await on(page, "amount").fill("2000");
  await on(page, "contract-renew").getByTestId("submit").click();
  await expect(on(page, "contract-status")).toHaveText("À venir");
  // The record shows twelve times the amount entered: 2000 becomes 24,000 here, and 250 becomes
  // 3000 in the next test.
  await expect(on(page, "contract")).toContainText(written(24_000));

  await page.goBack();
  await expect(on(page, "move-edit")).toBeVisible();
  // Once renewed, the old contract can still be edited but not renewed again; it leads to its
  // successor instead.
  await expect(on(page, "move-renew")).toHaveCount(0);
  await on(page, "next-contract").click();
  await expect(on(page, "contract")).toContainText(written(24_000));
});

test("a contract is added from its supplier, changed, ended early, and goes on after all", async ({
  page,
}) => {
  await page.goto("/more/supplier/payee-6");
  await on(page, "add-contract").click();
  const form = on(page, "contract-form");
  await expect(form).toContainText("Assurances Al Hisn");
  await on(page, "title").fill("Assurance des gardiens");
  await on(page, "submit").click();
  // The refused form stays open with its title, so only the date has to be added before the second
  // press.
  await expect(form).toContainText("Choisissez la date de début.");
  await on(page, "starts-on").click();
  await on(page, "date-ok").click();
  await on(page, "submit").click();
  const contract = on(page, "contract");
  await expect(contract).toContainText("Aucun coût indiqué");

  await on(page, "move-edit").click();
  await on(page, "amount").fill("250");
  await on(page, "submit").click();
  await expect(contract).toContainText(written(3000));

  await on(page, "header-more").click();
  await press(page, "Résilier");
  await on(page, "reason").fill("Mieux couverts ailleurs");
  await on(page, "contract-end").getByTestId("submit").click();
  await expect(contract).toContainText("Mieux couverts ailleurs");
  await on(page, "header-more").click();
  await press(page, "Annuler la résiliation");
  await expect(contract).not.toContainText("Mieux couverts ailleurs");
});

for (const [language, words] of [
  ["fr", { passed: "(passé)", none: "Aucun contrat trouvé" }],
  ["ar", { passed: "(فات)", none: "لم يُعثر على أي عقد" }],
] as const) {
  test.describe(() => {
    test.use({ language });

    test(`the contracts are narrowed and exported as they stand in ${language}`, async ({ page }) => {
      await page.goto("/more/contracts");
      await on(page, "view-ENDING_SOON").click();
      const late = on(page, "contract-contract-2");
      await expect(late).toContainText(words.passed);
      // The wait is set up before the presses that cause the request. Set up afterwards, it could
      // miss a request that had already gone out.
      const asked = page.waitForRequest(/\/contracts\/export\//);
      await on(page, "header-export").click();
      await on(page, "menu-choice-0").click();
      expect(new URL((await asked).url()).searchParams.get("status")).toBe("ENDING_SOON");
      await late.click();
      await expect(on(page, "contract")).toContainText(words.passed);
      // It comes although the list was left meanwhile.
      await expect.poll(() => done(page, "shared")).toHaveLength(1);
      await page.goBack();
      await on(page, "search").fill("rien de tel");
      await expect(on(page, "contracts")).toContainText(words.none);
    });
  });
}
