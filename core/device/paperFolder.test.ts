import { File, Paths } from "expo-file-system";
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
    await paperFolder.clearBefore(0);
    expect(file.exists).toBe(false);
  },
);

test("a slow download leaves the thread of the session's tokens free", async () => {
  const download = jest.spyOn(File, "downloadFileAsync").mockResolvedValue(new File("file:///x"));
  await paperFolder.download("https://files.example/x", "Facture (1)[1].pdf");
  const [, place, options] = download.mock.calls[0] ?? [];
  expect(place?.uri).toMatch(PATH);
  // The library copies on a thread of its own only for whoever watches the progress.
  expect(options?.onProgress).toBeInstanceOf(Function);
});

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
  written.mockRestore();
});
