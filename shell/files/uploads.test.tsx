/*
 * Runs the upload queue through `useUploads`, and the queueless `sendingFile`, with the server,
 * the pickers, the image conversion and the phone's copies mocked. A file is picked, made small or
 * fetched if need be, posted, asked after until its check is over, and then either listed by its
 * form or attached to its record. A form's queue ends with its screen, while a record's queue
 * outlives it until the session ends. The fake clock drives the checks, and the counts of `post`,
 * `get` and `remove` show what was repeated, stopped or deleted.
 */
import { act, renderHook } from "@testing-library/react-native";
import { ApiError, api } from "@/core/api";
import { copies } from "@/core/device/copies";
import { toJpeg } from "@/core/device/images";
import { pickDocument, pickImage } from "@/core/device/pickers";
import { runResets } from "@/core/session/resets";
import { showMenu, showNotice } from "@/ui";
import { POLL_MS } from "../kits/poll";
import { FileRefused, NotFetched, SCAN_WAIT_MS, sendingFile } from "./uploadQueue";
import { useUploads } from "./useUploads";

jest.mock("expo-router", () => ({ useIsFocused: () => true }));
jest.mock("@/ui", () => ({ showMenu: jest.fn(), showNotice: jest.fn() }));
jest.mock("@/core/device/pickers", () => ({ pickImage: jest.fn(), pickDocument: jest.fn() }));
jest.mock("@/core/device/copies", () => ({ copies: { fetch: jest.fn(), remove: jest.fn() } }));
jest.mock("@/core/device/images", () => ({ toJpeg: jest.fn() }));
jest.mock("@/core/api", () => ({
  ...jest.requireActual("@/core/api"),
  api: { get: jest.fn(), post: jest.fn() },
}));

const post = jest.mocked(api.post);
const get = jest.mocked(api.get);
/**
 * Status 0 means that no answer came, so the server may or may not have taken the request. That is
 * why a retry must carry the same key.
 */
const offline = new ApiError({ status: 0, code: "NETWORK_ERROR" });
const photo = { uri: "file:///photo.jpg", name: "Photo.jpg", type: "image/jpeg", isPhoto: true };

/**
 * Both have the same id, so a later check speaks of the same stored file.
 */
const READY = { id: "file-1", status: "READY" };
const PENDING = { id: "file-1", status: "PENDING_SCAN" };

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  // Set before `runResets`, since uploads that are dropped there may have their copies deleted.
  jest.mocked(copies.remove).mockResolvedValue();
  // Queues of records outlive their screens, and would otherwise carry files from one test into
  // the next.
  runResets();
});

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Moves no time, but lets pending promises and timers that are already due run.
 */
const settle = () => wait(0);

/**
 * Without a record the queue belongs to the form; with one it is found again under the record's
 * name, even by another screen.
 */
const inForm = () => renderHook(() => useUploads("EXPENSE_PROOF"));
const onRecord = (attach: (id: string, key: string) => Promise<unknown>, record = "repair-1") =>
  renderHook(() => useUploads("REPAIR_ATTACHMENT", { record, attach }));

test("a file whose sending failed goes out again with the same key", async () => {
  post.mockRejectedValueOnce(offline).mockResolvedValueOnce(READY);
  const { result } = await inForm();
  await act(() => result.current.add(photo));
  await settle();
  expect(result.current.uploads).toMatchObject([{ state: "failed", error: offline, fileId: null }]);
  expect(result.current.busy).toBe(false);

  await act(() => result.current.retry("upload-1"));
  await settle();
  expect(result.current.ids).toEqual(["file-1"]);
  const keys = post.mock.calls.map(([, options]) => options?.idempotencyKey);
  // `expect.any(String)` makes sure that there is a key at all; two missing ones would be equal
  // too.
  expect(keys).toEqual([expect.any(String), keys[0]]);
});

