/*
 * Follows an announcement through its states over the demo's API, then checks the list's filters
 * against its summary. The first test is one long story: each call relies on the state that the
 * calls before it left, so its steps can't be reordered.
 */
import { client } from "./client";

const WATER = { title_fr: "Eau coupée", body_fr: "Mardi matin" };

test("an announcement is written, published, corrected, printed and withdrawn", () => {
  const syndic = client();
  // Only a title is sent, so that publishing can fail for the missing body below.
  const { id } = syndic.call("POST", "/announcements/", { body: { title_fr: WATER.title_fr } }).body;
  const act = (step: string, body = {}) => syndic.call("POST", `/announcements/${id}/${step}/`, { body });
  const correct = (body: object) => syndic.call("PATCH", `/announcements/${id}/`, { body: { ...body } });
  const read = () => syndic.read(`/announcements/${id}/`);

  expect(act("publish").body.errors).toHaveProperty("body_fr");
  // A draft can't be printed yet: the same call is made again after publishing.
  expect(act("prints", { language: "fr" }).status).toBe(409);
  correct(WATER);
  act("publish");
  expect(read()).toMatchObject({
    state: "PUBLISHED",
    is_current: true,
    languages: ["fr"],
    revision_count: 1,
  });

  // Printed before the correction, so the print must keep revision_number 1 while the announcement
  // moves on to revision 2.
  act("prints", { language: "fr", include_app_line: true });
  correct({ body_fr: "Mercredi matin" });
  expect(read()).toMatchObject({ revision_count: 2, print_count: 1 });
  expect(syndic.read(`/announcements/${id}/prints/`).results).toMatchObject([{ revision_number: 1 }]);
  expect(act("publish").body.code).toBe("ANNOUNCEMENT_INVALID_TRANSITION");

  // A reason of blanks counts as none. The state stays PUBLISHED, which lets the next withdrawal
  // go through.
  expect(act("withdraw", { reason: "  " }).status).toBe(422);
  act("withdraw", { reason: "Reportée" });
  expect(read()).toMatchObject({ state: "WITHDRAWN", is_current: false, withdrawn_reason: "Reportée" });
  expect(correct(WATER).status).toBe(409);
  const copy = act("duplicate").body.id;
  expect(syndic.read(`/announcements/${copy}/`)).toMatchObject({ state: "DRAFT", title_fr: "Eau coupée" });
});

test("the views of the list hold what the summary counts", () => {
  const syndic = client();
  const count = (query: string) => syndic.read(`/announcements/?${query}`).count;
  const { current, by_state } = syndic.read("/announcements/?include=summary").summary;
  expect(count("is_current=true")).toBe(current);
  // Holds only if every current announcement is a published one: with 5 published and 3 current,
  // this view must hold 2.
  expect(count("state=PUBLISHED&is_current=false")).toBe(by_state.PUBLISHED - current);
  expect(count("state=DRAFT")).toBe(by_state.DRAFT);
});
