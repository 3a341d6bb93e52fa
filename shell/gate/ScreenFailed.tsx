import type { ErrorBoundaryProps } from "expo-router";
import { useT } from "@/core/messages";
import { StateView } from "@/ui";

/** In place of a screen that broke: the others, and what was typed in them, live on. */
export function ScreenFailed({ retry }: ErrorBoundaryProps) {
  const t = useT("mobile.states");
  return <StateView icon="error" title={t("error")} action={{ label: t("retry"), onPress: retry }} />;
}
