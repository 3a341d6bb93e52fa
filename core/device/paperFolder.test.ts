/*
 * Checks the phone's paper folder: the addresses made from awkward names, how long a download may
 * stay silent, and which files a start clears away. The download tests replace the library's task
 * with one they steer themselves and run on fake timers, so that no real waiting is needed.
 */
import { File, Paths } from "expo-file-system";
import { SILENCE_MS } from "../api/transport";
import { paperFolder } from "./paperFolder";

/** What the phone's side takes in the path of an address; it refuses any other. */
const PATH = /^file:\/\/(\/([\w.~!$&'()*+,;=:@-]|%[0-9A-F]{2})+)+$/;

test.each(["Facture (1)[1].pdf", "50% {payé} ^ # ?.pdf", "وصل 12 – Relevé.pdf"])(
  "the slip %s has an address that the phone can open, and goes at the next start",
  async (name) => {
    const slip = await paperFolder.writeSlip("JVBERi0=", name);
    expect(slip.uri).toMatch(PATH);
    const file = new File(slip.uri);
    expect([file.name, await file.text()]).toEqual([name, "%PDF-"]);
    // No file was written before time zero, so only the rule that deletes all slips can remove
    // this one.
    await paperFolder.clearBefore(0);
    expect(file.exists).toBe(false);
  },
);

describe("a download", () => {
  /** One that brings something when the test says so, and is over when it says so. */
  function slow() {
    // Until finish resolves it, the download stays pending, as one that hangs would.
    const over = Promise.withResolvers<File>();
    const create = jest.spyOn(File, "createDownloadTask");
    const cancel = jest.fn();
    create.mockReturnValue({ downloadAsync: () => over.promise, cancel } as never);
    // Runs up to its first await before it returns, so the task is created and the silence timer
    // set when the test goes on.
    const paper = paperFolder.download("https://files.example/x", "Facture (1)[1].pdf", {
      signal,
      onArrival,
    });
    const [, place, options] = create.mock.lastCall ?? [];
    return {
      paper,
      place,
      cancel,
      bring: options?.onProgress,
      finish: () => over.resolve(new File("file:///x")),
    };
  }
  const onArrival = jest.fn();
  const { signal } = new AbortController();
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test("takes as long as it must", async () => {
    const { paper, place, bring, finish } = slow();
    // Each wait ends one millisecond short of the limit, but together they exceed it: this passes
    // only because every arrival starts the timer anew. A total of -1 must reach onArrival as a
    // null length.
    for (const totalBytes of [-1, 90, 90]) {
      jest.advanceTimersByTime(SILENCE_MS - 1);
      bring?.({ bytesWritten: 30, totalBytes });
    }
    expect(onArrival.mock.calls.slice(0, 2)).toEqual([
      [{ bytes: 30, length: null }],
      [{ bytes: 30, length: 90 }],
    ]);
    finish();
    await expect(paper).resolves.toEqual({ uri: place?.uri, name: "Facture (1)[1].pdf" });
    expect(place?.uri).toMatch(PATH);
  });

  test("is given up once nothing more comes", async () => {
    const { paper, cancel } = slow();
    jest.advanceTimersByTime(SILENCE_MS);
    await expect(paper).rejects.toThrow();
    expect(cancel).toHaveBeenCalled();
  });
});

// Hours from now, against a limit 24 hours back: -1 lies after the limit, -48 before it, and 24
// lies in the future, which is deleted too.
test.each([
  ["an hour ago", -1, true],
  ["two days ago", -48, false],
  ["tomorrow, by a clock that was set back since", 24, false],
])("a start finds a paper from %s", async (_when, hours, kept) => {
  const now = Date.now();
  const paper = new File(Paths.cache, "papers", "x.pdf");
  paper.create({ intermediates: true, overwrite: true });
  const written = jest.spyOn(File.prototype, "lastModified", "get");
  written.mockReturnValue(now + hours * 3_600_000);
  await paperFolder.clearBefore(now - 86_400_000);
  expect(paper.exists).toBe(kept);
  // The spy sits on the prototype, so left in place it would answer for other files as well.
  written.mockRestore();
});
