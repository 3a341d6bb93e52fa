import { useQueryClient } from "@tanstack/react-query";
import type { ErrorBoundaryProps } from "expo-router";
import { useT } from "@/core/messages";
import { Button, StateView } from "@/ui";
import { useGoBack } from "../addresses";

/** In place of a screen that broke: the others, and what was typed in them, live on. */
export function ScreenFailed({ retry }: ErrorBoundaryProps) {
  const t = useT("mobile.states");
  const cache = useQueryClient();
  const again = () => {
    // An answer that broke the screen would break it again: whatever no other screen shows is read anew.
    cache.removeQueries({ type: "inactive" });
    void retry();
  };
  return <StateView icon="error" title={t("error")} action={{ label: t("retry"), onPress: again }} />;
}

/** In place of a whole stack, whose header would have held the way back. */
export function StackFailed(props: ErrorBoundaryProps) {
  const t = useT("mobile.states");
  const goBack = useGoBack();
  return (
    <>
      <ScreenFailed {...props} />
      <Button label={t("back")} variant="plain" onPress={goBack} />
    </>
  );
}
