/*
 * Reads one machine by the id in the address and shows it as a record, with a warning on top, a
 * head, buttons and the sections below. The moves are worked out from the machine once it has been
 * read, and feed the menu in the header, the buttons in the body and two of the sections. They
 * share one write object, whose busy flag also reaches the frame and the visits. The warning and
 * the head each derive the state through stateOf, so both follow the same rule.
 */
import { keys } from "@/core/api/keys";
import { inLine, useDate, useMoment, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { RecordScreen, WrittenSection } from "@/shell/kits/record";
import { type Move, MoveButtons, moves, useMenuButton } from "@/shell/kits/record/moves";
import { useReadAgain } from "@/shell/refresh";
import { Banner } from "@/ui";
import { type Equipment, useEquipment } from "../data/equipment";
import { kindOf, stateOf, stateTone } from "../data/equipmentKinds";
import { EquipmentDetails, EquipmentUpkeep } from "../parts/EquipmentFacts";
import { EquipmentRepairs } from "../parts/EquipmentRepairs";
import { EquipmentVisits } from "../parts/EquipmentVisits";
import { MaintainerContracts } from "../parts/MaintainerContracts";
import { StateHead } from "../parts/StateHead";
import { type EquipmentWrite, useEquipmentMoves, useEquipmentWrite } from "../parts/useEquipmentMoves";

/** One machine: whether it needs looking after, what is known of it, its visits and its problems. */
export function EquipmentScreen() {
  const { id } = useParams("id");
  const more = useT("syndics.equipment.detail")("more");
  const notFound = useT("mobile.upkeep.equipmentRecord")("notFound");
  const menuButton = useMenuButton();
  const write = useEquipmentWrite();
  const read = useEquipment(id);
  // This is a function of the machine and not a list, because hooks must run on every render while
  // the machine only exists after the read. The header and the body each call it with the machine
  // they are given.
  const movesOf = useEquipmentMoves(write, read);
  return (
    <RecordScreen
      read={read}
      title={({ name }) => name}
      notFound={notFound}
      header={(machine) => moves(menuButton(more, machine.name, movesOf(machine).menu))}
      busy={write.busy}
      onRefresh={useReadAgain(keys.equipment.one(id), keys.equipment.visits(id), keys.repairs.equipment(id))}
      testID="equipment"
    >
      {(machine) => <EquipmentRecord machine={machine} {...movesOf(machine)} write={write} />}
    </RecordScreen>
  );
}

type Props = { machine: Equipment };
/**
 * The two lists arrive by spreading the result of movesOf, so its keys have to keep the names used
 * here.
 */
type RecordProps = Props & { menu: Move[]; buttons: Move[]; write: EquipmentWrite };

function EquipmentRecord({ machine, menu, buttons, write }: RecordProps) {
  const t = useT("syndics.equipment.detail.note");
  // Looks a move up in the menu by its key, so that a section offers the same action as the menu
  // does. If the menu holds no such move, the section is handed undefined.
  const move = (wanted: string) => menu.find(({ key }) => key === wanted);
  return (
    <>
      <Warning machine={machine} />
      <Head machine={machine} />
      <MoveButtons list={buttons} busy={write.busy} />
      <EquipmentUpkeep machine={machine} plan={move("next")} />
      <EquipmentDetails machine={machine} />
      <MaintainerContracts maintainer={machine.maintained_by} />
      <WrittenSection title={t("title")} text={machine.note} none={t("none")} />
      <EquipmentVisits machine={machine} write={write} />
      <EquipmentRepairs machineId={machine.id} report={move("problem")} />
    </>
  );
}

/** That it is out of service, or that a visit is late, near, or not planned at all. */
function Warning({ machine }: Props) {
  const t = useT("syndics.equipment.detail.alerts");
  const date = useDate();
  const moment = useMoment();
  const { next_service_on: next, days_until_next: days, maintained_by: maintainer } = machine;
  const state = stateOf(machine);
  if (state === "INACTIVE") {
    const { deactivated_at: at, deactivation_reason: reason } = machine;
    // The time of deactivation is a moment, so it is turned into a day before it is formatted. If
    // it is null, the message gets an empty text in place of the date.
    const told = t("inactive", { date: at ? date(moment.day(at), "long") : "" });
    return <Banner icon="info" message={reason ? `${told} — ${reason}` : told} />;
  }
  if (state === "UNSCHEDULED")
    return <Banner icon="info" message={`${t("unscheduled")}\n${t("unscheduledDescription")}`} />;
  // Besides ending the OK case, this narrows the date to a value that can be formatted below. A
  // machine without a next date therefore shows no banner from here on, whatever its state.
  if (!next || state === "OK") return null;
  const day = date(next, "long");
  if (state === "OVERDUE") {
    // The sign is dropped because the sentence already says that the visit is late: -3 days gives
    // a count of 3. Null counts as 0.
    const late = t("overdueDescription", { count: Math.abs(days ?? 0) });
    return <Banner tone="destructive" icon="warning" message={`${t("overdue", { date: day })}\n${late}`} />;
  }
  // Never below zero, since this counts the days still left: 5 stays 5, while -1 and null both
  // become 0.
  const count = Math.max(0, days ?? 0);
  const left = maintainer
    ? t("soonDescription", { count, maintainer: maintainer.name })
    : t("soonNoMaintainer", { count });
  return <Banner tone="warning" icon="warning" message={`${t("soon", { date: day })}\n${left}`} />;
}

function Head({ machine }: Props) {
  const kindWord = useT("syndics.equipment.kind");
  const stateWord = useT("syndics.equipment.state");
  const whole = useT("mobile.upkeep.equipmentRecord")("wholeResidence");
  const { name, kind, building, location } = machine;
  // One state gives both the word and the tone, so the two have to be changed together in stateOf
  // and stateTone. A machine without a building is described as belonging to the whole residence.
  const state = stateOf(machine);
  return (
    <StateHead
      title={name}
      line={inLine(kindWord(kindOf(kind)), building?.name ?? whole, location)}
      state={stateWord(state)}
      tone={stateTone(state)}
      testID="equipment-state"
    />
  );
}
