/** Who is drawn: 25 looks in four colourings each, then the animals. Neighbours differ in shape and in ground. */

const GROUNDS = [
  "#C6BAFF",
  "#FFD2A3",
  "#A6DBFF",
  "#B3EBC5",
  "#FFE08C",
  "#FFC0CB",
  "#9EE2DB",
  "#E2D8C6",
  "#B7C7FF",
  "#F2B8E1",
  "#CDE8A5",
  "#FFB79E",
];
/**
 * Face first, then the darker tone that `person` uses for neck, nose, freckles and the skin a
 * neckline shows.
 */
const SKINS = [
  ["#F6CFB0", "#E5B08A"],
  ["#E8B48A", "#CF9468"],
  ["#C98D5F", "#AC7145"],
  ["#8F5B3C", "#74472C"],
  ["#FBDCC6", "#EDBD9E"],
  ["#D9A074", "#BD8154"],
];
/**
 * Also colours the beard and the eyebrows, so it matters for looks without hair too.
 */
const HAIRS = ["#2E2430", "#4A2F27", "#7A4A2B", "#B5763A", "#9A98A6", "#1F2A44"];
const TOPS = ["#6F52FF", "#1D7A6C", "#D9532C", "#27406F", "#F4F1EA", "#E3A917", "#B43C6D", "#43414F"];
const CLOTHS = [
  ["#6F52FF", "#5539DB"],
  ["#1D7A6C", "#145C51"],
  ["#F4F1EA", "#D8D1C2"],
  ["#B43C6D", "#8E2B54"],
  ["#27406F", "#1B2D50"],
  ["#D9532C", "#B23F1D"],
  ["#E3A917", "#BD8A0C"],
];

/** The order sets faces side by side that nobody confuses. */
const LOOKS = [
  { hair: "short", top: "collar" },
  { on: "veil", top: "round" },
  { hair: "curls", top: "round", extra: "glasses" },
  { hair: "long", top: "open" },
  { hair: "short", beard: "full", top: "robe" },
  { hair: "bun", top: "round", extra: "earrings" },
  { on: "skullcap", beard: "short", top: "robe" },
  { hair: "bob", top: "roll" },
  { hair: "quiff", top: "open" },
  { on: "drapedVeil", top: "round", extra: "glasses" },
  { hair: "receding", beard: "moustache", top: "collar", extra: "square" },
  { hair: "cloud", top: "round", extra: "earrings" },
  { on: "cap", top: "round" },
  { hair: "tail", top: "open", extra: "freckles" },
  { hair: "none", beard: "full", top: "roll" },
  { on: "bandedVeil", top: "robe" },
  { hair: "parted", top: "collar", extra: "glasses" },
  { hair: "braids", top: "round" },
  { on: "fez", beard: "moustache", top: "robe" },
  { hair: "buns", top: "roll", extra: "freckles" },
  { hair: "buzz", beard: "goatee", top: "round" },
  { on: "turban", top: "open", extra: "earrings" },
  { on: "beanie", beard: "short", top: "roll" },
  { hair: "long", top: "collar", extra: "square" },
  { on: "sunhat", hair: "bob", top: "round" },
];

/**
 * `animals` counts in rounds of eight, so the length of this list and the 8 there have to change
 * together.
 */
const ANIMALS = [
  { kind: "cat", colors: ["#F0A04B", "#FBD3A2", "#FFF3E4"] },
  { kind: "owl", colors: ["#8A6A55", "#C9A98F", "#FFF3E4"] },
  { kind: "rabbit", colors: ["#F6F2EE", "#F7B8C0", "#FFFFFF"] },
  { kind: "frog", colors: ["#6CBF78", "#2F7A50", "#F3A79B"] },
  { kind: "fox", colors: ["#E8703A", "#7A3517", "#FFF6EE"] },
  { kind: "sheep", colors: ["#FFFFFF", "#5B4B57", "#FFFFFF"] },
  { kind: "bird", colors: ["#4F8EF0", "#2D62BD", "#DCEBFF"] },
  { kind: "bear", colors: ["#9A6B4B", "#C99A78", "#F0D7C0"] },
];
/**
 * Found by kind, not by position; each kind above needs its entry here.
 */
const OTHER_COATS = {
  cat: ["#5C5868", "#F7B8C0", "#E9E6EF"],
  owl: ["#6F52FF", "#AA99FF", "#F1EDFF"],
  rabbit: ["#B9A18C", "#F0D7C0", "#F8EEE4"],
  frog: ["#3FA79B", "#1B6159", "#F3C49B"],
  fox: ["#EDEAF2", "#8C879B", "#FFFFFF"],
  sheep: ["#4A4250", "#E8B48A", "#FFFFFF"],
  bird: ["#E25B52", "#A93730", "#FFE3DF"],
  bear: ["#F6F2EE", "#CFC7C0", "#FFFFFF"],
};

const pick = (list, i) => list[i % list.length];

/**
 * Each block of 25 runs through all looks once, and `coat` (0 to 3) is the block. The factors keep
 * the lists from moving in step. Hair is the exception: i + coat * 5 grows by 30 per block, a
 * multiple of the six colours, so a look keeps its hair colour in all four coats.
 */
export const people = Array.from({ length: 100 }, (_, i) => {
  const look = LOOKS[i % LOOKS.length];
  const coat = Math.floor(i / LOOKS.length);
  // Look 0 stands at i = 0, 25, 50 and 75, which gives 0, 127, 254 and 381, or skins 0, 1, 2 and 3
  // of six: four different ones.
  const [skin, shade] = pick(SKINS, i * 5 + coat * 2);
  const [cloth, clothShade] = pick(CLOTHS, i + coat * 2);
  return {
    ...look,
    ground: pick(GROUNDS, i * 5 + coat),
    skin,
    shade,
    hairColor: pick(HAIRS, i + coat * 5),
    cloth,
    clothShade,
    topColor: pick(TOPS, i * 3 + coat * 3 + 1),
  };
});

/**
 * The second round repeats the kinds in their other coats. The extra 3 moves the ground as well:
 * the cat gets ground 2 at i = 0, and 61 % 12 = 1 at i = 8.
 */
export const animals = Array.from({ length: 16 }, (_, i) => {
  const { kind, colors } = ANIMALS[i % 8];
  return {
    kind,
    colors: i < 8 ? colors : OTHER_COATS[kind],
    ground: pick(GROUNDS, i * 7 + 2 + (i < 8 ? 0 : 3)),
  };
});
