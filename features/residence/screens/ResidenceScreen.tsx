/*
 * Puts the residence's profile between the simple mode section and links to the print preview and
 * the preferences. Only the profile waits behind the read gate, so the sections around it stay
 * usable while it loads or when its read fails. A pull reads the residence and the user's record
 * again.
 */
import { useRouter } from "expo-router";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { PREFERENCES, PRINT_PREVIEW } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { ReadGate } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { useReadAgain } from "@/shell/refresh";
import { Row, Section } from "@/ui";
import { useResidence } from "../data/profile";
import { Profile } from "../parts/Profile";
import { SimpleModeSection } from "../parts/SimpleModeSection";

/** What the residence says of itself on its papers, and how the app behaves for it. */
export function ResidenceScreen() {
  const t = useT("syndics.settings.tabs");
  const details = useT("syndics.residenceDetails");
  const office = useT("mobile.office");
  const router = useRouter();
  // Both keys are named because the pull covers more than the profile: the user's own record is
  // read again with it.
  const readAgain = useReadAgain(keys.residence.of(), keys.me.of());
  return (
    <AppScreen onRefresh={() => void readAgain()} testID="residence">
      <Header title={t("label")} />
      <SimpleModeSection />
      <ReadGate read={useResidence()} skeletons={6} failed={office("loadFailed")}>
        {(profile) => <Profile profile={profile} />}
      </ReadGate>
      <Section title={office("settings.more")}>
        <Row
          icon="print"
          title={details("preview.open")}
          onPress={() => router.push(PRINT_PREVIEW)}
          testID="residence-print-preview"
        />
        <Row
          icon="settings"
          title={t("preferences")}
          onPress={() => router.push(PREFERENCES)}
          testID="residence-preferences"
        />
      </Section>
    </AppScreen>
  );
}
