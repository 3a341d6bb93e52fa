/*
 * Changes what an assembly keeps for each convened unit: the delivery of its invitation, its
 * attendance and its proxy scans, and which units are convened at all. Lines are looked up through
 * linesIn, so a call reaches just those in its sight. The calls for several lines read and check
 * the body first, then change the lines one by one and count those where something was new. Each
 * change is passed to the history by tell, and a last call makes the delivery list as a stored
 * file.
 */
import type { DeliveryBody } from "@/features/meetings/data/delivery";
import { deliveryList } from "../papers/assemblies";
import { fileAddress, storeFile } from "../papers/files";
import { type Call, on } from "../server/calls";
import { choice, oneOf, pastDay, read, required, someOf, text } from "../server/fields";
import { remember } from "../server/history";
import { itemIn } from "../server/lists";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { visibleUnits } from "../server/sight";
import { type AssemblyLine, newLine } from "../world/assembly";
import type { Words } from "../world/words";
import { newId, today } from "../world/world";
import { assemblyOf, linesIn } from "./assemblyReads";
import { readScan } from "./assemblyScans";

const MOST_LINES = 500;
const TOO_MANY: Words = { fr: "500 lots au plus à la fois.", ar: "500 وحدة على الأكثر في المرة." };

/**
 * The label key is left out altogether when no label is given, instead of being passed as
 * undefined.
 */
const tell = (call: Call, lines: readonly AssemblyLine[], label?: Words) =>
  remember(call, { units: lines.map(({ unit }) => unit), ...(label && { label }) });

type Given = NonNullable<AssemblyLine["given"]>;
/**
 * An undefined note means that none was sent, which differs from an empty one: deliver keeps the
 * old note in the first case and clears it in the second.
 */
type Delivery = Omit<Given, "note"> & { note?: string };

/** Absent where the body takes the delivery back. A note that isn't sent stays. */
function readDelivery({ body, world }: Call<string, keyof DeliveryBody>): Delivery | null {
  // Has to come before the read below, where given_how is required and must be one of four codes,
  // so a null could not pass as a wish to take the delivery back.
  if (body.raw("given_how") === null) {
    // They go with it.
    body.ignore("given_on", "given_note");
    return null;
  }
  const sent = read(body, {
    given_how: required(choice(["BY_HAND", "POST", "REGISTERED_LETTER", "OTHER"])),
    given_on: required(pastDay(today(world))),
    given_note: text(200),
  });
  return {
    how: sent.given_how,
    on: sent.given_on,
    note: body.has("given_note") ? sent.given_note : undefined,
  };
}

/** Whether anything is new about it. */
function deliver(line: AssemblyLine, sent: Delivery | null): boolean {
  // The sent note wins even when it is empty, since ?? only passes over null and undefined. With a
  // stored note "at the desk", a body without a note keeps it and a body with an empty one clears
  // it. A delivery taken back makes the whole value null, note included.
  const given = sent && { ...sent, note: sent.note ?? line.given?.note ?? "" };
  // The comparison is made on the text form, which depends on the order of the keys. Both sides
  // are built as how, on, note; a delivery stored in another order would look new even with equal
  // values.
  const isNew = JSON.stringify(line.given) !== JSON.stringify(given);
  line.given = given;
  return isNew;
}

/**
 * Compares before it assigns, and counts a change of representative as new even when the
 * attendance stays REPRESENTED.
 */
function attend(line: AssemblyLine, attendance: AssemblyLine["attendance"], by: string | null): boolean {
  const isNew = line.attendance !== attendance || line.representedBy !== by;
  Object.assign(line, { attendance, representedBy: by });
  return isNew;
}

/** Some of an assembly's lines, as many as one call may name. */
function readLines(call: Call<"{assembly_id}", "line_ids">): AssemblyLine[] {
  const { line_ids: lines } = read(call.body, { line_ids: someOf(linesIn(call)) });
  // One to 500 lines give false and pass. An empty choice gets the usual message for a required
  // field, 501 the one about the limit.
  check({ line_ids: lines.length > MOST_LINES ? TOO_MANY : !lines.length && REQUIRED });
  return lines;
}

const DELIVERED: Words = { fr: "Remise notée", ar: "سُجل التسليم" };

