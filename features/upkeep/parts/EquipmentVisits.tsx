/*
 * Lists the recorded visits of a machine page by page, each with a menu to correct or delete it.
 * `useVisits` supplies the rows and the paging, and `useVisitMoves` builds the menu for each row
 * from the user's rights and the state of the machine. Below the rows stands one thing at most: a
 * failed page with a retry, else a placeholder while loading, else the row that loads more.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { inLine, useDate, useT } from "@/core/messages";
import { upkeepFormHref } from "@/shell/addresses";
import { FailedRow, ReadSection } from "@/shell/kits/read";
import { type Move, MoveRow, moves } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import { Row, SkeletonRows, toneTint, useTheme } from "@/ui";
import type { Equipment } from "../data/equipment";
import { type ServiceVisit, useVisits } from "../data/visits";
import type { EquipmentWrite } from "./useEquipmentMoves";

type Props = { machine: Equipment; write: EquipmentWrite };

/** Every time that a machine was looked after. */
export function EquipmentVisits({ machine, write }: Props) {
  const t = useT("syndics.equipment.detail.visits");
  // Called once for the whole list: it returns a plain function, which can run inside the map
  // below where a hook could not.
  const movesOf = useVisitMoves(machine, write);
  const visits = useVisits(machine.id);
  const { state, rows, error, refresh, loadMore } = visits;
  // Fits the paged list to the shape that ReadSection takes. Rows count as data only in the state
  // "ready", so the empty row cannot appear before the answer is known: undefined means no answer
  // yet, an empty array means no visits.
  const read = { data: state === "ready" ? rows : undefined, error, refetch: refresh };
  return (
    <ReadSection read={read} title={t("title")} footer={t("description")}>
      {(known) => (
        <>
          {known.map((visit) => (
            <VisitRow key={visit.id} visit={visit} list={movesOf(visit)} />
          ))}
          {!known.length && <Row title={t("empty")} titleTone="secondary" />}
          {visits.moreFailed ? (
            <FailedRow error={error} onRetry={loadMore} />
          ) : visits.loadingMore ? (
            <SkeletonRows count={1} />
          ) : (
            visits.hasMore && <Row icon="history" title={t("more")} onPress={loadMore} testID="more-visits" />
          )}
        </>
      )}
    </ReadSection>
  );
}

function VisitRow({ visit, list }: { visit: ServiceVisit; list: Move[] }) {
  const t = useT("syndics.equipment.detail.visits");
  const { colors } = useTheme();
  const date = useDate();
  const { id, performed_by: firm, performed_by_name: technician, note, recorded_by: author } = visit;
  const day = date(visit.serviced_on, "long");
  // Firm and technician may both be known, or just one of them; the "by" phrase in the subtitle is
  // left out when neither gives a name.
  const name = inLine(firm?.name, technician);
  // A support session wins over the author, so no person is named for such a visit even if
  // `recorded_by` is set.
  const recorded = visit.in_support_session ? t("support") : author && t("recordedBy", { name: author.name });
  return (
    <MoveRow
      list={list}
      menuTitle={t("actions", { date: day })}
      icon="checklist"
      {...toneTint(colors, "brand")}
      title={day}
      subtitle={inLine(name && t("by", { name }), note, recorded)}
      wholeSubtitle
      testID={`visit-${id}`}
    />
  );
}

/** What can be done with a visit that was noted wrongly, as long as the machine is in service. */
function useVisitMoves({ id, is_active }: Equipment, write: EquipmentWrite) {
  const t = useT("syndics.equipment.detail.visits");
  const words = useT("syndics.equipment.dialogs");
  const router = useRouter();
  const date = useDate();
  const can = useCan();
  return (visit: ServiceVisit): Move[] => {
    // An empty list leaves the row of a machine out of service without any moves, whatever the
    // user's rights are.
    if (!is_active) return [];
    const record = recordMoves(write, { of: `visit ${visit.id}`, row: visit });
    return moves(
      can("equipment.change") &&
        record.edit(t("correct"), () =>
          router.push(upkeepFormHref("visit", { equipment: id, visit: visit.id })),
        ),
      can("equipment.delete") &&
        record.remove(t("delete"), {
          title: words("deleteVisit.title", { date: date(visit.serviced_on, "long") }),
          body: words("deleteVisit.description"),
          keep: words("cancel"),
          submit: words("deleteVisit.submit"),
          // Wrapped in a function, so that building the menu on each render sends no request.
          call: () =>
            api.delete("/equipment/{equipment_id}/services/{service_id}/", {
              path: { equipment_id: id, service_id: visit.id },
            }),
          done: words("deleteVisit.done"),
        }),
    );
  };
}
