/*
 * Checks printed papers by reading their bytes back as text, taken straight from the paper writer
 * or downloaded through the demo client. Expected lines are in visual order, left to right, so an
 * Arabic label stands to the right of its value.
 */
import { formatMoney } from "@/core/format";
import { client, type Json } from "./client";
import { pdf } from "./papers/pdf";
import { readPaper } from "./papers/reading";

const linesOf = (bytes: Uint8Array) => readPaper(bytes).split("\n");

test("an Arabic letter is drawn as its place in the word asks, and read as one and the same", () => {
  const file = Buffer.from(pdf("", ["ببب ب"], "ar")).toString("latin1");
  // Three joined letters and a lone one need four shapes: initial, medial, final and isolated.
  // Each gets its own code, yet all four map back to U+0628.
  expect(file.match(/<..> <0628>/g)).toHaveLength(4);
});

test.each([
  ["ar", "المبلغ: \u2066-1 200,50\u2069 درهم", ["درهم", "-1 200,50", ":المبلغ"]],
  ["ar", "وصل 2026-0027", ["2026-0027", "وصل"]],
  ["ar", "تحويل VIR-2026-7", ["VIR-2026-7", "تحويل"]],
  ["ar", "الوحدة A12 (الطابق 3)", ["(3", "الطابق)", "A12", "الوحدة"]],
  ["ar", "\u2068Samira El Idrissi\u2069،", ["،Samira El Idrissi"]],
  ["ar", "Samira El Idrissi (née Alaoui)", ["Samira El Idrissi (née Alaoui)"]],
  ["fr", "Chèque de \u2068محمد الإدريسي\u2069 : 350,00 DH", ["Chèque de محمد الإدريسي : 350,00 DH"]],
  ["fr", "(نجاة الوزاني) 12", ["12 (نجاة الوزاني)"]],
] as const)("on a paper in %s, %s stands in the order of the eye", (language, line, seen) => {
  // The heading is empty, so the line under test is read at index 1. Listing the pieces from left
  // to right keeps an editor from reordering them on screen.
  expect(linesOf(pdf("", [line], language))[1]).toBe(seen.join(" "));
});

test("long names stay in their column and on the page, from one page to the next", () => {
  const name = "عبد الرحمان الإدريسي القيطوني ".repeat(5).trim();
  // This makes 142 characters without a space, so breaking at spaces alone can't keep it in its
  // column.
  const address = `${"service-des-coproprietaires.".repeat(5)}ma`;
  const rows = Array.from({ length: 40 }, (_, at) => [`A${at}`, name, address, "1 200,50"].join("\t"));
  // With latin1 one byte is one character, so patterns can search the file and the same bytes can
  // be rebuilt from it below.
  const file = Buffer.from(pdf("Lots", rows, "ar")).toString("latin1");
  const places = [...file.matchAll(/BT (\S+) (\S+) Td/g)].map(([, x, y]) => [Number(x), Number(y)]);
  // The space after Page keeps the /Type /Pages node out of the count.
  expect(file.match(/\/Type \/Page /g)?.length).toBeGreaterThan(2);
  expect(places.every(([x = 0, y = 0]) => x >= 49 && x < 545 && y >= 49)).toBe(true);
  expect(readPaper(Buffer.from(file, "latin1")).match(/1 200,50/g)).toHaveLength(40);
});

test("each notice of a batch is a letter of its own, with the residence's name and its bank account", () => {
  const syndic = client();
  const [{ unit_count: count, merged_file: file }] = syndic.read("/notice-batches/").results;
  const lines = linesOf(syndic.download(`/files/${file.id}/download/`));
  const { name, rib } = syndic.read("/residence/");
  // The name must fill a whole line, once per notice; the account number may share its line with
  // other words.
  expect(lines.filter((line) => line === name)).toHaveLength(count);
  expect(lines.filter((line) => line.includes(rib))).toHaveLength(count);
});

test("a receipt speaks the language that is asked for, and names its owner in either", () => {
  const syndic = client();
  const receipt = syndic
    .read("/receipts/?page_size=200")
    .results.find(({ owner_name }: Json) => /^\p{Script=Arabic}/u.test(String(owner_name)));
  const made = (language: string) => {
    const { id } = syndic.read(`/receipts/${receipt.id}/document/?language=${language}&variant=CURRENT`);
    return linesOf(syndic.download(`/files/${id}/download/`));
  };
  // The amount has French digits and spacing on both papers. Special spaces become plain ones, as
  // in the text that is read back.
  const amount = formatMoney(receipt.amount, "fr", { currency: false }).replace(/\s/g, " ");
  expect(made("ar")).toEqual(
    expect.arrayContaining([`${receipt.owner_name} :المالك`, `درهم ${amount} :المبلغ`]),
  );
  expect(made("fr")).toEqual(
    expect.arrayContaining([`Propriétaire : ${receipt.owner_name}`, `Montant : ${amount} DH`]),
  );
});
