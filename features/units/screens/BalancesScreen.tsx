/*
 * Lists units by balance, with a total on top and two ways on to notices in the header. The
 * filters come from the list tools kept for this list, and the settled search text goes into the
 * same read, so rows and summary come from one answer. The header's moves are made by a hook of
 * their own and passed into the tools, which give them back among the buttons.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { noticeBatchHref, noticesHref, useUnitRecords } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import type { Total } from "@/shell/kits/list/total";
import { moves } from "@/shell/kits/record/moves";
import { filterCount } from "../data/filters";
import { type BalanceSummary, useUnitRows } from "../data/unitRows";
import { StartSection } from "../parts/StartSection";
import { UnitRow, useUnitRowMoves } from "../parts/UnitRow";
import { useListTools } from "../parts/useListTools";

/** The accounts of all units, in the order of what they owe. */
export function Balances() {
  const t = useT("mobile.units");
  const nav = useT("syndics.nav");
  const { filters, buttons, chips } = useListTools("balances", useNoticeActions());
  const search = useSearch();
  const units = useUnitRows({ search: search.settled, view: "all", order: "balance", filters });
  const movesOf = useUnitRowMoves();
  // The tone follows the number of units that owe, not the sum: with 3 units owing the total is
  // shown as destructive, with 0 as default. It is called only once a summary has been read, so
  // until then the list has no total instead of a false zero.
  const owed = ({ total_owed, units_owing }: BalanceSummary): Total => ({
    label: t("balancesHero"),
    amount: total_owed,
    context: t("balancesContext", { count: units_owing }),
    tone: units_owing > 0 ? "destructive" : "default",
  });
  return (
    <ListFrame
      title={nav("unit_accounts")}
      header={buttons}
      list={units}
      rows={units.rows}
      renderRow={(unit) => <UnitRow unit={unit} {...movesOf(unit)} />}
      search={{ ...search, placeholder: t("search") }}
      tools={chips}
      total={units.summary && owed(units.summary)}
      head={<StartSection />}
      noMatch={(query) => ({
        title: t("none", { query }),
        action: { label: t("clear"), onPress: () => search.setText("") },
      })}
      noneInView={filterCount(filters) > 0 && { icon: "units", title: t("noneView") }}
      firstUse={{ icon: "units", title: t("empty"), body: t("emptyBody") }}
      testID="balances"
    />
  );
}

/**
 * Both moves only lead to another screen and write nothing here. The current tab goes into each
 * address, so that the next screen is opened for the tab the user is in.
 */
function useNoticeActions() {
  const t = useT("mobile.setup.units");
  const router = useRouter();
  const { tab } = useUnitRecords();
  return moves(
    {
      key: "notices",
      label: t("notices"),
      icon: "document",
      run: () => router.push(noticesHref(tab)),
    },
    {
      key: "noticeBatch",
      label: t("noticeBatch"),
      icon: "doneAll",
      run: () => router.push(noticeBatchHref(tab)),
    },
  );
}
