/*
 * Journeys through the form that creates and changes an owner, from an empty name to a phone
 * number put in order. They check what is refused, what is sent, and that a new name reaches a
 * screen of another tab that was read earlier. The address of the record tells whether an owner is
 * new.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, on, press } from "./screen";

/**
 * Stops at the press without waiting for an outcome, since its callers expect different ones: a
 * missing name, a new record, or a question about a look-alike.
 */
async function save(page: Page, name: string) {
  await page.goto("/setup/owner?tab=more");
  await on(page, "name").fill(name);
  await on(page, "submit").click();
}

test("an owner is created once, a look-alike when the user says so, and changed field by field", async ({
  page,
}) => {
  await save(page, " ");
  await expect(page.getByText("Le nom est obligatoire.")).toBeVisible();

  await save(page, "Amina Essaidi");
  await expect(page).toHaveURL(/more\/owner\/([\w-]+)/);
  // The last part of the address is the owner's id. It is kept to show that the look-alike became
  // a record of its own, and to open the first owner for changing later on.
  const id = page.url().split("/").at(-1);
  // The form was opened by its address: the tab's own start is the way back.
  await on(page, "back").click();
  await expect(page).toHaveURL(/more$/);

  await save(page, "Amina Essaidi");
  await expect(on(page, "refusal")).toContainText("Amina Essaidi");
  await on(page, "anyway").click();
  await expect(page).toHaveURL(/more\/owner\//);
  expect(page.url().split("/").at(-1)).not.toBe(id);

  await page.goto(`/setup/owner?tab=more&id=${id}`);
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("Aucune modification");
  await on(page, "phone").fill("12");
  await on(page, "submit").click();
  await expect(page.getByText("n’est pas valable")).toBeVisible();
  await on(page, "phone").fill("0661 23 45 67 / 0537 12 34 56");
  await on(page, "submit").click();
  await expect(page.getByText("Ce numéro est trop long")).toBeVisible();
  // As a letterhead has it.
  await on(page, "phone").fill("+212 (0)6 61 55 66 78");
  const sent = page.waitForRequest((request) => request.method() === "PATCH");
  await on(page, "submit").click();
  // The changed field travels alone, and the zero in brackets is dropped: "+212 (0)6 61" becomes
  // "+212 6 61".
  expect((await sent).postDataJSON()).toEqual({ phone: "+212 6 61 55 66 78" });
});

test("an owner's new name stands at once where their cash waits for the bank", async ({ page }) => {
  await page.goto("/more/cash");
  const waiting = on(page, /^cash-PAYMENT-/);
  // The line reads like "A4 · name": the text up to the first space is the unit's reference, here
  // "A4". The same reference has to stand before the new name at the end.
  const reference = (await waiting.getByText(" · ").first().textContent())?.split(" ")[0] ?? "";
  await on(page, "tab-units").click();
  await find(page, reference);
  await on(page, `unit-${reference}`).click();
  await on(page, /^owner-/).click();
  await on(page, "header-more").click();
  await press(page, "Modifier");
  await on(page, "name").fill("Amina Essaidi");
  await on(page, "submit").click();
  await expect(on(page, "owner")).toContainText("Amina Essaidi");
  await on(page, "tab-more").click();
  await expect(waiting).toContainText(`${reference} · Amina Essaidi`);
});
