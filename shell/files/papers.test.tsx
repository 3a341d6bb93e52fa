import { act, renderHook } from "@testing-library/react-native";
import { ApiError, api } from "@/core/api";
import { showDialog } from "@/core/device/dialogs";
import { paperFolder } from "@/core/device/paperFolder";
import { printFile } from "@/core/device/print";
import { shareFile } from "@/core/device/share";
import { SLIP_MS } from "@/core/files";
import { lockState } from "@/core/lock/open";
import { loadMessages } from "@/core/messages";
import { runResets } from "@/core/session/resets";
import { showMenu } from "@/ui";
import { useHowFar } from "../kits/downloadProgress";
import { tookTooLong } from "../kits/poll";
import { JobFailed } from "./jobs";
import { photoAllowed } from "./rule";
import { useKeptFile } from "./useKeptFile";
import { useMadeFile } from "./useMadeFile";
import { type PaperSource, usePaper } from "./usePaper";

/**
 * The name has to begin with `mock`: jest lifts the `jest.mock` calls above the imports and lets
 * their factories use outer variables with that prefix. It is read when `useNavigation` is called,
 * by which time it has its value.
 */
const mockIsFocused = jest.fn();
jest.mock("expo-router", () => ({ useNavigation: () => ({ isFocused: mockIsFocused }) }));
// Only `api` is replaced. `ApiError` stays the real class, so errors made here are still
// recognised by the code under test.
jest.mock("@/core/api", () => ({ ...jest.requireActual("@/core/api"), api: { get: jest.fn() } }));
// Fixes the hosts, so that whether an address is accepted depends on the test's own URLs and not
// on the settings of the machine.
jest.mock("@/core/settings", () => ({
  ...jest.requireActual("@/core/settings"),
  FILE_RULE: { filesHost: "files.example", apiHost: "api.example", development: false },
}));
jest.mock("@/core/device/dialogs", () => ({ showDialog: jest.fn() }));
jest.mock("@/core/device/share", () => ({ shareFile: jest.fn() }));
jest.mock("@/core/device/print", () => ({ printFile: jest.fn() }));
jest.mock("@/core/device/paperFolder", () => ({
  paperFolder: { download: jest.fn(), writeSlip: jest.fn(), remove: jest.fn() },
}));
jest.mock("@/ui", () => ({ showMenu: jest.fn() }));

const folder = jest.mocked(paperFolder);
const get = jest.mocked(api.get);
const SHEET = "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet";
const address = (url: string, file_name = "", content_type = "") => ({ url, file_name, content_type });

// The expected texts below are the French ones, down to the decimal comma of "1,5 Mo".
beforeAll(() => loadMessages("fr"));

beforeEach(() => {
  // These three stay real, so that work queued through them goes on while the clock stands still;
  // minutes pass only where a test advances them.
  jest.useFakeTimers({ doNotFake: ["nextTick", "queueMicrotask", "setImmediate"] });
  // Takes away implementations as well as calls, so the defaults have to be set after it. Without
  // them `shareFile` or `remove` would give undefined instead of a promise.
  jest.resetAllMocks();
  mockIsFocused.mockReturnValue(true);
  jest.mocked(shareFile).mockResolvedValue();
  jest.mocked(printFile).mockResolvedValue();
  folder.remove.mockResolvedValue();
  folder.download.mockImplementation(async (_url, name) => ({ uri: `file:///${name}`, name }));
  folder.writeSlip.mockImplementation(async (_data, name) => ({ uri: `file:///${name}`, name }));
});

const handed = jest.fn();

/**
 * Shares through a fresh hook and checks on the way that the button is free again and that
 * `handed` was called exactly when the answer is true. `handed` counts over a whole test, so of
 * several calls in one test only the last may succeed.
 */
async function share(source: PaperSource, title = "Reçu 12") {
  const { result } = await renderHook(usePaper);
  const isHanded = await act(() => result.current.share(source, title, handed));
  expect(result.current.busy).toBeNull();
  expect(handed).toHaveBeenCalledTimes(isHanded ? 1 : 0);
  return isHanded;
}

describe("a paper that can't be fetched is told, and nothing is shared", () => {
  const refusal = new ApiError({ status: 404, code: "NOT_FOUND", message: "Ce reçu n’existe plus." });
  const failing = (error: Error): PaperSource => ({ kind: "file", fileId: () => Promise.reject(error) });
  const from = (url: string): PaperSource => ({ kind: "address", read: async () => address(url) });
  const foreign = "Ce téléphone n’accepte pas l’adresse du fichier. Réessayez dans un instant.";

  test.each([
    ["a refusal of the server", failing(refusal), "Ce reçu n’existe plus."],
    ["a job that failed", failing(new JobFailed("FAILED", "…")), "Réessayez dans un instant."],
    ["another host", from("https://files.example.org/a.pdf"), foreign],
    ["a line that can be read by others", from("http://files.example/a.pdf"), foreign],
    ["another port", from("https://files.example:8443/a.pdf"), foreign],
    ["a user before the host", from("https://files.example@evil.example/a.pdf"), foreign],
  ])("%s", async (_case, source, message) => {
    expect(await share(source)).toBe(false);
    expect(showDialog).toHaveBeenCalledWith(expect.objectContaining({ message }));
    expect(folder.download).not.toHaveBeenCalled();
    expect(shareFile).not.toHaveBeenCalled();
  });
});

