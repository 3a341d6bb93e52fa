import { useT } from "@/core/messages";
import { useGoBack } from "../addresses";
import { HeaderButton } from "../frames/HeaderButton";

/**
 * The way back in a header, in the app's language. The navigator's own one is missing on a screen that stands alone: in
 * its tab, or because it was opened by its address.
 */
export function BackButton() {
  const t = useT("mobile.states");
  return <HeaderButton icon="back" label={t("back")} onPress={useGoBack()} testID="back" />;
}
