/*
 * Answers who holds or held a seat on the board, and manages the positions that can be held. A
 * mandate refers to its position object directly, so a position's new name shows at once in the
 * member records, and a position that any mandate refers to can't be deleted. Whether a mandate is
 * current isn't stored as a flag here but asked of isSeated each time.
 */
import type { BoardMember } from "@/features/meetings/data/board";
import type { PositionBody } from "@/features/residence/data/board";
import { type Call, on } from "../server/calls";
import { read, required, text } from "../server/fields";
import { remember } from "../server/history";
import { found, itemIn, paged } from "../server/lists";
import { named } from "../server/named";
import { maySeeOwner } from "../server/owners";
import { Refusal } from "../server/refusal";
import { isSeated, type Mandate, mandatesOf, type Position, positionsOf } from "../world/board";
import type { Words } from "../world/words";
import { newId } from "../world/world";

/** Everybody knows who sits on the board; the record of an owner is for staff of their buildings. */
export const member = (call: Call, mandate: Mandate): BoardMember => ({
  id: mandate.id,
  name: mandate.name,
  avatar_key: mandate.avatarKey,
  position: {
    id: mandate.position.id,
    name: mandate.position.name[call.language] || mandate.position.name.fr,
  },
  started_on: mandate.startedOn,
  ended_on: mandate.endedOn,
  is_current: isSeated(call.world, mandate),
  owner: mandate.owner && maySeeOwner(call, mandate.owner) ? named(mandate.owner) : null,
  staff: mandate.staff && named(mandate.staff),
  note: mandate.note,
});

on("GET", "/board/members/", "board.see", (call) => {
  const { world, query } = call;
  const mandates = mandatesOf(world);
  const current = query.flag("current");
  // Counted over all mandates, before the filter, so the summary stays the same whichever part is
  // asked for. Of 12 mandates with 5 not seated, it says 7 current and 5 past even when just the
  // current ones are listed.
  const past = mandates.filter((mandate) => !isSeated(world, mandate)).length;
  const shown = mandates.filter((mandate) => current === undefined || current === isSeated(world, mandate));
  return {
    ...paged(query, shown, (mandate) => member(call, mandate)),
    summary: { current: mandates.length - past, past },
  };
});

on("GET", "/board/members/{member_id}/", "board.see", (call) =>
  member(call, itemIn(mandatesOf(call.world), call.path.member_id)),
);

// The name in the caller's language falls back to the French one when it is empty; name_fr and
// name_ar are sent as stored, so a missing Arabic name can still be told apart. Members are
// counted only while seated.
on("GET", "/board/positions/", "board.see", ({ world, query, language }) => ({
  results: found(query, positionsOf(world), { filters: { is_active: ({ isActive }) => isActive } }).map(
    (position) => ({
      id: position.id,
      name: position.name[language] || position.name.fr,
      name_fr: position.name.fr,
      name_ar: position.name.ar,
      is_active: position.isActive,
      current_members: mandatesOf(world).filter(
        (mandate) => mandate.position === position && isSeated(world, mandate),
      ).length,
    }),
  ),
}));

/**
 * Only the French name is required, and that is what lets the other readers fall back on it.
 */
function readNames(call: Call<string, keyof PositionBody>): Words {
  const sent = read(call.body, { name_fr: required(text(80)), name_ar: text(80) });
  return { fr: sent.name_fr, ar: sent.name_ar };
}

on("POST", "/board/positions/", "board.change", (call) => {
  const position = { id: newId(call.world, "position"), name: readNames(call), isActive: true };
  // The path of this call names no position, so the new id is handed to remember explicitly.
  remember(call, { id: position.id });
  positionsOf(call.world).push(position);
});

const positionIn = ({ world, path }: Call<"{position_id}">): Position =>
  itemIn(positionsOf(world), path.position_id);

on("PATCH", "/board/positions/{position_id}/", "board.change", (call) => {
  // Both names are replaced together, so name_fr has to be sent even when just the Arabic one
  // changes.
  positionIn(call).name = readNames(call);
});

on("POST", "/board/positions/{position_id}/switch-off/", "board.change", (call) => {
  // Mandates are left alone: whoever holds the position stays seated, and its name still shows.
  positionIn(call).isActive = false;
});

on("POST", "/board/positions/{position_id}/switch-on/", "board.change", (call) => {
  positionIn(call).isActive = true;
});

on("DELETE", "/board/positions/{position_id}/", "board.change", (call) => {
  const position = positionIn(call);
  // Past mandates count too, since their records still show the position's name. Such a position
  // can be switched off instead.
  if (mandatesOf(call.world).some((mandate) => mandate.position === position)) {
    throw new Refusal(409, "BOARD_POSITION_IN_USE", {
      fr: "Ce poste a déjà été occupé : désactivez-le.",
      ar: "سبق شغل هذا المنصب: عطّله.",
    });
  }
  const all = positionsOf(call.world);
  all.splice(all.indexOf(position), 1);
});
