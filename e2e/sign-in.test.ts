/*
 * Signs people in and out, and moves them between residences, under bad conditions: slow lines,
 * lost answers, expired tokens and two tabs at once. Each group of tests picks its starting data
 * with `test.use`, and `server.next` or `server.expire` prepares the trouble before the press that
 * meets it. Most tests end at the name on the home screen, which tells both that somebody is
 * signed in and which residence is open. Inside the tests the fixture `residence` is renamed
 * `server`, because a helper here already has that name.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { field, on } from "./screen";

/**
 * The fields are found by their labels, so these words must match the screens exactly.
 */
const WORDS = {
  fr: {
    email: "Adresse e-mail",
    password: "Mot de passe",
    code: "Code à six chiffres",
    newPassword: "Nouveau mot de passe",
    confirm: "Confirmer le nouveau mot de passe",
    residence: "Résidence Bab El Bahr",
  },
  ar: {
    email: "البريد الإلكتروني",
    password: "كلمة المرور",
    code: "رمز من ستة أرقام",
    newPassword: "كلمة المرور الجديدة",
    confirm: "تأكيد كلمة المرور الجديدة",
    residence: "إقامة باب البحر",
  },
};

/**
 * Unlike the helper of the same name in screen.ts, this one finds buttons by role. `exact` applies
 * to plain strings; a regular expression is matched as it stands.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).locator("visible=true").first().click();
/**
 * The key goes to whatever has the focus, which after a `fill` is the field just filled. Call it
 * right after the last field of a form.
 */
const enter = (page: Page) => page.keyboard.press("Enter");
/** The home screen names the residence at its top. */
const residence = (page: Page) => page.getByTestId("home-residence");

// `test.use` cannot be called inside a test, so each language gets a group of its own.
for (const language of ["fr", "ar"] as const) {
  test.describe(() => {
    // Emptied storage makes this a browser that has never opened the app, with no language chosen
    // yet.
    test.use({ language, like: "arrivee", signedIn: false, storageState: { cookies: [], origins: [] } });

    test(`the first start leads through every step to the home screen in ${language}`, async ({
      page,
      account,
    }) => {
      const words = WORDS[language];
      await page.goto("/");
      // The very first screen is in Arabic in both runs. For French, the language has to be chosen
      // and the app restarted.
      await expect(field(page, WORDS.ar.email)).toBeVisible();
      if (language === "fr") {
        await page.getByRole("radio", { name: "Français" }).click();
        await press(page, "إعادة التشغيل");
      }
      // The spaces around the address are deliberate: signing in must work in spite of them.
      await field(page, words.email).fill(` ${account.email} `);
      await expect(page.locator("html")).toHaveAttribute("dir", language === "ar" ? "rtl" : "ltr");
      await field(page, words.password).fill(account.password);
      await enter(page);

      await press(page, /Résidence Bab El Bahr/);

      // As an authenticator shows it.
      await field(page, words.code).fill("123 456");
      await enter(page);

      await field(page, words.newPassword).fill("menthe-fraîche");
      await field(page, words.confirm).fill("menthe-fraîche");
      await enter(page);

      await expect(residence(page)).toContainText(words.residence);
      await expect(page).toHaveURL(/\/home$/);
    });
  });
}

test("whoever was signed out finds no question left open, and comes back, also after a wrong password", async ({
  page,
  context,
  account,
  residence: server,
}) => {
  // A very small screen, so that the check further down means something: the link for a forgotten
  // password must be wholly in view even with an error shown.
  await page.setViewportSize({ width: 320, height: 568 });
  await page.goto("/more/staff/staff-2");
  // Leaves a question open that names a person, which must not outlast the session.
  await on(page, "move-switch-off").click();
  await expect(page.getByRole("dialog")).toContainText("Hicham Bennis");
  // Ends the session at the server only. The page does not notice until it next asks for
  // something.
  await server.expire("session");
  // What is on screen is read again once the line is back.
  await context.setOffline(true);
  await context.setOffline(false);
  const expired = page.getByText("Votre session a expiré. Reconnectez-vous.");
  await expect(expired).toBeVisible();
  // Counts hidden elements too: neither the question nor the screen beneath it may linger behind
  // the sign-in.
  await expect(page.getByText("Hicham Bennis")).toHaveCount(0);
  await expect(field(page, WORDS.fr.email)).toHaveValue(account.email);
  await field(page, WORDS.fr.password).fill("mauvais");
  await enter(page);
  await expect(page.getByText("L’adresse e-mail ou le mot de passe est incorrect.")).toBeVisible();
  await expect(page.getByText("Mot de passe oublié ?")).toBeInViewport({ ratio: 1 });
  // The new error takes the place of the notice about the expired session.
  await expect(expired).toBeHidden();
  await expect(field(page, WORDS.fr.email)).toHaveValue(account.email);
  // The address stays filled in after a wrong password, but the password itself is emptied.
  await expect(field(page, WORDS.fr.password)).toHaveValue("");

  await field(page, WORDS.fr.password).fill(account.password);
  await press(page, "Se connecter");
  await expect(residence(page)).toBeVisible();
});

