/*
 * Shows who owns a unit, one line per owner, with an extra row to add one. UnitOwners works out
 * the rights, the moves and the room for buttons once for the whole list, then hands the results
 * down to the lines. Each line reads its owner's phone by id and turns it into the call and write
 * actions. Those stand as buttons when there is room and go into the menu otherwise, ahead of the
 * moves that change the ownership.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { formatPhone } from "@/core/format";
import { inLine, useT } from "@/core/messages";
import { useOwner } from "@/features/owners/data/owners";
import { ownerPickHref, type RecordTab, useUnitRecords } from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import { useCallMoves } from "@/shell/kits/record/callMoves";
import { type Move, MoveRow, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { Avatar, IconButton, Row, Section, useRoomBeside } from "@/ui";
import type { UnitOwnerLink } from "../data/units";

type Props = { unitId: string; owners: readonly UnitOwnerLink[] | undefined };

/**
 * Owners that are undefined count as an empty list, so the section can be drawn before they are
 * known.
 */
export function UnitOwners({ unitId, owners = [] }: Props) {
  const t = useT("mobile.unit");
  const { tab } = useUnitRecords();
  const mayChange = useCan()("owners.change");
  const movesOf = useUnitOwnerMoves(unitId);
  // One answer is worked out from all the names together, so the lines of a unit either all have
  // buttons or all have just the menu.
  const hasRoom = useRoomBeside(BUTTONS)(owners.map(({ name }) => name));
  // This stands below the hooks because they have to run in the same order on every render. With
  // no owners, somebody who may change them still gets the section with its add row; anybody else
  // gets nothing.
  if (!owners.length && !mayChange) return null;
  return (
    <Section title={t("owners")}>
      {owners.map((owner) => (
        <OwnerLine key={owner.id} owner={owner} list={movesOf(owner)} hasRoom={hasRoom} />
      ))}
      {mayChange && <AddUnitOwnerRow unitId={unitId} tab={tab} />}
    </Section>
  );
}

/** To call, to write, and the menu. */
const BUTTONS = 3;

type LineProps = { owner: UnitOwnerLink; list: readonly Move[]; hasRoom: boolean };

function OwnerLine({ owner, list, hasRoom }: LineProps) {
  const t = useT("mobile.unit");
  const { openOwner } = useUnitRecords();
  const sees = useCan()("owners.see");
  // The phone is undefined until the owner's own record has been read, so the line first appears
  // with the name and gains its number later.
  const phone = useOwner(owner.id).data?.phone;
  const { id, name, is_main_contact } = owner;
  const calls = useCallMoves(phone, (key) => t(key === "call" ? "callOwner" : "writeOwner", { name }));
  return (
    <MoveRow
      leading={<Avatar name={name} size={40} />}
      title={name}
      subtitle={inLine(phone && formatPhone(phone), is_main_contact && t("main"))}
      onPress={sees ? () => openOwner(id) : undefined}
      // Where three buttons would leave the names too little room, there is the menu alone.
      list={hasRoom ? list : [...calls, ...list]}
      menuTitle={name}
      button
      trailing={
        hasRoom &&
        calls.length > 0 &&
        calls.map(({ key, icon, label, run }) => (
          <IconButton key={key} icon={icon} filled label={label} onPress={run} />
        ))
      }
      testID={`owner-${id}`}
    />
  );
}

function AddUnitOwnerRow({ unitId, tab }: { unitId: string; tab: RecordTab }) {
  const t = useT("mobile.setup.unitActions");
  const router = useRouter();
  return (
    <Row
      icon="personAdd"
      title={t("addOwner")}
      onPress={() => router.push(ownerPickHref(tab, unitId))}
      testID="add-owner"
    />
  );
}

/** What can be done with an owner of the unit, for those who may see and change owners. */
function useUnitOwnerMoves(unitId: string) {
  const t = useT("mobile.setup.unitActions");
  const act = useAct();
  const can = useCan();
  // Both rights are needed: somebody who may change owners but not see them gets no moves here,
  // though the add row asks for the change right alone.
  const mayChange = can("owners.see") && can("owners.change");
  // A plain function rather than a hook, so that it can be called inside the map over the owners.
  return ({ id, name, is_main_contact }: UnitOwnerLink) => {
    const path = { unit_id: unitId, owner_id: id };
    // Sent at once, without a question, unlike the removal below.
    const makeMain = () =>
      act.send({
        of: id,
        call: () => api.post("/units/{unit_id}/owners/{owner_id}/make-main-contact/", { path, body: {} }),
        done: t("madeMain", { name }),
      });
    const remove = () =>
      act.ask({
        of: id,
        title: t("removeTitle", { name }),
        submit: t("removeOwner"),
        destructive: true,
        call: () => api.delete("/units/{unit_id}/owners/{owner_id}/", { path }),
        done: t("removed", { name }),
      });
    // The main contact gets just the removal, since there is nothing to promote; another owner
    // gets both moves.
    return moves(
      mayChange &&
        !is_main_contact && { key: "makeMain", label: t("makeMain"), icon: "check", run: makeMain },
      mayChange && {
        key: "removeOwner",
        label: t("removeOwner"),
        icon: "personOff",
        tone: "destructive",
        run: remove,
      },
    );
  };
}
