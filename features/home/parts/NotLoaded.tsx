import { isApiError } from "@/core/api";
import { useT } from "@/core/messages";
import { Row, Section, StateView, toneTint, useTheme } from "@/ui";

type Props = { error: unknown; onRetry: () => void };

function useDetails(error: unknown) {
  const t = useT("mobile.states");
  return isApiError(error) ? t("details", { id: error.requestId }) : undefined;
}

/** A tab's first screen has nothing to show. There is no way back from there, only another try. */
export function NotLoaded({ error, onRetry }: Props) {
  const t = useT("mobile.states");
  return (
    <StateView
      icon="error"
      title={t("error")}
      action={{ label: t("retry"), onPress: onRetry }}
      details={useDetails(error)}
    />
  );
}

/** Some of the screen is missing. What could be read keeps its place in the middle of it. */
export function PartlyLoaded({ error, onRetry }: Props) {
  const t = useT("mobile.states");
  const { colors } = useTheme();
  return (
    <Section>
      <Row
        icon="error"
        {...toneTint(colors, "destructive")}
        title={t("error")}
        subtitle={useDetails(error)}
        value={t("retry")}
        valueTone="brand"
        ltrValue={false}
        onPress={onRetry}
        testID="home-retry"
      />
    </Section>
  );
}
