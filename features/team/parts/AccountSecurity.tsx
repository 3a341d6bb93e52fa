/*
 * Offers the ways to secure an account: changing the password, managing the second step of signing
 * in, and seeing the signed-in devices. Each row only navigates or opens a menu; the changes
 * themselves are made on the screens it leads to.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { PASSWORD_FORM, placeHref, secondStepHref, useRecordTab } from "@/shell/addresses";
import type { MeRecord } from "@/shell/me";
import { Row, Section, showMenu } from "@/ui";
import { useSessions } from "../data/account";

/** The password, the second step of signing in, and where the account is signed in. */
export function AccountSecurity({ me }: { me: MeRecord }) {
  const t = useT("syndics.account");
  const words = useT("mobile.myAccount");
  const router = useRouter();
  const tab = useRecordTab();
  // Needed here only for the number of devices. Until the list has loaded the value is undefined,
  // and the row still opens the screen.
  const sessions = useSessions();
  const isOn = me.second_step_on;
  // While the second step is off there is just one thing to do, so the press goes straight to
  // turning it on. Once it is on, there are two: renewing the codes or turning it off, hence the
  // menu.
  const secondStep = () => {
    if (!isOn) return router.push(secondStepHref("on"));
    const options = [
      { label: t("security.secondStep.codes.renew"), run: () => router.push(secondStepHref("codes")) },
      {
        label: t("security.secondStep.turnOff"),
        destructive: true,
        run: () => router.push(secondStepHref("off")),
      },
    ];
    showMenu(t("security.secondStep.title"), options, words("cancel"));
  };
  return (
    <Section title={t("security.title")} footer={t("security.secondStep.optional")}>
      <Row
        icon="key"
        title={t("security.password.change")}
        onPress={() => router.push(PASSWORD_FORM)}
        testID="password-change"
      />
      <Row
        icon="shield"
        title={t("security.secondStep.title")}
        value={t(isOn ? "security.secondStep.on" : "security.secondStep.off")}
        valueTone={isOn ? "success" : "secondary"}
        ltrValue={false}
        onPress={secondStep}
        testID="second-step"
      />
      <Row
        icon="devices"
        title={t("sessions.title")}
        value={sessions.data && words("devices", { count: sessions.data.length })}
        ltrValue={false}
        onPress={() => router.push(placeHref(tab, "my-sessions"))}
        testID="devices"
      />
    </Section>
  );
}
