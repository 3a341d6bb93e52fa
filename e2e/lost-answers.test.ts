/*
 * Browser journeys in which a write takes effect but its answer is cut, so the app has to find out
 * what became of it. Each one arms the cut with residence.next just before the press on submit,
 * meets a refusal on the form and presses again. What counts in the end is taken from outside the
 * form: the PATCH requests the page sent, the keys that went with them, or the records as a
 * colleague reads them before and after.
 */
import { expect, test } from "./journey";
import { keysSent, on } from "./screen";

/** Some of these can't be pressed, others say that nothing was changed, when the record is as they have it. */
const EDITS = [
  ["/setup/unit?tab=units&id=unit-4", "floor", "7", "/units/{unit_id}/"],
  ["/office/document-edit?id=document-5", "title", "Règlement de la piscine", "/documents/{document_id}/"],
  ["/office/residence", "phone", "0522 11 22 33", "/residence/"],
  ["/corrections/supplier?id=payee-1", "name", "Ascenseurs du Rif", "/payees/{payee_id}/"],
] as const;

test("a change whose answer was lost is known to be saved by the next press, and not made twice", async ({
  page,
  residence,
}) => {
  test.slow();
  const sent: string[] = [];
  // One listener serves all the edits and holds on to this array, so each round empties it in
  // place instead of making a new one.
  page.on("request", (request) => {
    if (request.method() === "PATCH") sent.push(request.url());
  });
  for (const [address, field, value, path] of EDITS) {
    sent.length = 0;
    await page.goto(address);
    const input = on(page, field);
    await input.fill(value);
    await residence.next({ method: "PATCH", path, cut: true });
    // The record is read again, and is as it was typed.
    const readAgain = page.waitForResponse(
      (answer) => answer.request().method() === "GET" && answer.ok() && sent.length > 0,
    );
    // The wait for the GET is set up before this press, because waitForResponse misses answers
    // that came before it was called. Its condition on sent passes over reads answered before the
    // PATCH went out.
    await on(page, "submit").click();
    await expect(on(page, "refusal")).toBeVisible();
    await readAgain;
    // The refusal has to outlast the reading, so it is looked at again once the network is quiet.
    await page.waitForLoadState("networkidle");
    await expect(on(page, "refusal")).toBeVisible();
    await on(page, "submit").click();
    await expect(input).toBeHidden();
    await expect(on(page, "notice")).toContainText("C’est enregistré");
    // Two presses, one PATCH: the second press found the record as typed and had nothing left to
    // send.
    expect(sent).toHaveLength(1);
  }
});

test("what the server is still at work on is asked about with the same key; what was changed since is told apart", async ({
  page,
  residence,
  colleague,
}) => {
  const path = "/units/{unit_id}/account/corrections/";
  const corrections = "/units/unit-4/account/lines/?kind__in=CORRECTION";
  const { count } = await colleague<{ count: number }>(corrections);
  const keys = keysSent(page, "/corrections/");
  await page.goto("/setup/correction?unit=unit-4&reference=A4");
  await on(page, "amount").fill("250");
  await on(page, "reason").fill("Erreur de saisie");
  // The 3000 ms keep the first correction at work on the server while the second press arrives;
  // the answer "encore en cours" depends on that.
  await residence.next({ method: "POST", path, cut: true, delay: 3000 });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("connexion");
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("encore en cours");

  // What is typed now may come on top of it.
  await on(page, "amount").fill("260");
  await expect(on(page, "refusal")).toContainText("peut-être fait");
  await expect(on(page, "effect")).toBeVisible();
  // A small phone with its keyboard open has room for both.
  const size = page.viewportSize();
  await page.setViewportSize({ width: 320, height: 318 });
  for (const told of ["refusal", "effect", "amount"])
    await expect(on(page, told)).toBeInViewport({ ratio: 1 });
  if (size) await page.setViewportSize(size);
  // Back at 250 the form holds the same correction as the lost one, so asking again under its key
  // is right.
  await on(page, "amount").fill("250");
  const form = page.getByTestId("correction-form");
  // The server may still be busy, so the press is repeated until the form is gone. The short
  // timeouts keep one vain round from using up the whole wait, and a form that has closed in the
  // meantime isn't pressed.
  await expect(async () => {
    if (await form.isVisible()) await on(page, "submit").click({ timeout: 1000 });
    await expect(form).toBeHidden({ timeout: 1000 });
  }).toPass();
  // However many presses the loop above took, they all carried one key.
  expect(new Set(keys).size).toBe(1);
  expect(await colleague(corrections)).toMatchObject({ count: count + 1 });
});

test("a yearly amount whose answer was lost is decided once", async ({ page, residence, colleague }) => {
  for (const [form, path, record] of [
    ["/setup/amount?type=type-1", "/unit-types/{unit_type_id}/amounts/", "/unit-types/type-1/amounts/"],
    ["/setup/own-amount?unit=unit-4", "/units/{unit_id}/amounts/", "/units/unit-4/amounts/"],
  ] as const) {
    // Counted through the colleague, so a second decision would show even if the screen told of
    // one only.
    const count = async () => (await colleague<{ changes: unknown[] }>(record)).changes.length;
    const before = await count();
    await page.goto(form);
    await on(page, "amount").fill("5000");
    await residence.next({ method: "POST", path, cut: true });
    await on(page, "submit").click();
    await expect(on(page, "refusal")).toBeVisible();
    await on(page, "submit").click();
    await expect(on(page, "notice")).toContainText("enregistré pour");
    expect(await count()).toBe(before + 1);
  }
});
