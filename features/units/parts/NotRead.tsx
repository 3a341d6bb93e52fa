/*
 * Shows a failed load as an error view whose single action calls onRetry.
 */
import { useT } from "@/core/messages";
import { StateView } from "@/ui";

export function NotRead({ onRetry }: { onRetry: () => void }) {
  const t = useT("mobile.residence");
  return <StateView icon="error" title={t("loadFailed")} action={{ label: t("retry"), onPress: onRetry }} />;
}
