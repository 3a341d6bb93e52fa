/** Faces built of a few shapes on a plane of 256 by 256, all with the same eyes and smile. */

const INK = "#2B2233";

/**
 * `more` goes into the tag as it is, for attributes such as opacity or the fill rule.
 */
const shape = (d, fill, more = "") => `<path d="${d}" fill="${fill}" ${more}/>`;
const dot = (x, y, r, fill, more = "") => `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;
const oval = (x, y, rx, ry, fill) => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;
const line = (d, color, width = 5) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * An unfinished path from the left temple over the top to the right side of the forehead at 164
 * 88. Whoever uses it adds the hairline back to 72 120 and closes it.
 */
const CROWN = "M72 120C66 66 96 42 128 42C160 42 190 66 184 120C180 104 174 94 164 88";

/** Each hair has what lies behind the head and what lies over the forehead. */
const hairs = {
  // Also stands in for looks that name no hair; `person` turns the absent parts into empty text.
  none: () => ({}),
  short: (c) => ({ front: shape(`${CROWN}C140 96 116 96 92 88C82 94 76 104 72 120Z`, c) }),
  parted: (c) => ({ front: shape(`${CROWN}C150 92 118 88 104 70C98 88 80 96 72 120Z`, c) }),
  quiff: (c) => ({
    front: shape(
      "M72 116C70 84 78 70 88 62C88 36 122 24 152 32C176 38 190 62 184 116C180 100 176 92 168 84C140 90 108 86 96 78C84 88 76 98 72 116Z",
      c,
    ),
  }),
  // Partly see-through, so the skin shows between the stubble.
  buzz: (c) => ({ front: shape(`${CROWN}C150 78 106 78 92 88C82 94 76 104 72 120Z`, c, 'opacity="0.55"') }),
  receding: (c) => ({
    front:
      shape("M72 124C66 96 74 74 90 64C84 84 82 100 78 124Z", c) +
      shape("M184 124C190 96 182 74 166 64C172 84 174 100 178 124Z", c),
  }),
  curls: (c) => ({
    front: [
      [80, 84, 19],
      [94, 62, 21],
      [118, 50, 22],
      [144, 51, 22],
      [166, 64, 20],
      [178, 86, 17],
      [110, 72, 16],
      [138, 70, 16],
    ]
      .map(([x, y, r]) => dot(x, y, r, c))
      .join(""),
  }),
  // The ring of dots leaves a hole in the middle, which the last one, with its radius of 60,
  // fills.
  cloud: (c) => ({
    back: [
      [64, 108, 34],
      [74, 66, 36],
      [110, 42, 36],
      [148, 42, 36],
      [182, 66, 36],
      [192, 108, 34],
      [128, 80, 60],
    ]
      .map(([x, y, r]) => dot(x, y, r, c))
      .join(""),
    front: shape(
      "M76 108C78 78 100 66 128 66C156 66 178 78 180 108C168 84 150 80 128 80C106 80 88 84 76 108Z",
      c,
    ),
  }),
  // The back reaches below y = 206, but the shoulders are painted over it, so the hair falls
  // behind them.
  long: (c) => ({
    back: shape("M62 118C58 62 92 38 128 38C164 38 198 62 194 118V206C194 218 62 218 62 206Z", c),
    front: shape(
      "M74 124C72 84 94 60 128 58C162 60 184 84 182 124C172 108 150 98 128 62C106 98 84 108 74 124Z",
      c,
    ),
  }),
  bob: (c) => ({
    back: shape(
      "M60 116C58 62 92 38 128 38C164 38 198 62 196 116V160C196 178 176 180 170 168H86C80 180 60 178 60 160Z",
      c,
    ),
    front: shape(
      "M74 118C72 76 98 58 128 58C158 58 184 76 182 118C180 104 176 98 170 94H86C80 98 76 104 74 118Z",
      c,
    ),
  }),
  // The knot spans y = 9 to 59 and the crown covers its lower part.
  bun: (c) => ({
    back: dot(128, 34, 25, c),
    front: shape(`${CROWN}C150 70 106 70 92 88C82 94 76 104 72 120Z`, c),
  }),
  buns: (c) => ({
    back: dot(74, 52, 23, c) + dot(182, 52, 23, c),
    front: shape(
      "M72 120C66 66 96 42 128 42C160 42 190 66 184 120C176 98 156 92 128 58C100 92 80 98 72 120Z",
      c,
    ),
  }),
  tail: (c) => ({
    back: shape("M164 62C206 50 226 92 212 150C208 168 196 172 194 156C198 120 190 98 166 92Z", c),
    front: shape(`${CROWN}C146 92 112 84 100 74C92 90 80 100 72 120Z`, c),
  }),
  // Four beads a side, each one smaller and one further out: the left ones go from x = 66 with
  // radius 15 to x = 63 with radius 12. The shoulders partly cover the lowest.
  braids: (c) => ({
    back: [128, 152, 176, 198].map((y, i) => dot(66 - i, y, 15 - i, c) + dot(190 + i, y, 15 - i, c)).join(""),
    front: shape(
      "M72 126C66 66 96 42 128 42C160 42 190 66 184 126C178 100 154 92 128 60C102 92 78 100 72 126Z",
      c,
    ),
  }),
};

/** Worn on the head, over the hair. `c` is the cloth, `d` its shade. */
const wear = {
  // Having a `back` marks a covering that hides all hair: `person` then leaves out both hair
  // parts. The even-odd rule cuts the inner outline out as a window for the face. It spans x = 80
  // to 176 where the face spans 77 to 179, so the cloth overlaps the cheeks and no gap shows.
  veil: (c, d) => ({
    back: shape(
      "M56 124C52 62 88 34 128 34C168 34 204 62 200 124C200 164 196 196 206 224H50C60 196 56 164 56 124Z",
      c,
    ),
    front:
      shape(
        "M56 124C52 62 88 34 128 34C168 34 204 62 200 124C200 168 172 196 128 196C84 196 56 168 56 124ZM80 118C80 150 100 172 128 172C156 172 176 150 176 118C176 86 156 70 128 70C100 70 80 86 80 118Z",
        c,
        'fill-rule="evenodd"',
      ) + line("M66 168C92 200 150 206 190 176", d),
  }),
  bandedVeil: (c, d) => {
    const veil = wear.veil(c, d);
    return { ...veil, front: veil.front + line("M84 98C92 78 108 72 128 72C148 72 164 78 172 98", d, 9) };
  },
  // The upper edge of the drape dips to about y = 190 in the middle, below the chin at 178, so the
  // face stays free.
  drapedVeil: (c, d) => {
    const veil = wear.veil(c, d);
    return {
      ...veil,
      front:
        veil.front + shape("M64 160C88 196 150 204 192 160C200 190 176 222 132 222C96 222 70 206 64 160Z", d),
    };
  },
  // Without a `back`, hair would still show under it. The knot comes last because it covers the
  // point where the two folds cross.
  turban: (c, d) => ({
    front:
      shape("M68 100C62 50 96 26 128 26C160 26 194 50 188 100C160 82 96 82 68 100Z", c) +
      line("M84 84C104 56 140 44 176 56", d) +
      line("M172 84C152 56 116 44 80 56", d) +
      dot(128, 60, 12, d),
  }),
  skullcap: (c, d) => ({
    front:
      shape("M76 88C78 56 100 44 128 44C156 44 178 56 180 88C150 78 106 78 76 88Z", c) +
      line("M80 80C108 71 148 71 176 80", d, 4),
  }),
  fez: (c, d) => ({
    front:
      shape("M82 84L92 34C110 28 146 28 164 34L174 84C148 76 108 76 82 84Z", c) +
      line("M128 31C150 30 172 40 176 64", d, 4) +
      dot(176, 68, 5, d),
  }),
  // The peak is painted over the crown and runs on to x = 214 on one side only, which turns the
  // cap sideways.
  cap: (c, d) => ({
    front:
      shape("M72 92C72 54 98 40 128 40C158 40 184 54 184 92Z", c) +
      shape("M70 90C104 80 170 80 214 98C216 106 206 108 198 106C160 96 110 94 72 100Z", d),
  }),
  beanie: (c, d) => ({
    front:
      dot(128, 32, 11, d) +
      shape("M70 92C70 54 96 38 128 38C160 38 186 54 186 92Z", c) +
      `<rect x="66" y="80" width="124" height="20" rx="10" fill="${d}"/>`,
  }),
  // Worn together with hair: the bob keeps its back, and the brim lies over its fringe.
  sunhat: (c, d) => ({
    front:
      shape("M84 82C86 48 104 38 128 38C152 38 170 48 172 82Z", c) +
      oval(128, 86, 86, 14, c) +
      line("M88 76C112 81 144 81 168 76", d, 8),
  }),
};

/**
 * The `skin` handed in here is the shade, the same tone as the neck, so a neckline runs into the
 * neck without an edge.
 */
const clothes = {
  round: ({ skin }) => oval(128, 198, 26, 15, skin),
  collar: () =>
    shape("M104 186L128 212L112 226L92 196Z", "#FFFFFF") +
    shape("M152 186L128 212L144 226L164 196Z", "#FFFFFF"),
  open: ({ skin }) => shape("M106 186L128 226L150 186Z", skin),
  roll: ({ color }) => `<rect x="100" y="174" width="56" height="24" rx="12" fill="${color}"/>`,
  robe: ({ skin }) =>
    shape("M110 186L128 210L146 186Z", skin) +
    line("M128 212V250", "#FFFFFF", 4) +
    line("M108 190L128 212L148 190", "#FFFFFF", 4),
};

/**
 * Called with the ink and the shade; only the freckles need the second. Both pairs of glasses are
 * centred on the eyes at 106 and 150, so they have to move along with them.
 */
const extras = {
  glasses: () =>
    `<g fill="none" stroke="${INK}" stroke-width="5"><circle cx="106" cy="122" r="17"/><circle cx="150" cy="122" r="17"/><path d="M123 119C126 116 130 116 133 119"/></g>`,
  square: () =>
    `<g fill="none" stroke="${INK}" stroke-width="5"><rect x="87" y="108" width="36" height="28" rx="7"/><rect x="133" y="108" width="36" height="28" rx="7"/><path d="M123 118H133"/></g>`,
  earrings: () => dot(74, 142, 5.5, "#F2B92B") + dot(182, 142, 5.5, "#F2B92B"),
  freckles: (_, shade) =>
    [
      [94, 138],
      [102, 143],
      [154, 143],
      [162, 138],
    ]
      .map(([x, y]) => dot(x, y, 2.6, shade))
      .join(""),
};

/**
 * Painted after the face and before the mouth, which therefore stays visible on top.
 */
const beards = {
  full: (c) =>
    shape(
      "M77 118C76 172 100 188 128 188C156 188 180 172 179 118C174 138 166 142 152 140C140 134 116 134 104 140C90 142 82 138 77 118Z",
      c,
    ),
  short: (c) =>
    shape(
      "M78 124C78 164 102 178 128 178C154 178 178 164 178 124C174 146 164 150 154 150C146 142 110 142 102 150C92 150 82 146 78 124Z",
      c,
      'opacity="0.75"',
    ),
  goatee: (c) =>
    shape("M110 148C116 140 140 140 146 148C150 172 140 182 128 182C116 182 106 172 110 148Z", c),
  moustache: (c) =>
    shape(
      "M98 148C106 136 122 136 128 142C134 136 150 136 158 148C146 154 134 152 128 148C122 152 110 154 98 148Z",
      c,
    ),
};

export function person({
  ground,
  skin,
  shade,
  hair,
  hairColor,
  on,
  cloth,
  clothShade,
  top,
  topColor,
  beard,
  extra,
}) {
  // The names in a look are keys of the tables above; an unknown one throws here or further down.
  const head = hairs[hair ?? "none"](hairColor);
  const worn = on ? wear[on](cloth, clothShade) : {};
  // These three beards lie under the mouth, so the smile turns white to stand out. A moustache
  // leaves the skin below it bare and keeps a dark smile, set lower at y = 157 instead of 149 to
  // clear it.
  const light = beard === "full" || beard === "short" || beard === "goatee";
  // The order is the depth, from the ground forwards. Ears come before the face, which covers
  // their inner halves. Front hair follows the features, headwear lies over the hair, and glasses
  // and earrings come last so that nothing hides them.
  return [
    `<rect width="256" height="256" fill="${ground}"/>`,
    worn.back ?? head.back ?? "",
    shape("M30 262C30 210 74 190 128 190C182 190 226 210 226 262Z", topColor),
    `<rect x="106" y="150" width="44" height="52" rx="20" fill="${shade}"/>`,
    clothes[top]({ color: topColor, skin: shade }),
    dot(76, 126, 12, skin) + dot(180, 126, 12, skin),
    `<rect x="77" y="62" width="102" height="116" rx="51" fill="${skin}"/>`,
    beard ? beards[beard](hairColor) : "",
    dot(106, 122, 5.5, INK) + dot(150, 122, 5.5, INK),
    line("M97 107C102 103 110 103 115 106", hairColor ?? INK, 4) +
      line("M141 106C146 103 154 103 159 107", hairColor ?? INK, 4),
    dot(94, 140, 8, "#F0635A", 'opacity="0.22"') + dot(162, 140, 8, "#F0635A", 'opacity="0.22"'),
    line("M126 126C123 134 124 137 130 137", shade, 4),
    light
      ? line("M113 153C120 161 136 161 143 153", "#FFFFFF", 5)
      : beard
        ? line("M116 157C122 162 134 162 140 157", INK, 4)
        : line("M111 149C118 159 138 159 145 149", INK, 5),
    worn.back ? "" : (head.front ?? ""),
    worn.front ?? "",
    extra ? extras[extra](INK, shade) : "",
  ].join("");
}