/**
 * Needs the French sign-in form on screen. It does not wait for the result, which lets a test look
 * at the page while the request is still on its way.
 */
const signIn = async (page: Page, { email, password }: { email: string; password: string }) => {
  await field(page, WORDS.fr.email).fill(email);
  await field(page, WORDS.fr.password).fill(password);
  await enter(page);
};

test.describe(() => {
  test.use({ signedIn: false });

  test("nothing else can be opened while a sign-in is on its way", async ({
    page,
    account,
    residence: server,
  }) => {
    await page.goto("/");
    // Holds the answer back for two seconds, the time in which the other buttons must be found
    // disabled.
    await server.next({ method: "POST", path: "/auth/sign-in/", delay: 2000 });
    await signIn(page, account);
    for (const name of ["Mot de passe oublié ?", "Créer un compte"])
      await expect(page.getByRole("button", { name })).toBeDisabled();
    await expect(page.getByRole("radio", { name: "العربية" })).toBeDisabled();
    await expect(residence(page)).toBeVisible();
  });

  test("an account is asked for on a page of its own", async ({ page, context }) => {
    await page.goto("/");
    // Waited for from before the press, as the new page may open at once.
    const opened = context.waitForEvent("page");
    await page.getByRole("button", { name: "Créer un compte" }).click();
    await expect((await opened).getByRole("heading", { name: "Créer un compte" })).toBeVisible();
  });

  test("a link names nobody as the people to turn to", async ({ page }) => {
    // The address carries contact details in its query. They must not be shown as the people to
    // turn to, so the number may not appear anywhere.
    await page.goto("/pending?kind=pending&phone=0600000000&email=x@example.com&hours=24/7");
    await expect(page.getByRole("button", { name: "Se connecter" })).toBeVisible();
    await expect(page.getByText("0600000000")).toHaveCount(0);
  });
});

test.describe(() => {
  test.use({ like: "nouveau", signedIn: false });

  test("a new password is chosen once, though its answer is lost and the session's token runs out", async ({
    page,
    account,
    residence: server,
  }) => {
    await page.goto("/");
    await signIn(page, account);
    await field(page, WORDS.fr.newPassword).fill("menthe-fraîche");
    await field(page, WORDS.fr.confirm).fill("menthe-fraîche");
    // The new password is stored but the answer is lost, so the page shows an alert over a change
    // that has already been made.
    await server.next({ method: "POST", path: "/auth/choose-password/", cut: true });
    await press(page, "Enregistrer");
    await expect(page.getByRole("alert")).toBeVisible();
    // Now the token has run out as well. The second press must get past both and end on the home
    // screen.
    await server.expire("token");
    await press(page, "Enregistrer");
    await expect(residence(page)).toBeVisible();
  });
});

test.describe(() => {
  test.use({ like: "deux", signedIn: false });

  test("whoever goes back from a residence that is slow to open stays out of it", async ({
    page,
    account,
    residence: server,
  }) => {
    await page.goto("/");
    await signIn(page, account);
    // Three seconds leave time to go back while the residence is still opening.
    await server.next({ method: "POST", path: "/auth/choose-residence/", delay: 3000 });
    await press(page, /^Résidence Les Orangers/);
    // Going back has to abandon the running request. The wait is set up first, and the test goes
    // on only when the request has really been given up.
    const givenUp = page.waitForEvent("requestfailed");
    await page.goBack();
    await givenUp;
    // Back at the form, the same account signs in again and picks the other residence; the first
    // choice must not win in the end.
    await signIn(page, account);
    await press(page, /^Résidence Bab El Bahr/);
    await expect(residence(page)).toContainText("Résidence Bab El Bahr");
  });
});

test.describe(() => {
  test.use({ like: "deux", codeAtSwitch: true });

  test("another residence opens, with a code where it asks for one", async ({ page }) => {
    await page.goto("/home");
    await expect(residence(page)).toContainText("Résidence Les Orangers");
    await residence(page).click();
    await press(page, /^Résidence Bab El Bahr/);
    // This residence asks for a code when it is switched to; the way back to Les Orangers below
    // does without one.
    await field(page, WORDS.fr.code).fill("123456");
    await press(page, "Continuer");
    await expect(residence(page)).toContainText("Résidence Bab El Bahr");

    await residence(page).click();
    await press(page, /^Résidence Les Orangers/);
    await expect(residence(page)).toContainText("Résidence Les Orangers");
    await expect(page.getByTestId("residence-switch")).toHaveCount(0);
  });
});

