import { useIsFocused, useNavigation, useRoute } from "expo-router";
import { useEffect } from "react";

/**
 * A screen pushed from another tab becomes the only one of a stack that was never opened, and the tab's
 * own first screen can no longer be reached. Once the user has left the tab, it starts there again.
 */
export function useOwnStart(): void {
  const navigation = useNavigation();
  const { key } = useRoute();
  const focused = useIsFocused();

  useEffect(() => {
    if (focused) return;
    const stack = navigation.getState()?.routes.find((tab) => tab.key === key)?.state;
    const first = stack?.routes[0];
    if (!stack?.key || !first || first.name === "index") return;
    navigation.dispatch({ type: "POP_TO_TOP", target: stack.key });
    navigation.dispatch({
      type: "REPLACE",
      target: stack.key,
      source: first.key,
      payload: { name: "index" },
    });
  }, [focused, key, navigation]);
}
