import { Pressable, type ViewStyle } from "react-native";
import { Icon, type IconName, metrics } from "@/ui";

/** For a header that begins with a button of the app's own. The phone keeps its edge clear by itself. */
export const BROWSER_EDGE = { headerLeftContainerStyle: { paddingStart: metrics.screenMargin } };

type Props = { icon: IconName; label: string; disabled?: boolean; onPress: () => void; testID?: string };

/** What a header begins with: the way back, or the close button of a form. */
export function HeaderButton({ icon, label, ...press }: Props) {
  return (
    <Pressable role="button" aria-label={label} style={AREA} {...press}>
      <Icon name={icon} />
    </Pressable>
  );
}

const AREA: ViewStyle = {
  minWidth: metrics.touchTarget,
  minHeight: metrics.touchTarget,
  justifyContent: "center",
};
