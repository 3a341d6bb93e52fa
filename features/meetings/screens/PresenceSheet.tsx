/*
 * Reads one line of an assembly and shows its attendance, as a form to those who may change
 * assemblies and as plain facts to others. Both share the same head and the same section of proxy
 * scans. There are two separate ways of writing: the attendance and the name go out together when
 * the form is sent, while a scan is attached by a request of its own. Both refresh the assembly's
 * lines afterwards.
 */
import { useQueryClient } from "@tanstack/react-query";
import { api } from "@/core/api";
import { useMoney, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { KeptFiles, useUploads } from "@/shell/files";
import { SheetFrame } from "@/shell/frames";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { Facts } from "@/shell/kits/record/facts";
import { useCan } from "@/shell/me";
import { refreshAssemblyLines } from "@/shell/refresh";
import { FieldGroup, MenuPicker, Section, TextField } from "@/ui";
import { type AssemblyLine, ATTENDANCES, attendanceOf, PROXY_NAME_MAX, useLine } from "../data/lines";
import { attendanceBody, showNoted } from "../data/presence";

type Props = { assembly: string; line: AssemblyLine };

/** Who came for one unit, and the paper that allows somebody else to stand in for its owner. */
export function PresenceSheet() {
  const { assembly, line: id } = useParams("assembly", "line");
  const t = useT("syndics.assemblies.attendance");
  const read = useLine(assembly, id);
  const mayChange = useCan()("assemblies.change");
  // Choosing the component here, and not inside one, keeps the hooks of the draft and the form
  // from running for somebody who may only read. Both take the same props.
  const Sheet = mayChange ? PresenceForm : PresenceFacts;
  return (
    <SheetGate title={t("attendanceOf", { reference: read.data?.unit.reference ?? "" })} read={read}>
      {(line) => <Sheet assembly={assembly} line={line} />}
    </SheetGate>
  );
}

/** Whose unit it is, and what it owes for those who may know. */
function useHead({ unit, owner_name: owner, debt_shown: debt }: AssemblyLine) {
  const t = useT("syndics.assemblies.attendance");
  const meetings = useT("mobile.meetings");
  const money = useMoney();
  // The right has to hold for all buildings. Without it, or when the line carries no debt, the
  // body is the owner's name alone.
  const seesDebts = useCan()({ code: "charges.see", allBuildings: true });
  return {
    title: t("attendanceOf", { reference: unit.reference }),
    body: seesDebts && debt ? meetings("debtShown", { owner, amount: money.full(debt) }) : owner,
  };
}

function PresenceForm({ assembly, line }: Props) {
  const t = useT("syndics.assemblies.attendance");
  const client = useQueryClient();
  // The two form one group because the name is asked for only while the attendance is REPRESENTED.
  const edit = useDraft(
    { attendance: attendanceOf(line), name: line.represented_by ?? "" },
    { edits: true, groups: [["attendance", "name"]] },
  );
  const { attendance, name } = edit.draft;
  // Taken from the draft and not from the line, so the name field and the footer follow the picker
  // before anything is saved.
  const isProxy = attendance === "REPRESENTED";
  // A name of blanks counts as missing, but only for REPRESENTED; with another attendance the
  // issue is false and doesn't hold the form back. `names` ties the draft's `name` to
  // `represented_by`, as the line calls it. `sendsAll` is on while the line has no attendance of
  // its own, since the picker then shows what `attendanceOf` made of it and not a saved value.
  const form = useForm(edit, {
    issues: { name: isProxy && !name.trim() && t("represented.missing") },
    names: { name: "represented_by" },
    sendsAll: !line.attendance,
    body: () => attendanceBody(attendance, name),
    // `showNoted` comes after the awaited request, so a change that failed is not shown as noted.
    // It gets the very body that was sent.
    send: async (body, idempotencyKey) => {
      const path = { assembly_id: assembly, line_id: line.id };
      await api.patch("/assemblies/{assembly_id}/units/{line_id}/", { path, body, idempotencyKey });
      showNoted(client, assembly, [line], body);
    },
    refresh: refreshAssemblyLines,
    notice: () => t("saved"),
  });
  return (
    <SheetPage {...useHead(line)} form={form} submit={t("represented.submit")} testID="assembly-presence">
      <FieldGroup footer={t(isProxy ? "represented.description" : "noteNoDebt")}>
        <MenuPicker
          label={t("column.attendance")}
          options={ATTENDANCES.map((key) => ({ key, label: t(`state.${key}`) }))}
          {...form.field("attendance")}
        />
        {isProxy && (
          <TextField label={t("represented.name")} maxLength={PROXY_NAME_MAX} {...form.field("name")} />
        )}
      </FieldGroup>
      <Proxies assembly={assembly} line={line} canAdd />
    </SheetPage>
  );
}

/**
 * The name is passed on only for REPRESENTED, so one that is still on the line doesn't appear
 * beside another attendance.
 */
function PresenceFacts({ assembly, line }: Props) {
  const t = useT("syndics.assemblies.attendance");
  const state = attendanceOf(line);
  const isProxy = state === "REPRESENTED";
  return (
    <SheetFrame {...useHead(line)} testID="assembly-presence">
      <Facts
        footer={t(isProxy ? "represented.description" : "noteNoDebt")}
        list={[
          [t("column.attendance"), t(`state.${state}`)],
          [t("represented.name"), isProxy && line.represented_by],
        ]}
      />
      <Proxies assembly={assembly} line={line} canAdd={false} />
    </SheetFrame>
  );
}

/** A scan goes to its line also when the sheet was closed while it was on its way. */
function Proxies({ assembly, line, canAdd }: Props & { canAdd: boolean }) {
  const t = useT("syndics.assemblies.attendance");
  const client = useQueryClient();
  const uploads = useUploads("ASSEMBLY_PROXY", {
    record: line.id,
    // The file has its id by now, and this request ties it to the line. The section draws its
    // files from `line.proxy_scans`, so a new scan appears among them only once the lines were
    // read again, which is why the refresh is awaited here.
    attach: async (file_id, idempotencyKey) => {
      await api.post("/assemblies/{assembly_id}/units/{line_id}/proxy-scans/", {
        path: { assembly_id: assembly, line_id: line.id },
        body: { file_id },
        idempotencyKey,
      });
      await refreshAssemblyLines(client);
    },
  });
  // A line without scans may lack the list altogether. A scan whose uploader isn't known gets the
  // wording for one scan as its note.
  return (
    <Section footer={t("proxy.description")}>
      <KeptFiles
        files={(line.proxy_scans ?? []).map(({ file, added_by }) => ({
          file,
          note: added_by?.name ?? t("scans", { count: 1, n: 1 }),
        }))}
        uploads={uploads}
        canAdd={canAdd}
        none={t("proxy.empty")}
      />
    </Section>
  );
}
