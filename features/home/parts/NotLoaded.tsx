import { isApiError } from "@/core/api";
import { useT } from "@/core/messages";
import { StateView } from "@/ui";

/** Something that a tab's first screen needs could not be read. There is no way back from here, only another try. */
export function NotLoaded({ error, onRetry }: { error: unknown; onRetry: () => void }) {
  const t = useT("mobile.states");
  return (
    <StateView
      icon="error"
      title={t("error")}
      action={{ label: t("retry"), onPress: onRetry }}
      details={isApiError(error) ? t("details", { id: error.requestId }) : undefined}
    />
  );
}
