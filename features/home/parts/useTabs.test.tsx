/*
 * Checks how often the tab screens are mounted around the moment the rights arrive. Each start
 * holds back the server's answer, counts the mounts, releases the answer and counts again. The
 * starts depend on each other, because the missing tabs remembered by one decide what the next
 * begins with.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, cleanup, renderRouter } from "expo-router/testing-library";
import { useEffect } from "react";
import { queryClient, useSession } from "@/core/session";
import { TabNavigator } from "@/ui";
import { useTabs } from "./useTabs";

let mockRights: PromiseWithResolvers<object>;
jest.mock("@/core/api/transport", () => ({
  ...jest.requireActual("@/core/api/transport"),
  // Every request waits for the same promise and gets the same body, whatever it asked for.
  xhrTransport: async () => ({
    status: 200,
    body: JSON.stringify(await mockRights.promise),
    header: () => null,
  }),
}));

const built = jest.fn();
/**
 * The effect runs once per mount, so a mere new render is not counted.
 */
function Tab() {
  useEffect(built, []);
  return null;
}
const Bar = () => <TabNavigator tabs={useTabs()} />;
const App = () => (
  <QueryClientProvider client={queryClient}>
    <Bar />
  </QueryClientProvider>
);

/** How many tabs were built before the rights were read, and after. */
async function start(permissions: string[]) {
  // Empties the query cache but not the preferences, which carry the missing tabs over to the next
  // start.
  queryClient.clear();
  built.mockClear();
  mockRights = Promise.withResolvers();
  await renderRouter(
    { _layout: App, home: Tab, units: Tab, payments: Tab, reminders: Tab, more: Tab },
    { initialUrl: "/home" },
  );
  const before = built.mock.calls.length;
  const syndic = { display_name: "Les Orangers", setup_complete: true };
  mockRights.resolve({ permissions, display_name: "Sara", syndic });
  await act(() => jest.advanceTimersByTimeAsync(100));
  await cleanup();
  return [before, built.mock.calls.length - before];
}

test("an account with fewer tabs has them built once, from its second start on", async () => {
  // The router warns that it builds them anew.
  jest.spyOn(console, "warn").mockImplementation();
  useSession.setState({ status: "signedIn" });
  // Five are built while nothing is known; then units and reminders go, and home, payments and
  // more are built anew.
  await expect(start(["payments.see"])).resolves.toEqual([5, 3]);
  await expect(start(["payments.see"])).resolves.toEqual([3, 0]);
  const all = ["payments.see", "units.see", "reminders.see"];
  await expect(start(all)).resolves.toEqual([3, 5]);
  await expect(start(all)).resolves.toEqual([5, 0]);
});
