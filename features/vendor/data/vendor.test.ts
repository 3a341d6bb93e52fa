/*
 * Checks the functions behind the vendor's notices and messages: the sentence of a notice, the
 * choice of language, the check on what was read, and the actions a message offers. The French
 * messages are loaded once before the tests, since the expected sentences are French. Cases are
 * built from partial records, so that each names only the fields it depends on.
 */
import { loadMessages } from "@/core/messages";
import { translatorOf } from "@/core/messages/translator";
import { type NewsMessage, newsActions, newsText, soundAttention } from "./news";
import { noticeSentence } from "./notices";

beforeAll(() => loadMessages("fr"));

/**
 * French formatting may put no-break spaces between thousands or before a unit. `\s` matches them
 * too, so that "1 540,00 DH" can be typed here with plain spaces.
 */
const plain = (text: string) => text.replace(/\s/g, " ");

// An empty sentence is expected where a field is missing or of the wrong type, and for an unknown
// kind. `AccountBanners` relies on this to leave a notice out.
test.each([
  [
    "INVOICE_OVERDUE",
    { amount_overdue: "1540", oldest_due_date: "2026-03-05T08:00:00Z" },
    "1 540,00 DH en retard depuis le 5 mars 2026.",
  ],
  // No amount is not an amount of zero.
  ["INVOICE_OVERDUE", { oldest_due_date: "2026-03-05" }, ""],
  ["INVOICE_OVERDUE", undefined, ""],
  [
    "NOT_RENEWING",
    { ends_on: "2026-12-31" },
    "L’abonnement prend fin le 31 décembre 2026 et ne sera pas renouvelé.",
  ],
  ["NOT_RENEWING", { ends_on: 5 }, ""],
  ["BILLING_DETAILS_MISSING", {}, "à compléter"],
  ["SOMETHING_NEW", { ends_on: "2026-12-31" }, ""],
])("the notice %s with %p says %p", (kind, fields, sentence) => {
  const notice = { key: "1", kind, severity: "INFO", read: false, fields } as const;
  const words = translatorOf("fr", "syndics.banners.account");
  expect(plain(noticeSentence(notice, "fr", words, () => "à compléter"))).toBe(sentence);
});

/**
 * The given fields are spread last, so that an explicit `undefined` replaces the empty default.
 * The case of a message without a text needs that.
 */
const message = (fields: Partial<NewsMessage>) =>
  ({
    title_fr: "",
    title_ar: "",
    body_fr: "",
    body_ar: "",
    requires_acknowledgement: false,
    ...fields,
  }) as NewsMessage;

test("a message is read in the other language where it was not translated", () => {
  // Title and body fall back separately: each exists in one language only, so both readers get the
  // same mixed pair.
  const half = message({ title_fr: "Maintenance", body_ar: "صيانة" });
  expect(newsText(half, "ar")).toEqual({ title: "Maintenance", body: "صيانة" });
  expect(newsText(half, "fr")).toEqual({ title: "Maintenance", body: "صيانة" });
});

test("a message without its day is a failed read; one without a text is shown as it is", () => {
  const dated = message({ published_at: "2026-03-05T08:00:00Z" });
  const dateless = message({ published_at: undefined });
  expect(soundAttention({ modal: null })).toEqual({ modal: null });
  expect(soundAttention({ modal: dated, banners: [dated] }).banners).toHaveLength(1);
  // One dateless banner fails the whole answer, even beside a sound one.
  expect(() => soundAttention({ modal: null, banners: [dated, dateless] })).toThrow();
  expect(() => soundAttention({ modal: dateless, banners: [] })).toThrow();
  expect(newsText(message({ body_fr: undefined, body_ar: undefined }), "fr")).toEqual({
    title: "",
    body: "",
  });
});

// The booleans are `acknowledge` and `dismiss`, in that order. The last row shows that being
// dismissible is not enough: an INBOX message offers no hiding.
test.each<[Partial<NewsMessage>, boolean, boolean]>([
  [{ requires_acknowledgement: true, acknowledged_at: null }, true, false],
  [{ requires_acknowledgement: true, acknowledged_at: "2026-03-05T08:00:00Z" }, false, false],
  [{ display: "BANNER", is_dismissible: true, dismissed_at: null }, false, true],
  [{ display: "BANNER", is_dismissible: true, dismissed_at: "2026-03-05T08:00:00Z" }, false, false],
  [{ display: "INBOX", is_dismissible: true, dismissed_at: null }, false, false],
])("%p offers to confirm: %p, to hide: %p", (fields, acknowledge, dismiss) =>
  expect(newsActions(message(fields))).toEqual({ acknowledge, dismiss }),
);
