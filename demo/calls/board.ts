import type { Language } from "@/core/format";
import type { BoardMember } from "@/features/units/data/board";
import { type Call, on } from "../server/calls";
import { read, required, text } from "../server/fields";
import { itemIn, paged } from "../server/lists";
import { type Mandate, mandatesOf, positionsOf } from "../world/board";
import type { Words } from "../world/words";
import { newId } from "../world/world";

const member = (mandate: Mandate, language: Language): BoardMember => ({
  id: mandate.id,
  name: mandate.name,
  avatar_key: mandate.avatarKey,
  position: { id: mandate.position.id, name: mandate.position.name[language] || mandate.position.name.fr },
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
      name: position.name[language] || position.name.fr,
      name_fr: position.name.fr,
      name_ar: position.name.ar,
      is_active: position.isActive,
      current_members: mandatesOf(world).filter(
        (mandate) => mandate.position === position && !mandate.endedOn,
      ).length,
    })),
}));

function readNames(call: Call): Words {
  const sent = read(call.body, { name_fr: required(text(80)), name_ar: text(80) });
  return { fr: sent.name_fr, ar: sent.name_ar };
}

on("POST", "/board/positions/", "board.change", (call) => {
  const position = { id: newId(call.world, "position"), name: readNames(call), isActive: true };
  positionsOf(call.world).push(position);
});

on("PATCH", "/board/positions/{position_id}/", "board.change", (call) => {
  itemIn(positionsOf(call.world), call.path.position_id).name = readNames(call);
});
