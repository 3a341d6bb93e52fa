/*
 * Checks what a form does when its record changes on the server between loading and saving. The
 * page holds the form while `colleague` writes and reads through the API. Typically the first
 * submit is refused and brings the form up to date, and the next one saves. The colleague must
 * write after the form has read, or there would be nothing to be overtaken by. Other tests lose an
 * answer with `residence.next` or `page.route` and press again. The outcome is mostly read from
 * the server, since the screen alone could show something that was never stored.
 */
import { formatDate } from "../core/format";
import { addDays } from "../core/format/days";
import type { Reader } from "../tools/lib/phone.mjs";
import { expect, test } from "./journey";
import { confirm, on, press } from "./screen";
import { todayOf } from "./units";

/** Each opens a form, is overtaken by a colleague, and presses the button that saves. */

test("an opening of the pot that is corrected undoes no colleague's amount without a word", async ({
  page,
  colleague,
}) => {
  const read = () => colleague<{ current: { amount: string; as_of: string } }>("/pot/opening/");
  const { current } = await read();
  await page.goto("/office/pot-opening");
  await on(page, "correct").click();
  const form = on(page, "pot-opening-form");
  // Only the sign is changed; the amount stays as the form loaded it.
  await on(page, "negative").click();
  await on(page, "reason").fill("Le pot était vide");
  await colleague("/pot/opening/correct/", { ...current, amount: "13600.00", reason: "Chèque oublié" });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("ont changé");
  // `\s` also fits the no-break spaces that French amounts are written with, which a plain space
  // in the pattern would not.
  await expect(form).toContainText(/Enregistré entre-temps.*13\s600,00/);
  // The refused submit must have written nothing. The next one, pressed with the colleague's
  // amount in view, may replace it.
  expect((await read()).current.amount).toBe("13600.00");
  await on(page, "submit").click();
  // `colleague` reads once and doesn't retry, so the test first waits for the form to close.
  // Reading sooner could still find the old amount.
  await expect(page.getByTestId("submit")).toBeHidden();
  expect((await read()).current.amount).toBe(`-${current.amount}`);
});

test("an opening of the pot whose date is corrected takes over the amount that a colleague has corrected", async ({
  page,
  colleague,
}) => {
  const read = () => colleague<{ current: { amount: string; as_of: string } }>("/pot/opening/");
  const { current } = await read();
  await page.goto("/office/pot-opening");
  await on(page, "correct").click();
  await on(page, "as-of").click();
  // `exact` keeps 12 or 20 from being taken for the 2.
  await page.getByText("2", { exact: true }).locator("visible=true").first().click();
  await on(page, "date-ok").click();
  await on(page, "reason").fill("Un jour plus tard");
  await colleague("/pot/opening/correct/", { ...current, amount: "13600.00", reason: "Chèque oublié" });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("ont changé");
  // Nobody typed in this field, so it follows the colleague, while the date that was chosen here
  // is kept. In the test before, the amount itself was the change, and there it stood against the
  // colleague's.
  await expect(on(page, "amount")).toHaveValue(/^13\s600,00$/);
  await on(page, "submit").click();
  await expect(page.getByTestId("submit")).toBeHidden();
  // The picker was left on its month, so only the day differs: 2026-03-14 would become 2026-03-02.
  const day = current.as_of.replace(/\d\d$/, "02");
  expect((await read()).current).toMatchObject({ amount: "13600.00", as_of: day });
});

