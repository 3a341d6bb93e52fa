/*
 * Shows one announcement as the sheet that hangs on the board, in one language at a time. The
 * screen reads the announcement named in the address and hands it to BoardPaper once RecordScreen
 * has it. BoardPaper holds the chosen language as its one piece of state; the title, the line
 * under it and the paper itself follow that choice. The state of the announcement decides which
 * paper part appears and whether a banner stands above it.
 */
import { useState } from "react";
import { View } from "react-native";
import { keys } from "@/core/api/keys";
import type { Language } from "@/core/format";
import { useDate, useLanguage, useMoment, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { PaperLanguage } from "@/shell/kits/form/language";
import { RecordScreen } from "@/shell/kits/record";
import { useReadAgain } from "@/shell/refresh";
import { Banner, metrics, PageTitle, Row, Section, Text } from "@/ui";
import {
  type Announcement,
  isPublished,
  stateOf,
  titleOf,
  useAnnouncement,
  writtenLanguages,
} from "../data/announcements";
import { DraftPaper, PublishedPaper } from "../parts/BoardPaper";

/** The sheet for the board at the entrance, one for each language. */
export function BoardPaperScreen() {
  const { id } = useParams("id");
  const title = useT("syndics.announcements.paper")("title");
  const notFound = useT("mobile.meetings")("announcementNotFound");
  // Pulling down reads again under the key of this one announcement.
  const readAgain = useReadAgain(keys.announcement.of(id));
  return (
    <RecordScreen
      read={useAnnouncement(id)}
      title={title}
      notFound={notFound}
      onRefresh={() => void readAgain()}
      testID="announcement-paper"
    >
      {(announcement) => <BoardPaper announcement={announcement} />}
    </RecordScreen>
  );
}

type Props = { announcement: Announcement };

function BoardPaper({ announcement }: Props) {
  const t = useT("mobile.meetings");
  const untitled = useT("syndics.announcements")("untitled");
  const written = writtenLanguages(announcement);
  const app = useLanguage();
  // The first language is the app's if the announcement is written in it, else the first one
  // written, else French. Written only in Arabic with a French app, it opens in Arabic. This is
  // worked out on the first render only, so a later refresh or a change of the app's language
  // doesn't move the reader's choice.
  const [language, setLanguage] = useState<Language>(written.includes(app) ? app : (written[0] ?? "fr"));
  return (
    <>
      <State announcement={announcement} />
      {written.length > 1 && <PaperLanguage value={language} onChange={setLanguage} />}
      <PageTitle
        title={titleOf(announcement, language) || untitled}
        line={t("paperLanguage", { language: t(language === "ar" ? "arabic" : "french") })}
      />
      {stateOf(announcement) === "DRAFT" && <DraftPaper announcement={announcement} language={language} />}
      {isPublished(announcement) && <PublishedPaper announcement={announcement} language={language} />}
      <Holds />
      <PublishedOn announcement={announcement} />
    </>
  );
}

/**
 * Puts a banner over a withdrawn announcement or a draft. In another state the last line gives
 * false, which React renders as nothing.
 */
function State({ announcement }: Props) {
  const t = useT("syndics.announcements.paper");
  const twoLines = useT("mobile.meetings");
  const state = stateOf(announcement);
  // Joins title and description through a message with two slots, because Banner gets a single
  // message here.
  const told = (key: "withdrawn" | "draft") =>
    twoLines("twoLines", { first: t(`${key}.title`), second: t(`${key}.description`) });
  if (state === "WITHDRAWN") return <Banner tone="destructive" icon="cancel" message={told("withdrawn")} />;
  return state === "DRAFT" && <Banner icon="info" message={told("draft")} />;
}

/**
 * The keys double as message keys under "holds" and as React keys, so each must be unique and have
 * its words there. Their order is the order of the rows.
 */
const HELD = ["header", "headline", "text", "dates", "important", "app", "signature", "oneLanguage"] as const;

function Holds() {
  const t = useT("syndics.announcements.paper.holds");
  return (
    <Section title={t("title")}>
      {HELD.map((key) => (
        <Row key={key} title={t(key)} titleTone="secondary" />
      ))}
    </Section>
  );
}

function PublishedOn({ announcement: { published_at: at } }: Props) {
  const t = useT("mobile.meetings");
  const date = useDate();
  const moment = useMoment();
  // The hooks stand above this return, so they run in the same order whether or not there is a
  // date.
  if (!at) return null;
  return (
    <View style={{ padding: metrics.screenMargin }}>
      <Text variant="footnote" tone="secondary">
        {t("publishedOn", { date: date(moment.day(at), "long") })}
      </Text>
    </View>
  );
}
