import { router } from "expo-router";
import { Tabs } from "expo-router/js-tabs";
import { act, renderRouter, screen } from "expo-router/testing-library";
import { TabStack, tabSettings } from "./TabStack";

const Empty = () => null;
const tab = { default: TabStack, unstable_settings: tabSettings };

test("a tab that was first opened by a push from another one still has its own first screen", async () => {
  const { getRouterState } = await renderRouter(
    {
      _layout: () => (
        <Tabs>
          <Tabs.Screen name="home" />
          <Tabs.Screen name="more" />
        </Tabs>
      ),
      "home/_layout": tab,
      "home/index": Empty,
      "more/_layout": tab,
      "more/index": Empty,
      "more/settings": Empty,
      "more/team": Empty,
    },
    { initialUrl: "/home" },
  );
  await act(() => router.push("/more/settings"));
  await act(() => router.push("/more/team"));
  await act(() => router.back());
  await act(() => router.back());
  expect(screen).toHavePathname("/home");

  const more = getRouterState()?.routes[0]?.state?.routes.find((tab) => tab.name === "more");
  expect(more?.state?.routes.map((route) => route.name)).toEqual(["index"]);
});

test("a screen that is pressed for twice opens once; another record opens on top of it", async () => {
  await renderRouter(
    { "more/_layout": tab, "more/index": Empty, "more/unit-type/[id]": Empty },
    { initialUrl: "/more" },
  );
  await act(() => {
    router.push("/more/unit-type/1");
    router.push("/more/unit-type/1");
  });
  await act(() => router.push("/more/unit-type/1"));
  await act(() => router.push("/more/unit-type/2"));
  await act(() => router.back());
  expect(screen).toHavePathname("/more/unit-type/1");
  await act(() => router.back());
  expect(screen).toHavePathname("/more");
});

test("an address that leads into a tab leaves the way back to its first screen", async () => {
  await renderRouter(
    { "more/_layout": tab, "more/index": Empty, "more/settings": Empty },
    { initialUrl: "/more/settings" },
  );
  expect(screen).toHavePathname("/more/settings");
  await act(() => router.back());
  expect(screen).toHavePathname("/more");
});
