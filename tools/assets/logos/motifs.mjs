/*
 * Composes SVG path data for the logos out of simple outlines on a canvas 48 high. Small helpers
 * return path strings, which are joined into one layer or kept in separate ones, and that choice
 * matters: logos.mjs fills by the even-odd rule, so overlaps within a layer become holes, while
 * later layers are painted over earlier ones. All forms are computed once, when the module loads.
 * logos.mjs then picks them by index, so every motif needs six forms, and their order decides
 * which key a drawing gets.
 */
import { arch, circle, leaf, polygon, rect, star, wave } from "./shapes.mjs";

/*
 * Fifteen motifs in six forms each. A form is a width and its layers: a path, which of the three colours it has, and
 * how dense it is. In the dark all are white, so only holes and density may tell parts from each other.
 */

const layer = (path, color = 0, density = 1) => ({ path, color, density });
const form = (width, ...layers) => ({ width, layers });
const range = (count) => Array.from({ length: count }, (_, i) => i);
/**
 * Calls `draw` with evenly spaced parts of a whole round, from 0 up to but not including 1: four
 * give 0, 0.25, 0.5 and 0.75. The results become one path, so shapes that overlap cut each other.
 */
const rounds = (count, draw) =>
  range(count)
    .map((i) => draw(i / count, i))
    .join("");

/**
 * A block standing on the ground at 48, with two columns of windows as holes. A fifth of the width
 * serves as margin, window and middle gap alike. Windows are 4 high and repeat every 7, starting 4
 * below the top: a height of 42 gives floor(36 / 7) = 5 floors and leaves 6 clear at the foot. The
 * 6 taken off the height keeps at least 5 there.
 */
function tower(x, width, height) {
  const floors = range(Math.floor((height - 6) / 7));
  const pane = width / 5;
  const panes = floors.flatMap((floor) =>
    [1, 3].map((column) => rect(x + column * pane, 48 - height + 4 + floor * 7, pane, 4)),
  );
  return rect(x, 48 - height, width, height) + panes.join("");
}

/**
 * Each inner list is one form, with the heights of its towers from left to right. Fewer towers are
 * wider, and gaps are 2: three of 14 make 3 * 16 - 2 = 46. The height index is also the colour, so
 * a form can have three towers at most.
 */
const towers = [[26, 42], [42, 30], [24, 44, 34], [46], [32, 46, 32], [20, 32, 44]].map((heights) => {
  const each = heights.length === 1 ? 24 : heights.length === 2 ? 18 : 14;
  return form(
    heights.length * (each + 2) - 2,
    ...heights.map((height, i) => layer(tower(i * (each + 2), each, height), i, i % 2 ? 0.65 : 1)),
  );
});

/**
 * Three numbers of rings, each round and then pointed, give the six forms.
 */
const arches = [2, 3, 4].flatMap((rings) =>
  [false, true].map((pointed) =>
    form(
      40,
      ...range(rings).map((i) => {
        // A ring fills 0.6 of a step and the gap after it the rest. Two rings give a step of 20 /
        // 2.6, about 7.7, and the innermost arch keeps 1.6 steps, about 12.3, on each side of the
        // middle.
        const step = 20 / (rings + 0.6);
        const outer = arch(i * step, 4 + i * step, 40 - 2 * i * step, 46, pointed);
        const inner = i * step + step * 0.6;
        const hole = arch(inner, 4 + inner, 40 - 2 * inner, 46, pointed);
        // The innermost arch stays solid; the others lose their inside to `hole`. A fourth ring
        // starts again with colour 0 at full density.
        return layer(i === rings - 1 ? outer : outer + hole, i % 3, 1 - 0.2 * (i % 3));
      }),
    ),
  ),
);

/**
 * The second star of the first layer is a hole, in which the second layer stands free. Odd
 * positions have deeper notches, 15 instead of 17, and a disc in the middle instead of a star.
 */
