/*
 * Shows how a unit's invitation was handed over and builds the moves offered for it. The parent
 * calls useInvitationMoves once, applies the function it returns to a line, and passes the result
 * to InvitationRow as its list. Removing a line goes through the write that the parent hands in;
 * the other moves only open another screen.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { inLine, useDate, useMoment, useT } from "@/core/messages";
import { assemblyPaperHref, deliveryHref, useRecordTab } from "@/shell/addresses";
import { type Choice, useTick } from "@/shell/kits/list/choice";
import { type Move, MoveRow, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import type { AssemblyLine } from "../data/lines";
import type { AssemblyWrite } from "./useAssemblyWrite";

type Props = { line: AssemblyLine; choice: Choice<AssemblyLine>; can: Move[] };

/** One unit, and how its invitation was handed over. */
export function InvitationRow({ line, choice, can }: Props) {
  const t = useT("syndics.assemblies.invitations");
  const how = useT("syndics.assemblies.givenHow");
  const date = useDate();
  const moment = useMoment();
  const { invitation, given_how: given, given_on: day } = line;
  // The day is shown only beside a way of delivery, so a line that has none reads as not given
  // even if a day is set. Without an invitation the row has no subtitle.
  return (
    <MoveRow
      icon="mail"
      title={nameOfLine(line)}
      subtitle={
        invitation &&
        t("producedOn", {
          date: date(moment.day(invitation.produced_at)),
          language: invitation.language.toUpperCase(),
        })
      }
      value={given ? how(given) : t("notGiven")}
      valueNote={given && day && date(day)}
      valueTone={given ? "success" : "secondary"}
      ltrValue={false}
      menuTitle={nameOfLine(line)}
      list={can}
      testID={`line-${line.unit.reference}`}
      {...useTick(choice, line)}
    />
  );
}

/**
 * AttendanceRow uses it as well, so a unit is named alike in both lists.
 */
export const nameOfLine = ({ unit, owner_name }: AssemblyLine) => inLine(unit.reference, owner_name);

/** What can be done with one invitation. */
export function useInvitationMoves(assembly: string, write: AssemblyWrite) {
  const t = useT("syndics.assemblies.invitations");
  const router = useRouter();
  const tab = useRecordTab();
  const mayChange = useCan()("assemblies.change");
  // A plain function is returned because hooks can't be called line by line in a loop. The rights
  // are read once, for all lines.
  return (line: AssemblyLine): Move[] => {
    const { id, invitation } = line;
    // Nothing is deleted here yet: the question and the call are handed to write.ask together.
    const remove = () =>
      write.ask({
        of: id,
        restsOn: line,
        title: t("removeLine"),
        body: nameOfLine(line),
        submit: t("removeLine"),
        destructive: true,
        call: () =>
          api.delete("/assemblies/{assembly_id}/units/{line_id}/", {
            path: { assembly_id: assembly, line_id: id },
          }),
        done: t("removed"),
      });
    // A move that doesn't apply is passed as a falsy value in its place, so the order below is the
    // order of the menu. Opening needs an invitation but no right to change.
    return moves(
      mayChange && {
        key: "note",
        icon: line.given_how ? "edit" : "check",
        label: t(line.given_how ? "correct" : "noteAction"),
        // The address takes a list of lines; from this menu it holds just one.
        run: () => router.push(deliveryHref(assembly, [id])),
      },
      invitation && {
        key: "open",
        icon: "pdf",
        label: t("openOne"),
        run: () => router.push(assemblyPaperHref(tab, assembly, invitation.paper_id)),
      },
      mayChange && {
        key: "remove",
        icon: "trash",
        label: t("removeLine"),
        tone: "destructive",
        run: remove,
      },
    );
  };
}
