/*
 * Collects a residence's names and city, has `create` store it, and then shows a success view
 * whose button enters it through `opening`. The draft is turned into a body on each render, and
 * that one body feeds both the checks and the request. The result of the creation lands in
 * `created`, which swaps the form for Created. `atSignIn` changes how the screen is left: a cancel
 * button in the foot in place of the close options in the header, and a way back to the sign-in
 * when that has lapsed.
 */
import { router, Stack } from "expo-router";
import { type ReactNode, useState } from "react";
import { isApiError, type Named, useErrorText } from "@/core/api";
import { useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { FormFrame, useFormClose } from "@/shell/frames";
import { FormFoot, useDraft, useForm } from "@/shell/kits/form";
import { refreshResidences } from "@/shell/refresh";
import { Button, FieldGroup, metrics, Section, SummaryBlock, spacing, Text, TextField } from "@/ui";
import { EMPTY_RESIDENCE, type ResidenceBody, residenceBody } from "../data/residenceForm";

type Props = {
  /** Nobody is signed in yet: leaving needs no question, and the choice of a residence may lapse meanwhile. */
  atSignIn?: boolean;
  create: (body: ResidenceBody, key: string) => Promise<Named>;
  /** Enters the new residence. */
  opening: Opening;
};

/**
 * The part of a mutation that is used here. It lets useSwitchResidence and useChooseResidence both
 * serve as the way into the new residence.
 */
type Opening = { mutate: (syndicId: string) => void; isPending: boolean; error: unknown };

/** Creates a residence, then offers to open it. */
export function AddResidence({ atSignIn = false, create, opening }: Props) {
  const t = useT("syndics.auth.addResidence");
  const office = useT("mobile.office");
  const goBack = useGoBack();
  const edit = useDraft(EMPTY_RESIDENCE);
  const body = residenceBody(edit.draft);
  const [created, setCreated] = useState<Named>();
  // The checks read the body and not the raw draft, so they judge what would be sent. An issue is
  // false while its field is filled, and the "required" text otherwise.
  const form = useForm(edit, {
    issues: { name: !body.name && office("required"), city: !body.city && office("required") },
    body: () => body,
    send: create,
    refresh: refreshResidences,
    next: setCreated,
  });
  // Opening the residence counts as busy too, since it goes on after the form itself has been
  // sent.
  const busy = form.sending || opening.isPending;
  // Called at sign-in as well, because a hook may not be skipped. There its first two arguments
  // are false and its result is left out of the header.
  const close = useFormClose(
    !atSignIn && form.dirty,
    !atSignIn && busy,
    form.saved && !opening.isPending,
    form,
  );
  // Spreading false adds nothing, so at sign-in the title is the one option. Both views get this
  // same header.
  const header = <Stack.Screen options={{ title: t("title"), ...(!atSignIn && close) }} />;
  // Has to stay below the hooks above, or their number would change once the residence is created.
  if (created) return <Created residence={created} opening={opening} header={header} />;

  // A 401 or 429 at sign-in swaps the submit button for the way back to the start. With an account
  // the same statuses are shown by the ordinary foot.
  const lapsed = atSignIn && isApiError(form.error) && [401, 429].includes(form.error.status);
  return (
    <FormFrame
      foot={
        <>
          {lapsed ? <Lapsed /> : <FormFoot form={form} submit={t("create")} />}
          {atSignIn && <Button label={t("cancel")} variant="plain" onPress={goBack} />}
        </>
      }
    >
      {header}
      <FieldGroup title={t("eyebrow")} footer={t("description")}>
        <TextField label={t("name")} supporting={t("nameHelp")} maxLength={150} {...form.field("name")} />
        <TextField
          label={t("nameAr")}
          supporting={t("optional")}
          maxLength={150}
          direction="rtl"
          {...form.field("nameAr")}
        />
        <TextField label={t("city")} maxLength={80} {...form.field("city")} />
      </FieldGroup>
      <Section title={t("contactTitle")} footer={office("billingLater")}>
        <Text style={{ paddingHorizontal: metrics.screenMargin, paddingVertical: spacing.xs }}>
          {t("contactText")}
        </Text>
      </Section>
    </FormFrame>
  );
}

/** The server no longer knows the sign-in that this belongs to. */
function Lapsed() {
  const t = useT("syndics.auth.addResidence.expired");
  const leave = () => router.dismissTo("/sign-in");
  // Shaped like a form's refusal, so that FormFoot can show it above a button that merely
  // navigates.
  const told = { refusal: t("title"), refusals: [{ message: t("description") }] };
  return <FormFoot form={{ submit: leave, sending: false, saved: false, told }} submit={t("action")} />;
}

type CreatedProps = { residence: Named; opening: Opening; header: ReactNode };

function Created({ residence, opening, header }: CreatedProps) {
  const t = useT("syndics.auth.addResidence.done");
  const errorText = useErrorText();
  // Dresses the opening up as a form for FormFoot, which then shows its progress and its error.
  // After a failure another press repeats the opening alone, with the same id; the residence is
  // not created twice.
  const open = {
    submit: () => opening.mutate(residence.id),
    sending: opening.isPending,
    saved: false,
    told: { refusal: opening.error ? errorText(opening.error) : undefined },
  };
  return (
    <FormFrame foot={<FormFoot form={open} submit={t("open")} />}>
      {header}
      <SummaryBlock tone="success" lines={[t("title"), t("description", { name: residence.name })]} />
    </FormFrame>
  );
}
