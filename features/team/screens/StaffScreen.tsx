import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { OtherRolesSection } from "@/features/owners/parts/OtherRolesSection";
import { useParams } from "@/shell/addresses";
import { HistorySection } from "@/shell/files";
import { RecordScreen } from "@/shell/kits/record";
import { useCan, useMe } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Banner } from "@/ui";
import { actOn } from "../data/rights";
import { type StaffMember, useStaff } from "../data/staff";
import { StaffHead } from "../parts/StaffHead";
import { StaffIdentity } from "../parts/StaffIdentity";
import { StaffRights } from "../parts/StaffRights";
import { StaffSecurity } from "../parts/StaffSecurity";
import { StaffSessions } from "../parts/StaffSessions";
import { StaffSwitch } from "../parts/StaffSwitch";

/** One member of the team: who they are, what they may do, and how they sign in. */
export function StaffScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.team");
  const staff = useStaff(id);
  const refresh = useReadAgain(
    keys.team.one(id),
    keys.people.roles("staff", id),
    keys.history.of("team", id),
  );
  return (
    <RecordScreen
      read={staff}
      title={staff.data?.display_name ?? t("list.title")}
      notFound={t("list.noMatch")}
      onRefresh={refresh}
      testID="staff"
    >
      {(record) => <StaffRecord staff={record} />}
    </RecordScreen>
  );
}

function StaffRecord({ staff }: { staff: StaffMember }) {
  const t = useT("syndics.team.member");
  const can = useCan();
  const { data: me } = useMe();
  const standing = actOn(me, staff);
  const mayAct = standing === null;
  const mayChange = mayAct && can("team.change");
  return (
    <>
      {(standing === "self" || standing === "admin") && (
        <Banner icon="info" message={t(`noAction.${standing}`)} />
      )}
      <StaffHead staff={staff} mayChange={mayChange} />
      <StaffIdentity staff={staff} />
      <OtherRolesSection person={{ kind: "staff", id: staff.id }} />
      <StaffRights staff={staff} />
      <StaffSecurity staff={staff} mayChange={mayChange} />
      {can("team.change") && standing !== "support" && <StaffSessions staff={staff} mayAct={mayAct} />}
      <HistorySection
        record="team"
        id={staff.id}
        title={t("history.title")}
        footer={t("history.description")}
      />
      {mayAct && can("team.delete") && <StaffSwitch staff={staff} />}
    </>
  );
}
