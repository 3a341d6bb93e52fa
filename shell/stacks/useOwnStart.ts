import { useNavigation, useRoute } from "expo-router";
import { useEffect } from "react";

/**
 * A screen opened from another tab is the only one of its stack, and the tab's own first screen can't be reached
 * from it. Once the user has left the tab, it starts there again. A form or a sheet over it is no leaving.
 */
export function useOwnStart(): void {
  const navigation = useNavigation();
  const { key } = useRoute();

  useEffect(
    () =>
      navigation.addListener("state", ({ data: { state } }) => {
        const stack = state.routes.find((tab) => tab.key === key)?.state;
        const first = stack?.routes[0];
        const isOpen = state.routes[state.index]?.key === key;
        if (isOpen || !stack?.key || !first || first.name === "index") return;
        navigation.dispatch({
          type: "POP_TO",
          target: stack.key,
          source: first.key,
          payload: { name: "index" },
        });
      }),
    [key, navigation],
  );
}
