/*
 * Checks how staff get their rights, and that saving them never undoes what somebody else changed
 * meanwhile. One test follows a guard from invitation to reduced access, on two phones at once.
 * The next two change the same person through the colleague fixture while the form is open, so the
 * order of opening, changing and submitting is what they test. The last one saves a role of its
 * own in Arabic.
 */
import type { Page } from "@playwright/test";
import { anotherPhone, copied, expect, test } from "./journey";
import { field, on } from "./screen";

/**
 * The test id is on the row, while the checked state belongs to the switch inside it.
 */
const right = (page: Page, code: string) => on(page, `right-${code}`).getByRole("switch");
const everywhere = (page: Page) => on(page, "all-buildings").getByRole("switch");

async function choose(page: Page, role: string) {
  await on(page, "role").click();
  await on(page, `role-ready:${role}`).click();
}

test("a guard who takes money in one building sees just that, and less once the syndic says so", async ({
  page,
  browser,
  account,
}) => {
  // Built on the account's own address, so the guard's differs from it and from those made for
  // other accounts.
  const email = `garde.${account.email}`;
  await page.goto("/more/team");
  await on(page, "add-staff").click();
  // The buildings lie far below, and are sent all the same.
  await expect(on(page, "effect")).toContainText("Tous les immeubles");
  await on(page, "submit").click();
  await expect(on(page, "staff-form")).toContainText("À remplir.");
  await on(page, "name").fill("Brahim Tazi");
  await on(page, "email").fill(email);
  // Ticked one by one, the same rights reach no further than the role, and one more opens nothing again.
  for (const code of ["owners.see", "payments.record"]) await right(page, code).click();
  // The role shown follows from the ticked rights: these two together are those of "Encaisse", and
  // a third matches no ready role, which makes it "Personnalisé".
  await expect(on(page, "role")).toContainText("Encaisse");
  await right(page, "repairs.see").click();
  await expect(on(page, "role")).toContainText("Personnalisé");
  await expect(everywhere(page)).not.toBeChecked();
  // Back to a ready role that does not reach the whole residence, so the form refuses to be sent
  // until a building is named.
  await choose(page, "collector");
  await on(page, "submit").click();
  await expect(on(page, "staff-form")).toContainText("Choisissez au moins un immeuble.");
  await on(page, "building-building-1").click();
  await on(page, "submit").click();
  // Read while it is on the screen, because the guard signs in with it further down.
  const password = (await on(page, "temporary-password").textContent()) ?? "";
  await on(page, "copy").click();
  await expect.poll(() => copied(page)).toBe(password);
  // Runs inside the page, where the storages are. The temporary password may be shown and copied,
  // but must not turn up in what the page keeps.
  const kept = () => JSON.stringify([sessionStorage, localStorage, globalThis.NELVO_RECORD]);
  expect(await page.evaluate(kept)).not.toContain(password);
  await on(page, "open").click();
  await expect(on(page, "staff-state")).toHaveText("Encaisse · En attente de 1re connexion");

  // A context of its own, so the guard's session and the syndic's stay open side by side.
  const guard = await anotherPhone(browser);
  await guard.goto("/");
  await field(guard, "Adresse e-mail").fill(email);
  await field(guard, "Mot de passe").fill(password);
  await guard.keyboard.press("Enter");
  // The temporary password leads to choosing a new one before the app opens.
  await field(guard, "Nouveau mot de passe").fill("menthe-fraîche");
  await field(guard, "Confirmer le nouveau mot de passe").fill("menthe-fraîche");
  await guard.keyboard.press("Enter");
  await on(guard, "tab-units").click();
  // A1 is in the guard's building and B1 is not. Waiting for A1 first gives the absence of B1 its
  // meaning.
  await expect(on(guard, "units")).toContainText("A1");
  await expect(guard.getByText("B1", { exact: true })).toHaveCount(0);
  await on(guard, "tab-more").click();
  await expect(on(guard, "more-owners")).toBeVisible();
  await expect(guard.getByTestId("more-expenses")).toHaveCount(0);

  await on(page, "move-access").click();
  // Roles that were only tried leave no more buildings than there were.
  await choose(page, "accountant");
  // The accountant's role opens every building and upkeep does not. Going from one to the other
  // has to return to the guard's single building, not keep the wider reach.
  await expect(everywhere(page)).toBeChecked();
  await choose(page, "upkeep");
  await expect(everywhere(page)).not.toBeChecked();
  await choose(page, "accountant");
  await expect(on(page, "effect")).toContainText("Tous les immeubles");
  await on(page, "clear-all").click();
  await expect(everywhere(page)).not.toBeChecked();
  await expect(on(page, "effect")).toContainText("Immeuble A");
  // The same detour through the widest role, which must leave nothing behind either.
  await choose(page, "admin");
  await choose(page, "upkeep");
  await expect(everywhere(page)).not.toBeChecked();
  await choose(page, "collector");
  await right(page, "owners.see").click();
  // Recording payments depends on seeing them, so switching off the second switches off the first
  // as well.
  await right(page, "payments.see").click();
  await expect(right(page, "payments.record")).not.toBeChecked();
  await on(page, "submit").click();
  await expect(on(page, "staff-state")).toHaveText("Personnalisé · Actif");

  // The guard is still signed in and gets the reduced rights by reading them again, without a new
  // sign-in.
  await guard.reload();
  await expect(on(guard, "more-buildings")).toBeVisible();
  await expect(guard.getByTestId("more-owners")).toHaveCount(0);
  await expect(guard.getByTestId("tab-payments")).toHaveCount(0);
  await guard.context().close();
});

