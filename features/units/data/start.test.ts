/*
 * Checks that starting the residence keeps its idempotency key while the outcome is unknown, and
 * takes a new one after a refusal.
 */
import { ApiError, api, TIMEOUT } from "@/core/api";
import { residenceStarter } from "./start";

// Only `api` is replaced; the real `ApiError` and `TIMEOUT` stay, so the starter can still tell a
// lost answer from a refusal.
jest.mock("@/core/api", () => ({ ...jest.requireActual("@/core/api"), api: { post: jest.fn() } }));

test("as long as nobody knows whether the residence has started, every try has the same key", async () => {
  const post = jest.mocked(api.post);
  const lost = new ApiError({ status: 0, code: TIMEOUT });
  const refused = new ApiError({ status: 422, code: "RESIDENCE_NOT_READY" });
  for (const error of [lost, lost, refused]) post.mockRejectedValueOnce(error);
  post.mockResolvedValueOnce({ year: 2026, units_charged: 12 });
  const start = residenceStarter();
  await expect(start()).rejects.toBe(lost);
  await expect(start()).rejects.toBe(refused);
  await expect(start()).resolves.toMatchObject({ units_charged: 12 });
  const [first, second, third, fourth] = post.mock.calls.map(([, options]) => options?.idempotencyKey);
  // Two timeouts leave the key as it was, so the third try still carries it. The 422 is a real
  // answer, so the fourth differs.
  expect([second, third]).toEqual([first, first]);
  expect(fourth).not.toBe(first);
});
