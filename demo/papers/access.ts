import type { Language } from "@/core/format";
import type { Owner } from "../world/unit";
import type { World } from "../world/world";
import { day, paper } from "./paper";

/** What the syndic hands to an owner so that they can sign in for the first time. */
export interface Slip {
  owner: Owner;
  password: string;
  until: string;
}

export const accessSlips = (world: World, slips: readonly Slip[], language: Language): Uint8Array =>
  paper(
    world,
    "Accès à Nelvo Voisins",
    language,
    slips.flatMap(({ owner, password, until }) => [
      owner.name,
      `Lots : ${owner.units.map(({ reference }) => reference).join(", ")}`,
      `Adresse e-mail : ${owner.email}`,
      `Mot de passe provisoire : ${password}`,
      `Valable jusqu’au ${day(until.slice(0, 10))}`,
      "",
    ]),
  ).bytes();
