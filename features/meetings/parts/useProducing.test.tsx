/*
 * Checks `useProducing` against a faked `api.post`: when a request is repeated under the same key,
 * and what survives leaving the screen. Each test queues its answers in `answers`, presses through
 * the helper from `open`, and reads in `keys` which requests went out. `mockShown` plays the part
 * of the screen's focus.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { ApiError, api, TIMEOUT } from "@/core/api";
import { loadMessages } from "@/core/messages";
import { showNotice } from "@/ui";
import { useProducing } from "./useProducing";

/**
 * The prefix "mock" is needed: Jest hoists `jest.mock` above the other code and lets its factory
 * refer to outside variables with such names. The value is read at call time, so `show` can change
 * it later.
 */
let mockShown = true;
jest.mock("expo-router", () => ({
  useIsFocused: () => mockShown,
  useNavigation: () => ({ isFocused: () => mockShown }),
}));
jest.mock("@/core/device/dialogs", () => ({ showDialog: jest.fn() }));
jest.mock("@/core/device/haptics", () => ({ haptic: { success: jest.fn(), error: jest.fn() } }));
jest.mock("@/ui", () => ({ showNotice: jest.fn() }));

const lost = new ApiError({ status: 0, code: TIMEOUT });
const answers: (Error | object | Promise<object>)[] = [];
const keys: unknown[] = [];

jest.spyOn(api, "post").mockImplementation(async (_path, ...[options]) => {
  keys.push(options?.idempotencyKey);
  // An answer may be a promise that is still open, and then the request hangs here until the test
  // resolves it.
  const answer = await answers.shift();
  if (answer instanceof Error) throw answer;
  return answer;
});

async function open() {
  // With an endless `gcTime` the client sets no clean-up timers for mutations, which could
  // otherwise outlast the test.
  const client = new QueryClient({ defaultOptions: { mutations: { gcTime: Number.POSITIVE_INFINITY } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const screen = await renderHook(() => useProducing("1", ["invitations"]), { wrapper });
  const press = () =>
    act(async () => {
      screen.result.current.start("invitations", "fr", "Produites");
      // Gives the promises behind the press a turn to settle while still inside `act`.
      await new Promise((resolve) => setTimeout(resolve));
    });
  const show = (is: boolean) => {
    mockShown = is;
    return act(async () => screen.rerender(undefined));
  };
  return { ...screen, press, show };
}

beforeAll(() => loadMessages("fr"));
// Clearing the mocks forgets their calls and keeps their implementations, so the fake `post`
// stays. `keys` is emptied in place because that fake writes to this very array.
beforeEach(() => {
  jest.clearAllMocks();
  keys.length = 0;
});

test("a lost answer is asked for again; whoever has changed the day meanwhile gets invitations made anew", async () => {
  const { press, show } = await open();
  answers.push(lost, lost, {}, {});
  await press();
  await press();
  expect(keys[1]).toBe(keys[0]);
  await show(false);
  await show(true);
  await press();
  await press();
  // Four presses give the keys A, A, B, C. The second repeats the lost request, losing focus drops
  // the kept work, and the answered third press leaves nothing for the fourth to take up.
  expect(new Set(keys).size).toBe(3);
  expect(showNotice).toHaveBeenCalledTimes(2);
});

test("whoever leaves the screen and comes back finds the work under way, and starts no other", async () => {
  let arrive: (answer: object) => void = () => undefined;
  answers.push(new Promise((resolve) => (arrive = resolve)));
  const first = await open();
  await first.press();
  await first.unmount();
  // This screen gets a query client of its own, so the running mark must come from the store
  // outside the component.
  const second = await open();
  expect(second.result.current.running).toBe("invitations");
  await second.press();
  // The second press found the mark set and sent nothing.
  expect(keys).toHaveLength(1);
  await act(async () => {
    arrive({});
    await new Promise((resolve) => setTimeout(resolve));
  });
  expect(second.result.current.running).toBeUndefined();
});
