/*
 * Greets the user with the name of the syndic and the numbered path of setup steps, then offers
 * two ways on. What the first button opens depends on the right `residence.change`; the second
 * leads to the checklist in either case. The steps follow `STEP_ORDER` and are only shown here,
 * with nothing to press.
 */
import { Stack } from "expo-router";
import { View, type ViewStyle } from "react-native";
import { useT } from "@/core/messages";
import { SETTINGS, setupHref, useGoOn } from "@/shell/addresses";
import { FormFrame, useFormClose } from "@/shell/frames";
import { useCan, useMe } from "@/shell/me";
import { Button, metrics, NelvoMark, Row, Section, spacing, Text } from "@/ui";
import { STEP_ORDER } from "../data/steps";
import { StepBadge } from "../parts/StepBadge";

/** Greets those who open a new residence, and shows the way ahead. */
export function WelcomeScreen() {
  const t = useT("syndics.setup.welcome");
  const step = useT("syndics.setup.steps");
  const goOn = useGoOn();
  const close = useFormClose(false, false, false);
  const { data: me } = useMe();
  // Without this right the start button opens the checklist instead of the settings, so both
  // buttons then lead to the same place. The note on the missing right also waits for `me`, so
  // that it does not appear before the user's record is there.
  const mayChange = useCan()("residence.change");
  const checklist = setupHref("more");
  // The bar draws no title because the same words stand as a heading in the page. Badges count
  // from 1: the step at index 0 has position 1.
  return (
    <FormFrame
      testID="welcome"
      foot={
        <View style={{ gap: spacing.xs }}>
          <Button
            label={t("start")}
            onPress={() => goOn(mayChange ? SETTINGS : checklist)}
            testID="welcome-start"
          />
          <Button label={t("later")} variant="plain" onPress={() => goOn(checklist)} testID="welcome-later" />
        </View>
      }
    >
      <Stack.Screen options={{ title: t("title"), headerTitle: () => null, ...close }} />
      <View style={TOP}>
        <NelvoMark height={44} />
        <Text variant="title" accessibilityRole="header">
          {t("title")}
        </Text>
        {me?.syndic && <Text variant="headline">{me.syndic.display_name}</Text>}
        <Text tone="secondary">{t("body")}</Text>
      </View>
      <Section title={t("path")}>
        {STEP_ORDER.map((key, index) => (
          <Row
            key={key}
            leading={<StepBadge position={index + 1} look="path" />}
            title={step(`${key}.title`)}
            subtitle={step(`${key}.body`)}
            wholeSubtitle
          />
        ))}
      </Section>
      {me && !mayChange && (
        <Text variant="footnote" tone="secondary" style={NOTE}>
          {t("noRight")}
        </Text>
      )}
    </FormFrame>
  );
}

const TOP: ViewStyle = {
  alignItems: "flex-start",
  gap: spacing.sm,
  paddingHorizontal: metrics.screenMargin,
  paddingTop: spacing.xs,
};
const NOTE = { paddingHorizontal: metrics.screenMargin, paddingTop: spacing.md };
