import { useT } from "@/core/messages";
import { StateView } from "@/ui";
import { useGoBack } from "./addresses";
import { AppScreen } from "./frames";

/** Holds the place of a screen that is still to come, so that every address leads somewhere. */
export function NotBuilt() {
  const t = useT("mobile.states");
  return (
    <AppScreen testID="not-built">
      <StateView
        icon="construction"
        title={t("notFound")}
        action={{ label: t("back"), onPress: useGoBack() }}
      />
    </AppScreen>
  );
}
