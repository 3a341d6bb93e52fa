/*
 * Draws the views of the contract list with their counts, and the filters that go with them. It
 * keeps no state of its own: the choice comes in through `filters`, and a control reports its
 * change through `onChange`. The new choice shows once the owner passes it back in.
 */
import { useT } from "@/core/messages";
import { useBuildingOptions } from "@/shell/kits/buildings";
import { FilterChip, SetFilter } from "@/shell/kits/list/filters";
import { CountedViews } from "@/shell/kits/list/views";
import { CONTRACT_VIEWS, type ContractFilters, viewCount, viewWord } from "../data/contractFilters";
import type { ContractListSummary } from "../data/contracts";

/**
 * The search text is left out of the type, so these tools neither need it nor report a change to
 * it.
 */
type Chosen = Omit<ContractFilters, "search">;

type Props = {
  filters: Chosen;
  /**
   * Receives only the field that changed, such as `{ view }` or `{ payee: null }`. The owner has
   * to merge it, because replacing the whole choice would drop the other filters.
   */
  onChange: (part: Partial<Chosen>) => void;
  /**
   * May be undefined, and is handed to `viewCount` like that, so the views can be drawn before
   * there are counts.
   */
  summary: ContractListSummary | undefined;
  /** The supplier whose contracts alone are shown. */
  payeeName: string;
};

/** The views of the contracts with their counts, then the filters. */
export function ContractTools({ filters, onChange, summary, payeeName }: Props) {
  // The supplier's chip appears only while a supplier is set, and it can only be cleared here. An
  // empty name falls back to the general word.
  const t = useT("syndics.contracts.list.filters");
  const viewName = useT("syndics.contracts.list.views");
  const buildings = useBuildingOptions();
  return (
    <CountedViews
      words={useT("mobile.upkeep.contracts")}
      views={CONTRACT_VIEWS.map((key) => ({
        key,
        label: viewName(viewWord(key)),
        count: viewCount(key, summary),
      }))}
      value={filters.view}
      onChange={(view) => onChange({ view })}
      extra={
        <>
          {filters.payee && (
            <SetFilter label={payeeName || t("supplier")} onClear={() => onChange({ payee: null })} />
          )}
          <FilterChip
            word={t("building")}
            all={t("allBuildings")}
            options={buildings}
            value={filters.building}
            onChange={(building) => onChange({ building })}
            testID="filter-building"
          />
          <FilterChip
            word={t("renewal")}
            all={t("anyRenewal")}
            options={[
              { key: "true", label: t("renews") },
              { key: "false", label: t("fixed") },
            ]}
            value={filters.renewal}
            onChange={(renewal) => onChange({ renewal })}
            testID="filter-renewal"
          />
        </>
      }
    />
  );
}
