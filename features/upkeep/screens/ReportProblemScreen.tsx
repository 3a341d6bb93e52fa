/*
 * Reports a new problem, if wanted with a machine already filled in from the address. A first step
 * gathers what the form needs and works out the starting draft; the form mounts only after that,
 * since the draft is built from those values. Photos are uploaded apart from the report, which
 * carries their ids. After the post, the photos are handed over to the new repair and the person
 * is taken to it.
 */
import { useQueryClient } from "@tanstack/react-query";
import { api, isGone } from "@/core/api";
import { useT } from "@/core/messages";
import { repairHref, useGivenTab, useGoOn, useParams } from "@/shell/addresses";
import { useUploads } from "@/shell/files";
import { onlyBuilding, useBuildings, WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import { FormGate, type FormOf, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { BuildingField } from "@/shell/kits/form/buildingField";
import { FilesSection } from "@/shell/kits/form/fields";
import { choicesWith } from "@/shell/kits/form/options";
import { optional, type Read, together } from "@/shell/kits/read";
import { useCan, useMe, useToday } from "@/shell/me";
import { refreshRepairs } from "@/shell/refresh";
import { FieldGroup, MenuPicker, TextField } from "@/ui";
import { useEquipment, useEquipmentChoices } from "../data/equipment";
import { emptyProblem, type ProblemDraft, problemBody, problemIssues } from "../data/problemDraft";
import { REPAIR_FILES_MAX } from "../data/repairs";
import { type EquipmentChoice, PLACE_NAMES, PlaceFields } from "../parts/PlaceFields";
import { REPAIRED_NAMES, RepairedFields } from "../parts/RepairedFields";
import { toRepair } from "../parts/RepairFiles";

/**
 * What the form needs to open: its first draft, the machines on offer, and whether the person
 * works in all buildings, which the check of the draft takes into account.
 */
type Opened = { start: ProblemDraft; equipment: EquipmentChoice[]; allBuildings: boolean };

/** Notes what is broken. Its address may say which machine it is about. */
export function ReportProblemScreen() {
  const t = useT("mobile.problem");
  return (
    <FormGate title={t("title")} read={useOpening()}>
      {(opened) => <ProblemForm {...opened} />}
    </FormGate>
  );
}

function useOpening(): Read<Opened> {
  const given = useParams("equipment");
  const today = useToday();
  const me = useMe();
  const buildings = useBuildings();
  const machines = useEquipmentChoices();
  // By its id: among many others it may not be offered.
  const about = useEquipment(useCan()("equipment.see") ? given.equipment : "");
  // The results are taken out by position below, so the order has to stay. If the query for the
  // machine isn't enabled, its place holds false and the form opens without one. If the machine is
  // gone, its read becomes optional and the report can still be made; any other failure counts as
  // a failure of the whole.
  const read = together(
    me,
    // Whoever works in some buildings only has to name one.
    me.data?.all_buildings ? optional(buildings) : buildings,
    optional(machines),
    // The machine that the problem is about isn't left out just because it could not be read.
    about.isEnabled && (isGone(about.error) ? optional(about) : about),
  );
  // Passes the state of the read on as it is, but with the data set to undefined, because the
  // joined data has another shape than the one promised here.
  if (!read.data) return { ...read, data: undefined };
  const [{ all_buildings: allBuildings }, choices, equipment, known] = read.data;
  // A machine that is no longer active isn't filled in, even if the address names it. The form
  // then opens as if none had been named.
  const machine = known?.is_active ? known : undefined;
  // The machine's own building goes first. Without one, onlyBuilding may settle it, and if that
  // gives nothing either, the draft starts with the whole residence. A machine in building B thus
  // opens the form with B, even for somebody who has several to choose from.
  const building = machine?.building ?? onlyBuilding(allBuildings, choices);
  const start = emptyProblem(today, building?.id ?? WHOLE_RESIDENCE, machine?.id);
  // The machine is added to the choices as well, since the draft already points to it and the list
  // may not contain it.
  return {
    ...read,
    data: { allBuildings, start, equipment: choicesWith<EquipmentChoice>(equipment ?? [], machine) },
  };
}

function ProblemForm({ start, equipment, allBuildings }: Opened) {
  const t = useT("mobile.problem");
  const words = useT("syndics.repairs.report.problem");
  const client = useQueryClient();
  const goOn = useGoOn();
  const tab = useGivenTab("more");
  const mayAddLater = useCan()("repairs.change");
  const photos = useUploads("REPAIR_ATTACHMENT");
  const edit = useDraft(start);

  // Ties together the draft, the photos and the post. Somebody who can't change repairs has no
  // later chance to add a photo, so for them the photos aren't optional.
  const form = useForm(edit, {
    names: { ...PLACE_NAMES, ...REPAIRED_NAMES },
    issues: problemIssues(edit.draft, t, allBuildings),
    // A photo that could not be sent doesn't hold the report back, for those who can add it to the repair later.
    files: { ...photos, optional: mayAddLater },
    body: () => problemBody(edit.draft, photos.ids),
    // The id is required in the answer because both steps after the sending depend on it: handing
    // over the photos and opening the repair.
    send: (body, idempotencyKey) => api.post("/repairs/", { body, idempotencyKey, needs: "id" }),
    refresh: refreshRepairs,
    notice: ({ number }) => t("saved", { number: String(number) }),
    // The second argument is the body that was sent, so taken holds the photo ids that went with
    // the report. Suppose three photos were picked and two ids were sent: leaveTo learns of those
    // two and can tell them from the third. The handover comes before goOn, while this form is
    // still the one on screen.
    next: ({ id }, { attachment_file_ids: taken }) => {
      photos.leaveTo(toRepair(client, id), taken);
      goOn(repairHref(tab, id));
    },
  });

  // Changes only the wording. If the form is waiting and the photos are busy, the message speaks
  // of the files; if it isn't waiting, the value stays as it was, even during an upload.
  const waits = photos.busy && form.told.waits ? t("issue.files") : form.told.waits;
  // The form is copied with the new wording in it, and the page gets that copy. The fields below
  // use the original, whose draft and fields are the same.
  return (
    <FormPage
      title={t("title")}
      form={{ ...form, told: { ...form.told, waits } }}
      submit={t("submit")}
      hint={t("nobody")}
      testID="problem-form"
    >
      <FieldGroup title={t("what")}>
        <TextField
          label={t("titleLabel")}
          placeholder={t("titlePlaceholder")}
          {...form.field("title")}
          maxLength={200}
        />
        <TextField
          label={t("description")}
          placeholder={t("descriptionPlaceholder")}
          {...form.field("description")}
          maxLength={5000}
          multiline
        />
      </FieldGroup>
      <PlaceFields
        form={form}
        equipment={equipment}
        words={{
          title: t("where"),
          equipment: words("equipment"),
          noEquipment: words("equipmentNone"),
          location: t("location"),
          exampleLocation: t("locationPlaceholder"),
          reportedOn: t("reportedOn"),
          urgent: t("urgent"),
          urgentHelp: t("urgentHelp"),
          footer: t("whereHelp"),
        }}
      >
        <BuildingField
          label={t("building")}
          whole={t("wholeResidence")}
          choose={t("chooseBuilding")}
          {...form.field("building")}
        />
      </PlaceFields>
      <FilesSection
        title={t("photos")}
        footer={t("photosHelp", { max: REPAIR_FILES_MAX })}
        files={photos}
        max={REPAIR_FILES_MAX}
      />
      <Progress form={form} />
    </FormPage>
  );
}

/** Some problems are noted when somebody is on them already, or when they are solved. */
function Progress({ form }: { form: FormOf<ProblemDraft> }) {
  const t = useT("mobile.problem");
  const statusWord = useT("syndics.repairs.status");
  // The status in the draft picks the help text, so each of the three options needs one under
  // "stateHelp". It also decides whether the fields on the finished repair appear, which happens
  // only for "DONE". The day of report is passed on from the draft, so those fields follow when it
  // is changed.
  const { status, reportedOn } = form.draft;
  return (
    <>
      <FieldGroup title={t("state")} footer={t(`stateHelp.${status}`)}>
        <MenuPicker
          label={t("stateLabel")}
          {...form.field("status")}
          options={[
            { key: "OPEN", label: statusWord("OPEN") },
            { key: "IN_PROGRESS", label: statusWord("IN_PROGRESS") },
            { key: "DONE", label: t("alreadyDone") },
          ]}
        />
      </FieldGroup>
      {status === "DONE" && (
        <RepairedFields
          form={form}
          reportedOn={reportedOn}
          words={{
            day: t("repairedOn"),
            payee: t("repairer"),
            choosePayee: t("repairerPlaceholder"),
            name: t("repairerName"),
            exampleName: t("repairerNamePlaceholder"),
          }}
        />
      )}
    </>
  );
}
