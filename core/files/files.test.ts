/*
 * Checks which download addresses pass, how files are named, and how photos, logos, workbooks and
 * documents are picked. The device modules are mocked: a picking test first gives the picker its
 * answer, then looks at what comes back and what was asked of the device.
 */
import { copies } from "../device/copies";
import { toJpeg, toPng } from "../device/images";
import { type PickedImage, pickDocument, pickImage } from "../device/pickers";
import {
  downloadPaper,
  extensionOf,
  type FileRule,
  fileUrlAllowed,
  photoName,
  pickFile,
  pickWorkbook,
} from ".";
import { paperFileName } from "./names";

jest.mock("../device/pickers", () => ({ pickImage: jest.fn(), pickDocument: jest.fn() }));
// `remove` has to return a promise, because `forgetPicked` calls `.catch` on what it gets.
jest.mock("../device/copies", () => ({
  copies: { fetch: jest.fn(async () => "file:///copy"), remove: jest.fn(async () => undefined) },
}));
jest.mock("../device/images", () => ({
  toJpeg: jest.fn(async () => "file:///small.jpg"),
  toPng: jest.fn(async () => "file:///small.png"),
}));

const release: FileRule = {
  filesHost: "files.nelvo.example",
  apiHost: "api.nelvo.example",
  development: false,
};
/**
 * With no files host and no port of its own, this rule passes only the API host at the default
 * port 9000.
 */
const developer: FileRule = { filesHost: null, apiHost: "192.168.1.5", development: true };

// A port is compared as text, so 0443 is refused though 443 passes. The host runs up to the first
// slash, colon, question mark or hash, so one with an @ in it equals no allowed host.
test.each([
  ["https://files.nelvo.example/a.pdf?x=1", release, true],
  ["  HTTPS://Files.Nelvo.Example:443/a.pdf", release, true],
  ["https://files.nelvo.example:8443/a.pdf", release, false],
  ["https://files.nelvo.example:0443/a.pdf", release, false],
  ["http://files.nelvo.example/a.pdf", release, false],
  ["https://files.nelvo.example.evil.com/a.pdf", release, false],
  ["https://files.nelvo.example@evil.com/a.pdf", release, false],
  ["https://evil.com/files.nelvo.example/a.pdf", release, false],
  ["file:///data/data/ma.nelvo.syndics/x", release, false],
  ["https://api.nelvo.example:9000/a.pdf", release, false],
  ["https://files.nelvo.example/a.pdf", { ...release, filesHost: null }, false],
  ["http://192.168.1.5:9000/a.pdf", developer, true],
  ["http://192.168.1.5:8000/a.pdf", developer, false],
])("the address %s under %j: allowed is %s", (address, rule, allowed) => {
  expect(fileUrlAllowed(address, rule)).toBe(allowed);
});

// The rule throws before a name is held or the folder is asked, so `paperFolder` needs no mock.
test("a refused address is never fetched", async () => {
  const wait = { signal: new AbortController().signal, onArrival: () => undefined };
  await expect(downloadPaper("https://evil.com/a.pdf", "Reçu", release, "pdf", wait)).rejects.toMatchObject({
    name: "PaperError",
    code: "FILE_HOST_NOT_ALLOWED",
  });
});

// The cut comes before the extension is added: 80 houses of four bytes each stop at 240 bytes,
// which leaves 60, and 100 letters stop at 80 characters. White space is made plain before control
// characters go, so the line break between 12 and 34 leaves a space.
test.each([
  ["Relevé : lot A/12", undefined, "Relevé - lot A-12.pdf"],
  ["", "xlsx", "document.xlsx"],
  ["Facture.PDF", undefined, "Facture.PDF"],
  ["Lot \u2066A12\u2069", undefined, "Lot A12.pdf"],
  ["../../etc/passwd", undefined, "..-..-etc-passwd.pdf"],
  ["Facture\u202Efdp.exe\u0000\u200F \u061C12\n34", undefined, "Facturefdp.exe 12 34.pdf"],
  ["🏠".repeat(80), undefined, `${"🏠".repeat(60)}.pdf`],
  ["a".repeat(100), undefined, `${"a".repeat(80)}.pdf`],
])("the title %j with the extension %s names the file %s", (title, extension, name) => {
  expect(paperFileName(title, extension)).toBe(name);
});

