/** Draws the 90 logos that a residence can choose from while it has none of its own. */
import { writeFile } from "node:fs/promises";
import { join } from "node:path";
import { motifs } from "./logos/motifs.mjs";

/**
 * A layer's colour, 0 to 2, is an index into one of these. Fifteen motifs divided by seven
 * palettes leave one over, so a motif moves to the next palette with each form: the towers have
 * palette 0 at i = 0 and palette 1 at i = 15.
 */
const PALETTES = [
  ["#6F52FF", "#9B7BFF", "#FF8A5C"],
  ["#0E7C86", "#2BA8A0", "#E8A33D"],
  ["#B4472E", "#DD7A4E", "#2F6F8F"],
  ["#2E6B3F", "#5C9E4A", "#C98A2B"],
  ["#1F4E9E", "#3F86D8", "#E0703C"],
  ["#8C2F6B", "#C45A94", "#4B6CB7"],
  ["#7A5A12", "#B88A1E", "#2E7D6B"],
];

/** Neighbours in the gallery show different motifs. */
const drawings = Array.from({ length: 6 }, (_, form) => motifs.map((forms) => forms[form])).flat();

/**
 * Without a fill the path takes the white of its group. The pattern trims a zero at either end, so
 * 0.6 goes from "0.60" to ".6".
 */
const path = ({ path, density }, fill) =>
  `<path${fill ? ` fill="${fill}"` : ""}${density < 1 ? ` opacity="${density.toFixed(2).replace(/^0|0$/g, "")}"` : ""} d="${path}"/>`;

const drawing = (width, inside) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="48" viewBox="0 0 ${width} 48">${inside}</svg>`;

const rows = drawings.map(({ width, layers }, i) => {
  const key = `l-${String(i + 1).padStart(2, "0")}`;
  const colors = PALETTES[i % PALETTES.length];
  const light = layers.map((layer) => path(layer, colors[layer.color])).join("");
  const dark = layers.map((layer) => path(layer)).join("");
  return `  "${key}": {
    light: '${drawing(width, `<g fill-rule="evenodd">${light}</g>`)}',
    dark: '${drawing(width, `<g fill="#FFFFFF" fill-rule="evenodd" opacity=".84">${dark}</g>`)}',
  },`;
});

// The drawings stand between single quotes, so their SVG may contain only double ones.
await writeFile(
  join(import.meta.dirname, "../../features/residence/data/logos.ts"),
  `/** Written by tools/assets/logos.mjs. */
export const RESIDENCE_LOGOS: Readonly<Record<string, { light: string; dark: string }>> = {
${rows.join("\n")}
};
`,
);
