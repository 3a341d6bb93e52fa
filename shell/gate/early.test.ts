/*
 * Checks that importing the early module starts the session refresh and the read of the user, and
 * that a later boot uses their results instead of asking again. The transport is replaced and
 * notes each request as language and path. The second test signs out what the first one signed in,
 * then expects no request.
 */
import storage from "@react-native-async-storage/async-storage";
import { QueryClientProvider } from "@tanstack/react-query";
import { renderHook, waitFor } from "@testing-library/react-native";
import { createElement, type ReactNode } from "react";
import { useBoot } from "@/core/boot";
import { secure } from "@/core/device/secure";
import { queryClient, signOut, useSession } from "@/core/session";
import { startWithMe, useMe } from "../me";

/**
 * Jest lifts the mock factories above the other code and lets them use outer variables only when
 * the name begins with "mock".
 */
const mockCalls: string[] = [];
jest.mock("@/core/api/transport", () => ({
  ...jest.requireActual("@/core/api/transport"),
  xhrTransport: async ({ url, headers }: { url: string; headers: Record<string, string> }) => {
    // Adding 3 skips "/v1" itself: an address ending in /v1/me/ is noted as "fr /me/".
    mockCalls.push(`${headers["Accept-Language"]} ${url.slice(url.indexOf("/v1") + 3)}`);
    const tokens = { access_token: "access", refresh_token: "next" };
    const me = { permissions: [], display_name: "Sara", language: "fr", syndic: null };
    const body = JSON.stringify(url.endsWith("/refresh/") ? tokens : me);
    return { status: 200, body, header: () => null };
  },
}));
// A key ending in ".refresh" finds a kept token, so the first test starts with a session to
// refresh.
jest.mock("@/core/device/secure", () => ({
  secure: {
    read: jest.fn(async (key: string) => (key.endsWith(".refresh") ? "kept" : null)),
    write: jest.fn(async () => undefined),
    remove: jest.fn(async () => undefined),
  },
}));
jest.mock("expo-font", () => ({ loadAsync: async () => undefined }));

const wrapper = ({ children }: { children: ReactNode }) =>
  createElement(QueryClientProvider, { client: queryClient }, children);

const drawRoot = () =>
  renderHook(
    () => {
      const { ready } = useBoot({ appVersion: "1.0.0", policyUrl: "", startSession: startWithMe });
      return { ready, name: useMe().data?.display_name };
    },
    { wrapper },
  );

afterAll(() => queryClient.clear());

test("session and account are asked for once, in the language of the phone, before anything is drawn", async () => {
  await storage.setItem("nelvo.preferences", '{"language":"fr"}');
  // Imported here and not at the top: the import sends the requests, and the language must be
  // stored before that.
  await import("./early");
  const both = ["fr /auth/mobile/refresh/", "fr /me/"];
  await waitFor(() => expect(mockCalls).toEqual(both));

  const { result } = await drawRoot();
  await waitFor(() => expect(result.current).toEqual({ ready: true, name: "Sara" }));
  // Still the same two entries after the boot, so neither request was sent again.
  expect(mockCalls).toEqual(both);
});

test("without a session nobody's account is asked for", async () => {
  await signOut();
  jest.mocked(secure.read).mockResolvedValue(null);
  // Emptied in place, since the transport writes to this very array, and after signing out, so
  // that only requests of the new start count.
  mockCalls.length = 0;
  await startWithMe();
  expect(useSession.getState().status).toBe("signedOut");
  expect(mockCalls).toEqual([]);
});
