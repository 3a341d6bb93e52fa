import { router, Stack } from "expo-router";
import { type ReactNode, useState } from "react";
import { isApiError, useErrorText } from "@/core/api";
import { useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { FormFrame, useFormClose } from "@/shell/frames";
import { useDraft } from "@/shell/kits/draft";
import { FormFoot, useSubmit } from "@/shell/kits/form";
import { refreshResidences } from "@/shell/refresh";
import { Button, FieldGroup, Row, Section, SummaryBlock, TextField } from "@/ui";
import {
  API_FIELDS,
  EMPTY_RESIDENCE,
  type ResidenceBody,
  residenceBody,
  residenceIssues,
} from "../data/residenceForm";
import type { CreatedResidence } from "../data/residences";

type Props = {
  /** Nobody is signed in yet: leaving needs no question, and the choice of a residence may lapse meanwhile. */
  atSignIn?: boolean;
  create: (body: ResidenceBody, key: string) => Promise<CreatedResidence>;
  /** Enters the new residence. */
  opening: Opening;
};

type Opening = { mutate: (syndicId: string) => void; isPending: boolean; error: unknown };

/** Creates a residence, then offers to open it. */
export function AddResidence({ atSignIn = false, create, opening }: Props) {
  const t = useT("syndics.auth.addResidence");
  const office = useT("mobile.office");
  const goBack = useGoBack();
  const { draft, text, dirty } = useDraft(EMPTY_RESIDENCE);
  const [created, setCreated] = useState<CreatedResidence>();
  const issues = residenceIssues(draft);
  const form = useSubmit({
    issues,
    fields: Object.values(API_FIELDS),
    body: () => residenceBody(draft),
    send: create,
    refresh: refreshResidences,
    next: setCreated,
  });
  const busy = form.sending || opening.isPending;
  const close = useFormClose(!atSignIn && dirty, !atSignIn && busy, form.saved && !opening.isPending);
  const header = <Stack.Screen options={{ title: t("title"), ...(!atSignIn && close) }} />;
  if (created) return <Created residence={created} opening={opening} header={header} />;

  const lapsed = atSignIn && isApiError(form.error) && [401, 429].includes(form.error.status);
  const field = (name: keyof typeof API_FIELDS) => ({
    ...text(name),
    error: form.at(API_FIELDS[name], issues.some((issue) => issue === name) && office("required")),
  });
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
        <TextField label={t("name")} supporting={t("nameHelp")} maxLength={150} {...field("name")} />
        <TextField
          label={t("nameAr")}
          supporting={t("optional")}
          maxLength={150}
          direction="rtl"
          {...field("nameAr")}
        />
        <TextField label={t("city")} maxLength={80} {...field("city")} />
      </FieldGroup>
      <Section title={t("contactTitle")} footer={office("billingLater")}>
        <Row icon="person" title={t("contactText")} />
      </Section>
    </FormFrame>
  );
}

/** The server no longer knows the sign-in that this belongs to. */
function Lapsed() {
  const t = useT("syndics.auth.addResidence.expired");
  const leave = () => router.dismissTo("/sign-in");
  const lines = [t("title"), t("description")];
  return <FormFoot form={{ submit: leave, sending: false, saved: false, lines }} submit={t("action")} />;
}

type CreatedProps = { residence: CreatedResidence; opening: Opening; header: ReactNode };

function Created({ residence, opening, header }: CreatedProps) {
  const t = useT("syndics.auth.addResidence.done");
  const errorText = useErrorText();
  const open = {
    submit: () => opening.mutate(residence.id),
    sending: opening.isPending,
    saved: false,
    lines: opening.error ? [errorText(opening.error)] : [],
  };
  return (
    <FormFrame foot={<FormFoot form={open} submit={t("open")} />}>
      {header}
      <SummaryBlock tone="success" lines={[t("title"), t("description", { name: residence.name })]} />
    </FormFrame>
  );
}
