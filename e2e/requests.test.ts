/*
 * Plays a support request through the browser: one is opened with a photo and resolved, another is
 * replied to, and a closed one is carried on in a new one. The `residence` fixture is told
 * beforehand how the server shall treat a coming call, such as refusing it or cutting its answer
 * off. The page is then expected to keep what was typed, so the tests press the same button again
 * without filling anything in a second time. What was sent is checked on the page and, for the
 * replies, also at the server through `colleague`.
 */
import { expect, test } from "./journey";
import { atRest, on, photograph, press } from "./screen";

test("a request with a photo gets an answer and is marked resolved", async ({ page, residence }) => {
  await page.goto("/home/requests");
  await on(page, "requests-fab").click();
  const form = on(page, "new-request");
  // Sending the empty form asks for a category and leaves the form open to be filled in.
  await on(page, "submit").click();
  await expect(form).toContainText("Choisissez une catégorie.");
  await on(page, "category").click();
  await on(page, "category-BUG").click();
  await on(page, "subject").fill("Le relevé s’ouvre vide");
  await on(page, "body").fill("Depuis ce matin, le relevé du lot A3 n’a plus de lignes.");
  await photograph(page, "capture.png");
  // Has to be set before the submit below, as it applies to the next matching call.
  await residence.next({ method: "POST", path: "/tickets/", refuse: { status: 503 } });
  await expect(form).toContainText("Prêt");
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toBeVisible();
  // Nothing is refilled: the second press must still carry the text and the photo, which is looked
  // for in message-0 below.
  await on(page, "submit").click();

  const request = on(page, "request");
  await expect(request).toContainText(/Chez Nelvo.+Quelque chose ne marche pas/);
  await expect(request.getByTestId("message-0").getByTestId(/^message-file-/)).toBeVisible();

  await residence.later(1);
  await page.goto("/home/notifications");
  await press(page, "Nelvo a répondu à votre demande");
  await expect(request.getByTestId("message-1")).toContainText("c’est réglé");
  await on(page, "header-more").click();
  await press(page, "Marquer comme résolue");
  await expect(on(page, "request-state")).toContainText("Résolue");
  await page.goto("/home/requests");
  await expect(on(page, "request-ticket-n1")).toContainText("Résolue");
});

test("a reply outlives a lost answer and an absent mind, and the same words can be sent again", async ({
  page,
  residence,
  colleague,
}) => {
  await page.goto("/more/requests");
  await on(page, "request-ticket-1").click();
  const request = on(page, "request");
  const reply = on(page, "reply-body");
  const send = on(page, "reply-send");
  const mine = request.getByText("Rien n’a changé.");

  await reply.fill("Rien n’a changé.");
  // Without this wait, going back could come before the form is guarded, and the question with
  // "Rester" would not appear.
  await atRest(page);
  await page.goBack();
  await press(page, "Rester");
  // The reply goes out but its answer is cut off, so the page cannot know whether it arrived and
  // must keep the words.
  await residence.next({ method: "POST", path: "/tickets/{ticket_id}/messages/", cut: true });
  await send.click();
  await expect(on(page, "refusal")).toBeVisible();
  await expect(reply).toHaveValue("Rien n’a changé.");
  await send.click();
  await expect(reply).toHaveValue("");
  // Two presses, one message: the repeat after a lost answer must not count as a second reply.
  await expect(mine).toHaveCount(1);

  // The field was emptied by the success, so the same words are now a new message and the count
  // goes to 2.
  await reply.fill("Rien n’a changé.");
  await send.click();
  await expect(mine).toHaveCount(2);
  // Asks the server itself, not the page: four messages, two of them the replies sent here.
  const { messages } = await colleague<{ messages: object[] }>("/tickets/ticket-1/");
  expect(messages).toHaveLength(4);
  await expect(reply).toHaveValue("");
  // With the field empty again, going back must lead straight to the list, with no question in
  // between.
  await atRest(page);
  await page.goBack();
  await expect(on(page, "requests")).not.toContainText("Réponses à lire");
});

test.describe("in Arabic", () => {
  test.use({ language: "ar" });

  test("a closed request is gone on with in a new one", async ({ page }) => {
    await page.goto("/more/request/ticket-3");
    await on(page, "request-follow-up").click();
    const form = on(page, "new-request");
    await expect(form).toContainText("S-1987");
    await on(page, "category").click();
    await on(page, "category-HOW_TO").click();
    await on(page, "subject").fill("أعمدة إضافية");
    await on(page, "body").fill("هل يمكن إضافة رقم الهاتف؟");
    await on(page, "submit").click();
    await expect(on(page, "request")).toContainText("S-1987");
    await expect(on(page, "request-state")).toContainText("لدى نلفو");
  });
});
