/*
 * Takes the owner-creating hook through three saves against a mocked API: the link to the unit
 * fails twice, then succeeds. The mocked answers are used up in call order, so the saves must run
 * in this sequence. The calls recorded at the end show one owner created, one patched, and one key
 * for the links.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { api } from "@/core/api";
import { createOwnerBody, emptyOwner } from "./ownerDraft";
import { useCreateOwner } from "./saveOwner";

jest.mock("@/core/api", () => ({
  ...jest.requireActual("@/core/api"),
  api: { post: jest.fn(), patch: jest.fn() },
}));

test("an owner whose unit could not be joined is there already: the next try makes no second one", async () => {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
  );
  const { result } = await renderHook(() => useCreateOwner("unit-1"), { wrapper });
  const save = async (name: string) => {
    const draft = { ...emptyOwner(), name };
    // The hook's result is read when this runs, so a later save uses the callback that already
    // knows the created owner.
    const saved = () => result.current.save(draft, createOwnerBody(draft, false), `key of ${name}`);
    // Settling inside act lets the state update land before a failure is thrown on to the test.
    const [outcome] = await act(() => Promise.allSettled([saved()]));
    if (outcome.status === "rejected") throw outcome.reason;
    return outcome.value;
  };
  const post = jest.mocked(api.post);
  post.mockResolvedValueOnce({ id: "owner-9" }).mockRejectedValueOnce(new Error("lost"));
  await expect(save("Nadia")).rejects.toThrow("lost");

  // One failure is enough here: with the owner already created, the first post of this save is the
  // link.
  post.mockRejectedValueOnce(new Error("lost again"));
  await expect(save("Nadia")).rejects.toThrow("lost again");
  expect(api.patch).not.toHaveBeenCalled();
  expect(result.current.created?.name).toBe("Nadia");

  post.mockResolvedValueOnce(undefined);
  await expect(save("Nadia Amrani")).resolves.toEqual({ id: "owner-9" });
  expect(jest.mocked(api.patch).mock.calls).toMatchObject([
    ["/owners/{owner_id}/", { path: { owner_id: "owner-9" }, body: { name: "Nadia Amrani" } }],
  ]);
  // Four posts in all, three of them links, leave one that created an owner.
  const links = post.mock.calls.filter(([path]) => path === "/units/{unit_id}/owners/");
  expect(post.mock.calls.length - links.length).toBe(1);
  // A link that was made, though its answer was lost, is not made twice.
  expect(new Set(links.map(([, options]) => options?.idempotencyKey)).size).toBe(1);
});
