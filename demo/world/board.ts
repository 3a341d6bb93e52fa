/*
 * Provides the positions of a residence's board and the mandates of those who hold or held them.
 * Mandates are built from the positions and the list of owners, and whether one is running is
 * worked out from its end day.
 */
import { firstYear } from "./buildings";
import type { IsoDay } from "./days";
import type { Staff } from "./staff";
import type { Owner } from "./unit";
import { ownersOf } from "./units";
import type { Words } from "./words";
import { part, today, type World } from "./world";

export interface Position {
  id: string;
  name: Words;
  isActive: boolean;
}

export interface Mandate {
  id: string;
  name: string;
  avatarKey: string | null;
  position: Position;
  startedOn: IsoDay;
  /**
   * The day itself no longer counts as seated, so a successor who starts that day does not
   * overlap.
   */
  endedOn: IsoDay | null;
  owner: Owner | null;
  staff: Staff | null;
  note: string;
}

/** Whoever is elected for two years sits until the last day. */
export const isSeated = (world: World, { endedOn }: Mandate): boolean => !endedOn || endedOn > today(world);

export const positionsOf = part("positions", (): Position[] =>
  [
    { fr: "Président", ar: "الرئيس" },
    { fr: "Trésorière", ar: "أمينة المال" },
    { fr: "Secrétaire", ar: "الكاتب" },
    { fr: "Conseiller", ar: "مستشار" },
  ].map((name, index) => ({ id: `position-${index + 1}`, name, isActive: true })),
);

export const mandatesOf = part("mandates", (world): Mandate[] => {
  if (!world.recipe.started) return [];
  const owners = ownersOf(world);
  // For a world made in 2026, these are 2024-02-10 and 2025-02-12.
  const [first, last] = [`${firstYear(world)}-02-10`, `${firstYear(world) + 1}-02-12`];
  // Turn 0 is the present holder, turn 1 the one before, whose end is the other's start. The first
  // position takes owners 3 and 5, the second 7 and 9.
  return positionsOf(world).flatMap((position, index) =>
    [owners[3 + index * 4], owners[5 + index * 4]].flatMap((owner, turn) => {
      // Only the first two positions have a former holder; a residence with too few owners leaves
      // seats empty.
      if (!owner || (turn && index > 1)) return [];
      return [
        {
          id: `mandate-${index * 2 + turn + 1}`,
          name: owner.name,
          avatarKey: `a-${20 + index * 2 + turn}`,
          position,
          startedOn: turn ? first : last,
          endedOn: turn ? last : null,
          owner,
          staff: null,
          note: "",
        },
      ];
    }),
  );
});
