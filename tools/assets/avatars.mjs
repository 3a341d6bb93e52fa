/** Draws the 116 built-in avatars and the table that loads them. */
import { writeFile } from "node:fs/promises";
import { join } from "node:path";
import sharp from "sharp";
import { animal } from "./avatars/animals.mjs";
import { animals, people } from "./avatars/cast.mjs";
import { person } from "./avatars/people.mjs";

const root = join(import.meta.dirname, "../..");
const drawings = [...people.map(person), ...animals.map(animal)];
/**
 * Numbers start at one and follow the drawing order: a-01 is the first person, a-100 the last,
 * a-101 the first animal. A person inserted in the middle of the cast therefore shifts the picture
 * behind every later key.
 */
const keys = drawings.map((_, i) => `a-${String(i + 1).padStart(2, "0")}`);

for (const [i, drawing] of drawings.entries()) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="0 0 256 256">${drawing}</svg>`;
  await sharp(Buffer.from(svg))
    .webp({ quality: 72, effort: 6, smartSubsample: true })
    .toFile(join(root, `packages/assets/avatars/${keys[i]}-256.webp`));
}

// Comes after the loop has awaited each picture, so a drawing that throws ends the run with the
// table untouched.
await writeFile(
  join(root, "ui/identity/avatar-images.ts"),
  `import type { ImageSourcePropType } from "react-native";

/** Written by tools/assets/avatars.mjs. Each picture loads when an avatar first shows it. */
export const AVATAR_IMAGES: Record<string, () => ImageSourcePropType> = {
${keys.map((key) => `  "${key}": () => require("@/packages/assets/avatars/${key}-256.webp"),`).join("\n")}
};
`,
);
