/*
 * Gives co-owners access to their app in one run and then offers the slips to share or print. The
 * screen reads a preview of who will get access and holds the run, which it passes to the foot.
 * There, Start is shown until the run is done and Slips takes over: first a download, then the
 * buttons for the downloaded paper. Errors and progress are told in the foot beside the button
 * they concern.
 */
import { useState } from "react";
import { View } from "react-native";
import { useErrorText } from "@/core/api";
import { useOnline } from "@/core/boot";
import { inLine, inList, useLanguage, useT } from "@/core/messages";
import { PaperButtons, usePaper } from "@/shell/files";
import { LateRow } from "@/shell/kits/follow";
import { PaperLanguage } from "@/shell/kits/language";
import { RecordScreen } from "@/shell/kits/record";
import { askFirst } from "@/shell/question";
import { Button, metrics, Row, Section, SummaryBlock, spacing, Text } from "@/ui";
import { type OwnerAccessPreview, useAccessPreview } from "../data/access";
import { useAccessRun } from "../data/accessRun";

/** Access to the co-owners' own app for every main contact who can have it, with a slip to hand to each. */
export function AccessForAllScreen() {
  const t = useT("mobile.setup.accessAll");
  const preview = useAccessPreview();
  // Held by the screen and not by the foot's parts, so that the run carries over when Start gives
  // way to Slips.
  const run = useAccessRun();
  return (
    <RecordScreen
      read={preview}
      title={t("title")}
      foot={({ summary }) => <Foot run={run} count={summary?.will_get_access_count ?? 0} />}
      testID="access-for-all"
    >
      {(read) => <Preview {...read} />}
    </RecordScreen>
  );
}

/**
 * The figures and the names are independent: either section is left out when the preview has
 * nothing for it, and the principle is always shown.
 */
function Preview({ results, summary }: OwnerAccessPreview) {
  const t = useT("mobile.setup.accessAll");
  return (
    <>
      <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.sm }}>
        <Text tone="secondary">{t("principle")}</Text>
      </View>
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

/**
 * The type follows the hook's own result, so a change there shows up here when the types are
 * checked.
 */
type FootProps = { run: ReturnType<typeof useAccessRun>; count: number };

/** Always in sight, however many owners there are. */
function Foot({ run, count }: FootProps) {
  const t = useT("mobile.setup.accessAll");
  return (
    <>
      {run.state === "done" ? <Slips run={run} /> : <Start run={run} count={count} />}
      <Text variant="footnote" tone="secondary">
        {t("once")}
      </Text>
    </>
  );
}

/**
 * The count comes from the preview and not from the run, so it can reach 0 while a lost start
 * still has to be repeated.
 */
function Start({ run: { state, isUnderWay, isLost, job, start }, count }: FootProps) {
  const t = useT("mobile.setup.accessAll");
  const errorText = useErrorText();
  const online = useOnline();
  // The app's language is just the first choice. Later changes of it don't reach this state, and
  // the pick is gone once Start leaves the screen.
  const [language, setLanguage] = useState(useLanguage());
  const ask = () => {
    // A lost start is repeated without a second question. The language picker is hidden in that
    // state, so the repeat goes out with the language still held here.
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
  // While the run is under way the picker is hidden and the button is busy. The working line makes
  // room for LateRow once the job is late, and the failure line waits until nothing is running any
  // more. The button needs a connection and somebody to give access to; a lost start passes even
  // with a count of 0, because it repeats what was already asked for.
  return (
    <>
      {start.error && <Told tone="destructive" line={errorText(start.error)} />}
      {isUnderWay && !job.late && <Told tone="info" line={t("working")} />}
      <LateRow work={job} />
      {state === "failed" && !isUnderWay && <Told tone="destructive" line={t("failed")} />}
      {!isUnderWay && !isLost && (
        <View>
          <Text variant="footnote" tone="secondary">
            {t("language")}
          </Text>
          <View style={FULL_WIDTH}>
            <PaperLanguage value={language} onChange={setLanguage} />
          </View>
        </View>
      )}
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
 * Two steps: without a value the slips have to be downloaded, and with one they can be shared or
 * printed. Both buttons use the same base64 data, and `slips.handed` goes along with whichever is
 * pressed.
 */
function Slips({ run: { download, slips } }: Pick<FootProps, "run">) {
  const t = useT("mobile.setup.accessAll");
  const errorText = useErrorText();
  const { busy, share, print } = usePaper();
  if (slips.value) {
    const source = { kind: "base64", data: slips.value } as const;
    const hand = (act: typeof share) => () => void act(source, t("slipsFile"), slips.handed);
    return (
      <>
        <Told tone="success" line={t("ready")} />
        <PaperButtons
          share={{ label: t("share"), run: hand(share) }}
          print={{ label: t("print"), run: hand(print) }}
          busy={busy}
        />
      </>
    );
  }
  // Reached as long as no slips are held. A failed download leaves the button in place, so it can
  // be tried again.
  return (
    <>
      <Told tone="success" line={t("ready")} />
      {download.error && <Told tone="destructive" line={errorText(download.error)} />}
      <Button
        icon="download"
        label={t("download")}
        busy={download.isPending}
        onPress={() => download.mutate()}
        testID="download"
      />
    </>
  );
}

/** What has margins of its own stands in line with the buttons. */
const FULL_WIDTH = { marginHorizontal: -metrics.screenMargin };

/**
 * The negative side margins undo the screen margin of the foot, as the block brings its own; the
 * negative top margin draws it closer to what stands above.
 */
const Told = ({ tone, line }: { tone: "info" | "success" | "destructive"; line: string }) => (
  <View style={{ ...FULL_WIDTH, marginTop: -spacing.sm }}>
    <SummaryBlock tone={tone} lines={[line]} />
  </View>
);
