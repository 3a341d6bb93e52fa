import { ApiError, api, NETWORK_ERROR } from "@/core/api";
import { type AnnouncementDraft, EMPTY_ANNOUNCEMENT } from "./announcementDraft";
import { announcementSaver, NO_DRAFT } from "./announcementSaver";

jest.mock("@/core/api/instance", () => ({ api: { post: jest.fn(), patch: jest.fn() } }));

const post = jest.mocked(api.post);
const patch = jest.mocked(api.patch);
const lost = new ApiError({ status: 0, code: NETWORK_ERROR });

const text = (body_fr: string): AnnouncementDraft => ({ ...EMPTY_ANNOUNCEMENT, title_fr: "Eau", body_fr });

beforeEach(() => {
  jest.resetAllMocks();
  post.mockResolvedValue({ id: "a1" });
});

test("an announcement is created once, also when its answer was lost; what follows changes it", async () => {
  const { save } = announcementSaver(undefined);
  post.mockRejectedValueOnce(lost);
  await expect(save(text("mardi"), EMPTY_ANNOUNCEMENT)).rejects.toBe(lost);
  expect(await save(text("mardi"), EMPTY_ANNOUNCEMENT)).toBe("a1");
  const [first, second] = post.mock.calls.map(([, options]) => options);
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
  await save(text("mardi"), text("mardi"));
  expect(patch.mock.calls[1]?.[1]).toMatchObject({ body: { body_fr: "mardi" } });
  await save(text("mardi"), text("mardi"));
  expect(patch).toHaveBeenCalledTimes(2);
});

test("a publication that arrived without an answer stands; one that somebody else made is told", async () => {
  const refusal = new ApiError({ status: 409, code: NO_DRAFT });
  const { publish } = announcementSaver("a1");
  post.mockRejectedValueOnce(refusal);
  await expect(publish(text("mardi"))).rejects.toBe(refusal);
  post.mockRejectedValueOnce(lost).mockRejectedValueOnce(refusal);
  await expect(publish(text("mardi"))).rejects.toBe(lost);
  await publish(text("jeudi"));
});