const stars = [5, 6, 8, 10, 12, 16].map((rays, i) =>
  form(
    48,
    layer(star(24, 24, rays, 23, 17 - (i % 2) * 2) + star(24, 24, rays, 15, 10)),
    layer(i % 2 ? circle(24, 24, 7) : star(24, 24, rays, 9, 6), 1, 0.75),
  ),
);

/**
 * Petals get slimmer as their number grows. The inner ones are turned by half a petal, so they
 * point between the outer ones: with five petals, by a tenth of a round, or 36 degrees.
 */
const rosettes = [5, 6, 8, 10, 12, 14].map((petals) =>
  form(
    48,
    layer(rounds(petals, (turn) => leaf(24, 24, 23, 44 / petals, turn))),
    layer(
      rounds(petals, (turn) => leaf(24, 24, 16, 30 / petals, turn + 0.5 / petals)),
      1,
      0.5,
    ),
  ),
);

/**
 * Seven leaves from the crown at (x, y). A quarter round is level, so the turns beyond 0.25 on
 * either side hang down.
 */
const fronds = (x, y, length) =>
  [-0.34, -0.22, -0.1, 0.02, 0.12, 0.24, 0.36].map((turn) => leaf(x, y, length, length / 4, turn)).join("");
/**
 * Widens from 2 at the top to 4.8 at the foot. The palms start it 2 below the crown of their
 * fronds.
 */
const trunk = (x, y) => polygon([x - 1, y], [x + 1, y], [x + 2.4, 46], [x - 2.4, 46]);
/**
 * In the last form, fronds and trunk share a layer with the disc and are cut out of it. The
 * trunk's end below the disc is filled again and meets the ground strip at 46.
 */
const palms = [
  form(40, layer(fronds(20, 18, 17)), layer(trunk(20, 20), 1, 0.7)),
  form(48, layer(fronds(16, 16, 14) + fronds(35, 24, 12)), layer(trunk(16, 18) + trunk(35, 26), 1, 0.7)),
  form(44, layer(fronds(22, 20, 16)), layer(trunk(22, 22), 1, 0.7), layer(wave(44, 44), 2, 0.8)),
  form(48, layer(fronds(18, 20, 16)), layer(trunk(18, 22), 1, 0.7), layer(circle(40, 9, 7), 2, 0.8)),
  form(
    48,
    layer(fronds(24, 14, 13) + fronds(9, 25, 9) + fronds(39, 25, 9)),
    layer(trunk(24, 16) + trunk(9, 27) + trunk(39, 27), 1, 0.7),
  ),
  form(44, layer(circle(22, 22, 22) + fronds(22, 18, 14) + trunk(22, 20)), layer(rect(8, 46, 28, 2), 1, 0.7)),
];

/**
 * `width` is the reach to one side of the lowest tier: fir(16, 15) is 30 wide at its foot. The
 * tiers reach 0.6, 0.8 and 1 times that. Each is 11 high but starts 9 below the last, so every
 * lower tip cuts a small notch into the tier above.
 */
const fir = (x, width) =>
  [6, 15, 24]
    .map((y, i) =>
      polygon([x, y], [x + width * (0.6 + i * 0.2), y + 11], [x - width * (0.6 + i * 0.2), y + 11]),
    )
    .join("");
const trees = [
  form(28, layer(leaf(14, 42, 40, 20, 0)), layer(rect(12.5, 42, 3, 6), 1, 0.7)),
  form(
    40,
    layer(circle(20, 18, 17) + circle(14, 14, 3) + circle(25, 20, 4)),
    layer(rect(18, 36, 4, 12), 1, 0.7),
  ),
  form(32, layer(fir(16, 15)), layer(rect(14, 36, 4, 10), 1, 0.7)),
  form(
    48,
    layer(leaf(12, 42, 38, 16, 0) + leaf(36, 42, 38, 16, 0)),
    layer(leaf(24, 42, 28, 14, 0), 1, 0.6),
    layer(rect(4, 44, 40, 3), 2, 0.8),
  ),
  form(
    44,
    layer(circle(13, 22, 12) + rect(12, 35, 2.5, 11)),
    layer(circle(31, 15, 13) + rect(30, 29, 2.5, 17), 1, 0.65),
  ),
  form(
    44,
    layer(circle(22, 10, 9) + circle(10, 23, 9) + circle(34, 23, 9)),
    layer(rect(20, 20, 4, 27), 1, 0.7),
  ),
];

