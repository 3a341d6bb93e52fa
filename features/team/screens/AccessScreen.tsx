/*
 * Changes a member's rights and buildings. The screen first gathers the member, the reader's own
 * record and the catalogue, and the form is mounted once the gate has all three, so its draft can
 * start from complete data. The draft feeds the fields, the check on buildings, the summary over
 * the button and the body that is put. What the reader may do to this member decides whether it
 * can be saved.
 */
import { View } from "react-native";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { given, together } from "@/shell/kits/read";
import { type MeRecord, useMe } from "@/shell/me";
import { refreshTeam } from "@/shell/refresh";
import { Banner, metrics, SectionHeader, SummaryBlock, spacing } from "@/ui";
import {
  accessBody,
  accessOf,
  actOn,
  keptCodes,
  lacksBuilding,
  type RightsSection,
  useCatalogue,
} from "../data/rights";
import { type StaffMember, useStaff } from "../data/staff";
import { AccessFields } from "../parts/AccessFields";
import { useAccessEffect } from "../parts/useAccessEffect";

/** Changes what somebody may do, and in which buildings. */
export function AccessScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.team");
  // The gate hands the values over in this order, and the form takes them apart by position, so a
  // change here has to be made below too.
  const read = together(useStaff(id), given(useMe()), given(useCatalogue()));
  return (
    <FormGate title={t("access.title")} read={read} notFound={t("list.noMatch")}>
      {([staff, me, catalogue]) => <AccessForm staff={staff} reader={me} sections={catalogue.sections} />}
    </FormGate>
  );
}

type Props = { staff: StaffMember; reader: MeRecord; sections: readonly RightsSection[] };

function AccessForm({ staff, reader, sections }: Props) {
  const t = useT("syndics.team.access");
  const needOne = useT("syndics.team.buildings")("needOne");
  // Worked out from the permissions as they stand on the record, not from the draft. The same list
  // goes to the fields and to accessBody, so what the form shows as kept is also what is sent.
  const kept = keptCodes(reader, staff.permissions);
  // Null means that the reader may save. Any other value disables the button, but only "self" and
  // "admin" have words of their own in a banner.
  const standing = actOn(reader, staff);
  const edit = useDraft(accessOf(staff), {
    edits: true,
    groups: [
      ["everything", "codes"],
      ["all", "chosen"],
    ],
  });
  const { draft } = edit;
  // The draft has names of its own, and `names` pairs them with the API's: an error on
  // building_ids belongs to `chosen`. That is the field whose error AccessFields shows under the
  // buildings.
  const form = useForm(edit, {
    issues: { chosen: lacksBuilding(draft) && needOne },
    names: { codes: "permissions", chosen: "building_ids", all: "all_buildings" },
    // Built from the draft when the form asks for it, together with the kept codes.
    body: () => accessBody(draft, kept),
    send: (body, idempotencyKey) =>
      api.put("/team/{staff_id}/access/", { path: { staff_id: staff.id }, body, idempotencyKey }),
    refresh: refreshTeam,
    notice: () => t("done"),
  });
  // The member's own buildings go along because the effect skips an id it cannot find. If the
  // reader's list has A and the member also works in B, choosing both still names both.
  const effect = useAccessEffect(draft, staff.buildings);
  // For an admin this explains the rights; for others it says who may give everything. It gives
  // way to another hint while the draft has everything switched on.
  const hint = reader.is_syndic_admin ? t("rightsHint") : t("everything.onlyAdmin");
  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("save")}
      disabled={standing !== null}
      hint={effect}
      testID="access-form"
    >
      <SectionHeader title={staff.display_name} />
      {(standing === "self" || standing === "admin") && (
        <View style={{ marginHorizontal: metrics.screenMargin, marginTop: spacing.md }}>
          <Banner icon="info" message={t(`blocked.${standing}`)} boxed />
        </View>
      )}
      <AccessFields
        access={draft}
        onChange={form.change}
        sections={sections}
        kept={kept}
        before={accessOf(staff)}
        words={{
          label: t("rights"),
          everything: t("everything.title"),
          hint: draft.everything ? t("everything.hint") : hint,
        }}
        buildingError={form.field("chosen").error}
      />
      {!draft.everything && staff.has_buildings_outside_your_scope && (
        <SummaryBlock tone="info" lines={[t("outside")]} />
      )}
    </FormPage>
  );
}
