/*
 * Shows one building as a row with its unit counts and floors, and gathers what the user may do
 * with it into a menu. Edit and delete are offered by permission: a missing right yields `false`
 * in place of a move. Editing opens a sheet, while deleting carries its own question, call and
 * closing message.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { inLine, useT } from "@/core/messages";
import { buildingHistoryHref, nameSheetHref } from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import { bareName } from "@/shell/kits/buildingNames";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import type { BuildingRecord } from "../data/buildings";
import { useSeeUnits } from "./useSeeUnits";

/** A building with what it holds. It has no screen of its own: a press shows what can be done. */
export function BuildingRow({ building }: { building: BuildingRecord }) {
  const t = useT("mobile.setup.buildings");
  const router = useRouter();
  const can = useCan();
  // Ties editing and removal to this building. It calls a hook, so it has to run on every render,
  // before any condition.
  const record = recordMoves(useAct(), { row: building });
  const seeUnits = useSeeUnits();
  // `floors` is compared with null further down, so a building with 0 floors still shows its
  // number and only an unknown one shows none.
  const { id, name, floors, unit_count, unit_types } = building;
  return (
    <MoveRow
      icon="domain"
      title={name}
      subtitle={inLine(
        t("units", { count: unit_count }),
        ...unit_types.map((type) => `${type.name} × ${type.unit_count}`),
      )}
      wholeSubtitle
      value={floors === null ? undefined : t("floors", { count: floors })}
      ltrValue={false}
      menuTitle={name}
      list={moves(
        seeUnits(unit_count, { building: id }),
        {
          key: "history",
          label: t("history"),
          icon: "history",
          run: () => router.push(buildingHistoryHref(id, name)),
        },
        can("units.change") && record.edit(t("edit"), () => router.push(nameSheetHref("building-edit", id))),
        can("units.delete") &&
          record.remove(t("delete"), {
            title: t("deleteTitle", { name: bareName(name) }),
            body: t("deleteBody"),
            // Handed over as a function, so that building the menu sends nothing.
            call: () => api.delete("/buildings/{building_id}/", { path: { building_id: id } }),
            done: t("deleted", { name }),
          }),
      )}
      testID={`building-${id}`}
    />
  );
}
