import type { Language } from "@/core/format";
import type { BoardMember } from "@/features/units/data/board";
import { on } from "../server/calls";
import { itemIn, paged } from "../server/lists";
import { type Mandate, mandatesOf, positionsOf } from "../world/board";

const member = (mandate: Mandate, language: Language): BoardMember => ({
  id: mandate.id,
  name: mandate.name,
  avatar_key: mandate.avatarKey,
  position: { id: mandate.position.id, name: mandate.position.name[language] },
  started_on: mandate.startedOn,
  ended_on: mandate.endedOn,
  is_current: !mandate.endedOn,
  owner: mandate.owner && { id: mandate.owner.id, name: mandate.owner.name },
  staff: null,
  note: mandate.note,
});

on("GET", "/board/members/", "board.see", (call) => {
  const { world, query, language } = call;
  const mandates = mandatesOf(world);
  const current = query.flag("current");
  const past = mandates.filter(({ endedOn }) => endedOn).length;
  const shown = mandates.filter(({ endedOn }) => current === undefined || current === !endedOn);
  return {
    ...paged(query, shown, (mandate) => member(mandate, language)),
    summary: { current: mandates.length - past, past },
  };
});

on("GET", "/board/members/{member_id}/", "board.see", ({ world, path, language }) => {
  const mandate = itemIn(mandatesOf(world), path.member_id);
  return member(mandate, language);
});

on("GET", "/board/positions/", "board.see", ({ world, query, language }) => ({
  results: positionsOf(world)
    .filter(({ isActive }) => !query.flag("is_active") || isActive)
    .map((position) => ({
      id: position.id,
      name: position.name[language],
      name_fr: position.name.fr,
      name_ar: position.name.ar,
      is_active: position.isActive,
      current_members: mandatesOf(world).filter(
        (mandate) => mandate.position === position && !mandate.endedOn,
      ).length,
    })),
}));
