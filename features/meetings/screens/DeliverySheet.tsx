import { api } from "@/core/api";
import { above, useT, ZONE } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SendButton, SheetGate, SheetPage, useDraft, useForm, way } from "@/shell/kits/form";
import { unitsInLine } from "@/shell/kits/list/choice";
import { useDayIn } from "@/shell/me";
import { refreshAssemblyLines } from "@/shell/refresh";
import { DateField, FieldGroup, MenuPicker, TextField } from "@/ui";
import {
  CLEARED_DELIVERY,
  type DeliveryBody,
  type DeliveryDraft,
  deliveryBody,
  deliveryOf,
  tellNoted,
} from "../data/delivery";
import { type AssemblyLine, GIVEN_HOWS, idsOfParam, NOTE_MAX, useLine, useLinesOf } from "../data/lines";

/** How and when an invitation was handed over, or many at once. */
export function DeliverySheet() {
  const { assembly, lines } = useParams("assembly", "lines");
  const ids = idsOfParam(lines);
  const [only = ""] = ids;
  return ids.length === 1 ? (
    <OneLine assembly={assembly} id={only} />
  ) : (
    <ManyLines assembly={assembly} ids={ids} />
  );
}

function ManyLines({ assembly, ids }: { assembly: string; ids: readonly string[] }) {
  const t = useT("syndics.assemblies.invitations.dialog");
  return (
    <SheetGate title={t("titleMany", { n: ids.length })} read={useLinesOf(assembly, ids)}>
      {(lines) => (
        <DeliveryForm
          assembly={assembly}
          ids={lines.map(({ id }) => id)}
          line={null}
          about={unitsInLine(lines.map(({ unit }) => unit.reference))}
        />
      )}
    </SheetGate>
  );
}

function OneLine({ assembly, id }: { assembly: string; id: string }) {
  const t = useT("syndics.assemblies.invitations.dialog");
  const read = useLine(assembly, id);
  return (
    <SheetGate title={t("title", { reference: read.data?.unit.reference ?? "" })} read={read}>
      {(line) => <DeliveryForm assembly={assembly} ids={[id]} line={line} />}
    </SheetGate>
  );
}

type Props = {
  assembly: string;
  ids: readonly string[];
  /** Null for several. */
  line: AssemblyLine | null;
  /** The units of several. */
  about?: string;
};

function DeliveryForm({ assembly, ids, line, about }: Props) {
  const t = useT("syndics.assemblies.invitations");
  const how = useT("syndics.assemblies.givenHow");
  const unchanged = useT("mobile.upkeep.visitForm")("nothing");
  const today = useDayIn(ZONE);
  const edit = useDraft<DeliveryDraft>(deliveryOf(line, today), {
    edits: !!line,
    groups: [["how", "on", "note"]],
  });
  const path = { assembly_id: assembly };
  const change = (body: DeliveryBody | typeof CLEARED_DELIVERY, idempotencyKey: string) =>
    api.patch("/assemblies/{assembly_id}/units/{line_id}/", {
      path: { ...path, line_id: line?.id ?? "" },
      body,
      idempotencyKey,
    });
  const form = useForm(
    edit,
    {
      names: { how: "given_how", on: "given_on", note: "given_note" },
      unchanged: line?.given_how ? undefined : null,
      body: () => deliveryBody(edit.draft, line?.given_note ?? ""),
      send: async (given, idempotencyKey) => {
        if (line) {
          await change(given, idempotencyKey);
          return 1;
        }
        const body = { ...given, line_ids: ids };
        const options = { path, body, idempotencyKey, needs: "updated" } as const;
        const { updated } = await api.post("/assemblies/{assembly_id}/units/delivery/", options);
        return updated;
      },
      refresh: refreshAssemblyLines,
      notice: (count) => {
        tellNoted(ids);
        return count ? t("dialog.done", { count, n: count }) : unchanged;
      },
    },
    {
      clear: way({
        body: () => CLEARED_DELIVERY,
        leaves: deliveryOf(null, today),
        send: change,
        refresh: refreshAssemblyLines,
        notice: () => t("cleared"),
      }),
    },
  );
  return (
    <SheetPage
      title={
        line
          ? t("dialog.title", { reference: line.unit.reference })
          : t("dialog.titleMany", { n: ids.length })
      }
      body={about ? above(about, t("dialog.description")) : t("dialog.description")}
      form={form}
      submit={t("dialog.submit")}
      disabled={!ids.length}
      more={
        (line?.given_how || form.lost === "clear") && (
          <SendButton form={form} way="clear" label={t("clear")} variant="plain" />
        )
      }
      testID="assembly-delivery"
    >
      <FieldGroup>
        <MenuPicker
          label={t("dialog.how")}
          options={GIVEN_HOWS.map((key) => ({ key, label: how(key) }))}
          {...form.field("how")}
        />
        <DateField label={t("dialog.on")} max={today} {...form.field("on")} />
        <TextField
          label={t("dialog.note")}
          placeholder={t("dialog.noteHint")}
          maxLength={NOTE_MAX}
          {...form.field("note")}
        />
      </FieldGroup>
    </SheetPage>
  );
}
