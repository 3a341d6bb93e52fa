/*
 * Tells how a member signs in, as two rows for the password and the second step, and offers the
 * moves that help when sign-in fails. The dates on the record decide the wording; status and
 * second_step_on decide the moves. Each move opens another screen with the member's id, so nothing
 * is changed from here.
 */
import { useRouter } from "expo-router";
import { useDate, useMoment, useT } from "@/core/messages";
import { staffPasswordHref, staffSecondStepHref } from "@/shell/addresses";
import { MoveRows, moves } from "@/shell/kits/record/moves";
import { Row, Section } from "@/ui";
import type { StaffMember } from "../data/staff";

/** How somebody signs in, and what can be done when they no longer can. */
export function StaffSecurity({ staff, mayChange }: { staff: StaffMember; mayChange: boolean }) {
  const t = useT("syndics.team.member.security");
  const router = useRouter();
  const date = useDate();
  const moment = useMoment();
  const { id, status, second_step_on, second_step_enabled_at: since } = staff;
  const { waiting_password_expires_at: waiting, password_changed_at: chosen } = staff;
  // The order matters: a password still waiting is told first, even if password_changed_at is
  // filled too. Then comes the day one was chosen, and with neither date there is no password to
  // speak of.
  const password = waiting
    ? t("waiting", { moment: moment.full(waiting) })
    : chosen
      ? t("chosen", { day: date(moment.day(chosen), "long") })
      : t("noPassword");
  // The second step can be on without a known date, and then the words leave the day out. Whether
  // it is on at all is read from second_step_on, not from this date.
  const secondStep = since ? t("onSince", { day: date(moment.day(since), "long") }) : t("on");
  return (
    <Section title={t("title")} footer={t("description")}>
      <Row icon="key" title={t("password")} subtitle={password} wholeSubtitle testID="password-state" />
      <Row
        icon="shield"
        title={t("secondStep")}
        subtitle={second_step_on ? secondStep : t("off")}
        wholeSubtitle
        testID="second-step-state"
      />
      <MoveRows
        list={moves(
          mayChange &&
            status !== "SWITCHED_OFF" && {
              key: "password",
              icon: "key",
              label: t("newPassword"),
              // Not offered for a member who is SWITCHED_OFF.
              run: () => router.push(staffPasswordHref(id)),
            },
          mayChange &&
            second_step_on && {
              key: "second-step",
              icon: "shield",
              label: t("clear"),
              tone: "destructive",
              run: () => router.push(staffSecondStepHref(id)),
            },
        )}
      />
    </Section>
  );
}