/**
 * `y` is the ridge, and the eaves lie `height` below it.
 */
const roof = (x, y, width, height) => polygon([x + width / 2, y], [x + width, y + height], [x, y + height]);
/**
 * Doors and windows are in the layer of the wall they pierce. The fourth form turns this round:
 * the house is a hole in the disc, and its door is painted into the hole by a layer of its own.
 */
const houses = [
  form(44, layer(roof(0, 6, 44, 18)), layer(rect(6, 26, 32, 20) + arch(17, 30, 10, 46), 1, 0.7)),
  form(
    48,
    layer(roof(0, 10, 26, 14) + roof(22, 4, 26, 20)),
    layer(rect(3, 26, 42, 20) + arch(8, 32, 8, 46) + rect(28, 31, 10, 7), 1, 0.7),
  ),
  form(
    40,
    layer(`M6 22A14 14 0 0 1 34 22z`),
    layer(rect(2, 24, 36, 22) + arch(14, 28, 12, 46, true), 1, 0.7),
  ),
  form(
    44,
    layer(circle(22, 24, 22) + roof(8, 9, 28, 13) + rect(12, 24, 20, 13)),
    layer(arch(18, 27, 8, 37), 1, 0.8),
  ),
  form(
    40,
    layer(
      polygon([20, 3], [38, 18], [38, 46], [2, 46], [2, 18]) +
        rect(10, 22, 8, 8) +
        rect(22, 22, 8, 8) +
        arch(15, 34, 10, 46),
    ),
  ),
  form(
    48,
    layer(polygon([24, 4], [48, 24], [42, 24], [24, 10], [6, 24], [0, 24])),
    layer(polygon([24, 14], [40, 27], [40, 46], [8, 46], [8, 27]) + circle(24, 30, 6), 1, 0.75),
  ),
];

/**
 * Teeth and the gaps between them are equally wide, with a tooth at both ends: three teeth over 20
 * make five parts of 4.
 */
const crenels = (x, y, width, count) => {
  const each = width / (2 * count - 1);
  return range(count)
    .map((i) => rect(x + 2 * i * each, y, each, 4))
    .join("");
};
/**
 * The wall begins under the teeth, which are 4 high, and its height of 44 - y takes it down to 48.
 */
const keep = (x, y, width, count) => crenels(x, y, width, count) + rect(x, y + 4, width, 44 - y);
const kasbahs = [
  form(
    40,
    layer(keep(0, 8, 12, 2) + keep(28, 8, 12, 2)),
    layer(keep(12, 20, 16, 3) + arch(16, 30, 8, 48), 1, 0.65),
  ),
  form(
    44,
    layer(keep(12, 4, 20, 3) + arch(18, 28, 8, 48, true)),
    layer(keep(0, 22, 12, 2) + keep(32, 22, 12, 2), 1, 0.65),
  ),
  form(26, layer(keep(2, 4, 22, 3) + arch(9, 14, 8, 24) + arch(9, 32, 8, 48))),
  form(48, layer(keep(0, 14, 48, 6) + arch(17, 24, 14, 48) + arch(5, 28, 7, 40) + arch(36, 28, 7, 40))),
  form(
    40,
    layer(keep(0, 4, 14, 2) + rect(5, 14, 4, 6)),
    layer(keep(14, 22, 26, 4) + arch(22, 32, 10, 48, true), 1, 0.65),
  ),
  form(
    48,
    layer(keep(18, 2, 12, 2) + arch(22, 10, 4, 18)),
    layer(keep(4, 18, 14, 2) + keep(30, 18, 14, 2), 1, 0.75),
    layer(rect(0, 44, 3, 4) + rect(45, 44, 3, 4), 2, 0.6),
  ),
];