test("a share sheet that gave the paper to nobody tells nothing, but doesn't count as handed over", async () => {
  // Closing the sheet is the user's choice and no failure to report, yet the answer must be false,
  // as the caller acts on it.
  jest.mocked(shareFile).mockRejectedValue(new Error("closed"));
  expect(await share({ kind: "base64", data: "JVBERi0=" })).toBe(false);
  expect(showDialog).not.toHaveBeenCalled();
});

test.each(["share", "print"] as const)(
  "a secret slip can be read for some minutes after its %s, and is deleted then",
  async (action) => {
    const { result } = await renderHook(usePaper);
    const hand = () => act(() => result.current[action]({ kind: "base64", data: "JVBERi0=" }, "Accès"));
    const slip = { uri: "file:///Accès.pdf", name: "Accès.pdf" };
    await hand();
    // The slip is handed over at 0 and again at SLIP_MS - 1, under the same name. At 2 × SLIP_MS -
    // 2 the first hand-over's time is long past, but the slip must still be there for the second;
    // one millisecond later it goes, with a single `remove` for both.
    jest.advanceTimersByTime(SLIP_MS - 1);
    await hand();
    jest.advanceTimersByTime(SLIP_MS - 1);
    expect(folder.remove).not.toHaveBeenCalled();
    jest.advanceTimersByTime(1);
    expect(folder.remove.mock.calls).toEqual([[slip]]);
    if (action === "print") expect(printFile).toHaveBeenLastCalledWith(slip);
  },
);

test("whoever left the screen meanwhile is shown neither the paper nor its failure", async () => {
  // Focused when first asked, gone from the second question on: the user leaves between the press
  // and the arrival of the paper. It is called before each share, since the one true answer is
  // used up by the first.
  const leaving = () => mockIsFocused.mockReturnValueOnce(true).mockReturnValue(false);
  leaving();
  expect(await share({ kind: "base64", data: "JVBERi0=" })).toBe(false);
  leaving();
  expect(await share({ kind: "file", fileId: () => Promise.reject(new Error("…")) })).toBe(false);
  expect(shareFile).not.toHaveBeenCalled();
  expect(showDialog).not.toHaveBeenCalled();
});

test.each([
  ["its screen is left", () => mockIsFocused.mockReturnValue(false)],
  ["the session ends", runResets],
])("how far a long download is shows at its button, or else in the header, until %s", async (_, leave) => {
  // Keeps the download open for as long as the test wants, so that progress can be reported in
  // between.
  const line = Promise.withResolvers<{ uri: string; name: string }>();
  folder.download.mockReturnValue(line.promise);
  const { result, rerender } = await renderHook(
    ({ hasButton }: { hasButton: boolean }) => {
      const { busy, share } = usePaper();
      // The button claims the figure while it exists and a paper is on its way; the header's call
      // takes what no button has claimed. Without a button the same download must move to the
      // header.
      return { share, button: useHowFar(hasButton && busy !== null), header: useHowFar() };
    },
    { initialProps: { hasButton: true } },
  );
  const source: PaperSource = { kind: "address", read: async () => address("https://files.example/a.pdf") };
  // `void` keeps `act` from waiting for the share, which can't end while the download is held
  // open.
  await act(async () => void result.current.share(source, "Reçu 12"));
  // Lets time pass and then reports an arrival through the callback that the last download was
  // given.
  const bring = (bytes: number, length: number | null, after = 2000) =>
    act(async () => {
      jest.advanceTimersByTime(after);
      folder.download.mock.lastCall?.[2].onArrival({ bytes, length });
    });
  // One millisecond short of two seconds nothing may show, so quick downloads don't flash a
  // figure. The next report shows 45 of 100 as "45 %".
  await bring(1, 100, 1999);
  expect(result.current).toMatchObject({ button: undefined, header: undefined });
  await bring(45, 100);
  expect(result.current).toMatchObject({ button: "45 %", header: undefined });
  await rerender({ hasButton: false });
  // Without a known length there is no percentage, so the amount itself is shown: 1.5 × 1024²
  // bytes are "1,5 Mo".
  await bring(1.5 * 1024 ** 2, null);
  expect(result.current).toMatchObject({ header: "1,5 Mo" });
  await act(async () => void leave());
  // A late report must not bring the figure back after the screen or the session is gone.
  await bring(60, 100);
  expect(result.current).toMatchObject({ header: undefined });
  await act(async () => line.reject(new Error("…")));
});

