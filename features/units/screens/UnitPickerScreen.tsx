import { balanceState, unsigned } from "@/core/format";
import { useMoney, useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { usePickedUnit } from "@/shell/kits/picks";
import { useSearch } from "@/shell/kits/search";
import { Avatar, Row } from "@/ui";
import { groupByBuilding, type UnitListItem, useUnitRows } from "../data/unitRows";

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
      keyOf={keyOf}
      renderRow={(unit) => <ChoiceRow unit={unit} />}
      search={{ ...search, placeholder: t("search") }}
      noMatch={(query) => ({ title: t("none", { query }) })}
      firstUse={{ icon: "search", title: t("empty") }}
      testID="unit-picker"
    />
  );
}

const isActive = (unit: UnitListItem) => unit.isActive;
const keyOf = ({ id }: UnitListItem) => id;

function ChoiceRow({ unit }: { unit: UnitListItem }) {
  const t = useT("mobile.units");
  const money = useMoney();
  const pick = usePickedUnit((state) => state.pick);
  const goBack = useGoBack();
  const { id, reference, contactName, type, balance } = unit;
  const title = contactName ?? t("noContact");
  const owed =
    balance !== null && balanceState(balance) === "owes" ? money.full(unsigned(balance)) : undefined;
  return (
    <Row
      leading={<Avatar name={reference} text={reference} size={40} />}
      title={title}
      subtitle={type}
      value={owed}
      valueTone="destructive"
      valueNote={owed && t("owes")}
      accessibilityLabel={[reference, title, type, owed && t("owes"), owed].filter(Boolean).join(", ")}
      onPress={() => {
        pick({ id, reference, name: contactName });
        goBack();
      }}
      testID={`unit-${reference}`}
    />
  );
}
