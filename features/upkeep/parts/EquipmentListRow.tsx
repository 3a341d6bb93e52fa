import { useRouter } from "expo-router";
import { inLine, useDate, useT } from "@/core/messages";
import { equipmentHref, useRecordTab } from "@/shell/addresses";
import { Row, StatusPill, toneTint, useTheme } from "@/ui";
import type { EquipmentListItem } from "../data/equipment";
import { kindIcon, kindOf, stateOf, stateTone } from "../data/equipmentKinds";

/** A machine in a list: what and where it is, and when it is looked after next. */
export function EquipmentListRow({ machine }: { machine: EquipmentListItem }) {
  const kindWord = useT("syndics.equipment.kind");
  const stateWord = useT("syndics.equipment.state");
  const { colors } = useTheme();
  const router = useRouter();
  const tab = useRecordTab();
  const nextWords = useNextWords();
  const { id, name, kind, building } = machine;
  const state = stateOf(machine);
  const tone = stateTone(state);
  return (
    <Row
      icon={kindIcon(kind)}
      {...toneTint(colors, tone)}
      title={name}
      subtitle={inLine(kindWord(kindOf(kind)), building?.name, nextWords(machine))}
      wholeSubtitle
      valueBadge={<StatusPill label={stateWord(state)} tone={tone} />}
      onPress={() => router.push(equipmentHref(tab, id))}
      testID={`equipment-${id}`}
    />
  );
}

/** When the next visit is due, and how far off that is; nothing for what was switched off. */
function useNextWords() {
  const t = useT("syndics.equipment");
  const date = useDate();
  return ({ is_active, next_service_on: next, days_until_next: days }: EquipmentListItem) => {
    if (!is_active) return null;
    if (!next) return t("detail.next.none");
    const left =
      days !== null && (days < 0 ? t("days.late", { count: -days }) : t("days.in", { count: days }));
    return inLine(date(next, "long"), left);
  };
}