test("a download doesn't go on after its screen has closed", async () => {
  // Never settles, so the signal is the one thing that can end it.
  folder.download.mockReturnValue(new Promise(() => undefined));
  const { result, unmount } = await renderHook(usePaper);
  const source: PaperSource = { kind: "address", read: async () => address("https://files.example/a.pdf") };
  await act(async () => void result.current.share(source, "Reçu 12"));
  const wait = folder.download.mock.lastCall?.[2];
  expect(wait?.signal.aborted).toBe(false);
  await unmount();
  expect(wait?.signal.aborted).toBe(true);
});

test("the paper that a notice offers after its form has closed is handed over", async () => {
  const { result, unmount } = await renderHook(usePaper);
  const { share } = result.current;
  // The focus is gone before `share` is called, not during it. A share that starts without focus
  // was asked for from elsewhere, such as a notice, and must not count as left.
  mockIsFocused.mockReturnValue(false);
  await unmount();
  expect(await act(() => share({ kind: "base64", data: "JVBERi0=" }, "Reçu 12"))).toBe(true);
  expect(shareFile).toHaveBeenCalledTimes(1);
});

test("a paper that was too long in coming can be waited for once more", async () => {
  const fileId = jest.fn().mockRejectedValueOnce(tookTooLong()).mockResolvedValueOnce("f1");
  get.mockResolvedValue(address("https://files.example/x"));
  expect(await share({ kind: "file", fileId })).toBe(false);
  const [{ message, buttons }] = jest.mocked(showDialog).mock.lastCall ?? [{}];
  expect(message).toBe("Le serveur met trop de temps à répondre.");
  // The retry asks `fileId` a second time, which now gives "f1", and goes on to the share sheet.
  // `handed` is called by this second run; the helper has already seen that the first didn't call
  // it.
  await act(async () => buttons?.find(({ label }) => label === "Réessayer")?.run?.());
  expect(shareFile).toHaveBeenCalledTimes(1);
  expect(handed).toHaveBeenCalledTimes(1);
});

describe("an export whose screen was left", () => {
  const sheet = address("https://files.example/x", "x", SHEET);
  /** Asked for, then left; the answer says what became of the server's work. */
  async function leave() {
    // Stands for the server's work: the test decides when the file is made and whether it fails.
    const made = Promise.withResolvers<string>();
    const { result, unmount } = await renderHook(() => usePaper({ comesLater: true }));
    let ended: Promise<boolean> | undefined;
    await act(async () => {
      ended = result.current.share({ kind: "file", fileId: () => made.promise }, "Dépenses");
    });
    mockIsFocused.mockReturnValue(false);
    await unmount();
    get.mockResolvedValue(sheet);
    // `ended` is handed back inside an object. Returned on its own it would be awaited by the
    // async function, and `leave` couldn't end before the share did.
    return { ...made, ended };
  }
  // The lock state is a real store that `resetAllMocks` doesn't touch; left closed, it would hold
  // up the deliveries of later tests.
  afterEach(() => lockState.setState({ open: true }));

  test("is handed over, or its failure told", async () => {
    const { resolve, ended } = await leave();
    resolve("f1");
    expect(await ended).toBe(true);
    expect(shareFile).toHaveBeenCalledTimes(1);
    // The second export has to be asked for from a screen that is shown, or it wouldn't count as
    // one that was left.
    mockIsFocused.mockReturnValue(true);
    const other = await leave();
    other.reject(new JobFailed("FAILED", "…"));
    expect(await other.ended).toBe(false);
    expect(showDialog).toHaveBeenCalledTimes(1);
  });

  test("waits as long as the app is locked or behind another one, and ends with the session", async () => {
    lockState.setState({ open: false });
    const kept = await leave();
    kept.resolve("f1");
    await act(() => jest.advanceTimersByTimeAsync(60_000));
    expect(shareFile).not.toHaveBeenCalled();
    // No timer is advanced after this, so opening the lock must by itself let the waiting paper
    // through.
    lockState.setState({ open: true });
    expect(await kept.ended).toBe(true);

    mockIsFocused.mockReturnValue(true);
    lockState.setState({ open: false });
    // One has its file and one has failed, and both wait behind the lock. The failing one gets no
    // address, so the last download belongs to `foreign`.
    const [foreign, failed] = [await leave(), await leave()];
    foreign.resolve("f2");
    failed.reject(new Error("…"));
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(folder.download.mock.lastCall?.[2].signal.aborted).toBe(false);
    // Comes before the lock opens: the other way round, the paper and the failure of the ended
    // session would still reach whoever uses the app next. The single share counted below is that
    // of `kept`.
    runResets();
    expect(folder.download.mock.lastCall?.[2].signal.aborted).toBe(true);
    lockState.setState({ open: true });
    expect([await foreign.ended, await failed.ended]).toEqual([false, false]);
    expect(shareFile).toHaveBeenCalledTimes(1);
    expect(showDialog).not.toHaveBeenCalled();
  });

  test("comes after another of the same name, and doesn't take its place", async () => {
    const closed = Promise.withResolvers<void>();
    // Leaves the first share sheet open, so the second paper has to wait for it instead of
    // covering it.
    jest.mocked(shareFile).mockReturnValueOnce(closed.promise);
    const first = await leave();
    mockIsFocused.mockReturnValue(true);
    const second = await leave();
    first.resolve("f1");
    second.resolve("f2");
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(shareFile).toHaveBeenCalledTimes(1);
    closed.resolve();
    expect(await second.ended).toBe(true);
    // Both are titled "Dépenses". The number keeps the second copy from overwriting the first
    // while another app may still be reading it.
    expect(jest.mocked(shareFile).mock.calls.map(([{ name }]) => name)).toEqual([
      "Dépenses.xlsx",
      "Dépenses (2).xlsx",
    ]);
  });
});

