/*
 * Lays out one legal document: its title and version, then the acceptance block if the kind is
 * TERMS, then the body as text that can be selected.
 */
import { View } from "react-native";
import { inLine, useDate, useT } from "@/core/messages";
import { Joined, metrics, spacing, Text } from "@/ui";
import type { LegalDocument } from "../data/terms";
import { Acceptance } from "./Acceptance";

/** One document of the vendor, from its title to its last line. */
export function LegalText({ document }: { document: LegalDocument }) {
  const t = useT("syndics.subscription.terms");
  const date = useDate();
  const { kind, title, version, effective_date: day, in_force, body } = document;
  // Without an effective date this stays empty and the line is given the version alone. With a
  // date, the in_force flag picks the wording; the date is not compared with today here.
  const since = day && t(in_force ? "inForce" : "from", { date: date(day, "long") });
  return (
    <>
      <View style={TEXT}>
        <Text variant="title" accessibilityRole="header">
          {title}
        </Text>
        <Joined variant="footnote" text={inLine(t("version", { version }), since)} />
      </View>
      {kind === "TERMS" && <Acceptance document={document} />}
      <View style={TEXT}>
        <Text selectable>{body}</Text>
      </View>
    </>
  );
}

const TEXT = { gap: spacing.xs, paddingHorizontal: metrics.screenMargin, paddingTop: spacing.md };