test.describe(() => {
  test.use({ like: "deux" });
  // `as const` keeps the method as the literal "POST" when the object is spread into a plan.
  const SWITCH = { method: "POST", path: "/me/residences/switch/" } as const;
  const wait = (page: Page) => page.getByTestId("wait");

  test("on a slow line a window lies over the app until the other residence is there", async ({
    page,
    residence: server,
  }) => {
    await page.goto("/home");
    await residence(page).click();
    // The token runs out just before the switch, so it must be renewed on the way, on top of the
    // slow answer.
    await server.expire("token");
    await server.next({ ...SWITCH, delay: 3000 });
    await press(page, /^Résidence Bab El Bahr/);
    await expect(wait(page)).toBeVisible();
    // While the waiting window is up, Escape must not close the list of residences beneath it.
    await page.keyboard.press("Escape");
    await expect(page.getByTestId("residence-switch")).toBeVisible();
    // The name changes first; then the window and the list have to go, and the app stands on the
    // home screen.
    await expect(residence(page)).toContainText("Résidence Bab El Bahr");
    await expect(wait(page)).toBeHidden();
    await expect(page.getByTestId("residence-switch")).toHaveCount(0);
    await expect(page).toHaveURL(/\/home$/);
  });

  test("a residence whose answer was lost twice opens at the next press", async ({
    page,
    residence: server,
  }) => {
    await page.goto("/home");
    await residence(page).click();
    // Two lost answers use up the app's own repeat as well, so the alert appears. The next press
    // must still open the residence.
    await server.next({ ...SWITCH, cut: true, times: 2 });
    await press(page, /^Résidence Bab El Bahr/);
    await expect(page.getByRole("alert")).toBeVisible();
    await press(page, /^Résidence Bab El Bahr/);
    await expect(residence(page)).toContainText("Résidence Bab El Bahr");
  });
});

test("a residence is added once, though the first answer was lost", async ({ page, residence: server }) => {
  await page.goto("/home");
  await residence(page).click();
  await page.getByTestId("add-residence").click();
  await field(page, "Nom de la résidence").fill("Résidence Al Yasmine");
  await press(page, "Créer la résidence");
  // Only the city is missing, as the name has been filled in: one message, not two.
  await expect(page.getByText("Ce champ est obligatoire.")).toHaveCount(1);
  await field(page, "Ville").fill("Tanger");
  // The residence is made but the answer is lost. The second press sends the same form again and
  // must not make another.
  await server.next({ method: "POST", path: "/me/residences/", cut: true });
  await press(page, "Créer la résidence");
  await expect(page.getByTestId("refusal")).toBeVisible();
  await press(page, "Créer la résidence");
  await expect(page.getByText("Résidence créée")).toBeVisible();

  await press(page, "Ouvrir la résidence");
  // A new residence welcomes its administrator.
  await press(page, "Plus tard");
  await page.getByTestId("tab-home").click();
  await expect(residence(page)).toContainText("Résidence Al Yasmine");
  await residence(page).click();
  // The one there was before and the new one. A third would mean that the repeat had made a twin.
  await expect(page.getByTestId(/^residence-syndic/)).toHaveCount(2);
});

test.describe(() => {
  test.use({ like: "deux" });

  test("each tab has a session of its own: a payment lands in the residence that its tab shows", async ({
    page,
    context,
    account,
    residence: server,
  }) => {
    await page.goto("/money/payment?unit=unit-4&reference=A4");
    await on(page, "amount").fill("137");

    // A tab that a page opens begins with a copy of what that page has stored, as a duplicated one does.
    const opened = context.waitForEvent("page");
    // `void` drops the window that `open` returns, which would otherwise be the result of
    // `evaluate`.
    await page.evaluate(() => void window.open("/home"));
    const other = await opened;
    // In spite of the copied storage this tab signs in for itself, and then moves to the other
    // residence while the first tab stays where it is.
    await signIn(other, account);
    await press(other, /^Résidence Les Orangers/);
    await residence(other).click();
    await press(other, /^Résidence Bab El Bahr/);
    await expect(residence(other)).toContainText("Résidence Bab El Bahr");

    // Both tabs meet an expired token at the same moment. Each must renew its own session without
    // upsetting the other's.
    await server.expire("token");
    await Promise.all([on(page, "submit").click(), on(other, "tab-units").click()]);
    await expect(on(page, "receipt")).toContainText("137,00");
    await expect(on(other, "units")).toBeVisible();

    // Both stay signed in when they load anew.
    await Promise.all([page.goto("/payments"), other.goto("/payments")]);
    const payments = (tab: Page) => on(tab, "list-payments");
    await expect(payments(page)).toContainText("137,00");
    // Makes sure that the list has been drawn, because the check for a missing amount would also
    // pass on an empty one.
    await expect(payments(other)).toContainText(/\d,\d\d/);
    await expect(payments(other)).not.toContainText("137,00");

    // A phone ends a tab that lies in the background without a word.
    await page.evaluate(() => {
      // The page is told that it goes into the background, which is its last chance to store
      // anything. From then on `setItem` does nothing, as if the tab had been ended.
      Object.defineProperty(document, "hidden", { value: true });
      document.dispatchEvent(new Event("visibilitychange"));
      Storage.prototype.setItem = () => undefined;
    });
    // What was stored by then must be enough: the tab is still signed in, and in its own
    // residence.
    await page.goto("/home");
    await expect(residence(page)).toContainText("Résidence Les Orangers");
  });
});
