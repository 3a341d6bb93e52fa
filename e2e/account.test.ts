/*
 * Goes through the account pages in a browser: the second step of signing in, the devices, the
 * password, the name and picture, and the request to delete the residence. Each test changes
 * something on the page and then looks for the result there, often on the row from which the
 * change was opened. The first also has the server lose and delay an answer, and carries the
 * recovery codes it copied over to the step where the protection is turned off.
 */
import { copied, expect, test } from "./journey";
import { confirm, field, on } from "./screen";

test("the second step is set up with its recovery codes, and one of them turns it off again", async ({
  page,
  account,
  residence,
}) => {
  await page.goto("/more/my-account");
  await on(page, "second-step").click();
  await field(page, "Mot de passe actuel").fill("faux");
  await on(page, "submit").click();
  await expect(page.getByText("Ce n’est pas votre mot de passe actuel.")).toBeVisible();
  await field(page, "Mot de passe actuel").fill(account.password);
  await on(page, "submit").click();

  const code = field(page, "Code de confirmation à 6 chiffres");
  await code.fill("654321");
  await on(page, "submit").click();
  await expect(page.getByText(/Ce code n’est pas le bon/)).toBeVisible();
  // A wrong code is cleared from the field, unlike one whose answer was lost, which has to stay
  // for the next try.
  await expect(code).toHaveValue("");

  // The answer brings the recovery codes: when it is lost, the same code asks for it again, until the server is done.
  await residence.next({ method: "POST", path: "/auth/second-step/confirm/", cut: true, delay: 3000 });
  // Typed with a space, as such codes are often written; the field holds 123456 further down.
  await code.fill("123 456");
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toBeVisible();
  // The first try was cut off, but the server still works on it for its three seconds, so this one
  // is told to wait.
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("encore en cours");
  await expect(code).toHaveValue("123456");
  const codesShown = page.getByText("Vos codes de secours");
  // Sends the same code again until the recovery codes show. Each round looks first, so that
  // nothing is sent once they are there, and the short timeouts keep a round from hanging on a
  // button that has just gone.
  await expect(async () => {
    if (!(await codesShown.isVisible())) await on(page, "submit").click({ timeout: 1000 });
    await expect(codesShown).toBeVisible({ timeout: 1000 });
  }).toPass();
  await on(page, "copy").click();
  await expect.poll(async () => (await copied(page)).split("\n")).toHaveLength(10);
  // One code per line, ten in all. The fourth is used below, so a code other than the first has to
  // work too.
  const codes = (await copied(page)).split("\n");
  await on(page, "finish").click();
  await expect(on(page, "second-step")).toContainText("Activée");

  await on(page, "second-step").click();
  await confirm(page, "Désactiver");
  await field(page, "Mot de passe actuel").fill(account.password);
  await on(page, "by-recovery").click();
  await on(page, "recovery-code").fill(codes[3] ?? "");
  await on(page, "submit").click();
  await expect(on(page, "second-step")).toContainText("Non activée");
});

test("a device that nobody knows is signed out, then the password is changed", async ({ page, account }) => {
  await page.goto("/home/my-sessions");
  // Locators look at the page anew each time, so the same two serve before and after the device is
  // signed out.
  const others = page.getByTestId("session-other").locator("visible=true");
  const stranger = others.filter({ hasText: "Appareil inconnu" });
  await expect(stranger).toHaveCount(1);
  await on(page, "sign-ins-failed").click();
  await expect(page.getByTestId("sign-in").locator("visible=true")).toHaveCount(1);
  // Taken before the click, to show that one session goes and the others stay.
  const before = await others.count();
  await stranger.click();
  await confirm(page, "Déconnecter");
  await expect(stranger).toHaveCount(0);
  await expect(others).toHaveCount(before - 1);

  await page.goto("/more/my-account");
  await on(page, "password-change").click();
  await field(page, "Mot de passe actuel").fill(account.password);
  // Five letters where ten are required: the rule shows as not met while typing, before anything
  // is sent. The next password has 14 characters.
  await field(page, "Nouveau mot de passe").fill("court");
  await expect(page.getByLabel(/^Au moins 10 caractères\., règle non respectée/)).toBeVisible();
  await field(page, "Nouveau mot de passe").fill("menthe-fraîche");
  await field(page, "Confirmer le nouveau mot de passe").fill("menthe-fraîche");
  await on(page, "submit").click();
  // After the change only one device is left in the count.
  await expect(on(page, "devices")).toContainText("1 appareil");
});

test.describe(() => {
  test.use({ language: "ar" });

  test("in Arabic the account takes another name, address and avatar", async ({ page }) => {
    // The team is opened first, under the old name, and reached again at the end through the tabs
    // rather than by loading the page, so a list kept from this visit would show up as out of
    // date.
    await page.goto("/more/team");
    const team = on(page, "team");
    await expect(team).toContainText("سميرة");
    await on(page, "tab-more").click();
    await on(page, "more-account").click();
    await on(page, "identity-edit").click();
    await on(page, "name-ar").fill("سميرة بناني");
    await on(page, "email").fill("samira.benani@nelvo.test");
    await on(page, "submit").click();
    await expect(on(page, "identity-email")).toContainText("samira.benani@nelvo.test");
    await on(page, "avatar").click();
    await on(page, "avatar-a-03").click();
    await expect(on(page, "account")).toContainText("سميرة بناني");

    await on(page, "photo").click();
    // The wait begins before the click that opens the chooser, since the event would otherwise be
    // missed. It is awaited only after the row has been seen as busy.
    const chooser = page.waitForEvent("filechooser");
    await confirm(page, "اختيار صورة");
    // It is being chosen, or made small.
    await expect(on(page, "photo")).toContainText("جارٍ الإرسال");
    await (await chooser).setFiles("packages/assets/avatars/a-01-256.webp");
    await expect(on(page, "avatar-photo")).toBeVisible();
    await expect(on(page, "photo-remove")).toBeVisible();
    await on(page, "copy-SUPPORT").click();
    await expect(on(page, "copy-SUPPORT").getByRole("switch")).not.toBeChecked();

    await on(page, "tab-more").click();
    await on(page, "more-team").click();
    await expect(team).toContainText("سميرة بناني");
  });
});

test("the deletion of the residence is asked for with a reason, and taken back", async ({ page }) => {
  await page.goto("/more/my-account");
  await on(page, "deletion-ask").click();
  await on(page, "reason").fill("La copropriété change de syndic.");
  await on(page, "submit").click();
  await confirm(page, "Envoyer la demande");
  await expect(on(page, "deletion-pending")).toContainText("La copropriété change de syndic.");
  await on(page, "deletion-withdraw").click();
  await confirm(page, "Annuler la demande");
  // A request taken back doesn't vanish: it moves from pending to the past ones.
  await expect(on(page, "deletion-past")).toBeVisible();
});