test("a correction of the pot whose answer was lost is made once", async ({ page, colleague, residence }) => {
  // Counts the entries of the history. The amount alone couldn't tell one correction from two,
  // since both end at 13600.
  const count = async () => (await colleague<{ history: unknown[] }>("/pot/opening/")).history.length;
  const before = await count();
  await page.goto("/office/pot-opening");
  await on(page, "correct").click();
  await on(page, "amount").fill("13600");
  await on(page, "reason").fill("Chèque oublié");
  // The correction reaches the server and only its answer is lost. The second submit has to
  // recognise its own work, so the history grows by one and not by two.
  await residence.next({ method: "POST", path: "/pot/opening/correct/", cut: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toBeVisible();
  await on(page, "submit").click();
  await expect(page.getByTestId("submit")).toBeHidden();
  expect(await count()).toBe(before + 1);
});

test("the amount of a contract isn't taken for one of another period", async ({ page, colleague }) => {
  const address = "/contracts/contract-1/";
  // With a path alone `colleague` reads; with a body it sends, and the third argument names the
  // method.
  const change = (body: object) => colleague(address, body, "PATCH");
  await change({ expected_amount: "1800.00", amount_period: "MONTHLY" });
  await page.goto("/upkeep/contract?id=contract-1");
  await on(page, "amount").fill("1900");
  // 21600 a year is the same price as 1800 a month. The 1900 was typed as a monthly amount, so
  // amount and period have to be saved together: keeping the colleague's period would turn it into
  // 1900 a year.
  await change({ expected_amount: "21600.00", amount_period: "YEARLY", note: "Payé en janvier" });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("ont changé");
  // What nobody touched here follows.
  await expect(on(page, "note")).toHaveValue("Payé en janvier");
  await on(page, "submit").click();
  await expect(page.getByTestId("submit")).toBeHidden();
  const saved = { expected_amount: "1900.00", amount_period: "MONTHLY", note: "Payé en janvier" };
  expect(await colleague(address)).toMatchObject(saved);
});

test("a next visit that is saved without a change takes back no visit of a colleague's", async ({
  page,
  colleague,
}) => {
  const address = "/equipment/equipment-1/";
  await page.goto("/equipment-next?id=equipment-1");
  // Waits until the form holds the old date. If the visit were recorded before that, the form
  // would load the new date and nothing would be overtaken.
  await expect(on(page, "next")).toBeVisible();
  await colleague(`${address}services/`, { serviced_on: await todayOf(colleague) });
  // Noting a visit can move the next date, so the date to be kept is read after the visit and not
  // before.
  const { next_service_on: next } = await colleague<{ next_service_on: string }>(address);
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("les voici à jour");
  // By now the form shows the colleague's date, and nothing was typed. The second submit finds no
  // difference and says so, and the old date is never written back.
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("Rien n’a changé");
  expect(await colleague(address)).toMatchObject({ next_service_on: next });
});

test("a save that is repeated after a lost answer brings no bank account back", async ({
  page,
  colleague,
  residence,
}) => {
  const address = "/payees/payee-1/";
  await page.goto("/corrections/supplier?id=payee-1");
  await on(page, "note").fill("Passe le lundi");
  await residence.next({ method: "PATCH", path: "/payees/{payee_id}/", cut: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toBeVisible();
  const theirs = { bank_name: "Banque du Rif", rib: "011780000012345678901234" };
  // The note is the one that has already arrived from the page, so beside the name and kind the
  // colleague brings only the bank details as news.
  const supplier = { kind: "COMPANY", name: "Ascenseurs Tafoukt", note: "Passe le lundi" };
  await colleague(address, { ...supplier, ...theirs }, "PATCH");
  // The page loaded this supplier before the bank details came. Sending every field again would
  // put the old account back, so the repeated save may carry nothing but the note.
  await on(page, "submit").click();
  await expect(page.getByTestId("submit")).toBeHidden();
  expect(await colleague(address)).toMatchObject({ ...theirs, note: "Passe le lundi" });
});

test("whoever corrects the name of a bank brings no old account back", async ({ page, colleague }) => {
  // Each row gives a form, the record behind it and the fields that the colleague sends along with
  // the account number.
  for (const [form, address, needed] of [
    [
      "/corrections/supplier?id=payee-1",
      "/payees/payee-1/",
      { name: "Tafoukt", bank_name: "Banque Al Manar" },
    ],
    ["/office/residence", "/residence/", {}],
  ] as const) {
    await page.goto(form);
    // The two forms spell this test id differently, one with a hyphen and one with an underscore.
    await on(page, /^bank[-_]name$/).fill("Banque du Rif");
    const rib = "011780000012345678901234";
    // The colleague changes the number and the page changes the bank's name. The two don't touch
    // the same field, so the save goes through at once and both must be found afterwards.
    await colleague(address, { ...needed, rib }, "PATCH");
    await on(page, "submit").click();
    await expect(page.getByTestId("submit")).toBeHidden();
    expect(await colleague(address)).toMatchObject({ bank_name: "Banque du Rif", rib });
  }
});

test("what is published is what was read", async ({ page, colleague }) => {
  const texts = { title_fr: "Eau", body_fr: "Coupée lundi.", title_ar: "", body_ar: "" };
  const { id } = await colleague<{ id: string }>("/announcements/", {
    ...texts,
    is_important: false,
    show_until: null,
  });
  await page.goto(`/meetings/announcement?tab=more&id=${id}`);
  // Makes sure that the old text has been read before the colleague replaces it.
  await expect(on(page, "body_fr")).toHaveValue("Coupée lundi.");
  await colleague(`/announcements/${id}/`, { body_fr: "Coupée mardi." }, "PATCH");
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("ont changé");
  await expect(on(page, "body_fr")).toHaveValue("Coupée mardi.");
  // The question whether to publish may not come up over a text that has just changed. It comes
  // with the second submit, when the new text has been on screen.
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await on(page, "submit").click();
  await confirm(page, "Publier");
  await expect(page.getByTestId("submit")).toBeHidden();
  expect(await colleague(`/announcements/${id}/`)).toMatchObject({
    state: "PUBLISHED",
    body_fr: "Coupée mardi.",
  });
});

test("a field that a colleague has changed names their choice, whatever it is chosen from", async ({
  page,
  colleague,
}) => {
  const contract = "/contracts/contract-1/";
  const plan = "/assemblies/assembly-2/year-plan/";
  const lines = (amount: string) => ({ year: 2031, lines: [{ category_id: "category-1", amount }] });
  // Both records get a known start, so that the colleague's later change is a real one: the
  // renewal goes from on to off, and the plan from 100 to 4800.
  await colleague(contract, { auto_renews: true, renewal_term_months: 12 }, "PATCH");
  await colleague(plan, lines("100.00"), "PUT");
  // Each row holds a form, what is typed into it, what the colleague does meanwhile and the words
  // that must name the colleague's choice. The last two are functions so that they run inside the
  // loop, after the form has loaded.
  for (const [form, type, change, named] of [
    [
      "/upkeep/contract?id=contract-1",
      async () => {
        await on(page, "payee").click();
        await on(page, "pick-payee-3").click();
        // A term only has a meaning while the contract renews itself. The colleague switches that
        // off, so the form must answer with their "Non" and not just with a number.
        await on(page, "term").fill("24");
      },
      () => colleague(contract, { payee_id: "payee-2", auto_renews: false }, "PATCH"),
      [/Enregistré entre-temps\s: Noujoum Nettoyage/, /Enregistré entre-temps\s: Non$/],
    ],
    [
      "/meetings/year-plan?id=assembly-2",
      () => on(page, "amount-category-1").fill("300"),
      () => colleague(plan, lines("4800.00"), "PUT"),
      [/Enregistré entre-temps\s: 4\s800,00/],
    ],
  ] as const) {
    await page.goto(form);
    await type();
    await change();
    await on(page, "submit").click();
    await expect(on(page, "refusal")).toContainText("ont changé");
    for (const words of named) await expect(page.getByText(words).first()).toBeVisible();
  }
});

test("a last day that a colleague has set isn't replaced unseen", async ({ page, colleague }) => {
  const today = await todayOf(colleague);
  // Three days back, so that it differs from today, the day that the end of a mandate is saved
  // with when nothing is typed.
  const day = addDays(today, -3);
  for (const [form, record, end, field] of [
    ["/mandate-end?id=mandate-1", "/board/members/mandate-1/", "end/", "ended_on"],
    ["/corrections-date?kind=worker-end&id=worker-1", "/workers/worker-1/", "end/", "ended_on"],
    ["/contract-end?id=contract-1", "/contracts/contract-1/", "end-early/", "ended_early_on"],
  ] as const) {
    await page.goto(form);
    await expect(on(page, "submit")).toBeVisible();
    const reason = page.getByTestId("reason");
    // `count` doesn't wait, so the submit button is awaited first. Without that, a form that is
    // still loading would count as one that asks for no reason.
    if (await reason.count()) await reason.fill("Trop cher");
    // Spreading `false` adds no key, so the reason goes out only for the contract. The day is sent
    // as `ended_on` to all three, though the contract gives it back under another name, which is
    // what `field` is for.
    await colleague(`${record}${end}`, { ended_on: day, ...(end === "end-early/" && { reason: "Vendu" }) });
    await on(page, "submit").click();
    await expect(on(page, "refusal")).toContainText("ont changé");
    await expect(page.getByText(formatDate(day, "fr", "long")).first()).toBeVisible();
    // The form is submitted only once and refused, so the colleague's day must still stand.
    expect(await colleague(record)).toMatchObject({ [field]: day });
  }
});

test("a record is deleted by the name that it has by now", async ({ page, colleague }) => {
  await page.goto("/more/contract/contract-1");
  await on(page, "header-more").click();
  // The menu is open before the title changes, so the press on it starts from the old title.
  await expect(on(page, "menu-choice-0")).toBeVisible();
  await colleague("/contracts/contract-1/", { title: "Entretien du portail" }, "PATCH");
  await press(page, "Supprimer");
  await expect(page.getByText("les voici à jour")).toBeVisible();
  // The first press only reports the change. No question is asked until the title on screen is the
  // current one.
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await on(page, "header-more").click();
  await press(page, "Supprimer");
  await expect(page.getByRole("dialog")).toContainText("Entretien du portail");
  await confirm(page, "Garder");

  await on(page, "header-more").click();
  // This time the record is gone altogether. The screen must say that the contract can't be found,
  // and not blame the connection.
  await colleague("/contracts/contract-1/", {}, "DELETE");
  await press(page, "Supprimer");
  await expect(page.getByText("Ce contrat est introuvable.")).toBeVisible();
  await expect(page.getByText("le serveur ne répond pas")).toHaveCount(0);
});

/**
 * The fields of the first seat that are sent along whenever a colleague puts somebody else on it
 * or plans its end.
 */
const SEAT = { position_id: "position-1", started_on: "2026-01-01", ended_on: null, note: "" };

/** Somebody who doesn't hold the first seat of the board. */
async function anotherOwner(colleague: Reader) {
  const { owner: seated } = await colleague<{ owner: { id: string } }>("/board/members/mandate-1/");
  const { results } = await colleague<{ results: { id: string; name: string }[] }>(
    "/board/candidates/owners/",
  );
  // Takes the first candidate whose id differs from that of the seated owner. With no such
  // candidate both values would be empty, so the data needs at least two owners.
  const other = results.find(({ id }) => id !== seated.id);
  return { owner_id: other?.id ?? "", owner: other?.name ?? "" };
}

test("what is deleted from its list is named as it is by now", async ({ page, colleague }) => {
  const name = "Zéphyr";
  const names = { name_fr: name, name_ar: "" };
  const { owner_id, owner } = await anotherOwner(colleague);
  // Each row gives a list, the tab to open in it if there is one, the line, its record, the
  // colleague's change and the name that the question must show afterwards.
  for (const [list, tab, row, record, change, called] of [
    ["/more/board", "", "mandate-mandate-1", "/board/members/mandate-1/", { ...SEAT, owner_id }, owner],
    ["/more/board", "view-positions", "position-position-1", "/board/positions/position-1/", names, name],
    ["/more/buildings", "", "building-building-1", "/buildings/building-1/", { name }, name],
    ["/more/buildings?segment=types", "", "type-type-1", "/unit-types/type-1/", { name }, name],
    ["/more/expense-categories", "", "category-category-1", "/expense-categories/category-1/", names, name],
    ["/more/workers", "workers-view-jobs", "job-job-1", "/worker-jobs/job-1/", names, name],
    ["/people/roles", "", "role-role-1", "/team/roles/role-1/", { name }, name],
  ] as const) {
    await page.goto(list);
    if (tab) await on(page, tab).click();
    // `meanwhile` runs between the opening of the menu and the choice in it. That is the moment in
    // which the menu still belongs to the old name.
    const ask = async (meanwhile?: () => Promise<unknown>) => {
      // The mouse is held down for 700 milliseconds, because these lines open their menu on a long
      // press.
      await on(page, row).click({ delay: 700 });
      await expect(on(page, "menu-choice-0")).toBeVisible();
      await meanwhile?.();
      await page
        .getByText(/^(Supprimer|Désactiver)$/)
        .locator("visible=true")
        .last()
        .click();
    };
    // The first round changes the record under the open menu and must end without a question. The
    // second changes nothing and must ask, with the new name. The question is never answered, so
    // the records stay for the following rows.
    await ask(() => colleague(record, change, "PATCH"));
    await expect(page.getByText("les voici à jour")).toBeVisible();
    await expect(page.getByRole("dialog")).toHaveCount(0);
    await ask();
    await expect(page.getByRole("dialog")).toContainText(called);
  }
});

test("a sheet does nothing else than it says, whatever a colleague has changed", async ({
  page,
  colleague,
}) => {
  const { results } = await colleague<{ results: { id: string }[] }>("/waiting-cheques/");
  const cheque = `/payments/${results[0]?.id}/`;
  await page.goto(`/cancel-payment?id=${results[0]?.id}`);
  // While a cheque waits, its payment hasn't counted yet, so cancelling it leaves the balance
  // alone. Once it is cashed, the same button would change the balance.
  await expect(on(page, "effect")).toContainText("n’a pas encore compté");
  await on(page, "reason").fill("Erreur de saisie");
  await colleague(`${cheque}mark-cashed/`, { cashed_on: await todayOf(colleague), receipt_language: "fr" });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("les voici à jour");
  await expect(on(page, "effect")).toContainText("Solde du lot après");
  // The payment is still recorded: the press that was made under the old effect has cancelled
  // nothing.
  expect(await colleague(cheque)).toMatchObject({ status: "RECORDED" });

  const { owner_id, owner } = await anotherOwner(colleague);
  await page.goto("/mandate-end?id=mandate-1");
  await expect(on(page, "submit")).toBeVisible();
  // The seat keeps its id but gets another owner. Without a check the press would end the mandate
  // of somebody whom the sheet never named.
  await colleague("/board/members/mandate-1/", { ...SEAT, owner_id }, "PATCH");
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("les voici à jour");
  await expect(on(page, "mandate-end")).toContainText(owner);
  expect(await colleague("/board/members/mandate-1/")).toMatchObject({ ended_on: null });
});

test("a yearly amount that is sent again on a bad line, or another in its place, replaces no colleague's unseen", async ({
  page,
  colleague,
}) => {
  // In the first round the amount sent again is the one that was already sent, in the second it is
  // another. Neither may pass over the 4800 that the colleague planned in between.
  for (const [type, next] of [
    ["type-1", "5000.00"],
    ["type-2", "5200.00"],
  ] as const) {
    const address = `/unit-types/${type}/amounts/`;
    const read = () => colleague<{ current_year: number; amount_next_year: string }>(address);
    // The form plans for the year after the current one, so the colleague's amount has to be set
    // for that same year to meet it.
    const from_year = (await read()).current_year + 1;
    await page.goto(`/setup/amount?type=${type}`);
    await on(page, "amount").fill("5000");
    // It arrives, and a colleague plans another one before the form has read the amounts again by itself.
    await page.route(`**${address}`, async (route) => {
      // Reads go through, as the form needs them to notice the colleague's amount. Only the save
      // is held back.
      if (route.request().method() === "GET") return route.fallback();
      // Lets the save reach the server, then has the colleague overwrite it, and only then cuts
      // the answer. In another order the colleague's 4800 wouldn't be the last word.
      await route.fetch();
      await colleague(address, { amount: "4800.00", from_year, note: "" });
      await route.abort();
    });
    await on(page, "submit").click();
    await expect(on(page, "refusal")).toBeVisible();
    // Gives the form time to finish its own reading after the failure, before the route is lifted
    // and the next amount typed.
    await page.waitForLoadState("networkidle");
    await page.unroute(`**${address}`);
    await on(page, "amount").fill(next);
    await on(page, "submit").click();
    await expect(on(page, "refusal")).toContainText("les voici à jour");
    await expect(on(page, "effect")).toContainText("sera remplacé");
    // The second press is refused although it may repeat the 5000 that had arrived. Only the
    // third, pressed with the replacement announced on screen, writes.
    expect(await read()).toMatchObject({ amount_next_year: "4800.00" });
    await on(page, "submit").click();
    await expect(page.getByTestId("amount-form")).toBeHidden();
    expect(await read()).toMatchObject({ amount_next_year: next });
  }
});

test("whoever changes rights sees first what a colleague has decided of them", async ({
  page,
  colleague,
}) => {
  const change = (body: object) => colleague("/team/staff-2/access/", body, "PUT");
  const read = () => colleague<{ is_syndic_admin: boolean; permissions: string[] }>("/team/staff-2/");
  // Kept for the second half, where these rights are given back.
  const { permissions } = await read();
  await page.goto("/office/access?id=staff-2");
  await on(page, "right-documents.see").click();
  await change({ can_do_everything: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("les voici à jour");
  await expect(on(page, "effect")).toContainText("Peut tout faire");
  // Whoever can do everything gains nothing by one more right, so the click made before has no
  // effect left and nothing is sent.
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("Rien n’a changé");
  expect(await read()).toMatchObject({ is_syndic_admin: true });

  // Puts the first rights back, as the steps above have left this person with all of them. The
  // form is then loaded anew from that state.
  await change({ permissions, all_buildings: true });
  await page.goto("/office/access?id=staff-2");
  await on(page, "rights-mode").click();
  await on(page, "rights-mode-everything").click();
  await change({ permissions: ["units.see"], all_buildings: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("les voici à jour");
  // Going over to all rights was decided while the old list was on screen. After the refusal the
  // colleague's single right still stands.
  expect(await read()).toMatchObject({ is_syndic_admin: false, permissions: ["units.see"] });
});

test("a renewal that is sent again goes on from the price that a colleague has set since", async ({
  page,
  colleague,
}) => {
  const price = { expected_amount: "2000.00", amount_period: "MONTHLY" };
  await page.goto("/contract-renew?id=contract-1");
  // Here the request is aborted before it leaves, so no renewal exists yet. With `cut` the server
  // would already have made one.
  await page.route("**/renew/", (route) => route.abort());
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toBeVisible();
  await colleague("/contracts/contract-1/", price, "PATCH");
  // Without this the second submit would be aborted too and never meet the new price.
  await page.unroute("**/renew/");
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("les voici à jour");
  await expect(on(page, "amount")).toHaveValue(/^2\s000,00$/);
  await on(page, "submit").click();
  await expect(page.getByTestId("contract-renew")).toBeHidden();
  // The old contract names its successor, and the price is checked on that one: 2000 instead of
  // what the form had first loaded.
  const { next_contract_id: next } = await colleague<{ next_contract_id: string }>("/contracts/contract-1/");
  expect(await colleague(`/contracts/${next}/`)).toMatchObject(price);
});

test("a renewal that was given an end goes on from the price that a colleague has set meanwhile", async ({
  page,
  colleague,
}) => {
  const contract = "/contracts/contract-1/";
  await page.goto("/contract-renew?id=contract-1");
  await on(page, "ends-on").click();
  // Goes one month on before taking the 15th, so that the chosen end is a later day whatever the
  // current month is.
  await page.getByLabel("Mois suivant").click();
  await on(page, /^day-.*-15$/).click();
  await on(page, "date-ok").click();
  await colleague(contract, { expected_amount: "2000.00", amount_period: "MONTHLY" }, "PATCH");
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("ont changé");
  // The price was not touched here and follows the colleague, while the chosen end stays.
  await expect(on(page, "amount")).toHaveValue(/^2\s000,00$/);
  await on(page, "submit").click();
  await expect(page.getByTestId("contract-renew")).toBeHidden();
  const { next_contract_id: next } = await colleague<{ next_contract_id: string }>(contract);
  const renewed = await colleague<{ ends_on: string | null }>(`/contracts/${next}/`);
  expect(renewed).toMatchObject({ expected_amount: "2000.00", amount_period: "MONTHLY" });
  // The exact day depends on when the test runs, so it is enough that an end was stored.
  expect(renewed.ends_on).not.toBeNull();
});

test("whoever notes several invitations leaves the proof that a colleague has noted of one", async ({
  page,
  colleague,
  residence,
}) => {
  const lines = "/assemblies/assembly-2/units/";
  const { results } = await colleague<{ results: { id: string; unit: { reference: string } }[] }>(
    `${lines}?given=false&page_size=3`,
  );
  const [first, second, third] = results;
  // Without an argument it reads the first of the three lines.
  const read = (line = first) => colleague(`${lines}${line?.id}/`);
  await page.goto("/more/assembly-invitations/assembly-2");
  await on(page, "view-notGiven").click();
  await on(page, "header-choose").click();
  // The lines are chosen by their reference, since the test ids carry that and not the id of the
  // record.
  for (const { unit } of results) await on(page, `line-${unit.reference}`).click();
  // Differs from what the sheet will note, which is handing over in person, so an overwritten line
  // would be seen at the end.
  const letter = { given_how: "REGISTERED_LETTER", given_on: await todayOf(colleague), given_note: "RR 41" };
  await colleague(`${lines}${second?.id}/`, letter, "PATCH");
  // The list knows by now, though whoever looks at other rows doesn't.
  await on(page, "view-all").click();
  await expect(on(page, `line-${second?.unit.reference}`)).toContainText("Lettre recommandée");
  // The list already shows the letter, but the choice was made before it did. The sheet must
  // therefore still refuse and name the line, instead of counting it as known.
  await on(page, "note-chosen").click();
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("les voici à jour");
  await expect(on(page, "assembly-delivery")).toContainText(
    `Enregistré entre-temps : ${second?.unit.reference}`,
  );
  await residence.next({ method: "POST", path: "/assemblies/{assembly_id}/units/delivery/", cut: true });
  await on(page, "submit").click();
  // This refusal speaks of the connection and not of a change, which tells the lost answer from
  // the conflict before.
  await expect(on(page, "refusal")).toContainText("connexion");
  await on(page, "submit").click();
  // Three were chosen and one was left to the colleague, which makes two. The repeated press has
  // to give the same number as if its first answer had arrived.
  await expect(on(page, "notice")).toContainText("2 remises notées");
  expect(await read(second)).toMatchObject(letter);
  for (const line of [first, third]) expect(await read(line)).toMatchObject({ given_how: "BY_HAND" });
});

test("what was noted of several invitations without an answer is corrected in a sheet opened anew", async ({
  page,
  colleague,
  residence,
}) => {
  const lines = "/assemblies/assembly-2/units/";
  const { results } = await colleague<{ results: { id: string; unit: { reference: string } }[] }>(
    `${lines}?given=false&page_size=3`,
  );
  await page.goto("/more/assembly-invitations/assembly-2");
  await on(page, "header-choose").click();
  for (const { unit } of results) await on(page, `line-${unit.reference}`).click();
  await on(page, "note-chosen").click();
  await residence.next({ method: "POST", path: "/assemblies/{assembly_id}/units/delivery/", cut: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("connexion");
  // Closes the sheet while the lines stay chosen, so the next one starts afresh on the same three.
  await page.keyboard.press("Escape");
  await on(page, "note-chosen").click();
  await on(page, "note").fill("Gardien");
  await on(page, "submit").click();
  // The lines were already noted by the lost request. They must count as this phone's own work,
  // otherwise the sheet would report them as somebody else's.
  await expect(on(page, "notice")).toContainText("3 remises notées");
  for (const { id } of results)
    expect(await colleague(`${lines}${id}/`)).toMatchObject({ given_note: "Gardien" });

  // A colleague notes what this phone had noted first: whoever has seen the last of their own doesn't take that for theirs.
  const [first] = results;
  await expect(on(page, `line-${first?.unit.reference}`)).toContainText("En main propre");
  await on(page, "header-choose").click();
  for (const { unit } of results) await on(page, `line-${unit.reference}`).click();
  // The same values that the phone had first sent: by hand, today, without a note. Only the
  // phone's later note "Gardien" shows that a colleague has been here since, so comparing with the
  // first request wouldn't do.
  const theirs = { given_how: "BY_HAND", given_on: await todayOf(colleague), given_note: "" };
  await colleague(`${lines}${first?.id}/`, theirs, "PATCH");
  await on(page, "note-chosen").click();
  await on(page, "note").fill("Boîte aux lettres");
  await on(page, "submit").click();
  await expect(on(page, "assembly-delivery")).toContainText(
    `Enregistré entre-temps : ${first?.unit.reference}`,
  );
  // Refused, so the empty note of the colleague remains.
  expect(await colleague(`${lines}${first?.id}/`)).toMatchObject(theirs);
});

test("a mandate with a planned end can be ended before", async ({ page, colleague }) => {
  const mandate = "/board/members/mandate-1/";
  const today = await todayOf(colleague);
  const { owner } = await colleague<{ owner: { id: string } }>(mandate);
  // Plans an end 30 days ahead for the same owner, so the form opens on a mandate that already has
  // an end.
  await colleague(mandate, { ...SEAT, owner_id: owner.id, ended_on: addDays(today, 30) }, "PATCH");
  await page.goto("/mandate-end?id=mandate-1");
  await on(page, "submit").click();
  await expect(page.getByTestId("mandate-end")).toBeHidden();
  // A planned end that was there from the beginning is no change by a colleague, so a single
  // submit is enough and today replaces it.
  expect(await colleague(mandate)).toMatchObject({ ended_on: today });
});

test("an announcement that was corrected meanwhile is looked at again before it is withdrawn", async ({
  page,
  colleague,
  residence,
}) => {
  const texts = { title_fr: "Eau", body_fr: "Coupée lundi.", title_ar: "", body_ar: "" };
  const { id } = await colleague<{ id: string }>("/announcements/", {
    ...texts,
    is_important: false,
    show_until: null,
  });
  const address = `/announcements/${id}/`;
  await colleague(`${address}publish/`, {});
  await page.goto(`/announcement-withdraw?id=${id}`);
  await on(page, "reason").fill("Erreur de jour");
  await colleague(address, { body_fr: "Coupée mardi." }, "PATCH");
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("les voici à jour");
  await expect(on(page, "text-fr")).toContainText("Coupée mardi.");
  // The text was corrected after the sheet had opened, so the first press must leave the
  // announcement published.
  expect(await colleague(address)).toMatchObject({ state: "PUBLISHED" });
  // Its own work is no change.
  await residence.next({ method: "POST", path: "/announcements/{announcement_id}/withdraw/", cut: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("connexion");
  // The withdrawal has already arrived, only its answer was lost. The sheet finds a record that is
  // no longer published and must take that for its own doing, not for a colleague's.
  await on(page, "submit").click();
  await expect(page.getByTestId("announcement-withdraw")).toBeHidden();
  expect(await colleague(address)).toMatchObject({ state: "WITHDRAWN" });
});

test("a document whose removal got no answer is told as removed by the next press", async ({
  page,
  residence,
}) => {
  await page.goto("/document-remove?id=document-5");
  await residence.next({ method: "POST", path: "/documents/{document_id}/remove/", cut: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("connexion");
  // Lets whatever the sheet reads after the failure come to an end, so that the second press meets
  // a document that is known to be removed.
  await page.waitForLoadState("networkidle");
  await on(page, "submit").click();
  await expect(page.getByTestId("document-remove")).toBeHidden();
  await expect(on(page, "notice")).toBeVisible();
});

test.describe("before the residence has started", () => {
  test.use({ like: "demarrage" });

  test("a unit's past that was typed without the year is looked at again once a colleague has started it", async ({
    page,
    colleague,
  }) => {
    await page.goto("/setup/unit?tab=units");
    await on(page, "reference").fill("Z9");
    await on(page, "unit-type").click();
    await on(page, "unit-type-type-1").click();
    await on(page, "creation").click();
    await on(page, "creation-EXISTED").click();
    await on(page, "start-amount").fill("500");
    await on(page, "add-owner").click();
    await on(page, /^owner-/).click();
    // Starting the residence changes what the typed 500 stands for: from then on the current year
    // is part of it. The amount is the same, yet its meaning has to be shown before it is saved.
    await colleague("/residence/start/", {});
    await on(page, "submit").click();
    await expect(on(page, "refusal")).toContainText("les voici à jour");
    await expect(on(page, "effect")).toContainText("L'année en cours y est comprise");
    // The effect has been on screen by now, so the same entries go through without being typed
    // again.
    await on(page, "submit").click();
    await expect(page.getByTestId("unit-form")).toBeHidden();
  });
});
