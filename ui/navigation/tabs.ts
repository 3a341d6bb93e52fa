import type { IconName } from "../theme/icons";

export type NavigatorTab = {
  /** Its folder among the routes. */
  name: string;
  label: string;
  icon: IconName;
  badge?: string | null;
  /** Undefined while that is not known: the tab then keeps its place, so that the others never move. */
  shown: boolean | undefined;
  onPress?: () => void;
};

export type TabNavigatorProps = { tabs: readonly NavigatorTab[] };
