/*
 * Follows the start of the app from what the phone stored to the first screen: text direction,
 * preferences, choice of language, minimum version and the useBoot hook that joins them. Restart,
 * texts and direction are mocks that a test steers, and storage is emptied before each test. The
 * preferences store and the locale live in modules that stay loaded from one test to the next, so
 * a test writes its stored record before it starts the hook.
 */
import storage from "@react-native-async-storage/async-storage";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import * as direction from "../device/direction";
import { restartApp } from "../device/restart";
import { loadMessages } from "../messages";
import { beginStart, chooseLanguage, locale, useBoot, usePreferences } from ".";
import { isBelowMinimum } from "./policy";
import { readPreferences } from "./preferences";

// True stands for a restart that the phone accepted. The script of the test runs on all the same,
// which lets a test look at what happens after it.
jest.mock("../device/restart", () => ({ restartApp: jest.fn(async () => true) }));
jest.mock("../messages", () => ({ loadMessages: jest.fn(async () => undefined) }));
jest.mock("../device/direction", () => ({ isRtl: jest.fn(() => false), forceRtl: jest.fn() }));

/**
 * The mocked forceRtl turns nothing, so the layout changes only where a test says so here.
 */
const layOutRtl = (rtl: boolean) => jest.mocked(direction.isRtl).mockReturnValue(rtl);
const marker = () => storage.getItem("nelvo.direction-restart");

/** The app's script begins again, with nothing in memory. */
function begin() {
  let applyDirection: typeof import("./applyDirection").applyDirection | undefined;
  // A fresh module registry forgets whatever the module kept in memory, while storage keeps its
  // contents, as between two runs of the app.
  jest.isolateModules(() => {
    applyDirection = require("./applyDirection").applyDirection;
  });
  // The callback above has run by now, since isolateModules is synchronous; the check is what lets
  // TypeScript drop the undefined.
  if (!applyDirection) throw new Error("not loaded");
  return applyDirection;
}

beforeEach(async () => {
  await storage.clear();
  // mockClear forgets the calls but not the answer, so a test that made the restart fail would
  // pass that on to the next without the second step.
  jest.mocked(restartApp).mockClear().mockResolvedValue(true);
  layOutRtl(false);
});

describe("the text direction", () => {
  // The isolated modules have a restart and a direction of their own: they are told what to do through these.
  beforeEach(() => {
    // Unlike jest.mock, doMock is not hoisted above the imports, so its factory can hand out the
    // very mocks that the tests check.
    jest.doMock("../device/restart", () => ({ restartApp }));
    jest.doMock("../device/direction", () => direction);
    // The marker has to outlive each begin(), and marker() must read the storage that the isolated
    // module wrote to.
    jest.doMock("@react-native-async-storage/async-storage", () => storage);
  });

  test("takes one restart, after which the marker goes", async () => {
    await expect(begin()("ar")).resolves.toBe(true);
    await expect(marker()).resolves.toBe("rtl");
    // The phone obeyed: the second run finds the layout it wants.
    layOutRtl(true);
    await expect(begin()("ar")).resolves.toBe(false);
    await expect(marker()).resolves.toBeNull();
    expect(restartApp).toHaveBeenCalledTimes(1);
  });

  test("is given up on a phone that ignores it, until the user asks", async () => {
    await begin()("ar");
    // The layout is still left-to-right, but the marker of the first run shows that a restart for
    // it was already tried.
    await expect(begin()("ar")).resolves.toBe(false);
    expect(restartApp).toHaveBeenCalledTimes(1);
    await expect(begin()("ar", { asked: true })).resolves.toBe(true);
  });

  test("stays wrong rather than holding the app when it can't restart", async () => {
    jest.mocked(restartApp).mockResolvedValue(false);
    await expect(begin()("ar")).resolves.toBe(false);
  });

  test("never restarts without its marker: that could go on for ever", async () => {
    jest.mocked(storage.setItem).mockRejectedValueOnce(new Error("full"));
    await expect(begin()("ar")).resolves.toBe(false);
    expect(restartApp).not.toHaveBeenCalled();
  });

  test("holds nobody up while the marker goes, but the next marker waits for that", async () => {
    // Keeps the removal of the marker open until the test resolves it.
    const gone = Promise.withResolvers<void>();
    jest.mocked(storage.removeItem).mockReturnValueOnce(gone.promise);
    layOutRtl(true);
    const applyDirection = begin();
    await expect(applyDirection("ar")).resolves.toBe(false);
    const change = applyDirection("fr");
    // setImmediate comes after the promise callbacks that are already due, so a change that did
    // not wait would have restarted by now.
    await new Promise(setImmediate);
    expect(restartApp).not.toHaveBeenCalled();
    gone.resolve();
    await expect(change).resolves.toBe(true);
    // Had the order been the other way round, a late removal could wipe out this new marker, and
    // with it the guard against endless restarts.
    await expect(marker()).resolves.toBe("ltr");
  });

  test("restarts once for two wishes at the same time", async () => {
    const applyDirection = begin();
    await Promise.all([applyDirection("ar"), applyDirection("ar", { asked: true })]);
    expect(restartApp).toHaveBeenCalledTimes(1);
  });
});

test("two changes of the preferences at once are both kept, beside what a later version wrote", async () => {
  // No preference here is called novelty; it survives because the stored record is spread into the
  // new one, unknown keys included.
  await storage.setItem("nelvo.preferences", '{"language":"fr","novelty":1}');
  const { change } = usePreferences.getState();
  // Neither call waits for the other. If both read the old record, the second write would drop the
  // field of the first.
  await Promise.all([change({ lastEmail: "sara@example.ma" }), change({ biometricUnlock: true })]);
  // This reads storage rather than the store, so it proves what was written; the fields that were
  // never stored come from the defaults.
  await expect(readPreferences()).resolves.toEqual({
    language: "fr",
    appearance: "system",
    biometricUnlock: true,
    biometricOffered: false,
    lastEmail: "sara@example.ma",
    missingTabs: [],
    novelty: 1,
  });
});

