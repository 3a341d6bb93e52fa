/*
 * Drives the stacks through the router's test renderer and checks where pushes, links and the way
 * back lead. Each test lays out a small tree of routes, keyed by path as files would be, and
 * starts at one address. It then moves by router calls, a hook's function or a press, and checks
 * the path, the route state or what the screens showed or noted. Screens whose content doesn't
 * matter are Empty.
 */
import { router, Stack, useLocalSearchParams } from "expo-router";
import { Tabs } from "expo-router/js-tabs";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { useState } from "react";
import { Text } from "@/ui";
import { useGoOn, useRecordTab } from "../addresses";
import { AppStack } from "./AppStack";
import { FormStack } from "./FormStack";
import { TabStack, tabSettings } from "./TabStack";

const Empty = () => null;
/**
 * Has the shape of a route file's exports: the layout as default, with its settings beside it.
 */
const tab = { default: TabStack, unstable_settings: tabSettings };
const TwoTabs = () => (
  <Tabs>
    <Tabs.Screen name="home" />
    <Tabs.Screen name="more" />
  </Tabs>
);

test("a tab that was first opened by a push from another one still has its own first screen", async () => {
  const { getRouterState } = await renderRouter(
    {
      _layout: TwoTabs,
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

  // The state of the first root route holds the tabs. Going back took settings and team off, and
  // index is left although nobody opened /more itself.
  const more = getRouterState()?.routes[0]?.state?.routes.find((tab) => tab.name === "more");
  expect(more?.state?.routes.map((route) => route.name)).toEqual(["index"]);
});

test("a screen that is pressed for twice opens once; another record opens on top of it", async () => {
  await renderRouter(
    { "more/_layout": tab, "more/index": Empty, "more/unit-type/[id]": Empty },
    { initialUrl: "/more" },
  );
  // Both pushes fall into one act, like a double press, and a third follows once the screen is up.
  // With /2 on top, one step back gives /1 and the next gives /more, so /1 was there only once.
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

/**
 * Set whenever Made renders, so that the test can call the hook's function from outside a
 * component.
 */
let goOn: ReturnType<typeof useGoOn> = () => {};
function Made() {
  goOn = useGoOn();
  return null;
}

test("a form that was opened by its address leaves the way back from what it made", async () => {
  await renderRouter(
    {
      _layout: () => <Stack />,
      "(tabs)/_layout": TwoTabs,
      "(tabs)/home/_layout": tab,
      "(tabs)/home/index": Empty,
      "(tabs)/more/_layout": tab,
      "(tabs)/more/index": Empty,
      "(tabs)/more/owner/[id]": Empty,
      owner: Made,
    },
    { initialUrl: "/owner" },
  );
  await act(() => goOn("/more/owner/1"));
  expect(screen).toHavePathname("/more/owner/1");
  await act(() => router.back());
  // Home would be wrong here, and so would the form: the way back is the first screen of the
  // record's own tab.
  expect(screen).toHavePathname("/more");
});

test("a form opens what it made in the tab under it; the screen there keeps its own", async () => {
  // Keeps the latest answer of useRecordTab under each screen's name; a later render overwrites
  // it.
  const seen: Record<string, string> = {};
  const seeing = (name: string) => () => {
    seen[name] = useRecordTab();
    return null;
  };
  await renderRouter(
    {
      _layout: () => <Stack />,
      "(tabs)/_layout": TwoTabs,
      "(tabs)/home/_layout": tab,
      "(tabs)/home/index": Empty,
      "(tabs)/more/_layout": tab,
      "(tabs)/more/index": seeing("list"),
      reason: seeing("sheet"),
    },
    { initialUrl: "/home" },
  );
  await act(() => router.push("/reason"));
  // There is no "list" yet, because the more tab has not been rendered before its first visit.
  expect(seen).toEqual({ sheet: "home" });
  await act(() => router.back());
  await act(() => router.navigate("/more"));
  await act(() => router.push("/reason"));
  expect(seen).toEqual({ list: "more", sheet: "more" });
});

test("a picker that was opened by its address has a way back, too", async () => {
  await renderRouter(
    { index: Empty, "corrections/_layout": FormStack, "corrections/category": Empty },
    { initialUrl: "/corrections/category" },
  );
  // The picker's address is the only one opened, so no earlier screen lies under it, and the
  // header's button has to lead to "/".
  await fireEvent.press(screen.getByTestId("back"));
  expect(screen).toHavePathname("/");
});

function Form() {
  // The state keeps the id of the first render while the params follow the route: a screen reused
  // for id 2 would read "1 2", a new one "2 2".
  const { id } = useLocalSearchParams();
  const [opened] = useState(id);
  return <Text>{`${opened} ${id}`}</Text>;
}

/** As the router takes an address that another app opens. */
const FROM_OUTSIDE: object = { __internal__popToNavigator: true };

test("a link to another record opens over the form that is there, which keeps its own", async () => {
  await renderRouter(
    {
      _layout: () => <AppStack />,
      index: Empty,
      reason: Form,
      "setup/_layout": FormStack,
      "setup/unit": Form,
    },
    { initialUrl: "/" },
  );
  // The first form lies directly in the outer stack, the second in a stack nested within it.
  for (const path of ["/reason", "/setup/unit"] as const) {
    await act(() => router.push(`${path}?id=1`));
    await act(() => router.navigate(`${path}?id=2`, FROM_OUTSIDE));
    expect(screen.getByText("2 2")).toBeOnTheScreen();
    await act(() => router.back());
    expect(screen.getByText("1 1")).toBeOnTheScreen();
  }
});
