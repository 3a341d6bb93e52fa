/*
 * Lets the user give a reason, asks once more, and then sends the request to have the residence
 * deleted. The page's submit is replaced by the question, so the path runs from the button through
 * askFirst to form.submit and from there to send. The answer of the server goes straight into the
 * cache under the deletion key, and refreshDeletion is given to the form for what follows a sent
 * request.
 */
import { useQueryClient } from "@tanstack/react-query";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { type MeRecord, useMe } from "@/shell/me";
import { askFirst } from "@/shell/question";
import { refreshDeletion } from "@/shell/refresh";
import { FieldGroup, SummaryBlock, TextField } from "@/ui";
import { askDeletion } from "../data/deletion";

/** Asks the vendor to delete the residence. Nothing changes until they have decided. */
export function AskDeletionScreen() {
  const t = useT("syndics.residenceDeletion.card");
  return (
    <FormGate title={t("title")} read={useMe()}>
      {(me) => <AskDeletion me={me} />}
    </FormGate>
  );
}

function AskDeletion({ me }: { me: MeRecord }) {
  const t = useT("syndics.residenceDeletion");
  const cache = useQueryClient();
  const name = me.syndic?.display_name ?? "";
  const edit = useDraft({ reason: "" });
  // Trimmed once for both uses below: a reason of three spaces becomes empty, so it neither makes
  // the form dirty nor goes into the body.
  const reason = edit.draft.reason.trim();
  const form = useForm(edit, {
    // An empty reason is left out altogether and the body is {}, so the server gets no blank text.
    body: () => (reason ? { reason } : {}),
    send: async (body, idempotencyKey) => {
      // The await comes first, so a request that fails throws before the cache is touched and the
      // old state stays.
      cache.setQueryData(keys.residence.deletion(), await askDeletion(body, idempotencyKey));
    },
    refresh: refreshDeletion,
    notice: () => t("sent"),
  });
  // This has to stand in for form.submit in the props below. With the form's own submit the
  // request would go out without the question.
  const ask = () =>
    askFirst(
      {
        title: t("confirm.title", { name }),
        body: t("confirm.description"),
        keep: t("confirm.keep"),
        submit: t("confirm.confirm"),
        destructive: true,
      },
      () => form.submit(),
    );
  return (
    <FormPage
      title={t("card.title")}
      form={{ ...form, submit: ask, dirty: reason !== "" }}
      submit={t("card.ask")}
      destructive
      hint={t("card.while")}
      testID="deletion-form"
    >
      <SummaryBlock tone="warning" lines={[t("card.description", { name }), t("card.after")]} />
      <FieldGroup footer={t("card.reasonHint")}>
        <TextField label={t("card.reason")} {...form.field("reason")} multiline maxLength={1000} />
      </FieldGroup>
    </FormPage>
  );
}
