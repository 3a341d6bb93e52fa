import type { IconName } from "../theme/icons";

export type NavigatorTab = {
  /** Its folder among the routes. A press on the tab that is open leads to its first screen. */
  name: "home" | "units" | "payments" | "reminders" | "more";
  label: string;
  icon: IconName;
  /** How much waits there; none for zero. */
  badge?: number;
  /** Undefined while that is not known: the tab then keeps its place, so that the others never move. */
  shown: boolean | undefined;
  onPress?: () => void;
};

export type TabNavigatorProps = { tabs: readonly NavigatorTab[] };