test("types and moments name files too", () => {
  expect([extensionOf("IMAGE/JPEG"), extensionOf(null), extensionOf("text/plain")]).toEqual([
    "jpg",
    "pdf",
    "pdf",
  ]);
  expect(photoName("Photo", new Date(2025, 2, 5, 9, 7, 3))).toBe("Photo 2025-03-05 09.07.03.jpg");
});

test("a photo is made small enough for a bad line", async () => {
  const image: PickedImage = { uri: "file:///big.heic" };
  jest.mocked(pickImage).mockResolvedValue(image);
  await expect(pickFile("camera", "Photo 1.jpg")).resolves.toEqual({
    uri: "file:///small.jpg",
    name: "Photo 1.jpg",
    type: "image/jpeg",
    isPhoto: true,
  });
  expect(toJpeg).toHaveBeenLastCalledWith(image.uri, 2000, 0.8);
  // The whole list of calls is compared: the picked original goes, not the small copy. An earlier
  // photo test would add to the list unless mocks are cleared.
  expect(jest.mocked(copies.remove).mock.calls).toEqual([[image.uri]]);
});

// A missing type counts as not clear, so it goes the JPEG way and keeps its name.
test.each([
  ["image/png", "Photo 1.png"],
  ["image/jpeg", "Photo 1.jpg"],
  [undefined, "Photo 1.jpg"],
])("a logo of the type %s is sent as %s: a JPEG would blacken what is clear", async (mimeType, name) => {
  jest.mocked(pickImage).mockResolvedValue({ uri: "file:///logo", mimeType });
  await expect(pickFile("library", "Photo 1.jpg", true)).resolves.toMatchObject({ name });
});

test("a large logo with clear parts is made small enough for the server", async () => {
  const image = { uri: "file:///logo", mimeType: "image/png" };
  jest.mocked(pickImage).mockResolvedValue(image);
  await pickFile("library", "Photo 1.jpg", true);
  expect(toPng).toHaveBeenLastCalledWith(image.uri, 700);
});

// Unseen marks go before the ending is looked for, or the last one would hide `.xlsx`. A row
// without a type checks the name alone.
test.each([
  ["notes.csv", "text/csv", "notes.csv"],
  ["Lots 2025.XLSX", "application/octet-stream", "Lots 2025.XLSX"],
  [`${"a".repeat(100)}.xlsx`, undefined, `${"a".repeat(80)}.xlsx`],
  ["lots\u202Excod.xlsx\u200F", undefined, "lotsxcod.xlsx"],
  ["Liste", "text/plain", "Liste"],
  [undefined, undefined, "lots.xlsx"],
])("the file %j of type %j, picked as a workbook, keeps its name: %j", async (name, type, kept) => {
  jest.mocked(pickDocument).mockResolvedValue({ uri: "file:///x", name, type });
  await expect(pickWorkbook()).resolves.toMatchObject({ name: kept, ...(type && { type }) });
});

test("a picked document keeps its name and type, or gets the usual ones", async () => {
  jest.mocked(pickDocument).mockResolvedValue({ uri: "content://drive/x" });
  const file = { name: "document.pdf", type: "application/pdf", isPhoto: false };
  const picked = await pickFile("file", "Photo");
  expect(picked).toMatchObject(file);
  // `pickFile` may also give null or a denial as a string, on which `in` would throw.
  const isDistant = picked && typeof picked === "object" && "fetch" in picked;
  await expect(isDistant && picked.fetch()).resolves.toEqual({ ...file, uri: "file:///copy" });
  expect(copies.fetch).toHaveBeenCalledWith("content://drive/x");
  jest.mocked(pickImage).mockResolvedValue("cameraDenied");
  await expect(pickFile("camera", "Photo")).resolves.toBe("cameraDenied");
});
