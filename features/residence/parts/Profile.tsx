/*
 * Lays out a residence's profile for reading: identity, contacts, bank account and manager, with a
 * warning on top after a recent change of bank details. Profile passes the whole record to its
 * parts, and each decides for itself whether it has something to show. NextStep first points to
 * blank details and, once they are filled, to the remaining setup. The right "residence.change"
 * governs what can be altered, not what can be read.
 */
import { useRouter } from "expo-router";
import { View, type ViewStyle } from "react-native";
import { formatPhone } from "@/core/format";
import { inLine, useDate, useMoment, useT } from "@/core/messages";
import { officeFormHref, setupHref } from "@/shell/addresses";
import { CopyRow } from "@/shell/kits/record/copy";
import { Facts } from "@/shell/kits/record/facts";
import { useCan, useMe } from "@/shell/me";
import { Banner, metrics, Row, Section, spacing, Text } from "@/ui";
import { managerKindOf, type ResidenceProfile } from "../data/profile";
import { setupCompleteOf } from "../data/setup";
import { missingDetails } from "../data/steps";
import { LogoSection } from "./LogoSection";
import { ResidenceLogo } from "./ResidenceLogo";

type Props = { profile: ResidenceProfile };

/** All that the residence prints of itself, and what is still missing. */
export function Profile({ profile }: Props) {
  // Empty identity and bank fields show a dash, while IBAN and SWIFT rows are left out when blank.
  // The RIB has a dash in the list only while it is missing; otherwise a row from which it can be
  // copied takes over.
  const t = useT("syndics.residenceDetails");
  const { data: me } = useMe();
  // Opens the logo section here; NextStep asks for the same right on its own before it makes its
  // row lead to the form.
  const mayChange = useCan()("residence.change");
  // The heading takes the Arabic name if the other is empty, and shows it as a second line only
  // when both are given, so it never appears twice.
  const { name, name_ar, city, city_ar, rib, iban, swift_bic: swift } = profile;
  // One note at most, and the missing right goes first: a support session that may not change
  // anything reads "read only", and the note about the bank is for one that may.
  const note = !mayChange ? t("readOnly") : me?.is_support_session ? t("supportBank") : null;
  return (
    <>
      <BankChanged profile={profile} />
      <View style={HEAD}>
        <ResidenceLogo profile={profile} />
        <Text variant="title" accessibilityRole="header" align="center">
          {name || name_ar}
        </Text>
        {!!name && !!name_ar && (
          <Text tone="secondary" align="center">
            {name_ar}
          </Text>
        )}
      </View>
      <Text tone="secondary" style={{ paddingHorizontal: metrics.screenMargin }}>
        {t("description")}
      </Text>
      <NextStep profile={profile} />
      <Facts
        title={t("identity.title")}
        footer={t("identity.description")}
        list={[
          [t("identity.name"), name || "—"],
          [t("identity.nameAr"), name_ar || "—"],
          [t("identity.city"), city || "—"],
          [t("identity.cityAr"), city_ar || "—"],
        ]}
      />
      {mayChange && <LogoSection profile={profile} />}
      <Contacts profile={profile} />
      <Facts
        title={t("bank.title")}
        footer={t("bank.description")}
        list={[
          [t("bank.bankName"), profile.bank_name || "—"],
          [t("bank.holder"), profile.account_holder || "—"],
          [t("bank.rib"), !rib && "—"],
        ]}
      >
        {rib && <CopyRow title={t("bank.rib")} text={rib} shown={rib} testID="residence-rib" />}
        {iban && <CopyRow title={t("bank.iban")} text={iban} shown={iban} testID="residence-iban" />}
        {swift && <Row title={t("bank.swift")} titleTone="secondary" value={swift} valueTone="default" />}
      </Facts>
      <Facts
        title={t("manager.title")}
        footer={t("manager.description")}
        list={[
          [t("manager.title"), t(`manager.${managerKindOf(profile.manager_kind)}`)],
          [t("manager.name"), profile.manager_name],
          [t("manager.nameAr"), profile.manager_name_ar],
          [t("manager.ice"), profile.manager_ice],
          [t("manager.rc"), profile.manager_rc],
        ]}
      />
      {note && (
        <Text variant="footnote" tone="secondary" style={NOTE}>
          {note}
        </Text>
      )}
    </>
  );
}

