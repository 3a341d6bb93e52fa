import { useCanGoBack } from "expo-router";
import { useT } from "@/core/messages";
import { useGoBack } from "../addresses";
import { HeaderButton } from "../frames/HeaderButton";

/**
 * The way back in a header, in the app's language. The navigator's own one is missing on a screen that stands alone
 * in its tab.
 */
export function BackButton() {
  const t = useT("mobile.states");
  const goBack = useGoBack();
  return useCanGoBack() && <HeaderButton icon="back" label={t("back")} onPress={goBack} testID="back" />;
}
