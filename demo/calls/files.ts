/*
 * Takes in uploaded files, plays out their scan, and answers for downloads and jobs. An upload is
 * stored first and judged by its purpose, type and size; the verdict is kept in a map beside the
 * files. Reading the status moves the scan forward, and the download looks at the same map, so a
 * file has to be polled until it is ready.
 */
import { fileAddress, filesOf, storeFile, XLSX } from "../papers/files";
import { type Call, on } from "../server/calls";
import { read, required, text, upload } from "../server/fields";
import { fileInSight, isOwnFile } from "../server/filesInSight";
import type { Upload } from "../server/input";
import { expireJobs, readOwnJob } from "../server/jobs";
import { notFound, Refusal } from "../server/refusal";
import { part } from "../world/world";

const MB = 1024 * 1024;
const PAPERS = ["application/pdf", "image/jpeg", "image/png"];
/** The library also keeps office files, and larger ones. */
const LIBRARY = [...PAPERS, XLSX, "application/vnd.openxmlformats-officedocument.wordprocessingml.document"];

/** What may be sent for a purpose, and how much of it. */
function isAccepted(purpose: string, { name, type, bytes }: Upload): boolean {
  // A name ending in .xlsx is enough here, whatever type was sent. The limits include their last
  // byte: exactly 10 MB passes.
  if (purpose === "UNIT_IMPORT") return (type === XLSX || /\.xlsx$/i.test(name)) && bytes.length <= 10 * MB;
  if (purpose === "RESIDENCE_PAPER") return LIBRARY.includes(type) && bytes.length <= 20 * MB;
  return PAPERS.includes(type) && bytes.length <= 10 * MB;
}

/** Files are scanned before anybody may use them: reads left until the scan is done, or a refusal. */
const scansOf = part("scans", () => new Map<string, number | "refused">());

/**
 * The answer uses the count from before this read. An accepted upload starts at 1, so the first
 * call says PENDING_SCAN and leaves 0, and the next says READY. A refusal never counts down.
 */
function scanned(call: Call, fileId: string) {
  const scans = scansOf(call.world);
  const left = scans.get(fileId);
  if (left === undefined || !isOwnFile(call, filesOf(call.world).get(fileId))) throw notFound();
  if (typeof left === "number" && left > 0) scans.set(fileId, left - 1);
  return { id: fileId, status: left === "refused" ? "REFUSED" : left > 0 ? "PENDING_SCAN" : "READY" };
}

on("POST", "/files/", "self", (call) => {
  const { world, body, session } = call;
  const { file: sent, purpose } = read(body, { file: required(upload), purpose: required(text(40)) });
  const { name, type, bytes } = sent;
  const file = storeFile(world, { name, type, bytes: () => bytes }, session.account.staffId);
  // A file that is not accepted is still stored; the caller learns of it from the REFUSED status,
  // not from an error.
  scansOf(world).set(file.id, isAccepted(purpose, sent) ? 1 : "refused");
  return scanned(call, file.id);
});

on("GET", "/files/{file_id}/", "self", (call) => scanned(call, call.path.file_id));

on("GET", "/files/{file_id}/download/", "self", (call) => {
  expireJobs(call.world);
  const file = fileInSight(call, call.path.file_id);
  const scan = scansOf(call.world).get(file.id);
  // Stops both a pending count and a refusal. A count of 0 passes, and so does a file with no
  // entry, such as one made by the server and never uploaded.
  if (scan) {
    throw new Refusal(409, "FILE_NOT_READY", {
      fr: "Ce fichier n’est pas encore vérifié.",
      ar: "لم يُفحص هذا الملف بعد.",
    });
  }
  return fileAddress(file, call.hostName);
});

on("GET", "/jobs/{job_id}/", "self", (call) => {
  // A running job is shown as half done, rounded up: 5 items give 3 of 5. There is no progress
  // without a total or in any other status.
  const { status, file, total, outcome } = readOwnJob(call, call.path.job_id);
  return {
    status,
    progress: total && status === "RUNNING" ? { current: Math.ceil(total / 2), total } : null,
    result: file && { file_id: file.id, ...outcome },
  };
});