test("a check that takes too long fails, and a retry asks after the same file", async () => {
  post.mockResolvedValue(PENDING);
  get.mockResolvedValue(PENDING);
  const { result } = await inForm();
  await act(() => result.current.add(photo));
  // One poll before the limit the file is still being checked. At the limit the last answer is
  // still pending, which `send` turns into "failed" without an error, as nothing was thrown.
  await wait(SCAN_WAIT_MS - POLL_MS);
  expect(result.current.uploads).toMatchObject([{ state: "checking" }]);
  await wait(POLL_MS);
  expect(result.current.uploads).toMatchObject([{ state: "failed", error: null }]);
  expect(get).toHaveBeenCalledTimes(SCAN_WAIT_MS / POLL_MS);

  get.mockResolvedValue(READY);
  await act(() => result.current.retry("upload-1"));
  await settle();
  expect(result.current.ids).toEqual(["file-1"]);
  // The stored id survives the failure, so the retry goes to the check and posts nothing.
  expect(post).toHaveBeenCalledTimes(1);
});

test("what the server refuses can't be sent again", async () => {
  post.mockResolvedValue({ id: "file-1", status: "INFECTED" });
  const { result } = await inForm();
  await act(() => result.current.add(photo));
  await settle();
  // `retry` acts on failed uploads alone, so a refused one stays as it is.
  await act(() => result.current.retry("upload-1"));
  expect(result.current.uploads).toMatchObject([{ state: "refused" }]);
  expect(post).toHaveBeenCalledTimes(1);
});

test("a form's files end with the form, a removed one at once", async () => {
  post.mockResolvedValue(PENDING);
  get.mockResolvedValue(PENDING);
  const { result, unmount } = await inForm();
  await act(() => result.current.add(photo));
  await act(() => result.current.add(photo));
  await wait(POLL_MS);
  // One question for each file. After the first is removed, the next round adds only that of the
  // second, which makes 3; after the form closes the count stays there.
  expect(get).toHaveBeenCalledTimes(2);
  await act(() => result.current.remove("upload-1"));
  expect(result.current.uploads.map(({ key }) => key)).toEqual(["upload-2"]);
  await wait(POLL_MS);
  expect(get).toHaveBeenCalledTimes(3);
  await unmount();
  await wait(SCAN_WAIT_MS);
  expect(get).toHaveBeenCalledTimes(3);
});

test("a file that its record did not take is offered again without being sent again", async () => {
  const refusal = new ApiError({ status: 422, code: "VALIDATION_ERROR" });
  const attach = jest.fn().mockRejectedValueOnce(refusal).mockResolvedValueOnce(undefined);
  post.mockResolvedValue(READY);
  get.mockResolvedValue(READY);
  const { result } = await onRecord(attach);
  await act(() => result.current.add(photo));
  await settle();
  // The file is stored but not attached, so the upload keeps its `fileId`. No notice is given, as
  // a screen is still showing the queue.
  expect(result.current.uploads).toMatchObject([{ state: "failed", error: refusal, fileId: "file-1" }]);
  expect(showNotice).not.toHaveBeenCalled();

  await act(() => result.current.retry("upload-1"));
  await settle();
  expect(result.current.uploads).toEqual([]);
  expect(post).toHaveBeenCalledTimes(1);
  const [[file, refused], [again, anew]] = attach.mock.calls;
  expect([file, again]).toEqual(["file-1", "file-1"]);
  // After a refusal the step is asked anew under a new key, unlike after a lost answer.
  expect(anew).not.toBe(refused);
});

