/*
 * Shows the state of an assembly's printed invitations and lets those with the right make them.
 * InvitationFiles reads the papers, picks the current file, and opens the delivery list through a
 * menu of its own. Produce starts the making through useProducing in a language chosen on the
 * spot. Whether the invitations need making is read from the assembly itself, while the file to
 * open comes from the papers.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { View, type ViewStyle } from "react-native";
import { api } from "@/core/api";
import { useOnline } from "@/core/boot";
import type { Language } from "@/core/format";
import { useLanguage, useMoment, useT } from "@/core/messages";
import { addUnitHref, assemblyPaperHref, useRecordTab } from "@/shell/addresses";
import { usePaperMenu } from "@/shell/files";
import { PaperLanguage } from "@/shell/kits/form/language";
import { FailedRow } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { Button, metrics, Row, Section, SkeletonRows, spacing } from "@/ui";
import type { Assembly } from "../data/assemblies";
import { currentPaper, useAssemblyPapers } from "../data/papers";
import { usePaperWords } from "./usePaperWords";
import { useProducing } from "./useProducing";

/** There are none yet, or none that are right. */
export const invitationsWanted = ({ invitations_produced_at, invitations_outdated }: Assembly): boolean =>
  invitations_produced_at === null || invitations_outdated;

/** The invitations on paper: the file to print, the list of deliveries, and making them (again). */
export function InvitationFiles({ assembly }: { assembly: Assembly }) {
  const { id } = assembly;
  const t = useT("syndics.assemblies.invitations");
  const meetings = useT("mobile.meetings");
  const moment = useMoment();
  const router = useRouter();
  const tab = useRecordTab();
  const can = useCan();
  const papers = useAssemblyPapers(id);
  const file = papers.data && currentPaper(papers.data, "INVITATIONS");
  // A file that was found is proof enough, even from a partial read. That there is none is known
  // only after a complete read without an error. With no file and isPartial true, this is false,
  // so the section shows a skeleton, or the failed row if there is an error, and no footer.
  const isKnown = !!file || (!!papers.data && !papers.isPartial && !papers.error);
  const deliveries = usePaperMenu(usePaperWords());
  // The list is made anew in the language asked for, and the answer must hold an address.
  const readDeliveries = (language: Language) =>
    api.post("/assemblies/{assembly_id}/delivery-list/", {
      path: { assembly_id: id },
      body: { language },
      needs: "url",
    });
  const openDeliveries = () =>
    deliveries.open({
      title: t("deliveryList"),
      // The address is read only when the source is used, after the language is known.
      source: (language) => ({ kind: "address", read: () => readDeliveries(language) }),
    });
  // While the papers load this already holds the text for no file; isKnown keeps it off the screen
  // until it is true.
  const footer = file
    ? t("file.produced", {
        date: moment.full(file.produced_at),
        language: meetings(file.language === "ar" ? "arabic" : "french"),
      })
    : t("file.none");
  return (
    <>
      <Section title={t("file.title")} footer={isKnown ? footer : undefined}>
        {!isKnown &&
          (papers.error ? (
            <FailedRow error={papers.error} onRetry={() => void papers.refetch()} />
          ) : (
            <SkeletonRows count={1} />
          ))}
        {file && (
          <Row
            icon="pdf"
            title={t("file.open")}
            onPress={() => router.push(assemblyPaperHref(tab, id, file.id))}
            testID="open-file"
          />
        )}
        <Row icon="print" title={t("deliveryList")} onPress={openDeliveries} testID="delivery-list" />
        {can("assemblies.change") && can("units.see") && (
          <Row
            icon="add"
            title={t("addUnit")}
            onPress={() => router.push(addUnitHref(id))}
            testID="add-unit"
          />
        )}
      </Section>
      {can({ code: "assemblies.create", allBuildings: true }) && <Produce assembly={assembly} />}
    </>
  );
}

function Produce({ assembly }: { assembly: Assembly }) {
  const { id, invitations_produced_at: producedAt } = assembly;
  const t = useT("syndics.assemblies.invitations.file");
  // The app's language is only the starting value. A later change of it doesn't move a choice made
  // here.
  const [language, setLanguage] = useState(useLanguage());
  const online = useOnline();
  const producing = useProducing(id, ["invitations"]);
  // Label and weight follow different facts. Invitations made earlier but outdated give
  // "produceAgain" on a main button; up-to-date ones give the same label on a secondary button,
  // which can still be pressed. Without a connection the button is disabled.
  return (
    <>
      <PaperLanguage value={language} onChange={setLanguage} />
      <View style={BUTTON}>
        <Button
          icon="send"
          label={t(producing.running ? "running" : producedAt ? "produceAgain" : "produce")}
          variant={invitationsWanted(assembly) ? "main" : "secondary"}
          busy={!!producing.running}
          disabled={!online}
          onPress={() => producing.start("invitations", language, t("done"))}
          testID="produce"
        />
      </View>
    </>
  );
}

/**
 * It stands after its use, which works because it is read only when Produce renders, after the
 * module has loaded.
 */
const BUTTON: ViewStyle = { paddingHorizontal: metrics.screenMargin, paddingVertical: spacing.xs };
