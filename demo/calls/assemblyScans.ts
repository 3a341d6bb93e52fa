/*
 * Adds scans to an assembly: its minutes and its signed attendance sheets. Both calls turn the
 * sent file_id into a scan through readScan, add it to the matching array and note the file's name
 * in the history. Proxy scans of a single unit use readScan as well.
 */
import { type Call, on } from "../server/calls";
import { read, required, storedFile } from "../server/fields";
import { remember } from "../server/history";
import type { Scan } from "../world/assembly";
import { newId, now } from "../world/world";
import { assemblyOf } from "./assemblyReads";

/** A file that was sent before, as an assembly keeps it. */
export function readScan(call: Call<string, "file_id">): Scan {
  const { world, session, body } = call;
  const { file_id: file } = read(body, { file_id: required(storedFile(call)) });
  // A scan added from a support account is kept without a name, so addedBy may be null and readers
  // have to allow for it.
  const { isSupport, name } = session.account;
  return { id: newId(world, "scan"), file, addedAt: now(world), addedBy: isSupport ? null : name };
}

on("POST", "/assemblies/{assembly_id}/minutes/", "assemblies.change", (call) => {
  const assembly = assemblyOf(call);
  const scan = readScan(call);
  assembly.minutes.push(scan);
  remember(call, { summary: scan.file.name });
});

on("POST", "/assemblies/{assembly_id}/attendance-sheets/", "assemblies.change", (call) => {
  const assembly = assemblyOf(call);
  const scan = readScan(call);
  assembly.sheets.push(scan);
  remember(call, { summary: scan.file.name });
});