/**
 * The upper half of a disc; `y` is its flat side.
 */
const half = (x, y, r) => `M${x - r} ${y}a${r} ${r} 0 0 1 ${2 * r} 0z`;
/**
 * Rays fan out over the upper half round, each in the middle of its share, so an odd count has one
 * pointing straight up: of seven, i = 3 gives -0.25 + 0.25 = 0. `from` and `to` are distances from
 * the centre; 13 leaves a gap of 3 around a sun of radius 10.
 */
const rays = (x, y, from, to, count) =>
  range(count)
    .map((i) => {
      const turn = -0.25 + (0.5 * (i + 0.5)) / count;
      const [sin, cos] = [Math.sin(turn * 2 * Math.PI), Math.cos(turn * 2 * Math.PI)];
      return leaf(x + from * sin, y - from * cos, to - from, 2, turn);
    })
    .join("");
/**
 * In the last form the waves are clear inside the disc, but their ends beyond its edge are filled.
 */
const seas = [
  form(48, layer(half(24, 30, 15)), layer(wave(34, 48) + wave(42, 48), 1, 0.7)),
  form(48, layer(half(24, 28, 10) + rays(24, 28, 13, 24, 7)), layer(wave(32, 48) + wave(40, 48), 1, 0.7)),
  form(40, layer(circle(20, 14, 12)), layer(wave(30, 40, 4), 1, 0.9), layer(wave(39, 40, 4), 2, 0.6)),
  form(48, layer(wave(10, 48, 5, 5)), layer(wave(22, 48, 5, 5), 1, 0.75), layer(wave(34, 48, 5, 5), 2, 0.5)),
  form(
    44,
    layer(half(22, 32, 22) + half(22, 32, 14)),
    layer(half(22, 32, 10), 1, 0.7),
    layer(wave(36, 44), 2, 0.8),
  ),
  form(48, layer(circle(24, 24, 23) + wave(22, 48, 4, 4) + wave(32, 48, 4, 4))),
];

/**
 * `width` is that of the whole foot, which stands at 44.
 */
const peak = (x, y, width) => polygon([x, y], [x + width / 2, 44], [x - width / 2, 44]);
const mountains = [
  form(48, layer(peak(18, 12, 36)), layer(peak(34, 22, 28), 1, 0.55)),
  form(
    48,
    layer(peak(24, 8, 40) + polygon([24, 8], [31, 22], [24, 17], [17, 22])),
    layer(polygon([24, 4], [30, 17], [24, 13], [18, 17]), 1, 0.7),
    layer(rect(4, 45, 40, 2), 1, 0.7),
  ),
  form(48, layer(peak(16, 20, 32)), layer(peak(33, 14, 30), 1, 0.6), layer(circle(14, 9, 6), 2, 0.8)),
  form(48, layer(circle(24, 22, 14) + peak(24, 20, 36)), layer(peak(24, 25, 30), 1, 0.65)),
  form(48, layer(peak(12, 26, 24) + peak(36, 26, 24)), layer(peak(24, 8, 26), 1, 0.6)),
  form(
    44,
    layer(`M22 4A22 22 0 0 1 44 26V44H0V26A22 22 0 0 1 22 4z${peak(16, 20, 24)}${peak(31, 26, 18)}`),
    layer(circle(31, 17, 3.4), 1, 0.9),
  ),
];

/**
 * The lowest pair of leaves starts at 40 and the highest at top + length: branch(18, 6, 3, 16)
 * puts them at 22, 31 and 40. Math.max avoids a division by zero for a single pair, which then
 * sits at the upper place.
 */
const branch = (x, top, pairs, length) =>
  range(pairs)
    .map((i) => {
      const y = top + length + i * ((40 - top - length) / Math.max(1, pairs - 1));
      return leaf(x, y, length, length / 3, -0.15) + leaf(x, y, length, length / 3, 0.15);
    })
    .join("");