on("POST", "/assemblies/{assembly_id}/units/delivery/", "assemblies.change", (call) => {
  // Both reads are done before the first line is touched, so a body that is refused leaves all
  // lines as they were.
  const [lines, sent] = [readLines(call), readDelivery(call)];
  // The filter also does the work: deliver stores the delivery and returns whether it was new. If
  // 10 lines are named and 4 already had this very delivery, updated is 6 and the history names 6
  // units.
  const changed = lines.filter((line) => deliver(line, sent));
  tell(call, changed);
  return { updated: changed.length };
});

on("POST", "/assemblies/{assembly_id}/units/attendance/", "assemblies.change", (call) => {
  const lines = readLines(call);
  // REPRESENTED isn't offered for several lines at once, because it needs a name for each; the
  // null below also clears a representative noted earlier.
  const { attendance } = read(call.body, { attendance: required(choice(["PRESENT", "ABSENT"])) });
  const changed = lines.filter((line) => attend(line, attendance, null));
  tell(call, changed);
  return { updated: changed.length };
});

on("PATCH", "/assemblies/{assembly_id}/units/{line_id}/", "assemblies.change", (call) => {
  const { body, path } = call;
  const line = itemIn(linesIn(call), path.line_id);
  if (body.has("given_how")) {
    deliver(line, readDelivery(call));
    // The label is chosen after deliver has run, so line.given already holds the new state: null
    // means the delivery was just taken back.
    tell(call, [line], line.given ? DELIVERED : { fr: "Remise effacée", ar: "مُحي التسليم" });
  }
  if (!body.has("attendance")) return;
  const { attendance, represented_by: by } = read(body, {
    attendance: required(choice(["PRESENT", "REPRESENTED", "ABSENT"])),
    represented_by: text(200),
  });
  // The name is demanded only with REPRESENTED. With PRESENT or ABSENT a sent name is dropped
  // below, so a line keeps a representative only while it is represented.
  check({ represented_by: attendance === "REPRESENTED" && !by && REQUIRED });
  attend(line, attendance, attendance === "REPRESENTED" ? by : null);
  tell(call, [line]);
});

on("POST", "/assemblies/{assembly_id}/units/", "assemblies.change", (call) => {
  const { lines } = assemblyOf(call);
  const { unit_id: unit } = read(call.body, { unit_id: required(oneOf(visibleUnits(call))) });
  // Searches all lines of the assembly, so that a unit can't be convened twice.
  if (lines.some((line) => line.unit === unit)) {
    throw new Refusal(409, "ASSEMBLY_UNIT_EXISTS", {
      fr: "Ce lot est déjà dans l’assemblée.",
      ar: "هذه الوحدة موجودة في الجمع.",
    });
  }
  const line = newLine(newId(call.world, "line"), unit);
  lines.push(line);
  tell(call, [line]);
});

on("DELETE", "/assemblies/{assembly_id}/units/{line_id}/", "assemblies.change", (call) => {
  const { lines } = assemblyOf(call);
  const line = itemIn(linesIn(call), call.path.line_id);
  if (line.given || line.attendance !== "ABSENT" || line.proxies.length) {
    throw new Refusal(409, "ASSEMBLY_LINE_IN_USE", {
      fr: "Ce lot a déjà une remise ou une présence : il reste dans l’assemblée.",
      ar: "لهذه الوحدة تسليم أو حضور: تبقى في الجمع.",
    });
  }
  // The line was found in linesIn, but the removal has to be made in the assembly's own array,
  // where its index may differ.
  lines.splice(lines.indexOf(line), 1);
  tell(call, [line]);
});

on("POST", "/assemblies/{assembly_id}/units/{line_id}/proxy-scans/", "assemblies.change", (call) => {
  const line = itemIn(linesIn(call), call.path.line_id);
  line.proxies.push(readScan(call));
  tell(call, [line]);
});

on("POST", "/assemblies/{assembly_id}/delivery-list/", "assemblies.see", (call) => {
  const { world, body, hostName } = call;
  // A shallow copy with its own lines: the printed list holds just the units in this call's sight,
  // and the assembly in the world keeps them all.
  const assembly = { ...assemblyOf(call), lines: linesIn(call) };
  return fileAddress(storeFile(world, deliveryList(world, assembly, body.language("language"))), hostName);
});
