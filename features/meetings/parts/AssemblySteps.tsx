/*
 * Draws the menu that leads from an assembly to the screens of its steps. One table drives it: an
 * entry's key gives the row its title, count and test id, and its place decides which address a
 * press opens. Nothing is fetched here, as the counts come with the assembly.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { assemblyPlaceHref, useRecordTab, yearPlanHref } from "@/shell/addresses";
import { Row, Section } from "@/ui";
import type { Assembly } from "../data/assemblies";

/**
 * The rows appear in this order. A null place sends the press to yearPlanHref, which takes no tab.
 */
const STEPS = [
  { key: "invitations", icon: "mail", place: "assembly-invitations" },
  { key: "papers", icon: "pdf", place: "assembly-papers" },
  { key: "attendance", icon: "people", place: "assembly-attendance" },
  { key: "decisions", icon: "vote", place: "assembly-decisions" },
  { key: "year-plan", icon: "chart", place: null },
  { key: "history", icon: "history", place: "assembly-history" },
] as const;

/** The assembly's own screens, in the order in which its syndic needs them. */
export function AssemblySteps({ assembly }: { assembly: Assembly }) {
  const t = useT("syndics.assemblies.frame.tabs");
  const router = useRouter();
  const tab = useRecordTab();
  const { id, counts, decision_count } = assembly;
  // A missing key and a count of 0 both leave the value out: 0 decisions show no number, 3 show
  // "3".
  const left: Partial<Record<string, number>> = { invitations: counts.not_given, decisions: decision_count };
  return (
    <Section title={t("label")}>
      {STEPS.map(({ key, icon, place }) => (
        <Row
          key={key}
          icon={icon}
          title={t(key)}
          value={left[key] ? String(left[key]) : undefined}
          valueTone="brand"
          onPress={() => router.push(place ? assemblyPlaceHref(tab, place, id) : yearPlanHref(id))}
          testID={`step-${key}`}
        />
      ))}
    </Section>
  );
}
