import { formatMoney, type Language } from "@/core/format";
import type { ActivityEntry } from "@/features/residence/data/activity";
import { fileAddress } from "../papers/files";
import { type Call, on } from "../server/calls";
import { exportList } from "../server/exports";
import { Query } from "../server/input";
import { readJob } from "../server/jobs";
import { cursorPaged, itemIn } from "../server/lists";
import { recordsInSight } from "../server/recordsInSight";
import { activityOf } from "../world/activity";
import { addDays, dayAt } from "../world/days";
import type { Activity, Told } from "../world/history";
import { decimal } from "../world/money";
import { nameOfRecord } from "../world/recordNames";
import { staffOf } from "../world/staff";
import type { Words } from "../world/words";
import { today, type World } from "../world/world";

const MONEY = { category: "FINANCIAL" } as const;
const DATA = { category: "DATA" } as const;

const KINDS: Record<string, Words & { category: string }> = {
  payments: { ...MONEY, fr: "Paiement", ar: "أداء" },
  expenses: { ...MONEY, fr: "Dépense", ar: "مصروف" },
  "cash-deposits": { ...MONEY, fr: "Dépôt à la banque", ar: "إيداع بنكي" },
  "payee-refunds": { ...MONEY, fr: "Remboursement reçu", ar: "مبلغ مسترد" },
  units: { ...DATA, fr: "Lot", ar: "وحدة" },
  owners: { ...DATA, fr: "Copropriétaire", ar: "مالك" },
  assemblies: { ...DATA, fr: "Assemblée", ar: "جمع عام" },
  contracts: { ...DATA, fr: "Contrat", ar: "عقد" },
  documents: { ...DATA, fr: "Document", ar: "وثيقة" },
  repairs: { ...DATA, fr: "Problème", ar: "مشكل" },
  team: { category: "ACCESS_CONTROL", fr: "Membre de l’équipe", ar: "عضو الفريق" },
  buildings: { ...DATA, fr: "Immeuble", ar: "عمارة" },
  "unit-types": { ...DATA, fr: "Type de lot", ar: "نوع الوحدة" },
  payees: { ...DATA, fr: "Fournisseur", ar: "مزود" },
  workers: { ...DATA, fr: "Employé", ar: "عامل" },
  equipment: { ...DATA, fr: "Équipement", ar: "تجهيز" },
  collections: { ...MONEY, fr: "Collecte", ar: "عملية جمع" },
  residence: { category: "CONFIGURATION", fr: "Résidence", ar: "الإقامة" },
  settings: { category: "CONFIGURATION", fr: "Réglage", ar: "إعداد" },
  subscription: { category: "CONFIGURATION", fr: "Abonnement Nelvo", ar: "الاشتراك في نلفو" },
  reminder: { category: "CONFIGURATION", fr: "Relances", ar: "التذكيرات" },
  "unit-imports": { ...DATA, fr: "Import de lots", ar: "استيراد وحدات" },
  "data-exports": { category: "EXPORT", fr: "Archive des données", ar: "أرشيف المعطيات" },
};

const OTHER = { ...DATA, fr: "Autre", ar: "آخر" };

const kindOf = ({ record }: Activity) => record.split(" ")[0] ?? "";
const about = (activity: Activity) => KINDS[kindOf(activity)] ?? OTHER;
const codeOf = ({ label }: Activity) => label.fr;

/** Staff read what was done in their own buildings. */
function activityIn(call: Call): Activity[] {
  const isSeen = recordsInSight(call);
  return activityOf(call.world).filter(({ record }) => isSeen(record));
}

/** The activity that a query asks for; without a day, that of the last 30. */
function asked(call: Call, query: Query): Activity[] {
  const { world } = call;
  const [after, before] = [query.text("occurred_after"), query.text("occurred_before")];
  const from = after || (before ? "" : addDays(today(world), -30));
  const staff = staffOf(world).find(({ id }) => id === query.text("actor"));
  const fits = (name: string, value: string) => !query.text(name) || query.text(name) === value;
  return activityIn(call).filter((each) => {
    const day = dayAt(Date.parse(each.at));
    return (
      day >= from &&
      (!before || day <= before) &&
      fits("actor_type", each.inSupportSession ? "SUPPORT" : "SYNDIC_STAFF") &&
      (!query.text("actor") || each.actor === staff?.name) &&
      fits("category", about(each).category) &&
      fits("action", codeOf(each)) &&
      fits("target_type", kindOf(each))
    );
  });
}

function changesIn(language: Language, { changes }: Activity) {
  const told = (value: Told) =>
    typeof value === "number"
      ? formatMoney(decimal(value), language)
      : typeof value === "object"
        ? (value?.[language] ?? null)
        : value;
  return changes.map((change) => ({
    label: change.label[language],
    ...("changed" in change
      ? { changed: change.changed }
      : { before: told(change.before), after: told(change.after) }),
  }));
}

export const entryIn =
  (world: World, language: Language) =>
  (activity: Activity): ActivityEntry => {
    const { id, at, label, summary, actor, record, inSupportSession } = activity;
    return {
      id,
      category: about(activity).category,
      action_label: label[language],
      summary,
      occurred_at: at,
      actor: { label: actor },
      support_session: inSupportSession ? { staff_first_name: actor.split(" ")[0] ?? "" } : null,
      target: {
        type_label: about(activity)[language],
        label: nameOfRecord(world, record, language),
      },
      changes: changesIn(language, activity),
    };
  };

on("GET", "/activity/", "activity.see", (call) =>
  cursorPaged(call.query, asked(call, call.query), entryIn(call.world, call.language)),
);

on("GET", "/activity/actions/", "activity.see", (call) => {
  const actions = new Map(activityIn(call).map((each) => [codeOf(each), each]));
  return {
    results: [...actions].map(([code, each]) => ({
      code,
      label: each.label[call.language],
      category: about(each).category,
    })),
  };
});

on("GET", "/activity/target-types/", "activity.see", ({ language }) => ({
  results: Object.entries(KINDS).map(([type, words]) => ({ type, label: words[language] })),
}));

const ASKED = [
  "occurred_after",
  "occurred_before",
  "actor_type",
  "actor",
  "category",
  "action",
  "target_type",
  "format",
  "lang",
];

on("POST", "/activity/export/", "activity.see", (call) => {
  const { world, body } = call;
  const query = new Query(new URLSearchParams(ASKED.map((name) => [name, body.text(name)])));
  return exportList(
    { world, query },
    {
      name: "journal",
      head: {
        fr: ["Date", "Action", "Par", "Élément", "Changements"],
        ar: ["التاريخ", "العملية", "بواسطة", "العنصر", "التغييرات"],
      },
      rows: (language) =>
        asked(call, query).map((activity) => [
          dayAt(Date.parse(activity.at)),
          activity.label[language],
          activity.actor,
          nameOfRecord(world, activity.record, language),
          body.flag("include_changes")
            ? changesIn(language, activity)
                .map((change) =>
                  "after" in change ? `${change.label} : ${change.after ?? "—"}` : change.label,
                )
                .join(", ")
            : "",
        ]),
    },
  );
});

on("GET", "/activity/exports/{job_id}/", "activity.see", ({ world, path, hostName }) => {
  const { status, file } = readJob(world, path.job_id);
  return { status, file: file && fileAddress(file, hostName), error_code: null };
});

on("GET", "/activity/{entry_id}/", "activity.see", (call) =>
  entryIn(call.world, call.language)(itemIn(activityIn(call), call.path.entry_id)),
);
