/*
 * Checks that an accepted reply empties the draft and removes only the uploads that went with it,
 * while a file added in the meantime stays.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { api } from "@/core/api";
import type { Uploads } from "@/shell/files";
import { useReply } from "./useReply";

jest.mock("expo-router", () => ({ useRouter: () => ({ back: jest.fn(), canGoBack: () => true }) }));
jest.mock("@/core/api", () => ({ ...jest.requireActual("@/core/api"), api: { post: jest.fn() } }));

const client = new QueryClient({ defaultOptions: { mutations: { gcTime: 0 } } });
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

test("a file that comes while a reply is on its way stays for the next one", async () => {
  // The post is held open by this promise, which lets the test change the files between sending
  // and answer.
  const answer = Promise.withResolvers<undefined>();
  jest.mocked(api.post).mockReturnValueOnce(answer.promise);
  const remove = jest.fn();
  // Keys differ from file ids on purpose of the check: "one" has the key "upload-one", so the
  // expected call shows that remove is given the key.
  const holding = (...ids: string[]) => {
    const uploads = ids.map((id) => ({ key: `upload-${id}`, fileId: id, state: "ready" }));
    return { uploads, ids, remove } as unknown as Uploads;
  };
  const { result, rerender } = await renderHook((files: Uploads) => useReply({ id: "t1" }, files), {
    wrapper,
    initialProps: holding("one"),
  });
  await act(() => result.current.set({ body: "Voici la photo." }));
  await act(async () => result.current.submit());
  // The request left with the id "one" alone, so "two" has to survive the answer.
  await rerender(holding("one", "two"));
  await act(async () => answer.resolve(undefined));
  await waitFor(() => expect(remove.mock.calls).toEqual([["upload-one"]]));
  expect(result.current.draft.body).toBe("");
});
