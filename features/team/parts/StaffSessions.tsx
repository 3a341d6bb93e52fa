/*
 * Lists the sessions a member has open and, for a reader who may act, offers to end them together.
 * ReadSection hands over the results once they are read. The move runs the function from
 * useEndSessions, which asks first, then posts, and names refreshTeam as what to read again.
 */
import { api } from "@/core/api";
import { inLine, useMoment, useT } from "@/core/messages";
import { useWrite } from "@/shell/kits/act";
import { ReadSection } from "@/shell/kits/read";
import { MoveRows } from "@/shell/kits/record/moves";
import { refreshTeam } from "@/shell/refresh";
import { Row } from "@/ui";
import { type StaffMember, useStaffSessions } from "../data/staff";

/** Where somebody is signed in now. */
export function StaffSessions({ staff, mayAct }: { staff: StaffMember; mayAct: boolean }) {
  const t = useT("syndics.team.member.sessions");
  // Stands in for a session whose device_label is empty.
  const unknown = useT("syndics.account.sessions.open")("unknownDevice");
  const moment = useMoment();
  const sessions = useStaffSessions(staff.id, true);
  // Prepared on each render, as hooks must be, though the move that uses it appears only with
  // mayAct and at least one session.
  const endAll = useEndSessions(staff);
  return (
    <ReadSection read={sessions} title={t("title")} footer={t("description")}>
      {({ results }) =>
        results.length ? (
          <>
            {results.map(({ id, device_label, last_used_at, created_at }) => (
              <Row
                key={id}
                icon="devices"
                title={device_label || unknown}
                subtitle={inLine(
                  t("used", { moment: moment.full(last_used_at) }),
                  t("opened", { moment: moment.full(created_at) }),
                )}
                wholeSubtitle
              />
            ))}
            {mayAct && (
              <MoveRows
                list={[
                  { key: "end-all", icon: "signOut", label: t("endAll"), tone: "destructive", run: endAll },
                ]}
              />
            )}
          </>
        ) : (
          <Row title={t("none")} titleTone="secondary" />
        )
      }
    </ReadSection>
  );
}

/**
 * Gives back a function for the row to run. Calling it opens the question; the request is handed
 * over as `call` and is not sent by building it.
 */
function useEndSessions({ id, display_name: name }: StaffMember): () => void {
  const t = useT("syndics.team.member.confirm.sessions-end");
  const { ask } = useWrite(refreshTeam, useT("mobile.office"));
  return () =>
    ask({
      title: t("title", { name }),
      body: t("description"),
      submit: t("submit"),
      destructive: true,
      // The answer has to carry ended_count, since the closing words are made from it.
      call: () =>
        api.post("/team/{staff_id}/sessions/end/", {
          path: { staff_id: id },
          needs: "ended_count",
        }),
      // An ended_count of 3 passes count 3 to the message, so the number told is the server's and
      // not the length of the list on screen.
      done: ({ ended_count: count }) => t("done", { count }),
    });
}
