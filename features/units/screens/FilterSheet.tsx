/*
 * Edits a copy of the filters of one list and writes it to the shared store only when the sheet is
 * closed by a button. The address says which list is meant, and the user's rights decide which
 * pickers appear. Applying stores the copy, clearing stores the empty filters whatever was picked,
 * and both then go back.
 */
import { useState } from "react";
import type { Named } from "@/core/api";
import { useT } from "@/core/messages";
import { useGoBack, useParams } from "@/shell/addresses";
import { SheetFrame } from "@/shell/frames";
import { useBuildings } from "@/shell/kits/buildings";
import { optionOf } from "@/shell/kits/form/options";
import { useCan } from "@/shell/me";
import { Button, FieldGroup, MenuPicker } from "@/ui";
import { isFilterList, NO_FILTERS, type UnitFilters, useUnitFilters } from "../data/filters";
import { useUnitTypeChoices } from "../data/typeChoices";

/**
 * Menus need a key for every option, whereas the filters hold null for "no restriction". This key
 * stands for null in the menu: null is shown as "all", and choosing "all" is stored as null again,
 * while any other id passes unchanged.
 */
const ALL = "all";
const choiceOf = (id: string) => (id === ALL ? null : id);

/** Narrows a list of units; nothing changes before it is applied. */
export function FilterSheet() {
  const t = useT("mobile.setup.filter");
  const goBack = useGoBack();
  const can = useCan();
  // The right to see types governs both the read and the picker. A picker that is hidden does not
  // reset its filter: the value stays in the copy and is stored again on apply.
  const [seesAccounts, seesTypes] = [can("charges.see"), can("units.see")];
  const params = useParams("list");
  // A missing or unknown list in the address counts as the list of units.
  const list = isFilterList(params.list) ? params.list : "units";
  const store = useUnitFilters();
  // The store only gives the starting value; leaving the sheet in another way drops the copy.
  const [filters, setFilters] = useState(store[list]);
  const change = (part: Partial<UnitFilters>) => setFilters({ ...filters, ...part });
  const close = (chosen: UnitFilters) => {
    store.set(list, chosen);
    goBack();
  };

  const buildings = useBuildings().data?.results ?? [];
  const types = useUnitTypeChoices(seesTypes).data?.results ?? [];
  const options = (all: string, choices: readonly Named[]) => [
    { key: ALL, label: all },
    ...choices.map(optionOf),
  ];
  return (
    <SheetFrame
      title={t("title")}
      foot={
        <>
          <Button label={t("apply")} onPress={() => close(filters)} testID="apply" />
          <Button variant="plain" label={t("clear")} onPress={() => close(NO_FILTERS)} testID="clear" />
        </>
      }
    >
      <FieldGroup>
        {buildings.length > 0 && (
          <MenuPicker
            label={t("building")}
            value={filters.building ?? ALL}
            options={options(t("allBuildings"), buildings)}
            onChange={(id) => change({ building: choiceOf(id) })}
            testID="building"
          />
        )}
        {seesTypes && (
          <MenuPicker
            label={t("type")}
            value={filters.unitType ?? ALL}
            options={options(t("allTypes"), types)}
            onChange={(id) => change({ unitType: choiceOf(id) })}
            testID="type"
          />
        )}
        {list === "balances" && seesAccounts && (
          <MenuPicker
            label={t("owes")}
            value={filters.owes}
            options={[
              { key: "all", label: t("owesAll") },
              { key: "OWES", label: t("owesYes") },
              { key: "ZERO", label: t("owesNo") },
            ]}
            onChange={(owes) => change({ owes })}
            testID="owes"
          />
        )}
      </FieldGroup>
    </SheetFrame>
  );
}
