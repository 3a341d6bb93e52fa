/*
 * Serves the log of what was done: as a list, as single entries, as choices for the filters and as
 * an exported table. Everything starts from the entries whose record the caller may see. The list
 * and the export then share the same filtering, and the export rebuilds a query from its body for
 * that purpose. Dates, amounts and labels are put into the caller's language only when an entry is
 * turned into an answer.
 */
import { formatDate, formatMoney, type Language } from "@/core/format";
import type { ActivityEntry } from "@/features/residence/data/activity";
import { logOf } from "../log/book";
import { ABOUT_KINDS, type KindName } from "../log/records";
import { fileAddress } from "../papers/files";
import { type Call, on } from "../server/calls";
import { exportList } from "../server/exports";
import { Query } from "../server/input";
import { readOwnJob } from "../server/jobs";
import { cursorPaged, found, itemIn } from "../server/lists";
import { recordsInSight } from "../server/recordsInSight";
import { addDays, dayAt, isDay } from "../world/days";
import type { Activity, Told } from "../world/history";
import { decimal } from "../world/money";
import { staffOf } from "../world/staff";
import { COLON, COMMA, type Words } from "../world/words";
import { today } from "../world/world";

/**
 * A record is written as its kind, a space and the rest, so the part before the first space is the
 * kind.
 */
const kindOf = ({ record }: Activity) => record.split(" ")[0] ?? "";
/**
 * The French wording doubles as the code of an action. The filter and the list of actions both use
 * it, so they have to go on agreeing.
 */
const codeOf = ({ action }: Activity) => action.fr;

/**
 * Checks own keys only, so that an inherited name such as "toString" does not pass for a kind.
 */
const isKind = (kind: string): kind is KindName => Object.hasOwn(ABOUT_KINDS, kind);

/** Staff read what was done in their own buildings. */
function activityIn(call: Call): Activity[] {
  const isSeen = recordsInSight(call);
  return logOf(call.world).filter(({ record }) => isSeen(record));
}

/** The activity that a query asks for; without a day, that of the last 30. */
function asked(call: Call, query: Query): Activity[] {
  const { world } = call;
  const [after, before] = [query.text("occurred_after"), query.text("occurred_before")];
  // With only an end day the start is an empty string, which sorts before every day and so sets no
  // limit. With neither, on 2026-03-31 the start is 2026-03-01.
  const from = after || (before ? "" : addDays(today(world), -30));
  const within = activityIn(call).filter(({ at }) => {
    const day = dayAt(Date.parse(at));
    // Days compare as text, and both ends are included.
    return day >= from && (!before || day <= before);
  });
  // The log knows its people by name alone.
  const staff = staffOf(world).find(({ id }) => id === query.text("actor"));
  return found(query, within, {
    filters: {
      actor_type: ({ inSupportSession }) => (inSupportSession ? "SUPPORT" : "SYNDIC_STAFF"),
      // The query holds a staff id and the entry a name, so the id is given back just for entries
      // under the name of the person asked for.
      actor: ({ actor }) => (actor === staff?.name ? staff.id : null),
      category: ({ category }) => category,
      action: codeOf,
      target_type: kindOf,
    },
  });
}

/**
 * The type of a value decides how it reads: a number is an amount of money, an object holds words
 * by language, and a string is a date if it looks like one. Null also counts as an object in
 * JavaScript, and comes out as null through the optional access.
 */
function told(language: Language, value: Told): string | null {
  if (typeof value === "number") return formatMoney(decimal(value), language);
  if (typeof value === "object") return value?.[language] ?? null;
  return isDay(value) ? formatDate(value, language) : value;
}

/**
 * A change comes in one of two shapes: one that merely says that something changed, and one that
 * has the values before and after. The answer keeps them apart, and the export tells them apart by
 * the presence of "after".
 */
const changesIn = (language: Language, { changes }: Activity) =>
  changes.map((change) => ({
    label: change.label[language],
    ...("changed" in change
      ? { changed: change.changed }
      : { before: told(language, change.before), after: told(language, change.after) }),
  }));

