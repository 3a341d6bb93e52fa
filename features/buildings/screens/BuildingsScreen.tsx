/*
 * Shows the buildings and the unit types of a residence as two segments of one screen. The top
 * component holds which segment is open and whether active or inactive types are shown, and passes
 * the tabs down as a ready node for either list to place in its frame. Each list has its own read,
 * empty state and add button, and the add button depends on permissions. Under the active types
 * the screen also shows the yearly total and the latest changes of amounts.
 */
import { useRouter } from "expo-router";
import { type ReactNode, useState } from "react";
import { inLine, useMoney, useT } from "@/core/messages";
import { nameSheetHref, unitTypeFormHref, unitTypeHref, useParams } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { wholeList } from "@/shell/kits/list/paged";
import { ReadSection } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { Row, SegmentedControl } from "@/ui";
import { type BuildingRecord, useCountedBuildings } from "../data/buildings";
import { type UnitTypeRecord, useAmountChanges, useUnitTypes } from "../data/unitTypes";
import { BuildingRow } from "../parts/BuildingRow";
import { UnitTypeRow } from "../parts/UnitTypeRow";

type Segment = "buildings" | "types";

type TypeState = "on" | "off";

/** How the residence is laid out: its buildings, and its types of units with what each pays a year. */
export function BuildingsScreen() {
  const asked = useParams("segment").segment;
  // The parameter only seeds the state. Any value but "types", or none, starts at the buildings,
  // and a parameter that changes later does not move the segment while the screen stays mounted.
  const [segment, setSegment] = useState<Segment>(asked === "types" ? "types" : "buildings");
  // Kept here and not in TypeList, which unmounts when the other segment opens; the choice between
  // active and inactive survives the switch.
  const [state, setState] = useState<TypeState>("on");
  const tabs = <Segments value={segment} onChange={setSegment} />;
  if (segment === "buildings") return <BuildingList tabs={tabs} />;
  return <TypeList tabs={tabs} state={state} onChange={setState} />;
}

/**
 * The literal keys kept by `as const` let the control's value and callback fit Segment without a
 * cast.
 */
function Segments(props: { value: Segment; onChange: (segment: Segment) => void }) {
  const t = useT("mobile.setup.buildings");
  const segments = [
    { key: "buildings", label: t("buildings") },
    { key: "types", label: t("types") },
  ] as const;
  return <SegmentedControl look="tabs" {...props} segments={segments} testID="segment" />;
}

type ListProps = { tabs: ReactNode };

function BuildingList({ tabs }: ListProps) {
  const t = useT("mobile.setup.buildings");
  const title = useT("syndics.nav")("buildings");
  const router = useRouter();
  // Staff of some buildings would never see the new one.
  const mayAdd = useCan()({ code: "units.create", allBuildings: true });
  const list = wholeList(useCountedBuildings());
  return (
    <ListFrame<BuildingRecord>
      title={title}
      list={list}
      rows={list.rows}
      renderRow={(building) => <BuildingRow building={building} />}
      top={tabs}
      firstUse={{ icon: "domain", title: t("emptyBuildings"), body: t("emptyBuildingsBody") }}
      skeletons={5}
      fab={
        mayAdd && {
          icon: "add",
          label: t("addBuildingShort"),
          onPress: () => router.push(nameSheetHref("building-new")),
          testID: "add-building",
        }
      }
      testID="buildings"
    />
  );
}

type TypeProps = ListProps & { state: TypeState; onChange: (state: TypeState) => void };

function TypeList({ tabs, state, onChange }: TypeProps) {
  const t = useT("mobile.setup.buildings");
  const title = useT("syndics.nav")("buildings");
  const router = useRouter();
  const can = useCan();
  // The segment decides what is asked for: "on" reads with true, "off" with false, so a switch
  // changes the read and not just a filter over loaded rows.
  const types = useUnitTypes(state === "on");
  const list = wholeList(types);
  // Undefined until the read has answered, which leaves the total out of the frame; for inactive
  // types it is left out in any case.
  const summary = types.data?.summary;
  const states = [
    { key: "on", label: t("active") },
    { key: "off", label: t("inactive") },
  ] as const;
  return (
    <ListFrame<UnitTypeRecord>
      title={title}
      list={list}
      rows={list.rows}
      renderRow={(type) => <UnitTypeRow type={type} />}
      top={tabs}
      tools={<SegmentedControl segments={states} value={state} onChange={onChange} testID="state" />}
      total={
        state === "on" &&
        summary && {
          label: t("yearTotal", { year: String(summary.year) }),
          amount: summary.yearly_total,
          context: t("typeUnits", { count: summary.unit_count }),
        }
      }
      foot={state === "on" && <LatestChanges />}
      firstUse={{ icon: "tag", title: t(state === "on" ? "emptyTypes" : "emptyOff") }}
      skeletons={5}
      fab={
        can("units.create") &&
        can("amounts.change") && {
          icon: "add",
          label: t("addTypeShort"),
          // Without an id the form screen creates a type. The button needs both permissions
          // because a new type is always asked for its amount as well.
          onPress: () => router.push(unitTypeFormHref()),
          testID: "add-type",
        }
      }
      testID="unit-types"
    />
  );
}

/**
 * Stands at the foot of the active types only, and each row leads to the type that the change
 * belongs to.
 */
function LatestChanges() {
  const t = useT("mobile.setup.buildings");
  const money = useMoney();
  const router = useRouter();
  const changes = useAmountChanges();
  // While loading, or with no changes, nothing is drawn, so no heading stands over an empty
  // section. An error gets past this check, so ReadSection receives the failed read even when
  // there is no data.
  if (!changes.data?.results.length && !changes.error) return null;
  return (
    <ReadSection title={t("latestChanges")} footer={t("latestNote")} read={changes}>
      {({ results }) =>
        results.map(({ id, unit_type, unit_type_id, from_year, state, note, amount }) => (
          <Row
            key={id}
            icon="history"
            title={unit_type.name}
            subtitle={inLine(t("fromYear", { year: String(from_year) }), t(`changeState.${state}`), note)}
            value={amount === null ? undefined : money.full(amount)}
            onPress={() => router.push(unitTypeHref(unit_type_id))}
          />
        ))
      }
    </ReadSection>
  );
}
