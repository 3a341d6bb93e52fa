/*
 * Lists the ways to reach one member, then their language and last sign-in, from the record passed
 * in. Both phone numbers go through one local helper, so they look and dial alike.
 */
import { openContact, telUrl } from "@/core/device/contact";
import { formatPhone } from "@/core/format";
import { useMoment, useT } from "@/core/messages";
import { Row, Section } from "@/ui";
import type { StaffMember } from "../data/staff";

/** How to reach somebody. Addresses are long: each has the width of the row, over what it is. */
export function StaffIdentity({ staff }: { staff: StaffMember }) {
  const t = useT("syndics.team");
  const office = useT("mobile.office");
  const moment = useMoment();
  const { email, phone, second_phone: second, language, last_signed_in_at: last } = staff;
  // The number is formatted for reading alone; telUrl gets it as stored. The two words passed
  // along belong to the case where no app takes the call. A missing main phone keeps its row with
  // a dash and no press, while a missing second phone has no row.
  const callRow = (number: string, label: string) => (
    <Row
      icon="call"
      title={formatPhone(number)}
      subtitle={label}
      onPress={() => void openContact(telUrl(number), { title: office("noApp"), ok: office("ok") })}
    />
  );
  return (
    <Section title={t("create.identity.title")}>
      <Row icon="mail" title={email} subtitle={t("member.edit.email")} />
      {phone ? (
        callRow(phone, t("member.edit.phone"))
      ) : (
        <Row icon="call" title="—" subtitle={t("member.edit.phone")} />
      )}
      {second && callRow(second, t("create.identity.secondPhone"))}
      <Row
        icon="language"
        title={t(language === "ar" ? "language.ar" : "language.fr")}
        subtitle={t("member.edit.language")}
      />
      <Row
        icon="calendar"
        title={last ? moment.full(last) : t("list.never")}
        subtitle={office("team.lastSignIn")}
      />
    </Section>
  );
}