test("a right that a colleague took away is not given back by another change", async ({
  page,
  colleague,
}) => {
  type Access = { permissions: string[] };
  await page.goto("/more/staff/staff-2");
  await expect(on(page, "move-access")).toBeVisible();
  const { permissions } = await colleague<Access>("/team/staff-2/");
  const fewer = permissions.filter((code) => code !== "repairs.create");
  // If this person never had the right, taking it away would prove nothing.
  expect(fewer).not.toEqual(permissions);
  // The list sent replaces the old one whole. The page was loaded before this and still knows the
  // longer list.
  await colleague("/team/staff-2/access/", { permissions: fewer, all_buildings: true }, "PUT");

  await on(page, "move-access").click();
  const announcements = right(page, "announcements.see");
  // The starting state is noted rather than assumed; the end expects its opposite.
  const had = await announcements.isChecked();
  await announcements.click();
  // Another one goes while the form is open. It learns of that when the record is read again, before anything is saved.
  await expect(right(page, "documents.see")).toBeChecked();
  const fewest = fewer.filter((code) => code !== "documents.see");
  await colleague("/team/staff-2/access/", { permissions: fewest, all_buildings: true }, "PUT");
  await on(page, "submit").click();
  // Waits until the form has saved and closed, or the server could be read too early.
  await expect(on(page, "access-form")).toBeHidden();
  const now = (await colleague<Access>("/team/staff-2/")).permissions;
  // The form's own change is there and both removals hold, so it was applied to the newest rights
  // and not to those it was opened with.
  expect(now.includes("announcements.see")).toBe(!had);
  expect(now).not.toContain("repairs.create");
  expect(now).not.toContain("documents.see");
});

test("saving an administrator's rights without a change gives none back", async ({ page, colleague }) => {
  const access = (body: object) => colleague("/team/staff-2/access/", body, "PUT");
  // The person starts as an administrator, which is what the form is opened with.
  await access({ can_do_everything: true });
  await page.goto("/more/staff/staff-2");
  await on(page, "move-access").click();
  await expect(on(page, "effect")).toContainText("Peut tout faire");
  // The powers are cut down while the form still shows an administrator.
  await access({ permissions: ["units.see"], building_ids: ["building-1"] });
  await on(page, "submit").click();
  // The first press saves nothing: it reports the change and brings in the new rights. The second
  // then compares with those, finds no difference and sends none back.
  await expect(on(page, "refusal")).toContainText("ont changé");
  await expect(right(page, "units.see")).toBeChecked();
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("Rien n’a changé");
  expect(await colleague("/team/staff-2/")).toMatchObject({
    is_syndic_admin: false,
    permissions: ["units.see"],
  });
});

test.describe(() => {
  test.use({ language: "ar" });

  test("rights in Arabic read from the right, and are kept as a role", async ({ page }) => {
    await page.goto("/more/staff/staff-2");
    await on(page, "move-access").click();
    await expect(on(page, "access-form")).toContainText("هشام بنيس");
    const [name, turn] = [
      on(page, "access-form").getByText("عرض", { exact: true }).first(),
      right(page, "units.see"),
    ];
    await expect(turn).toBeChecked();
    // In Arabic the name stands to the right of its switch, so its x is the larger. A switch
    // without a box counts as Infinity, which no name can exceed, so the check fails instead of
    // passing.
    expect((await name.boundingBox())?.x).toBeGreaterThan((await turn.boundingBox())?.x ?? Infinity);

    // Starts from nothing, so the role holds what is ticked next and not this person's earlier
    // rights.
    await on(page, "clear-all").click();
    await right(page, "repairs.create").click();
    await on(page, "save-role").click();
    await on(page, "role-form").getByTestId("name").fill("Gardien");
    await on(page, "name-ar").fill("حارس");
    await on(page, "submit").click();
    await expect(on(page, "role")).toContainText("حارس");
    // The submit before this kept the role and put it in the form; this one gives it to the
    // person.
    await on(page, "submit").click();
    await expect(on(page, "staff-state")).toContainText("حارس");
    await expect(on(page, "rights-repairs")).toContainText("إضافة");
  });
});
