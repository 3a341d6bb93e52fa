import { act, renderHook } from "@testing-library/react-native";
import { useDraft } from "./draft";

test("a form follows what it starts from until something is typed", async () => {
  const { result, rerender } = await renderHook(useDraft<{ day: string; note: string }>, {
    initialProps: { day: "2025-03-10", note: "" },
  });
  await rerender({ day: "2025-03-11", note: "" });
  expect(result.current).toMatchObject({ draft: { day: "2025-03-11" }, dirty: false });

  await act(async () => result.current.text("note").onChangeText("Vu"));
  await rerender({ day: "2025-03-12", note: "" });
  expect(result.current).toMatchObject({ draft: { day: "2025-03-11", note: "Vu" }, dirty: true });
});
