/*
 * Follows the syndic's own subscription: finding and sharing an unpaid invoice, accepting new
 * terms, and correcting billing details in Arabic. The invoice number read from the list is
 * carried through the address, the file name and the clipboard. The other two tests disturb a
 * request, by cutting its answer or by a colleague's change, and check what the screens show
 * afterwards.
 */
import { copied, done, expect, test } from "./journey";
import { on, press } from "./screen";

test("the late invoice is found by its number, shared, and paid with that number", async ({ page }) => {
  await page.goto("/more");
  await on(page, "more-subscription").click();
  await expect(on(page, "subscription")).toContainText("540,00");
  await on(page, "subscription-invoices").click();
  await on(page, "invoices-view-overdue").click();
  const row = on(page, /^invoice-FA/);
  await expect(row).toContainText("Payée en partie");
  // The number is read from the test id, so the test holds no fixed one: "invoice-FA/2024/0012"
  // gives "FA/2024/0012".
  const number = (await row.getAttribute("data-testid"))?.slice("invoice-".length) ?? "";
  await row.click();
  await expect(on(page, "invoice-due")).toContainText("540,00");

  // Its slashes survive the address, the request and the name of the file.
  expect(number).toMatch(/^FA\/\d{4}\/\d{4}$/);
  // Encoded, each slash becomes %2F, so the number stays one segment of the path. The reload after
  // this has to find the invoice from that address alone.
  await expect(page).toHaveURL(new RegExp(`/more/invoice/${encodeURIComponent(number)}$`));
  await page.reload();
  await on(page, "invoice-share").click();
  await press(page, "Partager en français");
  await expect
    .poll(() => done(page, "shared"))
    .toMatchObject([{ name: `Facture ${number.replaceAll("/", "-")}.pdf`, type: "application/pdf" }]);
  await on(page, "subscription-reference").click();
  await expect.poll(() => copied(page)).toBe(number);
});

test("terms whose acceptance got no answer show as accepted once they are read again", async ({
  page,
  residence,
}) => {
  await page.goto("/more/subscription");
  const banner = page.getByText(/Nouvelles conditions de Nelvo, version 3/);
  await expect(banner).toBeVisible();
  await on(page, "subscription-terms").click();
  await expect(on(page, "terms-accept")).toBeDisabled();
  await on(page, "terms-tick").click();
  // The acceptance reaches the server and its answer is lost. The terms then have to show as
  // accepted from what is read again, not from the reply.
  await residence.next({ method: "POST", path: "/legal/accept/", cut: true });
  await on(page, "terms-accept").click();
  await press(page, "OK");
  await expect(on(page, "terms")).toContainText(/Acceptées le .* par Samira Alaoui/);
  await page.goBack();
  await expect(banner).toHaveCount(0);
});

test.describe(() => {
  test.use({ language: "ar" });

  test("billing details are put right, and a colleague's change beside them stays", async ({
    page,
    colleague,
  }) => {
    await page.goto("/more/subscription");
    await on(page, "billing-edit").click();
    // Two digits where fifteen are wanted, so the form stays open with its message.
    await on(page, "billing-ice").fill("12");
    await on(page, "submit").click();
    await expect(on(page, "billing-details")).toContainText("15 رقمًا.");

    // Changed after the form was opened, so the form still holds the old address.
    await colleague("/subscription/billing-details/", { billing_address: "3, rue de la Mer" }, "PATCH");
    await on(page, "billing-ice").fill("");
    // Listening starts before the press, or the request could be gone before anybody waits for it.
    const sent = page.waitForRequest((request) => request.method() === "PATCH");
    await on(page, "submit").click();
    // An emptied field is sent as null, and the address is not sent at all. Sending the whole form
    // would put the old address back over the colleague's.
    expect((await sent).postDataJSON()).toEqual({ ice: null });
    await expect(on(page, "billing-row-ice")).toContainText("—");
    await expect(on(page, "billing-row-billing_address")).toContainText("3, rue de la Mer");
  });
});