describe("a record's photo whose screen was left during the check", () => {
  const leave = async (attach: () => Promise<unknown>) => {
    post.mockResolvedValue(PENDING);
    const screen = await onRecord(attach);
    await act(() => screen.result.current.add(photo));
    // Lets the post end, so that the screen is left during the check and not during the sending.
    // The first question comes a poll later, which leaves the tests time to set its answer.
    await settle();
    await screen.unmount();
  };

  test("still reaches the record", async () => {
    const attach = jest.fn().mockResolvedValue(undefined);
    await leave(attach);
    get.mockResolvedValue(READY);
    await wait(POLL_MS);
    expect(attach).toHaveBeenCalledTimes(1);
    expect(showNotice).not.toHaveBeenCalled();
  });

  test("is told when it fails, and stands on its record again", async () => {
    const attach = jest.fn();
    await leave(attach);
    get.mockRejectedValue(offline);
    await wait(SCAN_WAIT_MS);
    expect(showNotice).toHaveBeenCalledTimes(1);
    // Each record has its own queue: another one shows nothing, while the same one gets back the
    // failed upload with its stored id, ready for a retry.
    expect((await onRecord(attach, "repair-2")).result.current.uploads).toEqual([]);
    expect((await onRecord(attach)).result.current.uploads).toMatchObject([
      { state: "failed", fileId: "file-1" },
    ]);
  });

  test("is given up when the session ends", async () => {
    const attach = jest.fn();
    await leave(attach);
    get.mockResolvedValue(READY);
    // The reset removes the upload itself, not just its check. `run` then no longer finds it and
    // has nothing to report as missed, so no notice appears although no screen is shown.
    runResets();
    await wait(SCAN_WAIT_MS);
    expect(get).not.toHaveBeenCalled();
    expect(attach).not.toHaveBeenCalled();
    expect(showNotice).not.toHaveBeenCalled();
  });
});

describe("a photo that still has to be made small", () => {
  // Picks a photo through the first menu option and gives back the function that ends its
  // conversion, so a test can act while the small copy is still being made.
  const photograph = async (choose: () => void) => {
    const made = Promise.withResolvers<string>();
    jest.mocked(pickImage).mockResolvedValue({ uri: "file:///big.jpg" });
    jest.mocked(toJpeg).mockReturnValue(made.promise);
    choose();
    await act(async () => jest.mocked(showMenu).mock.lastCall?.[1][0]?.run());
    return () => act(async () => made.resolve("file:///small.jpg"));
  };

  test("is waited for by its form, and can be given up", async () => {
    post.mockResolvedValue(READY);
    const { result } = await inForm();
    const finish = await photograph(result.current.choose);
    expect(result.current).toMatchObject({ busy: true, uploads: [{ state: "fetching" }] });
    expect(post).not.toHaveBeenCalled();
    await finish();
    await settle();
    expect(result.current).toMatchObject({ busy: false, ids: ["file-1"] });
    expect(result.current.uploads[0]?.file.uri).toBe("file:///small.jpg");

    const another = await photograph(result.current.choose);
    // Given up while its copy is still being made. When that arrives the task is gone, so the copy
    // is dropped and the number of posts stays at 1.
    await act(() => result.current.remove("upload-2"));
    await another();
    expect(post).toHaveBeenCalledTimes(1);
  });

  test("leaves nothing behind when the user changes their mind", async () => {
    const { result } = await inForm();
    // Null is the picker's answer when nothing was chosen; no row may stay in "fetching" for it.
    jest.mocked(pickImage).mockResolvedValue(null);
    result.current.choose();
    await act(async () => jest.mocked(showMenu).mock.lastCall?.[1][1]?.run());
    expect(result.current.uploads).toEqual([]);
  });

  test("reaches the record that was left, unless the session ended", async () => {
    const attach = jest.fn().mockResolvedValue(undefined);
    post.mockResolvedValue(READY);
    const leave = async () => {
      const { result, unmount } = await onRecord(attach);
      const finish = await photograph(result.current.choose);
      await unmount();
      return finish;
    };
    // The screen is left first and the photo is finished after that: the queue of the record has
    // to take it without a screen.
    await (await leave())();
    await settle();
    expect(attach).toHaveBeenCalledTimes(1);

    const late = await leave();
    // The reset falls between leaving and finishing, so the late photo finds no task and isn't
    // posted. The one post counted below is that of the first photo.
    runResets();
    await late();
    await settle();
    expect(post).toHaveBeenCalledTimes(1);
  });
});

