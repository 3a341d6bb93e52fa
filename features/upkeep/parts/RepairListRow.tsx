/*
 * Draws one repair as a pressable line: a tinted icon, the title, place and repairer, and a pill
 * beside the waiting time. Urgency is settled first, because icon, colour and pill all follow from
 * it; where it does not apply, they follow the status. The same texts are joined into one label
 * for screen readers.
 */
import { View, type ViewStyle } from "react-native";
import { daysBetween } from "@/core/format/days";
import { inLine, useDate, useT } from "@/core/messages";
import { useToday } from "@/shell/me";
import {
  Icon,
  Joined,
  metrics,
  StatusPill,
  spacing,
  Text,
  type TintTone,
  Touchable,
  toneTint,
  useTheme,
} from "@/ui";
import { isOpen, type RepairListItem, repairerName } from "../data/repairs";

type Props = { row: RepairListItem; onPress: () => void };

/** A problem in a list: what and where, who repairs it, and how long it has been waiting. */
export function RepairListRow({ row, onPress }: Props) {
  const t = useT("mobile.repairs");
  const statusWord = useT("syndics.repairs.status");
  const { colors } = useTheme();
  const since = useSince(row);
  // Urgency counts only while the repair is open. One that was urgent and is now DONE shows its
  // status in the success tone.
  const urgent = row.is_urgent && isOpen(row);
  const tone = urgent ? "destructive" : toneOf(row);
  const { iconGround, iconColor } = toneTint(colors, tone);
  // A repair without a building concerns the whole residence, so the place is never left blank.
  const place = inLine(row.building?.name ?? t("wholeResidence"), row.location);
  const repairer = repairerName(row.repairer);
  const tag = urgent ? t("urgent") : statusWord(row.status);
  // The label skips what is missing, so an absent repairer leaves no stray comma.
  return (
    <Touchable
      onPress={onPress}
      accessibilityLabel={[row.title, place, repairer, tag, since].filter(Boolean).join(", ")}
      testID={`repair-${row.id}`}
      style={LINE}
    >
      <View style={[TILE, { backgroundColor: iconGround }]}>
        <Icon name={urgent ? "urgent" : "repair"} filled size={24} color={iconColor} />
      </View>
      <View style={TEXTS}>
        <Text numberOfLines={2}>{row.title}</Text>
        <Joined text={inLine(place, repairer)} />
        <View style={STATE}>
          <StatusPill label={tag} tone={tone} />
          <Text variant="footnote" tone="secondary" style={{ flexShrink: 1 }}>
            {since}
          </Text>
        </View>
      </View>
    </Touchable>
  );
}

/**
 * Any status not named here gets the info tone.
 */
function toneOf({ status }: RepairListItem): TintTone {
  if (status === "IN_PROGRESS") return "warning";
  if (status === "DONE") return "success";
  return status === "CANCELLED" ? "neutral" : "info";
}

/**
 * Picks the date that matters for the status: the repair day when DONE, the report day when
 * CANCELLED, else the days waited. Reported on 3 May and seen on 8 May, an open repair counts 5. A
 * DONE repair without a repair day falls through to that count too.
 */
function useSince({ status, reported_on, repaired_on }: RepairListItem): string {
  const t = useT("mobile.repairs");
  const date = useDate();
  const today = useToday();
  if (status === "DONE" && repaired_on) return t("repairedOn", { date: date(repaired_on, "long") });
  if (status === "CANCELLED") return t("reportedOn", { date: date(reported_on, "long") });
  // Reported just before midnight on a phone that is ahead of the residence.
  return t("since", { count: Math.max(0, daysBetween(reported_on, today)) });
}

const LINE: ViewStyle = {
  flexDirection: "row",
  gap: spacing.md,
  paddingHorizontal: metrics.screenMargin,
  paddingVertical: spacing.xs,
};
const TILE: ViewStyle = {
  width: 56,
  height: 56,
  borderRadius: 12,
  alignItems: "center",
  justifyContent: "center",
};
/**
 * Takes the width left beside the tile, so that long texts wrap inside it.
 */
const TEXTS: ViewStyle = { flex: 1, gap: 2 };
/**
 * Wrapping lets the waiting time drop below the pill when both do not fit on one line.
 */
const STATE: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  flexWrap: "wrap",
  gap: spacing.xs,
  marginTop: 2,
};
