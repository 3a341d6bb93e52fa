/*
 * Decides which stored files a member of the staff may open. SHELVES pairs a right with a function
 * that collects the files of the records readable under it, and fileInSight turns to these pairs
 * when the reader is neither an admin nor the file's maker. Files are collected afresh for each
 * request, so one comes into reach, or leaves it, together with the record that keeps it.
 */
import { isGranted, type PermissionRule, WHOLE_BOOKS } from "@/shell/permissions";
import { rightsOf } from "../accounts/rights";
import { filesOf, type StoredFile } from "../papers/files";
import { announcementsOf } from "../world/announcements";
import { assembliesOf } from "../world/assemblies";
import type { Assembly } from "../world/assembly";
import { contractsOf } from "../world/contracts";
import { documentsOf } from "../world/documents";
import { expensesOf } from "../world/expenses";
import { noticesOf } from "../world/notices";
import { payeeRefundsOf } from "../world/payeeRefunds";
import { repairsOf } from "../world/repairs";
import { withdrawalsOf } from "../world/smallCash";
import { mayReadPaper, SIGNED_SHEET } from "./assemblyPapers";
import { notFound } from "./refusal";
import { inSight, maySee, type Sight, visibleBatches, visibleTickets } from "./sight";

/** Where records keep their files, and the right that it takes to read those records. */
const SHELVES: readonly (readonly [rule: PermissionRule, files: (call: Sight) => (StoredFile | null)[]])[] = [
  [
    "expenses.see",
    (call) => [
      ...inSight(call, expensesOf(call.world)).flatMap(({ proofs }) => filesIn(proofs)),
      ...inSight(call, payeeRefundsOf(call.world)).map(({ creditNote }) => creditNote),
    ],
  ],
  [WHOLE_BOOKS, ({ world }) => withdrawalsOf(world).map(({ slip }) => slip)],
  ["payees.see", (call) => inSight(call, contractsOf(call.world)).flatMap(({ files }) => filesIn(files))],
  [
    "documents.see",
    (call) => inSight(call, documentsOf(call.world)).flatMap(({ versions }) => filesIn(versions)),
  ],
  ["repairs.see", (call) => inSight(call, repairsOf(call.world)).flatMap(({ files }) => filesIn(files))],
  [
    "charges.see",
    (call) => [
      ...filesIn(inSight(call, noticesOf(call.world))),
      ...visibleBatches(call).map(({ file }) => file),
    ],
  ],
  ["announcements.see", ({ world }) => announcementsOf(world).flatMap(({ prints }) => filesIn(prints))],
  [
    "assemblies.see",
    (call) => assembliesOf(call.world).flatMap((assembly) => filesOfAssembly(call, assembly)),
  ],
  ["self", (call) => visibleTickets(call).flatMap(({ messages }) => messages.flatMap(({ files }) => files))],
];

/**
 * The shelves above may use this const because their functions run only on a request, once the
 * module has loaded.
 */
const filesIn = (kept: readonly { file: StoredFile }[]) => kept.map(({ file }) => file);

/**
 * The right to see assemblies is enough for the minutes. Signed sheets need a right of their own,
 * proxies a line in sight, and each paper the consent of mayReadPaper.
 */
function filesOfAssembly(call: Sight, { minutes, sheets, lines, papers }: Assembly): StoredFile[] {
  const rights = rightsOf(call.session.account);
  const proxies = inSight(call, lines).flatMap((line) => line.proxies);
  const readable = papers.filter((paper) => mayReadPaper(call, paper));
  return filesIn([...minutes, ...(isGranted(rights, SIGNED_SHEET) ? sheets : []), ...proxies, ...readable]);
}

/** A file that the reader sent or had made. */
export const isOwnFile = ({ session }: Sight, file: StoredFile | undefined): boolean =>
  !!file?.madeBy && file.madeBy === session.account.staffId;

export const ownFiles = (call: Sight): StoredFile[] =>
  [...filesOf(call.world).values()].filter((file) => isOwnFile(call, file));

/** The file that a path names, for whoever may read a record that keeps it, without the pages of other buildings. */
export function fileInSight(call: Sight, id: string): StoredFile {
  const file = filesOf(call.world).get(id);
  const { account } = call.session;
  const rights = rightsOf(account);
  // The search compares by identity, so a record must keep the very object that filesOf holds.
  // Being a function, it runs only after the two cheaper tests have failed.
  const isKept = () =>
    SHELVES.some(([rule, files]) => isGranted(rights, rule) && files(call).includes(file ?? null));
  // A missing file and one out of reach get the same answer, so an id tells nothing about the
  // files of others.
  if (!file || !(account.isAdmin || isOwnFile(call, file) || isKept())) throw notFound();
  const { bytesFor } = file;
  // The spread makes a new object, so the stored file keeps its full bytes for other readers. Even
  // the file's maker gets the filtered pages when their buildings are limited.
  return bytesFor && account.buildings !== "all"
    ? { ...file, bytes: () => bytesFor((page) => maySee(call, page)) }
    : file;
}
