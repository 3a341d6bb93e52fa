/*
 * Shows one owner's record: contact details, units, other roles, access and history. The record is
 * read once by id, and RecordScreen passes it to the header menu and to the sections, so Head,
 * Contact and Units read nothing about the owner themselves. The rights of the user decide which
 * rows can be pressed. Other roles and history get just the id.
 */
import { useRouter } from "expo-router";
import { View } from "react-native";
import { keys } from "@/core/api/keys";
import { formatPhone } from "@/core/format";
import { inLine, useT } from "@/core/messages";
import { ownerFormHref, useContact, useParams, useUnitRecords } from "@/shell/addresses";
import { HistorySection } from "@/shell/files";
import { InSteps } from "@/shell/kits/list/inSteps";
import { RecordScreen } from "@/shell/kits/record";
import { useCallMoves } from "@/shell/kits/record/callMoves";
import { MoveButtons, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Avatar, metrics, Row, Section, spacing, Text } from "@/ui";
import { type OwnerRecord, useOwner } from "../data/owners";
import { OtherRolesSection } from "../parts/OtherRolesSection";
import { OwnerAccess } from "../parts/OwnerAccess";
import { useOwnerMenu } from "../parts/useOwnerMenu";

/** One owner: how to reach them, and what they own. */
export function OwnerScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.owner");
  // The hook returns the translating function, which is called at once because one title is all
  // that is needed.
  const history = useT("mobile.setup.history")("title");
  const { tab } = useUnitRecords();
  const owner = useOwner(id);
  // The menu's hook gets the whole read, as it must run before there is a record; the function it
  // returns is called with the record once that is there.
  const menu = useOwnerMenu(tab, owner);
  // Pulling to refresh renews three separate reads: the owner, the roles and the history. Contact
  // details and units are part of the owner's read and need no key of their own.
  const refresh = useReadAgain(
    keys.owner.of(id),
    keys.people.roles("owner", id),
    keys.history.of("owners", id),
  );
  return (
    <RecordScreen
      read={owner}
      title={({ name }) => name}
      notFound={t("notFound")}
      header={(record) => moves(menu(record))}
      onRefresh={refresh}
      testID="owner"
    >
      {(record) => (
        <>
          <Head owner={record} />
          <Contact owner={record} />
          <Units owner={record} />
          <OtherRolesSection person={{ kind: "owner", id }} />
          <OwnerAccess owner={record} />
          <HistorySection record="owners" id={id} title={history} />
        </>
      )}
    </RecordScreen>
  );
}

/**
 * Shows who the owner is, with buttons for reaching them. The buttons use only the first phone and
 * the email; a second phone appears just as a row in Contact. A missing phone or email yields
 * false in place of its button, and `moves` takes the list with such gaps.
 */
function Head({ owner: { name, kind, lives_abroad, phone, email } }: { owner: OwnerRecord }) {
  const t = useT("mobile.owner");
  const contact = useContact();
  const calls = useCallMoves(phone, t);
  return (
    <>
      <View
        style={{
          alignItems: "center",
          gap: spacing.xs,
          paddingHorizontal: metrics.screenMargin,
          paddingVertical: spacing.md,
        }}
      >
        <Avatar name={name} size={72} />
        <Text variant="title" align="center">
          {name}
        </Text>
        <Text variant="subhead" tone="secondary" align="center">
          {inLine(t("kind", { kind }), lives_abroad === true && t("abroad"))}
        </Text>
      </View>
      <MoveButtons
        list={moves(
          ...calls,
          !!phone && { key: "sms", label: t("sms"), icon: "sms", run: () => contact.sms(phone) },
          !!email && { key: "mail", label: t("mail"), icon: "mail", run: () => contact.mail(email) },
        )}
      />
    </>
  );
}

/** Addresses are long: each has the width of the row, over what it is. */
function Contact({ owner: { id, phone, second_phone, email, contact_person } }: { owner: OwnerRecord }) {
  const t = useT("mobile.owner");
  const { call, mail } = useContact();
  const router = useRouter();
  const { tab } = useUnitRecords();
  // The right to change owners turns the row for missing contact details from a plain statement
  // into a way to the form.
  const mayChange = useCan()("owners.change");
  // The number is formatted for reading only; the call gets it as it is stored.
  const callRow = (number: string, label: string) => (
    <Row icon="call" title={formatPhone(number)} subtitle={label} onPress={() => call(number)} />
  );
  // The row for missing details depends on both phones and the email, not on the contact person.
  // An owner with nothing but a contact person therefore shows that person and the missing-contact
  // row together.
  return (
    <Section title={t("contact")}>
      {phone && callRow(phone, t("phone"))}
      {second_phone && callRow(second_phone, t("secondPhone"))}
      {email && <Row icon="mail" title={email} subtitle={t("email")} onPress={() => mail(email)} />}
      {contact_person && <Row icon="person" title={contact_person} subtitle={t("contactPerson")} />}
      {!phone && !second_phone && !email && (
        <Row
          icon={mayChange ? "add" : "call"}
          title={t(mayChange ? "addContact" : "noContact")}
          onPress={mayChange ? () => router.push(ownerFormHref(tab, id)) : undefined}
          testID="no-contact"
        />
      )}
    </Section>
  );
}

function Units({ owner: { units } }: { owner: OwnerRecord }) {
  const t = useT("mobile.owner");
  const { openUnit } = useUnitRecords();
  // Without the right to see units the references are still listed, but a row does not open its
  // unit.
  const seesUnits = useCan()("units.see");
  // An owner without units has no such section, not even its title. The return stands after the
  // hooks, so that they run whether or not there are units.
  if (!units.length) return null;
  return (
    <Section title={t("units")}>
      <InSteps items={units}>
        {({ id, reference, is_main_contact }) => (
          <Row
            key={id}
            icon="units"
            title={reference}
            subtitle={t(is_main_contact ? "main" : "coOwner")}
            onPress={seesUnits ? () => openUnit(id) : undefined}
            testID={`unit-${reference}`}
          />
        )}
      </InSteps>
    </Section>
  );
}
