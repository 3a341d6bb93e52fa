import { useT } from "@/core/messages";
import { useBuildings } from "@/shell/kits/buildings";
import { rightsCount, type StaffAccess } from "../data/rights";
import type { StaffMember } from "../data/staff";
import { useBuildingsText } from "./StaffListRow";

/** What a form is about to let somebody do, and where: it stands over the button, as the fields are far apart. */
export function useAccessEffect(
  { everything, codes, all, chosen }: StaffAccess,
  ownBuildings: StaffMember["buildings"] = [],
) {
  const t = useT("syndics.team.access");
  const known = [...(useBuildings().data?.results ?? []), ...ownBuildings];
  const place = useBuildingsText()({
    is_syndic_admin: everything,
    all_buildings: all,
    buildings: chosen.flatMap((id) => known.find((building) => building.id === id) ?? []),
  });
  const rights = everything ? t("summaryEverything") : t("summary", rightsCount(codes));
  return { tone: "info" as const, lines: place ? [rights, place] : [rights] };
}
