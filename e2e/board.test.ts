import { expect, test } from "./journey";
import { find, on, press } from "./screen";

test("somebody elected to the board stands in its list, and after the mandate among those of the past", async ({
  page,
}) => {
  await page.goto("/more/board");
  await on(page, "add-seat").click();
  const form = on(page, "mandate-form");
  await on(page, "submit").click();
  await expect(form).toContainText("Choisissez la personne.");
  await expect(form).toContainText("Choisissez le poste.");

  await on(page, "owner").click();
  await find(page, "Hicham");
  // The row stays where it is once the search has narrowed the list.
  await expect(page.getByTestId(/^candidate-/)).toHaveCount(1);
  await on(page, "candidate-staff-staff-2").click();
  await on(page, "position").click();
  await on(page, "position-position-2").click();
  // The same person owns a unit too: the server wants to be sure.
  await on(page, "link").click();
  const owner = on(page, /^candidate-owner-/);
  // Only owners can be the other half of somebody from the staff.
  await expect(on(page, /^candidate-staff-/)).toHaveCount(0);
  await expect(owner).toContainText("Propriétaire du lot");
  await owner.click();
  await on(page, "submit").click();
  await expect(form).toContainText("est-ce la même personne ?");
  await on(page, "anyway").click();

  const board = on(page, "board");
  const seat = board.getByTestId("mandate-mandate-n1");
  await expect(seat).toContainText("Trésorière");
  await seat.click();
  await press(page, "Mettre fin au mandat");
  await on(page, "mandate-end").getByTestId("submit").click();
  await expect(seat).toHaveCount(0);
  await on(page, "view-past").click();
  await expect(on(page, "mandate-mandate-n1")).toContainText(/du .* au /);
});
