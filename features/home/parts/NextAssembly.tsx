/*
 * Shows the assembly of a loaded panel as a row that opens its page, or a plain row that leads
 * nowhere when the panel holds none. The colours follow is_soon alone, while the wording of the
 * value follows the days left.
 */
import { useRouter } from "expo-router";
import { inLine, useDate, useT } from "@/core/messages";
import { assemblyHref } from "@/shell/addresses";
import { Row, Section, toneTint, useTheme } from "@/ui";
import type { AssemblyPanel } from "../data/panels";

export function NextAssembly({ panel: { assembly } }: { panel: AssemblyPanel }) {
  const t = useT("mobile.home");
  return (
    <Section title={t("assembly")}>
      {assembly ? <Assembly assembly={assembly} /> : <Row title={t("assemblyNone")} />}
    </Section>
  );
}

function Assembly({ assembly }: { assembly: NonNullable<AssemblyPanel["assembly"]> }) {
  const t = useT("mobile.home");
  const date = useDate();
  const router = useRouter();
  const { colors } = useTheme();
  // 0 days or fewer read as today, 1 as tomorrow, and 5 goes as a number into the assemblyIn
  // message.
  const { id, title, place, days_until: days, is_soon } = assembly;
  const when = t("assemblyWhen", { date: date(assembly.date, "weekday"), time: assembly.time });
  return (
    <Row
      icon="event"
      {...toneTint(colors, is_soon ? "warning" : "neutral")}
      title={title}
      subtitle={inLine(when, place)}
      wholeSubtitle
      value={days <= 0 ? t("assemblyToday") : days === 1 ? t("assemblyTomorrow") : t("assemblyIn", { days })}
      valueTone={is_soon ? "destructive" : "secondary"}
      ltrValue={false}
      onPress={() => router.push(assemblyHref("home", id))}
      testID="next-assembly"
    />
  );
}
