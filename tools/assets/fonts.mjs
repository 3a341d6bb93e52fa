/**
 * Cuts the font files down to what the app draws: three weights of each text face, and of the symbols only
 * the glyphs of the icon table.
 */
import { copyFile, readFile, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import subsetFont from "subset-font";
import { ICONS } from "../../ui/theme/icons.ts";
import { rename } from "./font-names.mjs";
import { centreLetters } from "./line-box.mjs";
import { mapNumbers } from "./number-map.mjs";
import { quietDigits } from "./quiet-digits.mjs";
import { fontOf, tablesOf } from "./sfnt.mjs";

/**
 * The path starts from this module's own folder, so the script can be run from any working
 * directory.
 */
const target = join(import.meta.dirname, "../../packages/assets/fonts");
const packageFile = (path) => fileURLToPath(import.meta.resolve(path));

/**
 * Both ends belong to the span: `to - from + 1` makes span(0x2190, 0x2193) four characters.
 */
const span = (from, to) => String.fromCodePoint(...Array.from({ length: to - from + 1 }, (_, i) => from + i));
/** What French and names from all over Europe need, with typographic punctuation, arrows and signs. */
const latin = [
  span(0x20, 0x7e),
  span(0xa0, 0x17f),
  span(0x2000, 0x206f),
  span(0x2190, 0x2193),
  "€№™−≈≠≤≥•",
].join("");
/**
 * The Arabic files hold the Latin set too, so text that mixes both scripts can stay in one face.
 */
const arabic = latin + span(0x600, 0x6ff);

const faces = [
  {
    file: "mona-sans",
    from: "@expo-google-fonts/mona-sans",
    base: "MonaSans",
    text: latin,
    name: "Nelvo Latin",
  },
  {
    file: "noto-kufi-arabic",
    from: "@expo-google-fonts/noto-kufi-arabic",
    base: "NotoKufiArabic",
    text: arabic,
    name: "Nelvo Arabic",
  },
];
/**
 * The key goes into our file and font names, the value names both folder and file in the package:
 * regular reads 400Regular/MonaSans_400Regular.ttf and writes mona-sans-regular.ttf.
 */
const weights = { regular: "400Regular", semibold: "600SemiBold", bold: "700Bold" };

async function write(file, font) {
  await writeFile(join(target, file), font);
  console.log(`${file}  ${(font.length / 1024).toFixed(1)} KB`);
}

for (const { file, from, base, text, name } of faces) {
  const root = dirname(packageFile(`${from}/package.json`));
  for (const [weight, folder] of Object.entries(weights)) {
    const whole = await readFile(join(root, folder, `${base}_${folder}.ttf`));
    // The output must be plain sfnt, because tablesOf reads the table directory straight from the
    // bytes.
    const cut = await subsetFont(whole, text, { targetFormat: "sfnt", noHinting: true });
    const tables = tablesOf(cut);
    rename(tables, `${name} ${weight}`);
    // As an argument, quietDigits runs first: it changes glyphs within `tables` and returns those
    // of the digits for the new character map. It shapes with `cut`, which is still unchanged
    // because tablesOf copies.
    if (base === "MonaSans") mapNumbers(tables, quietDigits(cut, tables));
    else centreLetters(tables);
    // The steps above replace tables but add none, which fontOf needs to reuse the directory of
    // `cut`.
    await write(`${file}-${weight}.ttf`, fontOf(tables, cut));
  }
  await copyFile(join(root, "LICENSE_FONT"), join(target, `${file}-license.txt`));
}

const symbols = dirname(packageFile("material-symbols/package.json"));
const variable = await readFile(join(symbols, "material-symbols-rounded.woff2"));
const glyphs = String.fromCodePoint(...Object.values(ICONS).map((icon) => icon.code));
for (const [file, FILL] of [
  ["material-symbols-rounded", 0],
  ["material-symbols-rounded-filled", 1],
]) {
  // Each axis is pinned to one value, so the filled icons need a file of their own.
  const cut = await subsetFont(variable, glyphs, {
    targetFormat: "sfnt",
    noHinting: true,
    noLayoutClosure: true,
    keepFeatures: [],
    variationAxes: { FILL, wght: 400, GRAD: 0, opsz: 24 },
  });
  await write(`${file}.ttf`, cut);
}
await copyFile(join(symbols, "LICENSE"), join(target, "material-symbols-rounded-license.txt"));
