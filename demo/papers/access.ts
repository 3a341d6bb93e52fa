/*
 * Lays out first sign-in details for several owners on one paper, one block of lines after
 * another, in a single language.
 */
import type { Language } from "@/core/format";
import type { Owner } from "../world/unit";
import { COMMA } from "../world/words";
import type { World } from "../world/world";
import { paper, writing } from "./paper";

/** What the syndic hands to an owner so that they can sign in for the first time. */
export interface Slip {
  owner: Owner;
  password: string;
  until: string;
}

export function accessSlips(world: World, slips: readonly Slip[], language: Language): Uint8Array {
  const { say, name, fact, day } = writing(language);
  // An empty line closes each block, so that neighbouring slips stay apart. The expiry keeps its
  // first ten characters: 2026-03-01T09:00 counts as 2026-03-01.
  const lines = slips.flatMap(({ owner, password, until }) => [
    name(owner.name),
    fact({ fr: "Lots", ar: "الوحدات" }, owner.units.map(({ reference }) => reference).join(say(COMMA))),
    fact({ fr: "Adresse e-mail", ar: "البريد الإلكتروني" }, owner.email ?? "—"),
    fact({ fr: "Mot de passe provisoire", ar: "كلمة مرور مؤقتة" }, password),
    fact({ fr: "Valable jusqu’au", ar: "صالحة إلى غاية" }, day(until.slice(0, 10))),
    "",
  ]);
  // The caller gets finished bytes here, not a paper that could be stored and made later.
  return paper(
    world,
    say({ fr: "Accès à Nelvo Voisins", ar: "الدخول إلى نلفو الملاك" }),
    language,
    lines,
  ).bytes();
}
