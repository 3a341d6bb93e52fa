/*
 * Lists the residence's settings by group, with rows that lead to the sheet of a single setting.
 * One read supplies them all, and simple mode is filtered out before the grouping. The right to
 * change the residence doesn't affect what is shown: without it the same values appear, but the
 * rows can't be pressed and a note at the end says so.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { preferenceHref } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { ReadGate } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { SIMPLE_MODE_SETTING, useCan } from "@/shell/me";
import { metrics, Row, Section, spacing, Text } from "@/ui";
import { groupSettings, useSettings, useValueWords } from "../data/settings";

/** What the residence has chosen, by subject. Simple mode has a switch of its own. */
export function PreferencesScreen() {
  const t = useT("syndics.settings.preferences");
  const router = useRouter();
  const words = useValueWords();
  const mayChange = useCan()("residence.change");
  const settings = useSettings();
  return (
    <AppScreen onRefresh={() => void settings.refetch()} testID="preferences">
      <Header title={t("title")} />
      <Text tone="secondary" style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs }}>
        {t("description")}
      </Text>
      <ReadGate read={settings}>
        {({ results }) =>
          groupSettings(results.filter(({ key }) => key !== SIMPLE_MODE_SETTING)).map(({ group, rows }) => {
            // The group names come with the data, so a group may have no texts here. Both keys are
            // checked before use: a group without a title shows its own name, and one without a
            // hint gets no footer.
            const [title, hint] = [`group.${group}`, `groupHint.${group}`];
            // Only a setting that is still at its default has a subtitle, which is how a changed
            // one can be told apart.
            return (
              <Section
                key={group}
                title={t.has(title) ? t(title) : group}
                footer={t.has(hint) ? t(hint) : undefined}
              >
                {rows.map((setting) => (
                  <Row
                    key={setting.key}
                    title={setting.label}
                    subtitle={setting.is_default ? t("isDefault") : undefined}
                    value={words(setting, setting.value)}
                    ltrValue={false}
                    onPress={mayChange ? () => router.push(preferenceHref(setting.key)) : undefined}
                    testID={`setting-${setting.key}`}
                  />
                ))}
              </Section>
            );
          })
        }
      </ReadGate>
      {!mayChange && (
        <Text variant="footnote" tone="secondary" style={{ padding: metrics.screenMargin }}>
          {t("readOnly")}
        </Text>
      )}
    </AppScreen>
  );
}
