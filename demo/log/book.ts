import type { Activity } from "../world/history";
import { newId, now, part, type World } from "../world/world";
import { pastLines } from "./past";

/** The residence's log, the newest line first. It opens with the past, before anybody changes it. */
export const logOf = part("log", pastLines);

export function write(world: World, line: Omit<Activity, "id" | "at">): void {
  logOf(world).unshift({ ...line, id: newId(world, "event"), at: now(world) });
}