/**
 * Goes before the number of a record that has no name. "payment payment-12" loses everything up to
 * its first digit after the kind and becomes "n° 12"; if nothing is left, no prefix is added.
 */
const NUMBER: Words = { fr: "n° ", ar: "رقم " };

/** There is only one of some records, such as the pot. */
const nameIn = (language: Language, { name, record }: Activity) =>
  told(language, name) ?? record.replace(/^\S+ \D*/, "").replace(/^(?=.)/, NUMBER[language]);

/**
 * Takes the language first, so that the result can be handed to the paging as the function for one
 * entry. The target is null when the kind of the record is not among the known ones, since there
 * would be no label for it.
 */
export const entryIn =
  (language: Language) =>
  (activity: Activity): ActivityEntry => {
    const { id, at, category, label, summary, actor, inSupportSession } = activity;
    const kind = kindOf(activity);
    return {
      id,
      category,
      action_label: label[language],
      summary,
      occurred_at: at,
      actor: { label: actor },
      support_session: inSupportSession ? { staff_first_name: actor.split(" ")[0] ?? "" } : null,
      target: isKind(kind)
        ? { type_label: ABOUT_KINDS[kind][language], label: nameIn(language, activity) }
        : null,
      changes: changesIn(language, activity),
    };
  };

on("GET", "/activity/", "activity.see", (call) =>
  cursorPaged(call.query, asked(call, call.query), entryIn(call.language)),
);

on("GET", "/activity/actions/", "activity.see", (call) => {
  // Leaves one entry for each code. When a code comes up again, the later entry replaces the value
  // but the code keeps its first place in the order.
  const actions = new Map(activityIn(call).map((each) => [codeOf(each), each]));
  return {
    results: [...actions].map(([code, each]) => ({
      code,
      label: each.action[call.language],
      category: each.category,
    })),
  };
});

on("GET", "/activity/target-types/", "activity.see", ({ language }) => ({
  results: Object.entries(ABOUT_KINDS).map(([type, words]) => ({ type, label: words[language] })),
}));

/**
 * The names that the export copies from its body into a query. A filter added to the list has to
 * be added here too, or the export would ignore it.
 */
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
] as const;

on("POST", "/activity/export/", "activity.see", (call) => {
  const { body } = call;
  // The list reads its filters from the address, the export from the body. Rebuilding a query lets
  // both use the same filtering, including the default of 30 days.
  const query = new Query(new URLSearchParams(ASKED.map((name) => [name, body.text(name)])));
  const withChanges = body.flag("include_changes");
  return exportList(
    { ...call, query },
    {
      title: { fr: "Journal", ar: "السجل" },
      rows: asked(call, query),
      columns: [
        { fr: "Date", ar: "التاريخ", of: ({ at }) => dayAt(Date.parse(at)) },
        { fr: "Action", ar: "العملية", of: ({ label }, language) => label[language] },
        { fr: "Par", ar: "صاحب العملية", of: ({ actor }) => actor },
        { fr: "Élément", ar: "العنصر", of: (activity, language) => nameIn(language, activity) },
        {
          fr: "Changements",
          ar: "التغييرات",
          // The column is there even when changes were not asked for; its cells are then empty. A
          // value that was removed shows as a dash.
          of: (activity, language) =>
            (withChanges ? changesIn(language, activity) : [])
              .map((change) =>
                "after" in change ? `${change.label}${COLON[language]}${change.after ?? "—"}` : change.label,
              )
              .join(COMMA[language]),
        },
      ],
    },
  );
});

on("GET", "/activity/exports/{job_id}/", "activity.see", (call) => {
  const { status, file } = readOwnJob(call, call.path.job_id);
  // The address is made only once the job has a file; until then the empty value is passed on.
  return { status, file: file && fileAddress(file, call.hostName), error_code: null };
});

// Looks among the entries in the caller's sight, so one about a record out of sight is treated
// like one that does not exist.
on("GET", "/activity/{entry_id}/", "activity.see", (call) =>
  entryIn(call.language)(itemIn(activityIn(call), call.path.entry_id)),
);
