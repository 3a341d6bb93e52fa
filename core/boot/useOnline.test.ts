/*
 * Hands network states to the listener that useOnline registers and notes what the hook says after
 * each.
 */
import { act, renderHook } from "@testing-library/react-native";
import { addNetworkStateListener, type NetworkState } from "expo-network";
import { useOnline } from ".";

jest.mock("expo-network", () => ({
  addNetworkStateListener: jest.fn(),
  getNetworkStateAsync: async () => ({}),
}));

test("offline is only what the phone is sure of; the return of the connection is told once", async () => {
  const back = jest.fn();
  const { result } = await renderHook(() => useOnline(back));
  // The hook registers its listener once, so the first call holds the one to tell.
  const become = (state: NetworkState) =>
    act(() => jest.mocked(addNetworkStateListener).mock.calls[0]?.[0](state));
  const seen: boolean[] = [];
  for (const state of [
    { isConnected: true },
    { isConnected: true, isInternetReachable: false },
    { isConnected: false },
    { isConnected: true, isInternetReachable: true },
  ]) {
    await become(state);
    seen.push(result.current);
  }
  // The first state leaves open whether the internet is reachable, which counts as online. The two
  // offline states follow each other, so there is only one return.
  expect(seen).toEqual([true, false, false, true]);
  expect(back).toHaveBeenCalledTimes(1);
});
