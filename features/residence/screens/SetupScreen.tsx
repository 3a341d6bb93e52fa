/*
 * Shows the setup steps, with a start section while the step `start` is still open. The user's
 * record and the setup are read together, and the gate waits for both although only the setup is
 * drawn. A pull and the gate's own retry run the same `refresh`.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { StartSection } from "@/features/units/parts/StartSection";
import { WELCOME } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { ReadGate, together } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { useMe } from "@/shell/me";
import { refreshResidence } from "@/shell/refresh";
import { metrics, Row, Section, spacing, Text } from "@/ui";
import { useResidenceSetup } from "../data/setup";
import { Steps } from "../parts/Steps";

/** What is left to do before the residence runs by itself. */
export function SetupScreen() {
  const t = useT("syndics.setup.page");
  const router = useRouter();
  const cache = useQueryClient();
  const failed = useT("mobile.residence")("loadFailed");
  // The data is a pair in the order of the arguments, so the setup is at index 1. Both the gate's
  // callback and the check for the `start` step rely on that order.
  const read = together(useMe(), useResidenceSetup({ always: true }));
  // Replaces the `refetch` of the joined read below, so that a retry refreshes the residence just
  // as a pull does.
  const refresh = async () => refreshResidence(cache);
  return (
    <AppScreen onRefresh={() => void refresh()} testID="setup">
      <Header title={t("title")} />
      <Text tone="secondary" style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs }}>
        {t("description")}
      </Text>
      <ReadGate read={{ ...read, refetch: refresh }} failed={failed} skeletons={6}>
        {([, setup]) => <Steps setup={setup} />}
      </ReadGate>
      {read.data?.[1].steps.some(({ key, done }) => key === "start" && !done) && <StartSection />}
      <Section>
        <Row icon="smile" title={t("welcome")} onPress={() => router.push(WELCOME)} testID="setup-welcome" />
      </Section>
    </AppScreen>
  );
}
