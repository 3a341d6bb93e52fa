/*
 * Puts the user's own account on one screen, built from a single read of their record. The header
 * and the foot stand outside the gate and do not wait for that read; the sections inside receive
 * the record as a prop. Language is the one thing changed from here directly: ThisPhone asks for
 * it, and the change is carried through to the server.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useLanguage, useT } from "@/core/messages";
import { useChangeLanguage } from "@/features/sign-in/data/useChangeLanguage";
import { DeletionSection } from "@/features/vendor/parts/DeletionSection";
import { officeFormHref } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { ReadGate } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { type MeRecord, useMe } from "@/shell/me";
import { Row, Section } from "@/ui";
import { AccountHead } from "../parts/AccountHead";
import { AccountIdentity } from "../parts/AccountIdentity";
import { AccountPhoto } from "../parts/AccountPhoto";
import { AccountSecurity } from "../parts/AccountSecurity";
import { EmailCopies } from "../parts/EmailCopies";
import { ThisPhone } from "../parts/ThisPhone";

/** The user's own account: who they are, how they sign in, and what this phone keeps for them. */
export function AccountScreen() {
  // Pulling the screen down repeats this same read, so the sections below follow the fresh record.
  const me = useMe();
  return (
    <AppScreen onRefresh={() => void me.refetch()} testID="account">
      <Header title={useT("mobile.more")("account")} />
      <ReadGate read={me} skeletons={6}>
        {(account) => <Account me={account} />}
      </ReadGate>
      <Section footer={useT("mobile.myAccount")("foot")} />
    </AppScreen>
  );
}

function Account({ me }: { me: MeRecord }) {
  const changeLanguage = useChangeLanguage();
  // There are two languages to switch between: "ar" leads to "fr", and any other value leads to
  // "ar".
  const other = useLanguage() === "ar" ? "fr" : "ar";
  // The request is handed to changeLanguage as a function, so that hook decides when the server is
  // told. The body holds the language alone, and the rest of the record is not touched.
  const speakOther = () => changeLanguage(other, (language) => api.patch("/me/", { body: { language } }));
  // The order is the order on screen. Adding a residence is offered to an admin, and not during a
  // support session even if the record says admin.
  return (
    <>
      <AccountHead me={me} />
      <AccountPhoto me={me} />
      <AccountIdentity me={me} />
      <ThisPhone onLanguage={speakOther} />
      <EmailCopies me={me} />
      <AccountSecurity me={me} />
      {me.is_syndic_admin && !me.is_support_session && <AddResidence />}
      <DeletionSection me={me} />
    </>
  );
}

/**
 * Opens the form for a new residence and needs nothing from the account, so it takes no props.
 */
function AddResidence() {
  const t = useT("syndics.auth.addResidence");
  const router = useRouter();
  return (
    <Section footer={t("description")}>
      <Row
        icon="add"
        title={t("title")}
        onPress={() => router.push(officeFormHref("residence-new"))}
        testID="add-residence"
      />
    </Section>
  );
}
