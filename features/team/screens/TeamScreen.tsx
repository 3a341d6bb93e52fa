/*
 * Lists the team with a search, a choice of views and a button that opens the form for a new
 * member. The chosen view and the settled search text feed a single team read. That read supplies
 * both the rows and the summary from which the counts beside the views are taken.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { useT } from "@/core/messages";
import { officeFormHref } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { CountedViews } from "@/shell/kits/list/views";
import { useCan, useMe } from "@/shell/me";
import { useRoleLabel } from "../data/roles";
import { TEAM_VIEWS, type TeamView, teamCounts, useTeam } from "../data/staff";
import { StaffListRow } from "../parts/StaffListRow";

/** Who works for the syndic, and what each may do. */
export function TeamScreen() {
  const t = useT("syndics.team");
  const office = useT("mobile.office");
  const router = useRouter();
  const { data: me } = useMe();
  // Strictly `false`: while `me` is still loading the comparison is with undefined and fails, so
  // the button stays away until this is known not to be a support session.
  const mayAdd = useCan()("team.create") && me?.is_support_session === false;
  const [view, setView] = useState<TeamView>("inService");
  const search = useSearch();
  const team = useTeam(view, search.settled);
  const roleOf = useRoleLabel(t("roles.custom"));
  const counts = teamCounts(team.summary);
  // One entry for each key in `TEAM_VIEWS`, so a new view needs its own label under `list.chips`
  // and its own count.
  const views = TEAM_VIEWS.map((key) => ({ key, label: t(`list.chips.${key}`), count: counts[key] }));
  return (
    <ListFrame
      title={t("list.title")}
      list={team}
      rows={team.rows}
      renderRow={(staff) => <StaffListRow staff={staff} role={roleOf(staff)} />}
      search={{ ...search, placeholder: t("list.search.placeholder") }}
      tools={<CountedViews words={office} views={views} value={view} onChange={setView} />}
      noMatch={() => ({ icon: "badge", title: t("list.noMatch") })}
      firstUse={{ icon: "badge", title: t("list.empty") }}
      fab={
        mayAdd && {
          icon: "personAdd",
          label: office("team.add"),
          onPress: () => router.push(officeFormHref("staff")),
          testID: "add-staff",
        }
      }
      testID="team"
    />
  );
}
