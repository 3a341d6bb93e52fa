/** Draws the icon with which phones show the app: the mark's block, white on the brand's colour. */
import { mkdir } from "node:fs/promises";
import { join } from "node:path";
import sharp from "sharp";

const BRAND = "#6F52FF";
/** Left, top and front face, as in ui/identity/artwork.ts, around the middle of their box. */
const FACES = `<g fill="#FFFFFF" transform="translate(-130 -175)">
  <path d="M0 64L124 131V350L0 283Z"/>
  <path d="M96 0H164L254 49L130 116L6 49Z"/>
  <path d="M136 131L260 64V283L136 350Z" opacity=".6"/>
</g>`;

const folder = join(import.meta.dirname, "../../packages/assets/launcher");
await mkdir(folder, { recursive: true });

/** In units of which the longest side of the block has 350. */
const write = (name, pixels, side, ground = "") =>
  sharp(
    Buffer.from(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${pixels}" height="${pixels}" viewBox="${-side / 2} ${-side / 2} ${side} ${side}">${ground}${FACES}</svg>`,
    ),
  )
    .png({ compressionLevel: 9 })
    .toFile(join(folder, name));

// Launchers cut their own shape out of this layer, and may move it: only the middle 66 of its 108 points are safe.
// Its clear ground also lets them draw it in one colour.
await write("layer.png", 432, 350 * (108 / 48));
// Phones before Android 8 show a picture as it is.
const corner = 84;
await write(
  "old.png",
  192,
  350 / 0.62,
  `<rect x="${-175 / 0.62}" y="${-175 / 0.62}" width="${350 / 0.62}" height="${350 / 0.62}" rx="${corner / 0.62}" fill="${BRAND}"/>`,
);
