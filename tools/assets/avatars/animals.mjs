/** For those who would rather not show a face: eight animals with the eyes of the people. */

const INK = "#2B2233";

const dot = (x, y, r, fill) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;
/**
 * The turn is in degrees around the oval's own centre, so x and y stay where they are given.
 */
const oval = (x, y, rx, ry, fill, turn = 0) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" transform="rotate(${turn} ${x} ${y})"/>`;
const shape = (d, fill) => `<path d="${d}" fill="${fill}"/>`;
const line = (d, color, width = 5) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;

/** The same on both sides of the middle. */
const both = (half) => `${half}<g transform="matrix(-1 0 0 1 256 0)">${half}</g>`;

/**
 * Mirroring takes x to 256 - x: the eye at 100 gets its twin at 156, and the glints at 102.5 and
 * 153.5 both lean towards the middle.
 */
const eyes = (y = 126, x = 100) => both(dot(x, y, 7, INK) + dot(x + 2.5, y - 2.5, 2.2, "#FFFFFF"));
const muzzle = (y = 150) =>
  oval(128, y, 9, 6.5, INK) +
  line(
    `M128 ${y + 6}V${y + 12}M114 ${y + 12}C118 ${y + 19} 126 ${y + 19} 128 ${y + 12}C130 ${y + 19} 138 ${y + 19} 142 ${y + 12}`,
    INK,
    4,
  );

/**
 * The keys are the `kind` values of the cast, and the three colours arrive by position. Later
 * shapes cover earlier ones, which is why ears come before the head.
 */
const drawings = {
  cat: (c, d, p) =>
    both(shape("M58 112L62 44C80 50 98 62 108 76Z", c) + shape("M70 92L72 62C82 66 90 72 96 80Z", d)) +
    oval(128, 136, 76, 66, c) +
    eyes() +
    oval(128, 158, 30, 22, p) +
    muzzle() +
    both(line("M50 146L30 142M50 158L32 162", INK, 3)),
  bear: (c, d, p) =>
    both(dot(72, 76, 27, c) + dot(72, 76, 14, d)) +
    dot(128, 136, 74, c) +
    eyes() +
    oval(128, 160, 34, 27, p) +
    muzzle(),
  // The head sits lower than the cat's to leave room for the ears, so eyes and muzzle get their
  // own heights.
  rabbit: (c, d, p) =>
    both(oval(98, 58, 17, 48, c, -8) + oval(98, 60, 8, 34, d, -8)) +
    oval(128, 150, 68, 60, c) +
    eyes(140) +
    oval(128, 168, 26, 18, p) +
    muzzle(162),
  fox: (c, d, p) =>
    both(shape("M54 118L54 42C78 50 98 66 108 86Z", c) + shape("M66 92L66 62C78 68 88 78 94 88Z", d)) +
    shape(
      "M128 206C90 206 46 168 46 126C46 88 84 74 128 74C172 74 210 88 210 126C210 168 166 206 128 206Z",
      c,
    ) +
    both(shape("M128 206C90 206 46 168 46 130C76 130 104 144 128 176Z", p)) +
    eyes(128) +
    oval(128, 180, 11, 8, INK),
  // Brings its own eyes instead of `eyes()`. The pale discs reach x = 130 and so overlap by 4 at
  // the middle, where the beak is painted last.
  owl: (c, d, p) =>
    both(shape("M58 96L54 48C76 54 94 62 104 76Z", c)) +
    `<rect x="52" y="66" width="152" height="150" rx="72" fill="${c}"/>` +
    oval(128, 186, 48, 36, d) +
    both(dot(99, 122, 31, p) + dot(101, 122, 15, INK) + dot(105, 117, 5, "#FFFFFF")) +
    shape("M117 138H139L128 158Z", "#F2A72B"),
  // Wool, then face, then a tuft over the forehead. The third colour is not used. The face is only
  // 92 wide, so the eyes move in to 106 and 150.
  sheep: (c, d) =>
    [
      [70, 108, 32],
      [84, 74, 32],
      [128, 60, 36],
      [172, 74, 32],
      [186, 108, 32],
      [184, 144, 30],
      [72, 144, 30],
    ]
      .map(([x, y, r]) => dot(x, y, r, c))
      .join("") +
    both(oval(56, 132, 24, 12, d, -16)) +
    `<rect x="82" y="84" width="92" height="116" rx="46" fill="${d}"/>` +
    eyes(134, 106) +
    muzzle(160) +
    oval(128, 84, 40, 20, c),
  // The body is painted after the eyes and hides their lower edge, which makes them sit in the
  // head.
  frog: (c, d, p) =>
    both(dot(84, 92, 30, c) + dot(84, 90, 19, "#FFFFFF") + dot(86, 92, 10, INK)) +
    oval(128, 146, 82, 60, c) +
    line("M82 152C100 176 156 176 174 152", d, 6) +
    both(dot(74, 150, 10, p)) +
    both(dot(120, 128, 2.5, d)),
  bird: (c, d, p) =>
    shape("M116 62C112 40 126 30 140 30C134 42 138 52 142 62Z", d) +
    oval(128, 138, 74, 78, c) +
    oval(128, 178, 46, 38, p) +
    eyes(118, 98) +
    shape("M108 134C116 126 140 126 148 134L128 158Z", "#F2A72B") +
    both(shape("M54 130C40 150 42 180 62 192C70 170 66 146 54 130Z", d)),
};

export const animal = ({ kind, ground, colors }) =>
  `<rect width="256" height="256" fill="${ground}"/>${drawings[kind](...colors)}`;
