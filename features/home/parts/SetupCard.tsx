/*
 * Shows a row and a progress bar for an unfinished residence setup, and the row leads to the setup
 * pages. Whether to show it is decided by the account, while the numbers come from the setup, so
 * both must have been read first.
 */
import { useRouter } from "expo-router";
import { View } from "react-native";
import { formatNumber } from "@/core/format";
import { useLanguage, useT } from "@/core/messages";
import { setupCompleteOf, useResidenceSetup } from "@/features/residence/data/setup";
import { setupHref } from "@/shell/addresses";
import { useMe } from "@/shell/me";
import { metrics, ProgressBar, Row, Section, spacing, toneTint, useTheme } from "@/ui";

/** How far the residence is set up, until it is. */
export function SetupCard() {
  const t = useT("syndics.setup.banner");
  const language = useLanguage();
  const router = useRouter();
  const { colors } = useTheme();
  const { data: me } = useMe();
  const { data: setup } = useResidenceSetup();
  // Compared with false on purpose: a state that is not known yet must not flash the card at a
  // residence that is complete.
  if (setupCompleteOf(me) !== false || !setup) return null;
  // With 3 of 8 done the bar gets a share of 0.375; a total of 0 gives 0 instead of dividing by
  // it.
  const { done_count, total } = setup;
  const title = t("title", {
    count: done_count,
    done: formatNumber(done_count, language),
    total: formatNumber(total, language),
  });
  return (
    <Section>
      <Row
        icon="checklist"
        {...toneTint(colors, "warning")}
        title={title}
        subtitle={t("body")}
        value={t("action")}
        valueTone="brand"
        ltrValue={false}
        onPress={() => router.push(setupHref("home"))}
        testID="setup-card"
      />
      <View style={{ paddingHorizontal: metrics.screenMargin, paddingBottom: spacing.md }}>
        <ProgressBar tone="warning" share={total ? done_count / total : 0} label={title} />
      </View>
    </Section>
  );
}
