/*
 * Runs one saver through lost, refused and successful requests, with the HTTP client mocked. Each
 * test makes its own announcementSaver, whose id, doubt and maybeOut live in its closure, so
 * nothing carries over between tests. Inside a test the order of calls matters, since every step
 * starts from what the earlier answers left behind.
 */
import { ApiError, api, NETWORK_ERROR } from "@/core/api";
import { type AnnouncementDraft, EMPTY_ANNOUNCEMENT } from "./announcementDraft";
import { announcementSaver, NO_DRAFT } from "./announcementSaver";

// Just the client is replaced. ApiError and isUnanswered stay real, so the errors below are sorted
// as in the app.
jest.mock("@/core/api/instance", () => ({ api: { get: jest.fn(), post: jest.fn(), patch: jest.fn() } }));

const get = jest.mocked(api.get);
const post = jest.mocked(api.post);
const patch = jest.mocked(api.patch);
const lost = new ApiError({ status: 0, code: NETWORK_ERROR });

const text = (body_fr: string): AnnouncementDraft => ({ ...EMPTY_ANNOUNCEMENT, title_fr: "Eau", body_fr });

beforeEach(() => {
  // This also drops queued answers and defaults, so post gets its default again. An unprepared get
  // resolves to undefined, and keeping would fail on reading its state.
  jest.resetAllMocks();
  post.mockResolvedValue({ id: "a1" });
});

test("an announcement is created once, also when its answer was lost; what follows changes it", async () => {
  const { save } = announcementSaver(undefined);
  post.mockRejectedValueOnce(lost);
  await expect(save(text("mardi"), EMPTY_ANNOUNCEMENT)).rejects.toBe(lost);
  expect(await save(text("mardi"), EMPTY_ANNOUNCEMENT)).toBe("a1");
  const [first, second] = post.mock.calls.map(([, options]) => options);
  // Equal options include the idempotency key: the retry repeats the same request instead of
  // creating a second announcement.
  expect(second).toEqual(first);

  await save(text("jeudi"), text("mardi"));
  expect(post).toHaveBeenCalledTimes(2);
  expect(patch.mock.calls[0]?.[1]).toMatchObject({
    path: { announcement_id: "a1" },
    body: { body_fr: "jeudi" },
  });
});

test("after an edit without an answer, a text that was taken back is sent all the same", async () => {
  const { save } = announcementSaver("a1");
  patch.mockRejectedValueOnce(lost);
  await expect(save(text("jeudi"), text("mardi"))).rejects.toBe(lost);
  // Draft and saved are equal here, which would normally send nothing. The open doubt makes
  // changes() compare with null, so the whole text goes out and overwrites a "jeudi" that may have
  // arrived.
  await save(text("mardi"), text("mardi"));
  expect(patch.mock.calls[1]?.[1]).toMatchObject({ body: { body_fr: "mardi" } });
  // The answered edit cleared the doubt, so equal texts send nothing again and the count stays at
  // 2.
  await save(text("mardi"), text("mardi"));
  expect(patch).toHaveBeenCalledTimes(2);
});

test("a publication that arrived without an answer stands; one that somebody else made is told", async () => {
  const refusal = new ApiError({ status: 409, code: NO_DRAFT });
  const { publish } = announcementSaver("a1");
  post.mockRejectedValueOnce(refusal);
  await expect(publish(text("mardi"))).rejects.toBe(refusal);
  // The lost answer sets maybeOut. The refusal after it then means that the first try had arrived,
  // so publish resolves, though the same refusal was thrown above.
  post.mockRejectedValueOnce(lost).mockRejectedValueOnce(refusal);
  await expect(publish(text("mardi"))).rejects.toBe(lost);
  await publish(text("jeudi"));
});

test("a refused request goes out anew: the server keeps its refusals by their key", async () => {
  const { save, publish } = announcementSaver(undefined);
  const refusal = new ApiError({ status: 403, code: "PERMISSION_DENIED" });
  post.mockRejectedValueOnce(refusal);
  await expect(save(text("mardi"), EMPTY_ANNOUNCEMENT)).rejects.toBe(refusal);
  await save(text("mardi"), EMPTY_ANNOUNCEMENT);
  post.mockRejectedValueOnce(refusal);
  await expect(publish(text("mardi"))).rejects.toBe(refusal);
  await publish(text("mardi"));
  const keys = post.mock.calls.map(([, options]) => options?.idempotencyKey);
  // Creating and publishing are each refused once and then repeated: 2 + 2 posts, and 4 distinct
  // keys.
  expect(new Set(keys).size).toBe(4);
});

test("a draft is only kept while it is one, whoever published it", async () => {
  const { keeping, correcting, publish } = announcementSaver("a1");
  const [mardi, jeudi] = [text("mardi"), text("jeudi")];
  // Nothing changed and no publication is in doubt, so this returns without asking the server.
  expect(await keeping(mardi, mardi)).toBe("savedDraft");
  get.mockResolvedValueOnce({ state: "PUBLISHED" });
  await expect(keeping(jeudi, mardi)).rejects.toMatchObject({ code: NO_DRAFT });
  expect(correcting(mardi, mardi)).toBe("corrected");
  post.mockRejectedValueOnce(lost);
  await expect(publish(mardi)).rejects.toBe(lost);

  get.mockResolvedValueOnce({ state: "DRAFT" });
  expect(await keeping(jeudi, mardi)).toBe("savedDraft");
  // From here the lost publication turns out to have arrived. An unchanged text is reported as
  // published, a changed one is refused.
  get.mockResolvedValue({ state: "PUBLISHED" });
  expect(await keeping(mardi, mardi)).toBe("publishedDone");
  await expect(keeping(jeudi, mardi)).rejects.toMatchObject({ code: NO_DRAFT });
  expect(correcting(mardi, mardi)).toBe("publishedDone");
  expect(correcting(jeudi, mardi)).toBe("corrected");
});
