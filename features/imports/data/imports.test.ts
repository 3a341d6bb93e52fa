/*
 * Pins down two rules of the import data: which picked files count as workbooks, and when an
 * import may be confirmed.
 */
import { importConfirmable, isWorkbook, type UnitImport } from "./imports";

test.each([
  ["lots.XLSX", "", true],
  ["lots.xls", "", false],
  ["lots.xls", "application/vnd.ms-excel", true],
  ["lots.pdf", "application/pdf", false],
])("%s of type %p is a workbook: %p", (name, type, expected) => {
  expect(isWorkbook({ name, type })).toBe(expected);
});

test("an import is confirmed only while it is ready, fresh and without errors", () => {
  // The cast lets the object carry just the three fields that importConfirmable reads.
  const ready = { status: "READY", is_expired: false, errors: [] } as unknown as UnitImport;
  expect(importConfirmable(ready)).toBe(true);
  expect(importConfirmable({ ...ready, is_expired: true })).toBe(false);
  expect(importConfirmable({ ...ready, status: "REJECTED" })).toBe(false);
});
