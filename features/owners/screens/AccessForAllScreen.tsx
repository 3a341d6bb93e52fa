/*
 * Previews who will get access, starts the run for all of them, and then hands out the slips. The
 * screen owns the run and the chosen language, and shares them between the scrolling content and
 * the foot. The foot moves from the start button to the download, and from there to sharing or
 * printing, according to the run's state and whether the slips are held.
 */
import { type ComponentProps, type ReactNode, useState } from "react";
import { View } from "react-native";
import { useErrorText } from "@/core/api";
import { useOnline } from "@/core/boot";
import type { Language } from "@/core/format";
import { inLine, inList, useLanguage, useT } from "@/core/messages";
import { PaperButtons, usePaper } from "@/shell/files";
import { useHowFar } from "@/shell/kits/downloadProgress";
import { FootSummary } from "@/shell/kits/form";
import { PaperLanguage } from "@/shell/kits/form/language";
import { RecordScreen } from "@/shell/kits/record";
import { askFirst } from "@/shell/question";
import { Button, metrics, Row, Section, spacing, Text } from "@/ui";
import { type OwnerAccessPreview, useAccessPreview } from "../data/access";
import { useAccessRun } from "../data/accessRun";

/** Access to the co-owners' own app for every main contact who can have it, with a slip to hand to each. */
export function AccessForAllScreen() {
  const t = useT("mobile.setup.accessAll");
  const preview = useAccessPreview();
  const run = useAccessRun();
  // The app's language is only the first value; a later change of it does not overwrite what was
  // chosen here.
  const [language, setLanguage] = useState(useLanguage());
  // The language can be chosen only before a run or after a failed one. While a run is lost the
  // choice is hidden, so that starting again sends the language already held by the screen.
  const isOpen = run.state !== "done" && !run.isUnderWay && !run.isLost;
  return (
    <RecordScreen
      read={preview}
      title={t("title")}
      foot={({ summary }) => (
        <Foot run={run} count={summary?.will_get_access_count ?? 0} language={language} />
      )}
      testID="access-for-all"
    >
      {(read) => (
        <Preview {...read}>{isOpen && <SlipLanguage value={language} onChange={setLanguage} />}</Preview>
      )}
    </RecordScreen>
  );
}

/** What a press will do, and what is still to choose for it, come before all that explains it. */
function Preview({ results, summary, children }: OwnerAccessPreview & { children: ReactNode }) {
  // The figures need a summary and the list needs at least one result, so either can be missing
  // while the explanation still shows.
  const t = useT("mobile.setup.accessAll");
  return (
    <>
      {summary && (
        <Section title={t("figures")}>
          <Row
            title={t("will")}
            value={String(summary.will_get_access_count)}
            valueTone="brand"
            testID="will"
          />
          <Row title={t("already")} value={String(summary.already_have_access_count)} testID="already" />
          <Row title={t("skipped")} value={String(summary.skipped_count)} testID="skipped" />
        </Section>
      )}
      {children}
      <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.sm, gap: spacing.xs }}>
        <Text tone="secondary">{t("principle")}</Text>
        <Text variant="footnote" tone="secondary">
          {t("once")}
        </Text>
      </View>
      {results.length > 0 && (
        <Section title={t("who")}>
          {results.map(({ owner_id, name, units, email, outcome }) => (
            <Row
              key={owner_id}
              title={name}
              subtitle={inLine(inList(...units), email)}
              value={t(`outcome.${outcome}`)}
              valueTone={outcome === "WILL_GET_ACCESS" ? "brand" : "secondary"}
              ltrValue={false}
            />
          ))}
        </Section>
      )}
    </>
  );
}

function SlipLanguage(choice: ComponentProps<typeof PaperLanguage>) {
  const t = useT("mobile.setup.accessAll");
  return (
    <>
      <Text
        variant="footnote"
        tone="secondary"
        style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs }}
      >
        {t("language")}
      </Text>
      <PaperLanguage {...choice} />
    </>
  );
}

type FootProps = { run: ReturnType<typeof useAccessRun>; count: number; language: Language };

/** Always in sight, however many owners there are. */
const Foot = ({ run, ...wish }: FootProps) =>
  run.state === "done" ? <Slips run={run} /> : <Start run={run} {...wish} />;

/**
 * Starts the run and reports on it above the button. An error of the start request and a run that
 * ended as failed are separate lines, since the request can succeed and the run still fail.
 */
function Start({ run: { state, isUnderWay, isLost, start }, count, language }: FootProps) {
  const t = useT("mobile.setup.accessAll");
  const errorText = useErrorText();
  const online = useOnline();
  const ask = () => {
    // A lost run was confirmed before, so it is taken up again without a second question.
    if (isLost) return start.mutate(language);
    askFirst(
      {
        title: t("confirmTitle", { count }),
        body: t("confirmBody"),
        keep: t("keep"),
        submit: t("start"),
      },
      () => start.mutate(language),
    );
  };
  // The button needs a connection and somebody to give access to. A lost run is the exception:
  // with a count of 0 it can still be pressed, or it could not be taken up again. The failed line
  // is held back while a new run is under way.
  return (
    <>
      {start.error && <FootSummary tone="destructive" lines={[errorText(start.error)]} />}
      {isUnderWay && <FootSummary tone="info" lines={[t("working")]} />}
      {state === "failed" && !isUnderWay && <FootSummary tone="destructive" lines={[t("failed")]} />}
      <Button
        icon="key"
        label={t("start")}
        busy={isUnderWay}
        disabled={!online || (!count && !isLost)}
        onPress={ask}
        testID="start"
      />
    </>
  );
}

/**
 * Has two stages: without the slips it offers the download, and once they are held it offers to
 * share or print them.
 */
function Slips({ run: { download, slips } }: Pick<FootProps, "run">) {
  const t = useT("mobile.setup.accessAll");
  const errorText = useErrorText();
  const { busy, share, print } = usePaper();
  const howFar = useHowFar(download.isPending);
  const ready = <FootSummary tone="success" lines={[t("ready"), t("once")]} />;
  if (slips.value) {
    const source = { kind: "base64", data: slips.value } as const;
    // Share and print take the same arguments, so one helper makes both handlers; slips.handed
    // goes along as the last argument.
    const hand = (act: typeof share) => () => void act(source, t("slipsFile"), slips.handed);
    return (
      <>
        {ready}
        <PaperButtons
          share={{ label: t("share"), run: hand(share) }}
          print={{ label: t("print"), run: hand(print) }}
          busy={busy}
        />
      </>
    );
  }
  // A failed download leaves the button in place under its error, so it can be pressed again
  // without starting another run.
  return (
    <>
      {ready}
      {download.error && <FootSummary tone="destructive" lines={[errorText(download.error)]} />}
      <Button
        icon="download"
        label={t("download")}
        busy={download.isPending}
        progress={howFar}
        onPress={() => download.mutate()}
        testID="download"
      />
    </>
  );
}
