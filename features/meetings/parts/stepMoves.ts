import type { Move } from "@/shell/kits/record/moves";
import { newPosition, type Placed } from "../data/assemblies";

type Words = (key: "up" | "down") => string;

/** Takes the place of the item above or below, where there is one. */
export function stepMoves(
  sorted: readonly Placed[],
  id: string,
  words: Words,
  take: (position: number) => void,
): (Move | false)[] {
  const step = (key: "up" | "down", by: -1 | 1): Move | false => {
    const position = newPosition(sorted, id, by);
    return position !== null && { key, icon: "switch", label: words(key), run: () => take(position) };
  };
  return [step("up", -1), step("down", 1)];
}
