/*
 * Checks what a search answers for the fields of one record: each row holds the typed text, the
 * searched fields and the expected answer.
 */
import { searcher } from "./search";

const unit = ["A12", "Loubna El Idrissi", "+212612345678"];

test.each([
  ["d'eau", ["Facture d’eau"], "found"],
  ["DEPOT d’oeufs", ["Dépôt d'œufs"], "called"],
  ["اوبلا", ["فاطمة أوبلا"], "found"],
  ["فاطمه", ["فاطمة أوبلا"], "found"],
  ["مؤسّسة الـماء", ["موسسة الماء"], "called"],
  ["١٢", ["Lot 12"], "found"],
  ["A 12", unit, "called"],
  ["a12", ["A 12"], "called"],
  ["idrissi a12", unit, "found"],
  ["12", ["B3", "Ghita Rami", "+212612345678"], null],
  ["2126", unit, null],
  ["06 12 34", unit, "found"],
  ["0612-345678", unit, "found"],
  ["٠٦١٢٣٤", unit, "found"],
  ["+212 6 12", unit, "found"],
  ["+212 0612", unit, "found"],
  ["002126 12 34", unit, "found"],
  ["345678", unit, "found"],
  ["0612 idrissi", unit, "found"],
  ["06 12 35", unit, null],
  ["06 12 34 56 78", ["Gardien", "06.12.34.56.78"], "found"],
  ["2026-0012", ["2026-0012", "A12"], "called"],
])("%s", (search, searched, answer) => {
  // For "06 12 35" the answer is null: dialled as +21261235 it doesn't begin +212612345678, and
  // 061235 isn't part of 0612345678 either.
  expect(searcher(search)(searched)).toBe(answer);
});
