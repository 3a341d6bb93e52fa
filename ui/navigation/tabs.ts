import type { IconName } from "../theme/icons";

export type NavigatorTab = {
  /** Its folder among the routes. */
  name: string;
  label: string;
  icon: IconName;
  /** How much waits there; none for zero. */
  badge?: number;
  /** Undefined while that is not known: the tab then keeps its place, so that the others never move. */
  shown: boolean | undefined;
  onPress?: () => void;
};

export type TabNavigatorProps = { tabs: readonly NavigatorTab[] };
