/*
 * Leads the user through turning on the second step, on one route whose page follows from state.
 * The password page starts a set-up; the key page shows its secret and confirms it with a first
 * code; the recovery codes that come back replace both. An expired set-up leads back to the
 * password page with a notice. Setup and codes live in the outer component, and the pages report
 * to it through callbacks instead of navigating.
 */
import { Stack } from "expo-router";
import { useEffect, useEffectEvent, useState } from "react";
import { fieldError, isApiError } from "@/core/api";
import { showDialog } from "@/core/device/dialogs";
import { openLink } from "@/core/device/links";
import { useT } from "@/core/messages";
import { isWholeCode } from "@/features/sign-in/data/code";
import { useGoBack } from "@/shell/addresses";
import { FormFrame, useFormClose } from "@/shell/frames";
import { FormPage, useDraft, useForm } from "@/shell/kits/form";
import type { DraftOf } from "@/shell/kits/form/draft";
import { PasswordField } from "@/shell/kits/form/fields";
import { CopyRow } from "@/shell/kits/record/copy";
import { Secret, SecretText, useSecret } from "@/shell/kits/record/secret";
import { type Refresh, refreshAccount } from "@/shell/refresh";
import { Button, FieldGroup, Row, Section } from "@/ui";
import { groupKey } from "../data/account";
import { type AuthenticatorSetup, confirmSetup, SETUP_EXPIRED, startSetup } from "../data/secondStep";
import { Explained, RecoveryCodes } from "./RecoveryCodes";
import { SixDigits } from "./SixDigits";

type Password = { password: string };

/** The password first, then the key for the authenticator with its first code, at last the recovery codes. */
export function TurnOnSecondStep({ isOn }: { isOn: boolean }) {
  const t = useT("syndics.auth.authenticator");
  const title = useT("syndics.account.security")("secondStep.title");
  // Held here and not in PasswordPage, so the draft outlives that page when the key page takes its
  // place and is still there if the set-up expires.
  const edit = useDraft<Password>({ password: "" });
  const [setup, setSetup] = useState<AuthenticatorSetup>();
  const [expired, setExpired] = useState(false);
  const codes = useSecret<string[]>();

  // Called with a set-up, it opens the key page and clears the notice. Called with undefined, it
  // drops the set-up and raises the notice, so the two states always change together.
  const keep = (next?: AuthenticatorSetup) => {
    setSetup(next);
    setExpired(!next);
  };
  // These checks go from the last step to the first. Setup is still filled when the codes arrive,
  // so the codes must come first or the key page would stay.
  if (codes.value)
    return (
      <RecoveryCodes
        title={title}
        heading={t("done.title")}
        body={t("done.description")}
        codes={codes.value}
        secret={codes}
      />
    );
  if (setup)
    return <KeyPage title={title} setup={setup} onExpired={() => keep(undefined)} onCodes={codes.show} />;
  // Stands below the two checks above because isOn can turn true once the code is confirmed and
  // the account read again; placed first, it would hide the recovery codes.
  if (isOn) return <AlreadyOn title={title} />;
  return <PasswordPage title={title} edit={edit} expired={expired} onSetup={keep} />;
}

function AlreadyOn({ title }: { title: string }) {
  const t = useT("syndics.auth.authenticator.already");
  const close = useFormClose(false, false, false);
  return (
    <FormFrame foot={<Button label={t("back")} onPress={useGoBack()} testID="back" />}>
      <Stack.Screen options={{ title, ...close }} />
      <Explained title={t("title")} body={t("description")} />
    </FormFrame>
  );
}

/**
 * For the password step, which changes nothing that another screen shows yet: the second step is
 * not on until a code is confirmed.
 */
const NOTHING_STALE: Refresh = async () => undefined;

type PasswordProps = {
  title: string;
  edit: DraftOf<Password>;
  /** The set-up before took too long. */
  expired: boolean;
  onSetup: (setup: AuthenticatorSetup) => void;
};

