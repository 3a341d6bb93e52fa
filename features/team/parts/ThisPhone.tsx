import { useQuery } from "@tanstack/react-query";
import { keys } from "@/core/api/keys";
import { usePreferences } from "@/core/boot";
import { biometricKind } from "@/core/lock";
import { useLanguage, useT } from "@/core/messages";
import { Row, Section, SwitchRow, showMenu } from "@/ui";

type Props = {
  /** Asks, then speaks the other language. */
  onLanguage: () => void;
};

const APPEARANCES = {
  system: "appearanceSystem",
  light: "appearanceLight",
  dark: "appearanceDark",
} as const;

/** What is kept on the phone, for whoever holds it. */
export function ThisPhone({ onLanguage }: Props) {
  const t = useT("mobile.more");
  const lock = useT("mobile.lock");
  const { appearance, biometricUnlock, change } = usePreferences();
  const { data: kind } = useQuery({ queryKey: keys.biometricKind.of(), queryFn: biometricKind });
  // A lock that is on can be taken off, also when the phone has lost what it was made for.
  const biometric = kind ? t("biometric", { kind: lock(`kind.${kind}`) }) : biometricUnlock && t("lock");
  const chooseAppearance = () => {
    const options = (["system", "light", "dark"] as const).map((choice) => ({
      label: t(APPEARANCES[choice]),
      run: () => void change({ appearance: choice }),
    }));
    showMenu(t("appearance"), options, lock("cancel"));
  };
  return (
    <Section title={useT("mobile.myAccount")("thisPhone")}>
      <Row
        icon="language"
        title={t("language")}
        value={useLanguage() === "ar" ? "العربية" : "Français"}
        ltrValue={false}
        onPress={onLanguage}
        testID="language"
      />
      <Row
        icon="appearance"
        title={t("appearance")}
        value={t(APPEARANCES[appearance])}
        ltrValue={false}
        onPress={chooseAppearance}
        testID="appearance"
      />
      {biometric && (
        <SwitchRow
          name="biometric"
          icon={kind === "face" ? "face" : "fingerprint"}
          label={biometric}
          value={biometricUnlock}
          // Nobody needs to be asked any more.
          onChange={(on) => void change({ biometricUnlock: on, biometricOffered: true })}
          testID="biometric"
        />
      )}
    </Section>
  );
}
