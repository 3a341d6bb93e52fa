/*
 * Shows the units in arrears in one of several views, and starts single or bulk reminders from
 * them. The view and the settled search text drive one read, whose rows fill the list and whose
 * summary feeds the counts on the segments, the total and the foot. Units chosen here are kept in
 * `bulkUnits`, which the record sheet works with too, so the address carries only a mark that the
 * reminder is for many. The menu leads to the history, the rule and an export.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { REMINDER_RULE, REMINDERS_HISTORY, sheetHref } from "@/shell/addresses";
import { useListExport } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import { ChoiceBar, useChoice, useChoiceButton } from "@/shell/kits/list/choice";
import { useSearch } from "@/shell/kits/list/search";
import type { Total } from "@/shell/kits/list/total";
import { useAskedView } from "@/shell/kits/list/views";
import { moves, useMenuButton } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Button, Section, SegmentedControl } from "@/ui";
import {
  ARREARS_VIEWS,
  type ArrearsRow,
  type ArrearsSummary,
  type ArrearsView,
  useArrears,
} from "../data/arrears";
import { BULK_MAX_UNITS, bulkUnits } from "../data/bulk";
import { ArrearsUnitRow } from "../parts/ArrearsUnitRow";
import { useArrearsMoves } from "../parts/useArrearsMoves";

/** The reminders tab: who owes, who is due for a reminder today, and what is done about it. */
export function RemindersScreen() {
  const t = useT("mobile.reminders");
  const bulk = useT("mobile.corrections.bulk");
  const router = useRouter();
  // Withholds only the button that starts choosing; the menu button is shown either way.
  const mayRecord = useCan()("reminders.record");
  const search = useSearch();
  // The search has to exist before this line, since the callback empties its text and the read
  // below uses its settled value.
  const [view, setView] = useAskedView(ARREARS_VIEWS, () => search.setText(""));
  const arrears = useArrears(view, search.settled);
  // The choice outlives this render in `bulkUnits`: the record sheet opens on the chosen units and
  // ends the choice with `stop` once they are noted.
  const choice = useChoice(arrears, bulkUnits);
  const choose = useChoiceButton(choice, { start: bulk("choose"), stop: bulk("stop") });
  const menu = useMenu();
  const movesOf = useArrearsMoves();
  // The number on the tab tells the same as the list.
  const readAgain = useReadAgain(keys.reminders.arrears(), keys.dashboard.reminders());
  const { summary } = arrears;
  const covered = view === "covered";
  // An empty `today` view does not mean that nobody owes, so it offers a step to `all`; the other
  // views have only a title. The foot waits for the summary, so no note stands under a list that
  // is not read yet.
  return (
    <ListFrame
      title={t("title")}
      tabStart
      header={moves(mayRecord && choose, menu.button)}
      busy={menu.busy}
      list={arrears}
      rows={arrears.rows}
      keyOf={keyOf}
      renderRow={(row) => <ArrearsUnitRow row={row} covered={covered} can={movesOf(row)} choice={choice} />}
      search={{ ...search, placeholder: t("search") }}
      tools={<Views summary={summary} view={view} onChange={setView} />}
      total={useTotal(view, summary)}
      foot={summary && <Section footer={t(covered ? "coveredNote" : "sendsNothing")} />}
      onRefresh={() => void readAgain()}
      noMatch={(query) => ({ title: t("none", { query }) })}
      firstUse={
        view === "today"
          ? {
              icon: "success",
              title: t("emptyToday"),
              body: t("emptyTodayBody"),
              action: { label: t("seeAll"), onPress: () => setView("all") },
            }
          : { icon: "success", title: t(covered ? "emptyCovered" : "emptyAll") }
      }
      bar={
        <ChoiceBar choice={choice} most={bulk("tooMany", { max: BULK_MAX_UNITS })}>
          {({ rows, tooMany }) => (
            <Button
              icon="success"
              label={bulk("record", { count: rows.length })}
              disabled={tooMany}
              onPress={() => router.push(sheetHref("/record-reminder", { bulk: "1" }))}
              testID="record-bulk"
            />
          )}
        </ChoiceBar>
      }
      testID="reminders"
    />
  );
}

/**
 * Kept outside the component, so the list gets the same function on each render. Rows are told
 * apart by their unit.
 */
const keyOf = ({ unit }: ArrearsRow) => unit.id;

function useMenu() {
  const t = useT("mobile.reminders");
  const bulk = useT("mobile.corrections.bulk");
  const rule = useT("mobile.corrections.rule");
  const router = useRouter();
  const menuButton = useMenuButton();
  // The hook hands in the format and the language. Neither the view nor the search is passed on,
  // so the export does not follow what the list shows; the minus sign asks for the latest
  // reminders first.
  const { busy, open } = useListExport(
    (format, lang) => api.get("/reminders/export/", { query: { format, lang, ordering: "-given_on" } }),
    bulk("exportTitle"),
    bulk("exportAll"),
  );
  const list = moves(
    { key: "history", label: t("history"), icon: "history", run: () => router.push(REMINDERS_HISTORY) },
    { key: "rule", label: rule("open"), icon: "settings", run: () => router.push(REMINDER_RULE) },
    { key: "export", label: bulk("export"), icon: "share", run: open },
  );
  return { busy, button: menuButton(bulk("menu"), t("title"), list) };
}

type ViewsProps = {
  summary: ArrearsSummary | undefined;
  view: ArrearsView;
  onChange: (view: ArrearsView) => void;
};

function Views({ summary, view, onChange }: ViewsProps) {
  const t = useT("mobile.reminders");
  // The keys must match `ARREARS_VIEWS`, because the labels look their count up by view. A summary
  // full of zeros still counts as known, so the segments then show 0.
  const counts = summary && {
    today: summary.units_due_today,
    all: summary.units_owing,
    covered: summary.units_covered,
  };
  // With 4 units due today the first form is `t("today", { count: 4 })`. Before the summary is
  // there it is `t("todayBare")`, so no false zero is shown.
  const segments = ARREARS_VIEWS.map((key) => ({
    key,
    label: counts ? t(key, { count: counts[key] }) : t(`${key}Bare`),
  }));
  return <SegmentedControl value={view} onChange={onChange} segments={segments} testID="view" />;
}

function useTotal(view: ArrearsView, summary: ArrearsSummary | undefined): Total | undefined {
  const t = useT("mobile.reminders");
  // Comes after `useT`, so the hook runs whether or not there is a summary.
  if (!summary) return undefined;
  const { units_due_today: due, units_owing: owing, units_covered: covered, active_units: total } = summary;
  // Only this view has an amount of its own, `debt_due_today`. Its tone follows the number of
  // units due, not the amount.
  if (view === "today")
    return {
      label: t("heroToday"),
      amount: summary.debt_due_today,
      tone: due > 0 ? "destructive" : "default",
      context: t("heroTodayContext", { count: due }),
    };
  // `all` and `covered` share the label, the amount and the tone, and only the context differs.
  // With 3 units owing and 2 covered, the covered view still shows the whole debt in the
  // destructive tone, with 2 in the line beneath.
  return {
    label: t("heroAll"),
    amount: summary.total_debt,
    tone: owing > 0 ? "destructive" : "default",
    context:
      view === "covered"
        ? t("heroCovered", { count: covered })
        : t("heroAllContext", { count: owing, total }),
  };
}
