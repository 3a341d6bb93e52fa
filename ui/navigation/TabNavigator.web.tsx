/*
 * Connects the router's JavaScript tabs to the app's own bar: the tab definitions are joined by
 * name with the navigator's routes, and a press goes back to the router. Every tab is registered
 * as a screen, while the bar leaves out those whose shown is false.
 */
import { useRouter } from "expo-router";
import { Tabs } from "expo-router/js-tabs";
import { TabBar } from "./TabBar";
import type { TabNavigatorProps } from "./tabs";

/** Here every tab can be opened by its address, whether or not the bar shows it. */
export function TabNavigator({ tabs }: TabNavigatorProps) {
  const router = useRouter();
  return (
    <Tabs
      backBehavior="history"
      activityEnabled={false}
      screenOptions={{ headerShown: false }}
      tabBar={({ state, navigateToTab }) => (
        <TabBar
          tabs={tabs
            .filter(({ shown }) => shown !== false)
            .map(({ name, label, icon, badge, shown, onPress }) => {
              const route = state.routes.find((one) => one.name === name);
              // An undefined shown passes the filter above and ends here, as a bare key that holds
              // its place.
              if (!shown || !route) return { key: name };
              const selected = route === state.routes[state.index];
              const press = () => {
                // The open tab returns to its first screen; another is switched to as it was left.
                if (selected) router.dismissTo(`/${name}`);
                else navigateToTab(route.key);
                onPress?.();
              };
              return { key: name, label, icon, badge, selected, onPress: press };
            })}
        />
      )}
    >
      {tabs.map(({ name }) => (
        <Tabs.Screen key={name} name={name} />
      ))}
    </Tabs>
  );
}
