import type { Line, Write } from "./line";
import { MEETINGS } from "./writes/meetings";
import { MONEY } from "./writes/money";
import { OFFICE } from "./writes/office";
import { UNITS } from "./writes/units";
import { UNTOLD } from "./writes/untold";
import { UPKEEP } from "./writes/upkeep";

/** Every write there is, with its line in the log. One that is missing does not compile. */
export const WRITES = {
  ...MONEY,
  ...UNITS,
  ...UPKEEP,
  ...MEETINGS,
  ...OFFICE,
  ...UNTOLD,
} satisfies Record<Write, Line | null>;
