import type { DataExport } from "@/features/vendor/data/archives";
import { fileAddress } from "../papers/files";
import { zip } from "../papers/zip";
import { on } from "../server/calls";
import { type Job, readJob, startJob } from "../server/jobs";
import { itemIn } from "../server/lists";
import { forbidden, notFound, Refusal } from "../server/refusal";
import { adminOnly } from "../server/staffAccess";
import { addDays, type IsoInstant } from "../world/days";
import { expensesOf } from "../world/expenses";
import { decimal } from "../world/money";
import { atOffice, moneyBook } from "../world/moneyIn";
import { notificationsOf } from "../world/notifications";
import { ownersOf, unitsOf } from "../world/units";
import { newId, now, part, type World } from "../world/world";

interface Archive {
  id: string;
  askedAt: IsoInstant;
  /** Nobody of the residence where the vendor asked. */
  askedBy: string | null;
  /** The work on it; absent for one of the past, whose file is gone. */
  job: Job | null;
  expiresAt: IsoInstant | null;
}

const DAYS_TO_FETCH = 7;

const archivesOf = part("archives", ({ recipe, madeOn }): Archive[] =>
  recipe.started
    ? [
        {
          id: "archive-1",
          askedAt: atOffice(addDays(madeOn, -40), 3),
          askedBy: null,
          job: null,
          expiresAt: atOffice(addDays(madeOn, DAYS_TO_FETCH - 40), 3),
        },
      ]
    : [],
);

const csv = (rows: readonly (readonly string[])[]) =>
  rows.map((row) => row.map((cell) => `"${cell.replace(/"/g, '""')}"`).join(";")).join("\r\n");

const allData = (world: World) =>
  zip({
    "lots.csv": csv(unitsOf(world).map(({ reference, ledger }) => [reference, decimal(ledger.balance)])),
    "coproprietaires.csv": csv(ownersOf(world).map(({ name, phone }) => [name, phone ?? ""])),
    "paiements.csv": csv(
      moneyBook(world).all.map(({ receivedOn, unit, amount, status }) => [
        receivedOn,
        unit?.reference ?? "",
        decimal(amount),
        status,
      ]),
    ),
    "depenses.csv": csv(
      expensesOf(world).map(({ paidOn, description, amount }) => [paidOn, description, decimal(amount)]),
    ),
  });

const isMaking = ({ job }: Archive) => job?.status === "QUEUED" || job?.status === "RUNNING";

/** Each look finds the work one step further; the look that finds it done tells the staff. */
function lookAt(world: World, archive: Archive): void {
  if (!archive.job || !isMaking(archive)) return;
  readJob(world, archive.job.id);
  if (isMaking(archive)) return;
  const at = now(world);
  archive.expiresAt = new Date(Date.parse(at) + DAYS_TO_FETCH * 86_400_000).toISOString();
  notificationsOf(world).unshift({
    id: newId(world, "notification"),
    severity: "INFO",
    title: { fr: "L’archive des données est prête", ar: "أرشيف البيانات جاهز" },
    body: { fr: "", ar: "" },
    createdAt: at,
    readAt: null,
    link: "/subscription/data-archive",
  });
}

function statusOf(world: World, { job, expiresAt }: Archive): DataExport["status"] {
  if (job?.status === "QUEUED" || job?.status === "RUNNING") return job.status;
  return job && expiresAt && expiresAt > now(world) ? "READY" : "EXPIRED";
}

on("GET", "/data-exports/", "self", ({ world }) => ({
  results: archivesOf(world).map((archive) => {
    lookAt(world, archive);
    const { id, askedAt, askedBy, job, expiresAt } = archive;
    return {
      id,
      status: statusOf(world, archive),
      created_at: askedAt,
      requested_by: { kind: askedBy === null ? "NELVO" : "STAFF", name: askedBy ?? "Nelvo" },
      size_bytes: job?.file?.bytes().length ?? null,
      expires_at: expiresAt,
    };
  }),
}));

on("POST", "/data-exports/", "self", (call) => {
  adminOnly(call);
  const { world, session } = call;
  const archives = archivesOf(world);
  if (archives.some(isMaking)) {
    throw new Refusal(409, "DATA_EXPORT_RUNNING", {
      fr: "Une archive est déjà en préparation.",
      ar: "هناك أرشيف قيد الإعداد.",
    });
  }
  const bytes = allData(world);
  archives.unshift({
    id: newId(world, "archive"),
    askedAt: now(world),
    askedBy: session.account.name,
    job: startJob(world, () => ({
      name: `archive-${now(world).slice(0, 10)}.zip`,
      type: "application/zip",
      bytes: () => bytes,
    })),
    expiresAt: null,
  });
});

on("GET", "/data-exports/{export_id}/download/", "self", (call) => {
  const { world, path, hostName } = call;
  if (!call.session.account.isAdmin) throw forbidden();
  const archive = itemIn(archivesOf(world), path.export_id);
  if (statusOf(world, archive) !== "READY" || !archive.job?.file) throw notFound();
  return fileAddress(archive.job.file, hostName);
});