/**
 * The thin upright leaf in the fifth form is a hole, the midrib. The last form fans five leaves of
 * 26, 33, 40, 33 and 26 over a mound.
 */
const branches = [
  form(36, layer(branch(18, 6, 3, 16) + leaf(18, 16, 14, 5, 0)), layer(rect(17.2, 14, 1.6, 33), 1, 0.6)),
  form(30, layer(branch(15, 4, 5, 12) + leaf(15, 12, 11, 4, 0)), layer(rect(14.3, 10, 1.4, 37), 1, 0.6)),
  form(48, layer(leaf(24, 46, 42, 18, -0.08)), layer(leaf(24, 46, 38, 16, 0.12), 1, 0.55)),
  form(
    48,
    layer(leaf(24, 46, 44, 14, 0)),
    layer(leaf(24, 46, 34, 12, -0.13) + leaf(24, 46, 34, 12, 0.13), 1, 0.6),
  ),
  form(
    44,
    layer(leaf(22, 46, 44, 28, 0) + leaf(22, 46, 34, 2, 0)),
    layer(leaf(22, 46, 22, 8, -0.2) + leaf(22, 46, 22, 8, 0.2), 1, 0.6),
  ),
  form(
    48,
    layer(
      range(5)
        .map((i) => leaf(24, 44, 40 - Math.abs(i - 2) * 7, 9, (i - 2) * 0.09))
        .join(""),
    ),
    layer(half(24, 48, 8), 1, 0.7),
  ),
];

/**
 * Splits the canvas into count by count cells, coloured like a chessboard: cells whose column and
 * row add up to an even number go to the first layer, the others to the second. `draw` gets the
 * centre of a cell, half its side and its parity. Rounding keeps the parity whole if a step is a
 * fraction.
 */
const grid = (count, draw) => {
  const step = 48 / count;
  const cells = range(count * count).map((i) => ({
    x: (i % count) * step,
    y: Math.floor(i / count) * step,
    i,
  }));
  const of = (odd) => cells.filter(({ x, y }) => Math.round((x + y) / step) % 2 === odd);
  const drawn = (odd) =>
    of(odd)
      .map(({ x, y }) => draw(x + step / 2, y + step / 2, step / 2, odd))
      .join("");
  return form(48, layer(drawn(0)), layer(drawn(1), 1, 0.6));
};
/**
 * Shapes may reach r before they enter the next cell. The leaves of the last form are longer, 15
 * for an r of 12, but lie on the diagonals and so extend only 10.6 to each side.
 */
const tiles = [
  grid(3, (x, y, r) => star(x, y, 4, r, r * 0.55)),
  grid(3, (x, y, r, odd) => (odd ? circle(x, y, r * 0.7) : star(x, y, 8, r, r * 0.72))),
  grid(4, (x, y, r) => polygon([x, y - r], [x + r, y], [x, y + r], [x - r, y])),
  grid(3, (x, y, r, odd) =>
    odd ? star(x, y, 4, r, r * 0.3) : circle(x, y, r * 0.9) + star(x, y, 4, r * 0.7, r * 0.3),
  ),
  grid(2, (x, y, r) => star(x, y, 8, r - 0.5, r * 0.72) + star(x, y, 8, r * 0.5, r * 0.36)),
  grid(2, (x, y, r) => rounds(4, (turn) => leaf(x, y, r * 1.25, r / 2, turn + 0.125))),
];

/**
 * The moves across add up to nothing, width - 10 + (20 - width) - 10, so the outline closes where
 * it began. The bottom lies 8 lower and is width - 20 long, so widths must be above 20.
 */
