/*
 * Lets the staff ask for an archive of all data, follow its making and download it. Each archive
 * holds a job, and it is the looking that moves the job on: both the list and the download take a
 * look before they answer. The look that sees the work end also sends the notice to whoever asked.
 * One archive is made at a time.
 */
import { wholeArchive } from "../papers/archive";
import { fileAddress } from "../papers/files";
import { on } from "../server/calls";
import { remember } from "../server/history";
import { type Job, readJob, startJob } from "../server/jobs";
import { itemIn } from "../server/lists";
import { forbidden, notFound, Refusal } from "../server/refusal";
import { adminOnly } from "../server/staffAccess";
import { addDays, type IsoInstant } from "../world/days";
import { atOffice } from "../world/moneyIn";
import { notify } from "../world/notifications";
import { newId, now, part, type World } from "../world/world";

interface Archive {
  id: string;
  askedAt: IsoInstant;
  /** Nobody of the residence where the vendor asked. */
  askedBy: string | null;
  /** The staff's id, for the notice that it is ready. */
  askedById?: string;
  /** The work on it, or until when one of the past was kept. */
  job: Job | { status: "EXPIRED"; keptUntil: IsoInstant; file: null };
}

/**
 * A residence that has already started gets one archive of the past, asked for 40 days before its
 * data was made and kept until 33 days before, which is seven days. It has expired, so it has no
 * file.
 */
const archivesOf = part("archives", ({ recipe, madeOn }): Archive[] =>
  recipe.started
    ? [
        {
          id: "archive-1",
          askedAt: atOffice(addDays(madeOn, -40), 3),
          askedBy: null,
          job: { status: "EXPIRED", keptUntil: atOffice(addDays(madeOn, -33), 3), file: null },
        },
      ]
    : [],
);

const isMaking = ({ job }: Archive) => job.status === "QUEUED" || job.status === "RUNNING";

/** Each look finds the work one step further; the look that finds it done tells the staff. */
function lookAt(world: World, archive: Archive): void {
  // Taken before the job is read, because reading it changes the job held by the archive.
  // Comparing both moments lets the notice go out once, at the change, and not on later looks.
  const wasMaking = isMaking(archive);
  // An expired archive of the past has no job behind it, and so no id to read.
  if ("id" in archive.job) readJob(world, archive.job.id);
  if (!wasMaking || isMaking(archive)) return;
  notify(world, {
    severity: "INFO",
    title: { fr: "L’archive des données est prête", ar: "أرشيف البيانات جاهز" },
    body: { fr: "", ar: "" },
    link: "/subscription/data-archive",
    rule: "self",
    to: archive.askedById,
  });
}

on("GET", "/data-exports/", "self", ({ world }) => ({
  results: archivesOf(world).map((archive) => {
    // Has to come before the fields are read, or the answer would tell the status from before this
    // look.
    lookAt(world, archive);
    const { id, askedAt, askedBy, job } = archive;
    return {
      id,
      status: job.status === "SUCCEEDED" ? "READY" : job.status,
      created_at: askedAt,
      requested_by: { kind: askedBy === null ? "NELVO" : "STAFF", name: askedBy ?? "Nelvo" },
      size_bytes: job.file?.bytes().length ?? null,
      expires_at: job.keptUntil,
    };
  }),
}));

on("POST", "/data-exports/", "self", (call) => {
  adminOnly(call);
  const { world, session, language } = call;
  const archives = archivesOf(world);
  // Goes by the status that the last look left, without moving any work on.
  if (archives.some(isMaking)) {
    throw new Refusal(409, "DATA_EXPORT_RUNNING", {
      fr: "Une archive est déjà en préparation.",
      ar: "هناك أرشيف قيد الإعداد.",
    });
  }
  // Built at once and not when the job runs, so the archive holds the data as it was when asked
  // for, whatever changes before the download.
  const bytes = wholeArchive(world, language);
  const id = newId(world, "archive");
  remember(call, { id });
  archives.unshift({
    id,
    askedAt: now(world),
    askedBy: session.account.name,
    askedById: session.account.staffId,
    job: startJob(call, () => ({
      name: `archive-${now(world).slice(0, 10)}.zip`,
      type: "application/zip",
      // Hands over the bytes made above; nothing is built again on later calls.
      bytes: () => bytes,
    })),
  });
});

on("GET", "/data-exports/{export_id}/download/", "self", (call) => {
  const { world, path, hostName } = call;
  if (!call.session.account.isAdmin) throw forbidden();
  const archive = itemIn(archivesOf(world), path.export_id);
  lookAt(world, archive);
  // There is no file while the work is going on or once the archive has expired, and both are
  // answered as not found.
  if (!archive.job.file) throw notFound();
  return fileAddress(archive.job.file, hostName);
});
