/*
 * Draws one assembly in a list, with its day, its place and the one thing that matters at its
 * stage.
 */
import { inLine, useT } from "@/core/messages";
import { Row, toneTint, useTheme } from "@/ui";
import type { Assembly } from "../data/assemblies";
import { useDayAndHour, useWhen } from "./useWhen";

type Props = { row: Assembly; onPress: () => void };

export function AssemblyListRow({ row, onPress }: Props) {
  const t = useT("syndics.assemblies.list");
  const { colors } = useTheme();
  const when = useWhen();
  const dayAndHour = useDayAndHour();
  const { title, place, invitations_outdated: outdated, is_past, has_minutes } = row;
  // Before the assembly the value tells when it takes place; afterwards, whether its minutes are
  // attached. Outdated invitations change the icon's tint and the subtitle, whatever the stage.
  const [value, tone] = is_past
    ? has_minutes
      ? ([t("minutesAttached"), "success"] as const)
      : ([t("noMinutes"), "secondary"] as const)
    : ([when(row), "brand"] as const);
  return (
    <Row
      icon="event"
      {...toneTint(colors, outdated ? "warning" : "neutral")}
      title={title}
      subtitle={[dayAndHour(row, "weekday"), inLine(place, outdated && t("outdated"))].join("\n").trim()}
      wholeSubtitle
      value={value}
      valueTone={tone}
      ltrValue={false}
      onPress={onPress}
      testID={`assembly-${row.id}`}
    />
  );
}
