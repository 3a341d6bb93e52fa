/*
 * Lists the active units by building, narrowed by a search, and gives the tapped one to the
 * waiting form. View and order are fixed, so only the settled search changes what is asked for.
 */
import { useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { tellPicked } from "@/shell/kits/form/picks";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { groupByBuilding, type UnitListItem, useUnitRows } from "../data/unitRows";
import { UnitChoiceRow } from "../parts/UnitChoiceRow";

/** Takes one unit for the form beneath. Units that are switched off take no part in anything new. */
export function UnitPickerScreen() {
  const t = useT("mobile.units");
  const title = useT("mobile.picker")("title");
  const search = useSearch();
  const units = useUnitRows({ search: search.settled, view: "all", order: "reference", keep: isActive });
  return (
    <ListFrame
      title={title}
      list={units}
      sections={groupByBuilding(units.rows, t("noBuilding"))}
      renderRow={(unit) => <ChoiceRow unit={unit} />}
      search={{ ...search, placeholder: t("search") }}
      noMatch={(query) => ({ title: t("none", { query }) })}
      firstUse={{ icon: "search", title: t("empty") }}
      testID="unit-picker"
    />
  );
}

/**
 * Defined outside the component, so the same function is passed on each render.
 */
const isActive = (unit: UnitListItem) => unit.isActive;

function ChoiceRow({ unit }: { unit: UnitListItem }) {
  const goBack = useGoBack();
  // The pick is told before the screen goes back. It carries the id, the reference and the
  // contact's name, so a form that needs more of the unit has to read it by id.
  const take = () => {
    tellPicked("unit", { id: unit.id, reference: unit.reference, name: unit.contactName });
    goBack();
  };
  return <UnitChoiceRow unit={unit} onPress={take} />;
}