test("preferences that can't be read are the usual ones", async () => {
  await storage.setItem("nelvo.preferences", "{broken");
  await expect(readPreferences()).resolves.toMatchObject({ language: null, appearance: "system" });
});

// Once there is a user, the stored language no longer counts: in the last row "es" is not
// supported and there is no syndic, so the answer is the fallback "ar" and not the stored "fr".
test.each([
  [null, undefined, "ar"],
  ["fr", undefined, "fr"],
  ["fr", { language: "ar" }, "ar"],
  ["ar", { language: null, syndic: { default_language: "fr" } }, "fr"],
  ["fr", { language: "es", syndic: null }, "ar"],
] as const)("from the stored language %s and the user %j comes %s", (stored, user, language) => {
  expect(chooseLanguage(stored, user)).toBe(language);
});

// Parts are compared as numbers, so 10 is above 9 although it sorts before it as text. A suffix is
// cut off: 2.0.0-beta counts as 2.0.0, and 0 against 1 puts it below 2.0.1.
test.each([
  ["1.2.10", "1.2.9", false],
  ["1.3", "1.3.0", false],
  ["2.0.0-beta", "2.0.1", true],
  ["0.0.0", "0.0.1", true],
  ["1.9.9", "2", true],
])("version %s against the minimum %s: below is %s", (version, minimum, below) => {
  expect(isBelowMinimum({ minimum_version: { android: minimum } }, "android", version)).toBe(below);
  // A minimum for the other platform alone shuts nobody out.
  expect(isBelowMinimum({ minimum_version: { ios: minimum } }, "android", version)).toBe(false);
});

describe("the start of the app", () => {
  // With an empty policyUrl the version check never starts, so these tests fetch nothing unless
  // they pass an address.
  const start = (startSession: () => Promise<void> = async () => undefined, policyUrl = "") =>
    renderHook(() => useBoot({ appVersion: "1.0.0", policyUrl, startSession }));

  test("speaks the stored language, then follows a change of it", async () => {
    await storage.setItem("nelvo.preferences", '{"language":"fr"}');
    const { result } = await start();
    await waitFor(() => expect(result.current).toMatchObject({ ready: true, language: "fr" }));
    expect(locale.get()).toBe("fr");
    await act(() => usePreferences.getState().change({ language: "ar" }));
    await waitFor(() => expect(result.current.language).toBe("ar"));
    expect(locale.get()).toBe("ar");
  });

  test("stays with a language that was taken back before the texts of the other were there", async () => {
    await storage.setItem("nelvo.preferences", '{"language":"fr"}');
    const { result } = await start();
    await waitFor(() => expect(result.current.ready).toBe(true));
    const texts = Promise.withResolvers<void>();
    jest.mocked(loadMessages).mockReturnValueOnce(texts.promise);
    await act(() => usePreferences.getState().change({ language: "ar" }));
    // The drawn language is still "fr" here, so only the comparison with the locale, already "ar",
    // makes the hook act on this change.
    await act(() => usePreferences.getState().change({ language: "fr" }));
    // The Arabic texts arrive last, but by then the locale is "fr" again and their language is not
    // drawn.
    await act(async () => texts.resolve());
    expect([result.current.language, locale.get()]).toEqual(["fr", "fr"]);
  });

  test("draws nothing while the app restarts for Arabic", async () => {
    const startSession = jest.fn(async () => undefined);
    const { result } = await start(startSession);
    // Nothing is stored, so the language falls back to "ar", which the left-to-right layout
    // doesn't suit.
    await waitFor(() => expect(restartApp).toHaveBeenCalled());
    expect(result.current.ready).toBe(false);
    expect(startSession).not.toHaveBeenCalled();
  });

  test("serves the first root with what began before it; one that is drawn anew begins anew", async () => {
    await storage.setItem("nelvo.preferences", '{"language":"fr"}');
    const [early, late] = [jest.fn(async () => undefined), jest.fn(async () => undefined)];
    // No root exists yet: the session must start from this call alone.
    beginStart(early);
    await waitFor(() => expect(early).toHaveBeenCalledTimes(1));
    const first = await start(late);
    await waitFor(() => expect(first.result.current).toMatchObject({ ready: true, language: "fr" }));
    expect(late).not.toHaveBeenCalled();
    await first.unmount();
    // The first root took the early start and cleared it, so this one has to begin its own, with
    // its own startSession.
    const second = await start(late);
    await waitFor(() => expect(second.result.current.ready).toBe(true));
    expect([early, late].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  });

  test("does not wait for the version policy, whose later answer closes the app", async () => {
    // With Arabic as the fallback, a layout that is already right-to-left avoids the restart,
    // which would keep the app from getting ready.
    layOutRtl(true);
    let answer: (response: Response) => void = () => undefined;
    const fetch = jest.spyOn(globalThis, "fetch").mockReturnValue(
      new Promise((resolve) => {
        answer = resolve;
      }),
    );
    const { result } = await start(undefined, "https://nelvo.example/policy.json");
    await waitFor(() => expect(result.current).toMatchObject({ ready: true, outdated: false }));
    // 1.0.0 against 1.0.1 differs by -1 in the last part, so this version is below the minimum.
    await act(async () => answer(new Response('{"minimum_version":{"android":"1.0.1"}}')));
    await waitFor(() => expect(result.current.outdated).toBe(true));
    expect(fetch).toHaveBeenCalledTimes(1);
    fetch.mockRestore();
  });
});
