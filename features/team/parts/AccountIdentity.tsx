/*
 * Lists the signed-in user's identity facts as rows that can't be edited, then one row that leads
 * to the form where they are changed. One list of keys drives the fact rows: each key picks the
 * value from `facts`, the title from the messages and the end of the testID, so the three must
 * keep the same names.
 */
import { useRouter } from "expo-router";
import { formatPhone } from "@/core/format";
import { useT } from "@/core/messages";
import { IDENTITY_FORM } from "@/shell/addresses";
import type { MeRecord } from "@/shell/me";
import { Row, Section } from "@/ui";

/**
 * Shown for a fact that is null or empty, since the row chooses it with `||`.
 */
const NONE = "—";

/** The names, the address to sign in with, and the phones: the user's own to change. */
export function AccountIdentity({ me }: { me: MeRecord }) {
  const t = useT("syndics.account.profile.identity");
  const router = useRouter();
  const facts = {
    name: me.name,
    nameAr: me.name_ar,
    email: me.email,
    phone: formatPhone(me.phone ?? ""),
    secondPhone: formatPhone(me.second_phone ?? ""),
  };
  return (
    <Section title={t("title")} footer={t("changedByYou")}>
      {(["name", "nameAr", "email", "phone", "secondPhone"] as const).map((fact) => (
        <Row
          key={fact}
          title={t(fact)}
          subtitle={facts[fact] || NONE}
          wholeSubtitle
          testID={`identity-${fact}`}
        />
      ))}
      <Row
        icon="edit"
        title={t("edit.title")}
        onPress={() => router.push(IDENTITY_FORM)}
        testID="identity-edit"
      />
    </Section>
  );
}
