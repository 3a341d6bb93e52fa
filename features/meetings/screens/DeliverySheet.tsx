/*
 * Notes how and when invitations were handed over, for one line or for several chosen ones. Both
 * ways end in DeliveryForm, which takes a single line or null as the sign of many. One line is
 * patched by itself and can also be cleared; several go in one request that carries only those
 * still left to note. The data module is told what was sent and what was noted, and the lines of
 * the assembly are read again afterwards.
 */
import { useQueryClient } from "@tanstack/react-query";
import { api } from "@/core/api";
import { above, onLines, useT, ZONE } from "@/core/messages";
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
  tellSent,
  useLeftToNote,
} from "../data/delivery";
import { type AssemblyLine, GIVEN_HOWS, idsOfParam, NOTE_MAX, useLine, useLinesOf } from "../data/lines";

/** How and when an invitation was handed over, or many at once. */
export function DeliverySheet() {
  const { assembly, lines } = useParams("assembly", "lines");
  const ids = idsOfParam(lines);
  const [only = ""] = ids;
  // Only exactly one id opens the single form. No id at all goes the way of many, with 0 in the
  // title.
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
      {(lines) => <DeliveryForm assembly={assembly} lines={lines} line={null} />}
    </SheetGate>
  );
}

function OneLine({ assembly, id }: { assembly: string; id: string }) {
  const t = useT("syndics.assemblies.invitations.dialog");
  // The reference in the title stays blank until the line is read.
  const read = useLine(assembly, id);
  return (
    <SheetGate title={t("title", { reference: read.data?.unit.reference ?? "" })} read={read}>
      {(line) => <DeliveryForm assembly={assembly} lines={[line]} line={line} />}
    </SheetGate>
  );
}

type Props = {
  assembly: string;
  lines: readonly AssemblyLine[];
  /** Null for several. */
  line: AssemblyLine | null;
};

const unitsOf = (lines: readonly AssemblyLine[]) => unitsInLine(lines.map(({ unit }) => unit.reference));

function DeliveryForm({ assembly, lines, line }: Props) {
  const t = useT("syndics.assemblies.invitations");
  const how = useT("syndics.assemblies.givenHow");
  const unchanged = useT("mobile.upkeep.visitForm")("nothing");
  const theirs = useT("mobile.form");
  // Today is taken in ZONE. It starts the draft, bounds the date field and serves as the state
  // that clearing leaves.
  const today = useDayIn(ZONE);
  const client = useQueryClient();
  const edit = useDraft<DeliveryDraft>(deliveryOf(line, today), {
    edits: !!line,
    groups: [["how", "on", "note"]],
  });
  // The draft goes in too, so what is left is worked out anew as the form changes. The title, the
  // list of units, the button and the request rest on left.
  const { left, noted, restsOn } = useLeftToNote(assembly, lines, edit.draft);
  const path = { assembly_id: assembly };
  // Shared by saving and clearing one line. With several there is no line, and neither path should
  // be reached: send branches off before it, and the clear button needs a noted line or a clear
  // that is being repeated.
  const change = (body: DeliveryBody | typeof CLEARED_DELIVERY, idempotencyKey: string) => {
    // Told before the request leaves. Laying the body over the line gives the line as it will be
    // once saved, and deliveryOf turns that into a draft.
    if (line) tellSent(line.id, deliveryOf({ ...line, ...body }, ""));
    return api.patch("/assemblies/{assembly_id}/units/{line_id}/", {
      path: { ...path, line_id: line?.id ?? "" },
      body,
      idempotencyKey,
    });
  };
  // A line without a given_how, and likewise several lines, sends the whole form, because the
  // draft's defaults aren't on record yet. Only the form for several rests on what useLeftToNote
  // returns.
  const form = useForm(
    edit,
    {
      names: { how: "given_how", on: "given_on", note: "given_note" },
      sendsAll: !line?.given_how,
      restsOn: line ? null : restsOn,
      body: () => deliveryBody(edit.draft, line?.given_note ?? ""),
      // Gives the number of lines noted, which the notice uses: 1 for a single line, else the
      // count the server answers with.
      send: async (given, idempotencyKey) => {
        if (line) {
          await change(given, idempotencyKey);
          return 1;
        }
        // The ids are taken from left, not from lines. If 5 were chosen and 3 are left, the
        // request names 3.
        const body = { ...given, line_ids: left.map(({ id }) => id) };
        const options = { path, body, idempotencyKey, needs: "updated" } as const;
        const { updated } = await api.post("/assemblies/{assembly_id}/units/delivery/", options);
        return updated;
      },
      refresh: refreshAssemblyLines,
      // A colleague may have removed one of them: it leaves the choice.
      refused: () => void refreshAssemblyLines(client),
      // Here lines counts, not left: in that example all 5 are told as noted, as those not sent
      // need no more work either. A count of 0 means that the server updated nothing, and the
      // notice says so.
      notice: (count) => {
        tellNoted(lines.map(({ id }) => id));
        return count ? t("dialog.done", { count, n: count }) : unchanged;
      },
    },
    {
      clear: way({
        body: () => CLEARED_DELIVERY,
        leaves: deliveryOf(null, today),
        send: change,
        refresh: refreshAssemblyLines,
        // Its own words, since clearing takes a note away and has no count to tell.
        notice: () => t("cleared"),
      }),
    },
  );
  // Names the units that are noted already, if there are some, and then the general description.
  const about = onLines(
    noted.length > 0 && theirs("theirs", { theirs: unitsOf(noted) }),
    t("dialog.description"),
  );
  return (
    <SheetPage
      title={
        left.length === 1
          ? t("dialog.title", { reference: unitsOf(left) })
          : t("dialog.titleMany", { n: left.length })
      }
      body={line || !left.length ? about : above(unitsOf(left), about)}
      form={form}
      submit={t("dialog.submit")}
      disabled={!left.length}
      more={
        (line?.given_how || form.repeats === "clear") && (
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
