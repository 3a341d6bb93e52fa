import { useT } from "@/core/messages";
import { useReference } from "@/shell/kits/read";
import { StateView } from "@/ui";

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