test("a second press while the paper is on its way hands it over once", async () => {
  const { result } = await renderHook(usePaper);
  const press = () => result.current.share({ kind: "base64", data: "JVBERi0=" }, "Reçu 12");
  // Both presses happen before a new render could show the button as busy, so the second has to be
  // turned down without relying on `busy`.
  expect(await act(() => Promise.all([press(), press()]))).toEqual([true, false]);
  expect(shareFile).toHaveBeenCalledTimes(1);
});

test("a stored file takes its ending and type from the server when the caller knows neither", async () => {
  // The same host in another spelling: case doesn't count in a host name, and 443 is the usual
  // port of https. The rule that turns down port 8443 must let this through.
  get.mockResolvedValue(address("https://FILES.example:443/x", "x", SHEET));
  expect(await share({ kind: "file", fileId: async () => "f1" }, "Lots")).toBe(true);
  expect(shareFile).toHaveBeenCalledWith(expect.objectContaining({ name: "Lots.xlsx" }), "Lots", SHEET);
  expect(folder.remove).not.toHaveBeenCalled();
});

// Printing is offered for the PDF but not for the picture. The saved name follows the content type
// and replaces just the last ending: `Fuite.cave.JPEG` keeps its `.cave` and ends in `.jpg`.
test.each([
  ["Facture.PDF", "application/pdf", ["Partager", "Imprimer"], "Facture.pdf"],
  ["Fuite.cave.JPEG", "image/jpeg", ["Partager"], "Fuite.cave.jpg"],
])("the menu of the kept file %s", async (file_name, content_type, labels, saved) => {
  get.mockResolvedValue(address("https://files.example/x"));
  const { result } = await renderHook(useKeptFile);
  result.current.open({ id: "f1", file_name, content_type });
  const [title, options] = jest.mocked(showMenu).mock.calls[0] ?? [];
  expect(title).toBe(file_name);
  expect(options?.map(({ label }) => label)).toEqual(labels);
  await act(async () => options?.[0]?.run());
  expect(shareFile).toHaveBeenCalledWith(
    expect.objectContaining({ name: saved }),
    expect.any(String),
    content_type,
  );
});

// The name decides: a PDF, or a name without an ending, is printed, and the rest is shared with
// the type that belongs to its ending. A null in the last column means printed.
test.each([
  ["Rapport 2025.PDF", "Rapport 2025.pdf", null],
  ["Rapport", "Rapport.pdf", null],
  ["Archive.zip", "Archive.zip", "application/zip"],
  ["Lots.xlsx", "Lots.xlsx", SHEET],
])("printing the made file %s prints a PDF and shares anything else", async (name, saved, sharedAs) => {
  get.mockResolvedValue(address("https://files.example/x", name));
  const { result } = await renderHook(useMadeFile);
  expect(await act(() => result.current.print({ kind: "file", id: "f1" }))).toBe(true);
  const paper = expect.objectContaining({ name: saved });
  if (sharedAs) expect(shareFile).toHaveBeenCalledWith(paper, expect.any(String), sharedAs);
  else expect(printFile).toHaveBeenCalledWith(paper);
});

test("only pictures of the files host are shown", () => {
  expect(photoAllowed("https://files.example/me.jpg")).toBe(true);
  // Values that aren't text must be answered with false and not throw, since the address is taken
  // as unknown.
  expect([null, undefined, 7, "", "https://files.example.org/me.jpg"].map(photoAllowed)).not.toContain(true);
});
