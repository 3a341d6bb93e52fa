/*
 * Asks for a slip language, has an owner's password made, and shows it with its slip. The sheet
 * holds the grant in one secret shared by two views: the form fills it through ask, and the issued
 * view appears as soon as it has a value. From then on, copying, sharing and printing report to
 * that secret, and Done closes it.
 */
import { View } from "react-native";
import { dayIn } from "@/core/format";
import { inList, useDate, useLanguage, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { PaperButtons, usePaper } from "@/shell/files";
import { SheetFrame } from "@/shell/frames";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { PaperLanguage } from "@/shell/kits/form/language";
import { CopyRow } from "@/shell/kits/record/copy";
import { Secret, type SecretOnce, SecretText, useSecret } from "@/shell/kits/record/secret";
import { useZone } from "@/shell/me";
import { refreshAccess } from "@/shell/refresh";
import { Banner, Button, metrics, Row, Section, SectionHeader } from "@/ui";
import {
  grantAccess,
  OWNER_ACCESS_ACTIONS,
  type OwnerAccessAction,
  type OwnerAccessGrant,
} from "../data/access";
import { type OwnerRecord, useOwner } from "../data/owners";

/** Makes the password with which an owner first signs in to the co-owners' own app, and the slip to hand over. */
export function AccessSheet() {
  const { owner: id, action: asked } = useParams("owner", "action");
  const t = useT("mobile.access");
  // The action comes from the address, so it is checked against the known ones; a missing or
  // unknown value becomes give.
  const action = OWNER_ACCESS_ACTIONS.find((known) => known === asked) ?? "give";
  // The secret lives above both views because the form is unmounted as soon as the password is
  // there.
  const secret = useSecret<OwnerAccessGrant>();
  // The title has dots for the name until the owner has been read.
  return (
    <SheetGate title={t(`title.${action}`, { name: "…" })} read={useOwner(id)}>
      {(owner) =>
        secret.value ? (
          <Issued owner={owner} grant={secret.value} secret={secret} />
        ) : (
          <AccessForm owner={owner} action={action} onAsk={secret.ask} />
        )
      }
    </SheetGate>
  );
}

type FormProps = {
  owner: OwnerRecord;
  action: OwnerAccessAction;
  onAsk: SecretOnce<OwnerAccessGrant>["ask"];
};

function AccessForm({ owner: { id, name, email, units }, action, onAsk }: FormProps) {
  const t = useT("mobile.access");
  // The draft holds nothing but the slip's language, which starts as the language of the app.
  const edit = useDraft({ language: useLanguage() });
  const { draft, field } = edit;
  // The request goes through onAsk so that its answer lands in the secret. The form's key is
  // passed on to grantAccess with the body.
  const form = useForm(edit, {
    body: () => ({ slip_language: draft.language }),
    send: (body, key) => onAsk(grantAccess(action, id, body, key)),
    refresh: refreshAccess,
    // The sheet stays for the password.
    next: () => undefined,
  });
  // Only units where this owner is the main contact are listed: of two units, one as main contact,
  // one reference appears. With none, the row is left out.
  const own = units.filter(({ is_main_contact }) => is_main_contact);
  return (
    <SheetPage
      title={t(`title.${action}`, { name })}
      body={t("body")}
      form={form}
      submit={t("submit")}
      testID="access"
    >
      <Section footer={t("emailHelp")}>
        <Row icon="mail" title={email || t("noEmail")} subtitle={t("email")} />
      </Section>
      <SectionHeader title={t("slipLanguage")} />
      <PaperLanguage {...field("language")} />
      <Section>
        <Row icon="person" title={name} subtitle={t("owner")} />
        {own.length > 0 && (
          <Row icon="units" title={inList(...own.map(({ reference }) => reference))} subtitle={t("units")} />
        )}
      </Section>
    </SheetPage>
  );
}

type IssuedProps = { owner: OwnerRecord; grant: OwnerAccessGrant; secret: SecretOnce<OwnerAccessGrant> };

/**
 * Shows the password, how long it is valid, and the email it belongs to, which is taken from the
 * grant and not from the owner read earlier.
 */
function Issued({ owner, grant, secret }: IssuedProps) {
  const t = useT("mobile.access");
  const copy = useT("syndics.team.password")("copy");
  const date = useDate();
  const zone = useZone();
  const { busy, share, print } = usePaper();
  const { temporary_password: password, expires_at, access, slip_pdf: slip } = grant;
  // The slip is passed as base64 data under a file name with the owner's name. Handing over the
  // slip reports to handed, while copying the password reports to kept.
  const hand = (act: typeof share, data: string) => () =>
    void act({ kind: "base64", data }, t("slipFile", { name: owner.name }), secret.handed);
  // A grant may come without a slip. The share and print buttons are then absent, but the password
  // and Done remain.
  return (
    <SheetFrame
      title={t("issuedTitle")}
      foot={
        <>
          {slip && (
            <PaperButtons
              share={{ label: t("shareSlip"), run: hand(share, slip) }}
              print={{ label: t("printSlip"), run: hand(print, slip) }}
              busy={busy}
            />
          )}
          <Button variant="plain" label={t("done")} onPress={secret.close} testID="done" />
        </>
      }
      testID="access-issued"
    >
      <Secret>
        <SecretText
          label={t("password")}
          text={password}
          note={t("validUntil", { date: date(dayIn(expires_at, zone), "long") })}
        />
        <CopyRow title={copy} text={password} onCopied={secret.kept} isSecret />
        <View style={{ margin: metrics.screenMargin }}>
          <Banner boxed tone="destructive" icon="lock" message={t("once")} />
        </View>
        <Section>
          <Row icon="mail" title={access.email ?? ""} subtitle={t("email")} />
        </Section>
      </Secret>
    </SheetFrame>
  );
}
