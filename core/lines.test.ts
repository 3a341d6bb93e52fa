/*
 * Checks how `inLine` joins facts into one line for each reading direction, which a mocked `isRtl`
 * decides.
 */
import { isRtl } from "./device/direction";
import { inLine } from "./lines";

jest.mock("./device/direction", () => ({ isRtl: jest.fn(() => false) }));

/**
 * Takes out only the isolates around the facts; the direction mark at the start stays and is
 * compared.
 */
const visible = (text: string) => text.replace(/[\u2068\u2069]/g, "");

test("missing parts take no room, and one part alone stays as it is", () => {
  expect(visible(inLine("Espèces", null, "", false, undefined, "23/12/2026"))).toBe(
    "\u200eEspèces · 23/12/2026",
  );
  expect(inLine(null, "Espèces")).toBe("Espèces");
  expect(inLine()).toBe("");
});

test("in Arabic a line runs from the right, even when it begins with a Latin name", () => {
  jest.mocked(isRtl).mockReturnValue(true);
  expect(inLine("A10", "Omar")).toBe("\u200f\u2068A10\u2069 · \u2068Omar\u2069");
});
