/*
 * Shows an assembly's agenda as numbered rows, each with a menu to edit, move or remove its point.
 * `Agenda` decides from the user's rights what is offered, while `usePointMoves` builds the menu
 * for one point. Moves and removals go through the `write` passed in from the parent; adding and
 * editing lead to a route of their own.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { agendaPointHref } from "@/shell/addresses";
import { type Move, MoveRow, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { Row, Section } from "@/ui";
import { AGENDA_MAX, type AgendaPoint, type Assembly, agendaOf, useAssembly } from "../data/assemblies";
import { stepMoves } from "./stepMoves";
import type { AssemblyWrite } from "./useAssemblyWrite";

type Props = { assembly: Assembly; write: AssemblyWrite };

/** The points of an assembly, in the order in which its invitations print them. */
export function Agenda({ assembly, write }: Props) {
  const t = useT("syndics.assemblies.agenda");
  const none = useT("mobile.assemblies")("noAgenda");
  const add = useT("mobile.meetings")("addPoint");
  const router = useRouter();
  const mayChange = useCan()("assemblies.change");
  const movesOf = usePointMoves(assembly, write);
  const points = agendaOf(assembly);
  // Once invitations were produced the printed agenda can differ from this one, so those who may
  // change it see a warning as footer.
  const isPrinted = assembly.invitations_produced_at !== null;
  return (
    <Section title={t("title")} footer={t(mayChange && isPrinted ? "warning" : "description")}>
      {!points.length && <Row title={none} />}
      {points.map((point, index) => (
        <MoveRow
          key={point.id}
          title={t("point", { n: index + 1 })}
          subtitle={point.text}
          wholeSubtitle
          menuTitle={t("point", { n: index + 1 })}
          list={mayChange ? movesOf(point) : []}
          testID={`point-${index + 1}`}
        />
      ))}
      {mayChange && points.length < AGENDA_MAX && (
        <Row
          icon="add"
          title={add}
          onPress={() => router.push(agendaPointHref(assembly.id))}
          testID="add-point"
        />
      )}
    </Section>
  );
}

function usePointMoves({ id, agenda }: Assembly, write: AssemblyWrite) {
  const t = useT("syndics.assemblies.agenda");
  const router = useRouter();
  const points = agendaOf({ agenda });
  // Held for its `refetch`: a removal is checked against the server's agenda, not against the one
  // on screen.
  const read = useAssembly(id);
  // A plain function comes back rather than a hook per point, because the caller runs it inside a
  // loop over the points.
  return (point: AgendaPoint): Move[] => {
    const path = { assembly_id: id, point_id: point.id };
    // Only the new position is sent, for this one point; the other points are not part of the
    // request.
    const take = (position: number) =>
      void write.send({
        call: () =>
          api.patch("/assemblies/{assembly_id}/agenda-points/{point_id}/", { path, body: { position } }),
      });
    const remove = () =>
      write.ask({
        of: `point ${point.id}`,
        // The others may move, also by the user's own last press.
        restsOn: async () => {
          // A failed read must reject here; otherwise the older cached agenda would pass for a
          // fresh one.
          const { data } = await read.refetch({ throwOnError: true });
          // The text has to match too: if someone rewrote the point meanwhile, the user would be
          // confirming the removal of words they never saw.
          return !!data?.agenda.some(({ id, text }) => id === point.id && text === point.text);
        },
        title: t("remove"),
        body: point.text,
        submit: t("remove"),
        destructive: true,
        call: () => api.delete("/assemblies/{assembly_id}/agenda-points/{point_id}/", { path }),
        done: t("removed"),
      });
    return moves(
      {
        key: "edit",
        icon: "edit",
        label: t("edit"),
        run: () => router.push(agendaPointHref(id, point.id)),
      },
      ...stepMoves(points, point.id, t, take),
      { key: "remove", icon: "trash", label: t("remove"), tone: "destructive", run: remove },
    );
  };
}