function PasswordPage({ title, edit, expired, onSetup }: PasswordProps) {
  const t = useT("syndics.auth.authenticator");
  const words = useT("syndics.account.security");
  const form = useForm(edit, {
    issues: { password: !edit.draft.password && words("disable.required") },
    body: () => edit.draft,
    // The set-up is handed up as soon as it arrives, and that replaces this page. If startSetup
    // throws, onSetup is not reached and the page stays.
    send: async (body, idempotencyKey) => onSetup(await startSetup({ body, idempotencyKey })),
    refresh: NOTHING_STALE,
    // There is nowhere to go, as the parent's state already shows the next page.
    next: () => undefined,
  });
  return (
    <FormPage
      title={title}
      form={form}
      submit={t("start.submit")}
      hint={expired ? { tone: "destructive", lines: [t("expired")] } : undefined}
      testID="second-step-on"
    >
      <Explained body={`${words("secondStep.optional")} ${words("secondStep.explain")}`} />
      <FieldGroup>
        <PasswordField
          label={words("disable.password")}
          {...form.field("password")}
          autoComplete="current-password"
        />
      </FieldGroup>
    </FormPage>
  );
}

type KeyProps = {
  title: string;
  setup: AuthenticatorSetup;
  onExpired: () => void;
  onCodes: (codes: string[]) => void;
};

function KeyPage({ title, setup, onExpired, onCodes }: KeyProps) {
  const t = useT("syndics.auth.authenticator");
  const words = useT("mobile.secondStep");
  const edit = useDraft({ code: "" });
  // Only the code is part of the draft; the secret comes with the setup and is not sent back.
  const { code } = edit.draft;
  // A wrong code makes room for the next one; what was wrong with it stands there until that is typed.
  const [refused, setRefused] = useState<string>();
  // Three cases: an empty field after a refusal shows the refusal, a field with part of a code
  // shows codeMissing, and a whole code shows nothing. When the refusal had no words for this
  // field, `refused` is undefined and an empty field shows codeMissing as well.
  const form = useForm(edit, {
    issues: { code: !isWholeCode(code) && ((!code && refused) || words("codeMissing")) },
    body: () => ({ code }),
    // The answer holds the recovery codes, so it goes straight to the parent, which keeps them as
    // a secret and leaves this page.
    send: async (body, idempotencyKey) => onCodes(await confirmSetup({ body, idempotencyKey })),
    // Without an answer it may have been right: sent again as it is, it still brings the recovery codes.
    refused: (error) => {
      // The words are kept apart from the form's own error, because emptying the field on the next
      // line changes the draft and the message has to outlast that.
      setRefused(fieldError(error, "code"));
      edit.change({ code: "" });
    },
    refusals: { [SETUP_EXPIRED]: { words: t("expired") } },
    refresh: refreshAccount,
    next: () => undefined,
  });
  // Expiry is told by the error's code. Other errors leave the page and its set-up as they are.
  const hasExpired = isApiError(form.error) && form.error.code === SETUP_EXPIRED;
  // The parent passes a new onExpired on each render. As an effect event it can be called in its
  // latest form without being a dependency, so the effect runs when hasExpired changes and not on
  // each render.
  const expire = useEffectEvent(onExpired);
  useEffect(() => {
    if (hasExpired) expire();
  }, [hasExpired]);

  const openApp = async () => {
    // A false answer means that no app opened the address. The dialog says so, and the key can
    // still be copied or typed by hand.
    if (await openLink(setup.otpauth_uri)) return;
    showDialog({
      title: words("noAppTitle"),
      message: words("noAppBody"),
      buttons: [{ label: words("ok") }],
    });
  };
  // Marked as changed even while the code is empty: the set-up lives only in the parent's state,
  // so leaving the screen loses the key that may already be in the authenticator.
  return (
    <FormPage title={title} form={{ ...form, dirty: true }} submit={t("submit")} testID="second-step-key">
      <Secret>
        <Explained title={t("title")} body={words("keyHelp")} />
        <SecretText text={groupKey(setup.secret)} />
        <Section>
          <CopyRow title={t("copy")} text={setup.secret} isSecret />
          <Row icon="external" title={words("openApp")} onPress={() => void openApp()} testID="open-app" />
        </Section>
        <FieldGroup footer={t("codeHelp")}>
          <SixDigits label={t("codeLabel")} {...form.field("code")} />
        </FieldGroup>
      </Secret>
    </FormPage>
  );
}
