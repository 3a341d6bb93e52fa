/*
 * Seats a person on the board or corrects a mandate, in one form. An id in the address means
 * correcting; without it the address may name an owner or staff member to start with. The gate
 * gathers the positions and either the mandate or that person's name, and the form builds its
 * draft from them. If the server doubts that the owner and staff records are one person, the form
 * can be sent again with a confirmation.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { usePersonSeed } from "@/features/owners/data/peopleReads";
import { type BoardPosition, useBoardPositions } from "@/features/residence/data/board";
import { type PersonRef, personFrom, useParams } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { given, together } from "@/shell/kits/read";
import { useMe, useToday } from "@/shell/me";
import { refreshSetup } from "@/shell/refresh";
import { DateField, FieldGroup, TextField } from "@/ui";
import { type BoardMember, useMandate } from "../data/board";
import { boardBody, boardDraftOf, boardIssues, emptyBoardDraft, type SeatHolder } from "../data/mandates";
import { PositionField, SeatHolderFields } from "../parts/MandateFields";

/**
 * Bounds the length of the note field.
 */
const NOTE_MAX = 1000;

/** Gives somebody a seat on the board, or corrects a mandate. */
export function MandateFormScreen() {
  // What remains besides id are the three possible origins, which personFrom turns into one person
  // or null.
  const { id, ...from } = useParams("id", "from_owner", "from_staff", "from_worker");
  const t = useT("mobile.setup.mandate");
  const person = seatedFrom(personFrom(from));
  const positions = useBoardPositions(false);
  const mandate = useMandate(id);
  // The name is looked up only for a new mandate, since an existing one brings its own holder.
  const seed = usePersonSeed(id ? null : person);
  // The order of the reads is the order of the tuple below: the user, whose value is skipped, then
  // positions, the person and the mandate. A person whose kind is "owner" gives an owner with id
  // and name, and staff null. Without a person or a name the form starts with NOBODY.
  return (
    <FormGate
      title={t(id ? "titleEdit" : "titleNew")}
      read={together(given(useMe()), given(positions), given(seed), !!id && mandate)}
    >
      {([, { results }, known, record]) => (
        <MandateForm
          positions={results}
          mandate={record}
          who={person && known ? { ...NOBODY, [person.kind]: { id: person.id, name: known.name } } : NOBODY}
        />
      )}
    </FormGate>
  );
}

const NOBODY: SeatHolder = { owner: null, staff: null };

/** The board is made of owners and staff; a worker is neither. */
const seatedFrom = (person: PersonRef | null) => (person?.kind === "worker" ? null : person);

type Props = { positions: readonly BoardPosition[]; mandate?: BoardMember; who: SeatHolder };

function MandateForm({ positions, mandate, who }: Props) {
  const t = useT("mobile.setup.mandate");
  const seat = useT("syndics.board.form");
  const today = useToday();
  // Each pair is one group: owner and staff together say who holds the seat, and the two dates
  // bound one term.
  const edit = useDraft(mandate ? boardDraftOf(mandate) : emptyBoardDraft(today, who), {
    edits: !!mandate,
    groups: [
      ["owner", "staff"],
      ["startedOn", "endedOn"],
    ],
  });
  const { draft } = edit;
  // One that was switched off since keeps its mandates.
  const isOffered = !mandate || positions.some(({ id }) => id === mandate.position.id);
  // The holder is one matter to the user but two fields in the request, so owner answers for both
  // owner_id and staff_id. Position choices follow isOffered: if A and B are offered and the
  // mandate has C, the field gets C, A, B, and the mandate's own position can still be shown.
  const form = useForm(edit, {
    issues: boardIssues(draft, t, seat),
    names: { owner: ["owner_id", "staff_id"] },
    // The flag is passed on to boardBody, so a confirmed sending can differ from the first one.
    body: (confirmed) => boardBody(draft, confirmed),
    send: (body, idempotencyKey) =>
      mandate
        ? api.patch("/board/members/{member_id}/", {
            path: { member_id: mandate.id },
            body,
            idempotencyKey,
            needs: "name",
          })
        : api.post("/board/members/", { body, idempotencyKey, needs: "name" }),
    refresh: refreshSetup,
    // Uses the name from the answer, which both requests ask for with needs.
    notice: ({ name }) => t("saved", { name }),
    // Only this one refusal can be overruled. It shows the server's message with a button to go on
    // anyway; another code gives null and stays an ordinary failure.
    overrule: ({ code, message }) =>
      code === "BOARD_SAME_PERSON_NOT_CONFIRMED" ? { lines: [message], anyway: t("confirmSame") } : null,
  });
  return (
    <FormPage
      title={t(mandate ? "titleEdit" : "titleNew")}
      form={form}
      submit={t(mandate ? "saveEdit" : "save")}
      hint={t("note")}
      testID="mandate-form"
    >
      <SeatHolderFields form={form} />
      <FieldGroup title={t("position")}>
        <PositionField
          positions={isOffered ? positions : [mandate.position, ...positions]}
          {...form.field("positionId")}
        />
      </FieldGroup>
      <FieldGroup title={t("dates")}>
        <DateField label={t("from")} {...form.field("startedOn")} />
        <DateField
          label={t("until")}
          placeholder={t("untilNone")}
          clearLabel={t("untilNone")}
          min={draft.startedOn}
          {...form.field("endedOn")}
        />
        <TextField label={t("noteLabel")} multiline maxLength={NOTE_MAX} {...form.field("note")} />
      </FieldGroup>
    </FormPage>
  );
}
