/*
 * Asks for a reason and sends it to cancel or reopen one record. The kind from the address picks
 * the words, the request and what is refreshed afterwards. The record is read before the form is
 * shown, so the title can name it and the request can use its id.
 */
import type { Named } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { isReason, REASON_MIN, ReasonField } from "@/shell/kits/form/fields";
import { FieldGroup } from "@/ui";
import { isReasonKind, type ReasonKind, reasonKind } from "../data/reasonKinds";
import { ReasonRecord } from "../parts/ReasonRecord";

/** Cancels or reopens a record. Nothing is erased: the reason stays with it. */
export function ReasonSheet() {
  const { kind: asked, id, collection } = useParams("kind", "id", "collection");
  // An address with an unknown kind opens the sheet for cancelling a repair.
  const kind = isReasonKind(asked) ? asked : "repair-cancel";
  // A change of kind or id starts a new form, so a reason typed for one record isn't carried over
  // to another.
  return <AskReason key={`${kind} ${id}`} kind={kind} id={id} collection={collection} />;
}

type Props = { kind: ReasonKind; id: string; collection: string };

function AskReason({ kind, ...address }: Props) {
  const words = useKindWords(kind);
  return (
    <ReasonRecord kind={kind} {...address} title={words("title")}>
      {(record) => <ReasonForm kind={kind} record={record} />}
    </ReasonRecord>
  );
}

function ReasonForm({ kind, record }: { kind: ReasonKind; record: Named }) {
  const t = useT("mobile.reason");
  const words = useKindWords(kind);
  const { send, refresh } = reasonKind(kind);

  const edit = useDraft({ reason: "" });
  const { reason } = edit.draft;
  const form = useForm(edit, {
    issues: { reason: !isReason(reason) && t("short", { min: REASON_MIN }) },
    body: () => ({ reason: reason.trim() }),
    // The key is handed in by the form for each request and passed on unchanged.
    send: (body, idempotencyKey) => send(record.id, { body, idempotencyKey }),
    refresh,
    notice: () => words("done"),
  });

  return (
    <SheetPage
      title={words("titleOf", { label: record.name })}
      body={words("body")}
      form={form}
      submit={words("submit")}
      destructive={kind !== "repair-reopen"}
      testID="reason-sheet"
    >
      <FieldGroup footer={t("help")}>
        <ReasonField label={t("label")} {...form.field("reason")} />
      </FieldGroup>
    </SheetPage>
  );
}

/** Money that comes back has its words among those of the corrections. */
const CORRECTIONS = [
  "refund-cancel",
  "payee-refund-cancel",
  "deposit-cancel",
  "contribution-cancel",
] as const;

/**
 * As a type guard it also narrows the kind, so each set of messages is only asked for keys made
 * from its own kinds.
 */
const isCorrection = (kind: ReasonKind): kind is (typeof CORRECTIONS)[number] =>
  CORRECTIONS.some((each) => each === kind);

/**
 * Both sets are fetched on every render, since hooks can't depend on the kind; the choice is made
 * per word. "refund-cancel" with "done" is looked up among the corrections, "repair-cancel" with
 * "done" among the reasons.
 */
function useKindWords(kind: ReasonKind) {
  const t = useT("mobile.reason");
  const corrections = useT("mobile.corrections.reason");
  return (word: "title" | "titleOf" | "body" | "submit" | "done", values?: { label: string }) =>
    isCorrection(kind) ? corrections(`${kind}.${word}`, values) : t(`${kind}.${word}`, values);
}