/** An address has several lines, and an e-mail that is cut in two can't be read out. */
function Contacts({ profile }: Props) {
  // Address, phone and e-mail keep their rows with a dash when empty; the Arabic address and the
  // second phone appear only when given.
  const t = useT("syndics.residenceDetails.address");
  const { address, address_ar, phone, phone_secondary, email } = profile;
  return (
    <Section title={t("title")} footer={t("description")}>
      <Row title={t("address")} subtitle={address || "—"} wholeSubtitle />
      {address_ar && <Row title={t("addressAr")} subtitle={address_ar} wholeSubtitle />}
      <Row title={t("phone")} value={phone ? formatPhone(phone) : "—"} />
      {phone_secondary && <Row title={t("phoneSecondary")} value={formatPhone(phone_secondary)} />}
      <Row title={t("email")} subtitle={email || "—"} wholeSubtitle />
    </Section>
  );
}

/** Owners pay to this account: everybody hears that it is another one, and whose doing that was. */
function BankChanged({ profile }: Props) {
  const t = useT("syndics.residenceDetails.bankChanged");
  const date = useDate();
  const moment = useMoment();
  const { bank_details_recently_changed, bank_details_changed_at: at, bank_details_changed_by: by } = profile;
  // The server's flag alone decides whether the warning shows; no age is worked out from the date
  // here.
  if (!bank_details_recently_changed) return null;
  // The instant is first turned into a day and then written out. Without one the day stays empty
  // and the banner still appears, just as an unknown author reads as a dash.
  const day = at ? date(moment.day(at), "long") : "";
  return (
    <View style={NOTE}>
      <Banner
        boxed
        tone="warning"
        icon="warning"
        message={`${t("title")}\n${t("body", { day, name: by?.label || "—" })}`}
      />
    </View>
  );
}

/** The details that papers can't do without; once they are there, the way back to the other steps. */
function NextStep({ profile }: Props) {
  // Shows one of three things: the missing details, the way on to the setup, or nothing.
  const t = useT("syndics.residenceDetails");
  const router = useRouter();
  const { data: me } = useMe();
  const mayChange = useCan()("residence.change");
  // A detail given in either language counts as present. With only an Arabic name, a city, no
  // address and no phone, this gives "address" and "phone", and the row's title joins their two
  // labels.
  const missing = missingDetails(profile);
  // Missing details go before the other steps. Readers without the right still see what is
  // missing, but their row leads nowhere.
  if (missing.length > 0)
    return (
      <Section title={t("required.title")}>
        <Row
          icon="warning"
          title={inLine(...missing.map((code) => t(`required.${code}`)))}
          onPress={mayChange ? () => router.push(officeFormHref("residence")) : undefined}
          testID="residence-required"
        />
      </Section>
    );
  // Compared with false on purpose: undefined means the account is not known yet, and treating it
  // as unfinished would flash the row at residences that are done.
  if (setupCompleteOf(me) !== false) return null;
  return (
    <Section>
      <Row
        icon="checklist"
        title={t("next")}
        onPress={() => router.push(setupHref("more"))}
        testID="residence-next"
      />
    </Section>
  );
}

const HEAD: ViewStyle = {
  alignItems: "center",
  gap: spacing.xs,
  paddingHorizontal: metrics.screenMargin,
  paddingVertical: spacing.md,
};
/**
 * Shared by the closing note and the bank warning, so both keep the same distance from the edges.
 */
const NOTE = { paddingHorizontal: metrics.screenMargin, paddingTop: spacing.md };
