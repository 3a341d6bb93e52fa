/*
 * Checks how refused sign-ins become the parameters of their page: missing or non-text contact
 * details turn into empty texts, and each reader accepts only its own code.
 */
import { ApiError } from "@/core/api";
import { noResidenceOf, pendingOf } from "./refusals";

const refusal = (code: string, extra = {}) => new ApiError({ status: 403, code, extra });
const PENDING = "ACCOUNT_PENDING_APPROVAL";
const nobody = { phone: "", email: "", hours: "" };

// Only an explicit `false` gives "0"; null or a missing answer counts as confirmed.
test.each([
  ["an account that waits", {}, { confirmed: "1", ...nobody }],
  ["an address to confirm", { email_confirmed: false }, { confirmed: "0", ...nobody }],
  ["an unclear answer about it", { email_confirmed: null }, { confirmed: "1", ...nobody }],
  [
    "somebody to turn to",
    { contact: { phone: " 0500 ", email: 7, hours: "9 h – 18 h" } },
    { confirmed: "1", phone: "0500", email: "", hours: "9 h – 18 h" },
  ],
  ["a contact that is none", { contact: "0500" }, { confirmed: "1", ...nobody }],
])("%s", (_case, extra, params) => {
  expect(pendingOf(refusal(PENDING, extra))).toEqual({ kind: "pending", ...params });
});

test("each page has its own code, and anything else has none", () => {
  const gone = refusal("NO_RESIDENCE_LEFT", { email_confirmed: false, contact: { hours: "9 h" } });
  // `confirmed` stays "1" although the refusal says false, since this page does not read that
  // answer.
  expect(noResidenceOf(gone)).toEqual({ kind: "no-residence", confirmed: "1", ...nobody, hours: "9 h" });
  expect(pendingOf(gone)).toBeUndefined();
  expect(noResidenceOf(refusal(PENDING))).toBeUndefined();
  // The matching text is not enough: a plain `Error` is no `ApiError`.
  expect(pendingOf(new Error(PENDING))).toBeUndefined();
});
