import { useT } from "@/core/messages";
import { useReference } from "@/shell/kits/read";
import { metrics, Row, Section, StateView, Text, toneTint, useTheme } from "@/ui";

type Props = { error: unknown; onRetry: () => void };

/** A tab's first screen has nothing to show. There is no way back from there, only another try. */
export function NotLoaded({ error, onRetry }: Props) {
  const t = useT("mobile.states");
  return (
    <StateView
      icon="error"
      title={t("error")}
      action={{ label: t("retry"), onPress: onRetry }}
      details={useReference(error)}
    />
  );
}

/** Some of the screen is missing. What could be read keeps its place in the middle of it. */
export function PartlyLoaded({ error, onRetry }: Props) {
  const t = useT("mobile.states");
  const { colors } = useTheme();
  const reference = useReference(error);
  return (
    <Section>
      <Row
        icon="error"
        {...toneTint(colors, "destructive")}
        title={t("error")}
        value={t("retry")}
        valueTone="brand"
        ltrValue={false}
        onPress={onRetry}
        testID="home-retry"
      />
      {/* Outside the button, where it can be copied. */}
      {reference && (
        <Text
          variant="footnote"
          tone="secondary"
          selectable
          style={{ paddingHorizontal: metrics.screenMargin }}
        >
          {reference}
        </Text>
      )}
    </Section>
  );
}
