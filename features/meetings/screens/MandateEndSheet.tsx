/*
 * Ends a board mandate on a day that is today or earlier. The gate reads the mandate and the form
 * keeps that one date in its draft, which a post to the end action sends. An end that has already
 * come is offered for correction; a planned one is replaced by today.
 */
import { api } from "@/core/api";
import { above, inLine, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { useToday } from "@/shell/me";
import { refreshSetup } from "@/shell/refresh";
import { DateField, FieldGroup } from "@/ui";
import { type BoardMember, useMandate } from "../data/board";

/** Ends a mandate. It stays among those of the past. */
export function MandateEndSheet() {
  const { id } = useParams("id");
  const t = useT("mobile.setup.board");
  // The key gives each mandate a fresh form, so a draft never passes from one to another.
  return (
    <SheetGate title={t("endTitle")} read={useMandate(id)}>
      {(mandate) => <EndForm key={mandate.id} mandate={mandate} />}
    </SheetGate>
  );
}

function EndForm({ mandate: { id, name, position, ended_on } }: { mandate: BoardMember }) {
  const t = useT("mobile.setup.board");
  const today = useToday();
  // One that is planned is still to come.
  const known = ended_on && ended_on <= today ? ended_on : null;
  // An end last month is kept as the start of the draft; one next month, or none, makes it start
  // with today. In the latter case sendsAll holds, as today's date isn't on the record yet.
  const edit = useDraft({ endedOn: known ?? today }, { edits: true });
  const form = useForm(edit, {
    // The seat may be somebody else's by now.
    does: name,
    sendsAll: !known,
    body: () => ({ ended_on: edit.draft.endedOn }),
    // Goes to the mandate's own end action and not through the patch that corrects a mandate.
    send: (body, idempotencyKey) =>
      api.post("/board/members/{member_id}/end/", { path: { member_id: id }, body, idempotencyKey }),
    refresh: refreshSetup,
    notice: () => t("ended"),
  });
  return (
    <SheetPage
      title={t("endTitle")}
      body={above(inLine(name, position.name), t("endBody"))}
      form={form}
      submit={t("endSubmit")}
      testID="mandate-end"
    >
      <FieldGroup>
        <DateField label={t("endedOn")} max={today} {...form.field("endedOn")} />
      </FieldGroup>
    </SheetPage>
  );
}
