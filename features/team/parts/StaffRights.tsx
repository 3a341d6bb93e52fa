/*
 * Shows what a member may do and where. An admin gets a single row for everything and no catalogue
 * is asked for; for others Ticked matches the codes they hold with the catalogue and draws a row
 * for each section found. The row with the buildings follows in both cases, with a dash when there
 * is no text for them.
 */
import { inLine, useT } from "@/core/messages";
import { FailedRow } from "@/shell/kits/read";
import { Row, Section, SkeletonRows } from "@/ui";
import { rightsBySection, useCatalogue } from "../data/rights";
import type { StaffMember } from "../data/staff";
import { useBuildingsText } from "./StaffListRow";

/** What somebody may do, section by section, and in which buildings. */
export function StaffRights({ staff }: { staff: StaffMember }) {
  const t = useT("syndics.team.member.rights");
  const buildings = useBuildingsText();
  return (
    <Section title={t("title")} footer={staff.has_buildings_outside_your_scope ? t("outside") : undefined}>
      {staff.is_syndic_admin ? (
        <Row icon="shield" title={t("everything")} />
      ) : (
        <Ticked codes={staff.permissions} />
      )}
      <Row icon="domain" title={t("buildings")} subtitle={buildings(staff) || "—"} wholeSubtitle />
    </Section>
  );
}

function Ticked({ codes }: { codes: readonly string[] }) {
  const t = useT("syndics.team.member.rights");
  const { data: catalogue, error, refetch } = useCatalogue();
  // Without codes the answer is known already, so neither placeholders nor a failed read of the
  // catalogue are shown.
  if (!codes.length) return <Row icon="minus" title={t("none")} titleTone="secondary" />;
  // The error counts only while there is no catalogue: one already read stays on screen.
  // Placeholders follow the number of codes up to four: 2 codes give 2 rows, 9 give 4.
  if (!catalogue)
    return error ? (
      <FailedRow error={error} onRetry={() => void refetch()} />
    ) : (
      <SkeletonRows count={Math.min(codes.length, 4)} />
    );
  const sections = rightsBySection(catalogue.sections, codes);
  // Codes can be held and still match no section, which reads the same as having none.
  if (!sections.length) return <Row icon="minus" title={t("none")} titleTone="secondary" />;
  return sections.map(({ code, label, rights }) => (
    <Row
      key={code}
      icon="check"
      title={label}
      subtitle={inLine(...rights)}
      wholeSubtitle
      testID={`rights-${code}`}
    />
  ));
}