const hull = (x, y, width) => `M${x} ${y}h${width}q-2 8 -10 8h${20 - width}q-8 0 -10 -8z`;
const boats = [
  form(
    44,
    layer(polygon([23, 3], [23, 34], [42, 34])),
    layer(polygon([20, 10], [20, 34], [4, 34]), 1, 0.6),
    layer(hull(2, 37, 40), 2, 0.85),
  ),
  form(40, layer(`M18 4Q40 18 34 34H18z`), layer(hull(2, 37, 36), 1, 0.7)),
  form(
    48,
    layer(`M14 8Q30 20 24 34H14z`),
    layer(`M30 4Q48 18 42 34H30z`, 1, 0.6),
    layer(hull(2, 37, 44), 2, 0.85),
  ),
  form(
    44,
    layer(polygon([22, 2], [38, 30], [6, 30]) + rect(21, 8, 2, 22)),
    layer(wave(35, 44) + wave(42, 44), 1, 0.7),
  ),
  form(
    44,
    layer(
      circle(22, 22, 22) +
        polygon([23, 7], [23, 28], [36, 28]) +
        polygon([20, 12], [20, 28], [10, 28]) +
        rect(9, 31, 26, 3),
    ),
  ),
  form(
    40,
    layer(`M20 2Q2 16 4 34H20z`),
    layer(`M22 10Q36 20 36 34H22z`, 1, 0.6),
    layer(wave(40, 40, 4), 2, 0.85),
  ),
];

/**
 * A band 4 wide, so `r` must be more than 4.
 */
const ring = (x, y, r) => circle(x, y, r) + circle(x, y, r - 4);
/**
 * Rings that cross in one layer leave a clear spot at the crossing; in separate layers they cover
 * each other. The circles placed by `rounds` keep apart: five of radius 8 have centres about 17.6
 * from each other.
 */
const rings = [
  form(48, layer(ring(17, 24, 16)), layer(ring(31, 24, 16), 1, 0.6)),
  form(48, layer(ring(24, 16, 15)), layer(ring(16, 31, 15), 1, 0.7), layer(ring(32, 31, 15), 2, 0.5)),
  form(48, layer(ring(16, 16, 15) + ring(32, 32, 15)), layer(ring(32, 16, 15) + ring(16, 32, 15), 1, 0.55)),
  form(48, layer(ring(24, 24, 23)), layer(ring(24, 24, 15), 1, 0.75), layer(circle(24, 24, 7), 2, 0.55)),
  form(
    48,
    layer(rounds(5, (turn) => circle(24 + 15 * Math.sin(turn * 6.283), 24 - 15 * Math.cos(turn * 6.283), 8))),
    layer(circle(24, 24, 6), 1, 0.6),
  ),
  form(
    48,
    layer(rounds(8, (turn) => circle(24 + 18 * Math.sin(turn * 6.283), 24 - 18 * Math.cos(turn * 6.283), 5))),
    layer(ring(24, 24, 11), 1, 0.65),
  ),
];

/**
 * The slot starts at y + 5, where the circle ends. Any higher, the overlap would be filled again
 * inside the door.
 */
const keyhole = (x, y) =>
  circle(x, y, 5) + polygon([x - 2, y + 5], [x + 2, y + 5], [x + 4, y + 15], [x - 4, y + 15]);
const doors = [
  form(40, layer(arch(0, 2, 40, 46) + keyhole(20, 21))),
  form(40, layer(arch(0, 2, 40, 46, true) + keyhole(20, 22))),
  form(44, layer(`M22 2L42 9V24Q42 40 22 47Q2 40 2 24V9z${keyhole(22, 18)}`)),
  form(48, layer(star(24, 24, 8, 23, 17) + keyhole(24, 19))),
  form(
    24,
    layer(ring(12, 12, 11)),
    layer(rect(10, 24, 4, 23) + rect(14, 34, 6, 4) + rect(14, 42, 8, 4), 1, 0.75),
  ),
  form(48, layer(polygon([24, 1], [46, 13], [46, 36], [24, 47], [2, 36], [2, 13]) + keyhole(24, 18))),
];

/**
 * The position here and the form give the key: kasbahs stand at 7, so their form 2 is number 2 *
 * 15 + 7 + 1 = 38. A new order would put other drawings under the same keys.
 */
export const motifs = [
  ...[towers, arches, stars, rosettes, palms, trees, houses, kasbahs],
  ...[seas, mountains, branches, tiles, boats, rings, doors],
];
