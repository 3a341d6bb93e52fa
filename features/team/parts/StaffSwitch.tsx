/*
 * Offers one move that turns a member's access off or on, depending on their status. The same flag
 * picks the words, the look and the endpoint, so the question asked and the request sent cannot
 * disagree. After it, refreshTeam is what brings the new status back.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useWrite } from "@/shell/kits/act";
import { MoveRows } from "@/shell/kits/record/moves";
import { refreshTeam } from "@/shell/refresh";
import { Section } from "@/ui";
import type { StaffMember } from "../data/staff";

/** Closes the residence to somebody, or opens it again. */
export function StaffSwitch({ staff: { id, display_name: name, status } }: { staff: StaffMember }) {
  const t = useT("syndics.team.member");
  const { ask } = useWrite(refreshTeam, useT("mobile.office"));
  // Any other status, WAITING_FIRST_SIGN_IN included, counts as on and gets the move to switch
  // off.
  const isOff = status === "SWITCHED_OFF";
  // Serves as the row's key and as part of the message keys, as in confirm.switch-off.title, so
  // its spelling must match the messages.
  const action = isOff ? "switch-on" : "switch-off";
  const send = () => {
    const sent = { path: { staff_id: id } };
    return isOff
      ? api.post("/team/{staff_id}/switch-on/", sent)
      : api.post("/team/{staff_id}/switch-off/", sent);
  };
  const run = () =>
    ask({
      title: t(`confirm.${action}.title`, { name }),
      body: t(`confirm.${action}.description`),
      submit: t(`confirm.${action}.submit`),
      destructive: !isOff,
      call: send,
      done: t(`confirm.${action}.done`),
    });
  return (
    <Section title={t("sensitive.title")} footer={t(isOff ? "sensitive.onBody" : "sensitive.offBody")}>
      <MoveRows
        list={[
          isOff
            ? { key: action, icon: "success", label: t("sensitive.switchOn"), run }
            : { key: action, icon: "personOff", label: t("sensitive.switchOff"), tone: "destructive", run },
        ]}
      />
    </Section>
  );
}
