/*
 * Lists the contracts with search, filters, a yearly cost and an export. The chosen filters are
 * state of this screen, while the search text lives in its own hook; the two are joined into one
 * object that feeds both the list and the export. The summary that comes with the list supplies
 * the figure at the top and the filter tools. When nothing is found, the screen offers to clear
 * the filters if there are any.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { api } from "@/core/api";
import { inLine, useDate, useT } from "@/core/messages";
import { upkeepFormHref, useParams, useRecordTab } from "@/shell/addresses";
import { useListExport } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import type { Total } from "@/shell/kits/list/total";
import { useCan } from "@/shell/me";
import { Section } from "@/ui";
import { type ContractFilters, contractsQuery, isFiltered, useContracts } from "../data/contractFilters";
import type { ContractListSummary } from "../data/contracts";
import { ContractRow } from "../parts/ContractRow";
import { ContractTools } from "../parts/ContractTools";

/** The service contracts of the residence; from a supplier's record, those of that supplier. */
export function ContractsScreen() {
  const { payee, name } = useParams("payee", "name");
  const t = useT("syndics.contracts.list");
  const words = useT("mobile.upkeep.contracts");
  const router = useRouter();
  const tab = useRecordTab();
  const mayAdd = useCan()("payees.create");
  const search = useSearch();
  // The supplier from the address is only the starting value. After that it is an ordinary filter,
  // which can be changed or cleared without touching the address.
  const [chosen, setChosen] = useState<Omit<ContractFilters, "search">>({
    view: "all",
    building: null,
    renewal: null,
    payee: payee || null,
  });
  // Uses the settled search and not the text in the field, so the list does not have to follow
  // each key pressed.
  const filters = { ...chosen, search: search.settled };
  const contracts = useContracts(filters);
  const cost = useCost(contracts.summary);
  // Takes the same filters as the list, so the export is narrowed in the same way as what is on
  // screen.
  const exported = useListExport(
    (format, lang) => api.get("/contracts/export/", { query: { ...contractsQuery(filters), format, lang } }),
    t("title"),
  );
  // A view other than "all" narrows the list too, though clearing the filters does not undo it.
  // For that reason the two questions are asked apart: this one hides the total, while
  // `isFiltered` decides whether clearing is offered.
  const isNarrowed = isFiltered(filters) || filters.view !== "all";
  // The view stays as chosen. The search has to be emptied separately, since it is not part of
  // `chosen`.
  const clear = () => {
    search.setText("");
    setChosen({ ...chosen, building: null, renewal: null, payee: null });
  };
  const none = {
    icon: "search",
    title: t("noMatch"),
    action: isFiltered(filters) ? { label: t("clearFilters"), onPress: clear } : undefined,
  } as const;
  // Takes the supplier from the filters and not from the address: once that filter is cleared, the
  // form opens without a supplier.
  const add = () => router.push(upkeepFormHref("contract", { payee: chosen.payee, tab }));
  // The total is left out while the list is narrowed, and otherwise shows as loading until there
  // is a figure. The note at the foot needs at least one row.
  return (
    <ListFrame
      title={words("title")}
      header={[{ key: "export", icon: "download", label: t("export.button"), run: exported.open }]}
      busy={exported.busy}
      list={contracts}
      rows={contracts.rows}
      renderRow={(contract) => <ContractRow contract={contract} />}
      search={{ ...search, placeholder: t("search.placeholder") }}
      tools={
        <ContractTools
          filters={chosen}
          onChange={(part) => setChosen({ ...chosen, ...part })}
          summary={contracts.summary}
          payeeName={name}
        />
      }
      total={!isNarrowed && (contracts.state === "loading" ? "loading" : cost)}
      foot={contracts.rows.length > 0 && <Section footer={words("note")} />}
      noMatch={() => none}
      noneInView={isNarrowed && none}
      ofBuildings
      firstUse={{
        icon: "contract",
        title: t("empty.title"),
        body: t("empty.description"),
      }}
      fab={mayAdd && { icon: "add", label: t("add"), onPress: add, testID: "add-contract" }}
      testID="contracts"
    />
  );
}

/** What the contracts that run cost in a year, and when the next one needs a decision. */
function useCost(summary: ContractListSummary | undefined): Total | false {
  const t = useT("syndics.contracts.figures");
  const words = useT("mobile.upkeep.contracts");
  const date = useDate();
  // Without a summary there is no figure to show, and false leaves the total out.
  if (!summary) return false;
  // The two counts exclude each other, so they are added for what is running. With 8 active and 2
  // ending soon, the line says 10 running, of which 2 are ending; with none ending soon, that
  // second part is dropped.
  const { active, ending_soon: endingSoon, yearly_cost: amount, next_last_day_to_act: next } = summary;
  return {
    label: t("yearlyCost"),
    amount,
    context: inLine(
      words("running", { count: active + endingSoon }),
      endingSoon > 0 && words("ofWhichEnding", { count: endingSoon }),
      next ? t("nextDeadline", { date: date(next, "long") }) : t("noDeadline"),
    ),
  };
}