describe("a PDF that lies in a drive", () => {
  const choosePdf = async (choose: () => void) => {
    jest.mocked(pickDocument).mockResolvedValue({ uri: "content://drive/1", name: "Devis.pdf" });
    choose();
    await act(async () => jest.mocked(showMenu).mock.lastCall?.[1][2]?.run());
  };

  test("can be fetched again when that failed, and is then sent", async () => {
    const fetched = Promise.withResolvers<string>();
    // The first fetch is failed by the test, the second gives the copy. What is to be fetched
    // stays with the task until a fetch succeeds, so a retry starts there again.
    jest.mocked(copies.fetch).mockReturnValueOnce(fetched.promise).mockResolvedValueOnce("file:///copy");
    post.mockResolvedValue(READY);
    const { result } = await inForm();
    await choosePdf(result.current.choose);
    expect(result.current).toMatchObject({
      busy: true,
      uploads: [{ state: "fetching", file: { name: "Devis.pdf" } }],
    });
    await act(async () => fetched.reject(new Error("offline")));
    expect(result.current.uploads).toMatchObject([{ state: "failed", error: expect.any(NotFetched) }]);
    expect(post).not.toHaveBeenCalled();

    await act(() => result.current.retry("upload-1"));
    await settle();
    expect(result.current).toMatchObject({ ids: ["file-1"], uploads: [{ file: { uri: "file:///copy" } }] });
  });

  test("is deleted when it was given up before it came", async () => {
    const fetched = Promise.withResolvers<string>();
    jest.mocked(copies.fetch).mockReturnValue(fetched.promise);
    const { result } = await inForm();
    await choosePdf(result.current.choose);
    // Stops the task but can't stop the fetch. The copy that still arrives belongs to no upload
    // and has to be deleted, or it would stay on the phone.
    await act(() => result.current.remove("upload-1"));
    await act(async () => fetched.resolve("file:///copy"));
    expect(copies.remove).toHaveBeenCalledWith("file:///copy");
    expect(post).not.toHaveBeenCalled();
  });
});

test("the phone's copy of a file stays while it may have to be sent, and no longer", async () => {
  post.mockRejectedValueOnce(offline).mockResolvedValue(READY);
  const form = await inForm();
  await act(() => form.result.current.add(photo));
  await settle();
  const attach = jest.fn().mockRejectedValueOnce(offline).mockResolvedValueOnce(undefined);
  // The record's queue takes the upload over as failed and waits for a retry. The form marks the
  // file as left, so closing the form doesn't delete the copy that the record still needs.
  await act(() => form.result.current.leaveTo({ record: "repair-9", attach }));
  await form.unmount();
  expect(copies.remove).not.toHaveBeenCalled();

  const record = await renderHook(() => useUploads("EXPENSE_PROOF", { record: "repair-9", attach }));
  get.mockResolvedValue(READY);
  // The first round posts the file but attaching fails, so the copy must stay. The second finds
  // the stored file by its id and attaches it, and just then the copy is deleted, once.
  for (const _ of ["sent, but not taken", "taken"]) {
    expect(copies.remove).not.toHaveBeenCalled();
    await act(() => record.result.current.retry("upload-1"));
    await settle();
  }
  expect(record.result.current.uploads).toEqual([]);
  expect(jest.mocked(copies.remove).mock.calls).toEqual([[photo.uri]]);
});

test("the one file of a form is sent once, however long its check takes", async () => {
  post.mockResolvedValue(PENDING);
  get.mockResolvedValue(PENDING);
  const send = sendingFile(photo, "UNIT_IMPORT");
  // The rejection is caught at once, since it comes while the clock is being advanced and would
  // otherwise count as unhandled.
  const late = send().catch((error: unknown) => error);
  await wait(SCAN_WAIT_MS);
  expect(await late).toMatchObject({ code: "TIMEOUT" });

  get.mockResolvedValue(READY);
  // The same `send` goes on with the file that was posted before, since a wait that took too long
  // keeps its work. Hence one post for two calls.
  const sent = send();
  await wait(POLL_MS);
  expect(await sent).toBe("file-1");
  expect(post).toHaveBeenCalledTimes(1);

  post.mockResolvedValue({ id: "file-2", status: "INFECTED" });
  // A new `sendingFile` has its own work and posts again. The answer is already final, so it is
  // refused without a poll.
  await expect(sendingFile(photo, "UNIT_IMPORT")()).rejects.toBeInstanceOf(FileRefused);
});
