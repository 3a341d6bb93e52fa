/** Outlines on a canvas 48 high, as paths. Those of one path cut holes into each other. */

const n = (value) =>
  String(Math.round(value * 10) / 10)
    .replace("-0.", "-.")
    .replace(/^0\./, ".");
const at = (x, y) => `${n(x)} ${n(y)}`;

export const rect = (x, y, width, height) => `M${at(x, y)}h${n(width)}v${n(height)}h${n(-width)}z`;

export const circle = (x, y, r) =>
  `M${at(x - r, y)}a${at(r, r)} 0 1 0 ${at(2 * r, 0)}a${at(r, r)} 0 1 0 ${at(-2 * r, 0)}z`;

export const polygon = (...points) => `M${points.map(([x, y]) => at(x, y)).join("L")}z`;

const around = (x, y, r, turn) => [x + r * Math.sin(turn), y - r * Math.cos(turn)];

/** Rays between two circles; with equal ones, a regular polygon. */
export const star = (x, y, rays, outer, inner) =>
  polygon(
    ...Array.from({ length: 2 * rays }, (_, i) => around(x, y, i % 2 ? inner : outer, (Math.PI * i) / rays)),
  );

/** A door or window: round on top, or pointed. */
export const arch = (x, top, width, bottom, pointed = false) => {
  const half = width / 2;
  const head = pointed
    ? `Q${at(x, top + half * 0.5)} ${at(x + half, top)}Q${at(x + width, top + half * 0.5)} ${at(x + width, top + half * 1.4)}`
    : `A${at(half, half)} 0 0 1 ${at(x + width, top + half)}`;
  return `M${at(x, bottom)}V${n(top + half * (pointed ? 1.4 : 1))}${head}V${n(bottom)}z`;
};

/** A leaf from a point outwards; `turn` 0 is up, in parts of a whole round. */
export const leaf = (x, y, length, width, turn) => {
  const angle = turn * 2 * Math.PI;
  const [tipX, tipY] = around(x, y, length, angle);
  const [midX, midY] = around(x, y, length / 2, angle);
  const [sideX, sideY] = [Math.cos(angle) * width, Math.sin(angle) * width];
  return `M${at(x, y)}Q${at(midX + sideX, midY + sideY)} ${at(tipX, tipY)}Q${at(midX - sideX, midY - sideY)} ${at(x, y)}z`;
};

/** A band of waves across the canvas. */
export const wave = (y, width, thickness = 3, height = 3) => {
  const part = width / 4;
  const there = `q${at(part / 2, -height)} ${at(part, 0)}t${at(part, 0)}t${at(part, 0)}t${at(part, 0)}`;
  const back = `q${at(-part / 2, height)} ${at(-part, 0)}t${at(-part, 0)}t${at(-part, 0)}t${at(-part, 0)}`;
  return `M${at(0, y)}${there}v${n(thickness)}${back}z`;
};
