/*
 * Gives an announcement's paper its buttons to share and print, as a draft or as published. Both
 * cases end in Paper, which takes a source that can name its file when asked; they differ in where
 * the file comes from. DraftPaper has the server make a preview, while PublishedPaper looks for an
 * existing print and otherwise shows Make. After a successful making, refreshAnnouncements is what
 * lets the new print take the place of the button.
 */
import { useState } from "react";
import { View } from "react-native";
import { api } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";
import { useOnline } from "@/core/boot";
import type { Language } from "@/core/format";
import { useMoment, useT } from "@/core/messages";
import { keptTitle, PaperButtons, type PaperSource, usePaper } from "@/shell/files";
import { useWrite } from "@/shell/kits/act";
import { ReadSection } from "@/shell/kits/read";
import { refreshAnnouncements } from "@/shell/refresh";
import { Button, metrics, Section, SwitchRow, spacing, Text } from "@/ui";
import { type Announcement, currentPrint, titleOf, useAnnouncementPrints } from "../data/announcements";
import { useWrites } from "../data/useWrites";

type Props = { announcement: Announcement; language: Language };

/** A draft is shown as it would be printed, marked as a draft; each look makes it anew. */
export function DraftPaper({ announcement, language }: Props) {
  const t = useT("syndics.announcements.paper");
  // This runs when the source is asked for its file, not when the screen is drawn, so merely
  // opening a draft makes no paper.
  const preview = async () => {
    const { id } = await api.post("/announcements/{announcement_id}/preview/", {
      path: { announcement_id: announcement.id },
      body: { language },
      needs: "id",
    });
    return id;
  };
  const source = { kind: "file", fileId: preview, contentType: "application/pdf" } as const;
  return (
    <Section title={t("title")}>
      <Paper announcement={announcement} language={language} source={source} />
    </Section>
  );
}

/** The paper of what is published now, or the way to make it. */
export function PublishedPaper({ announcement, language }: Props) {
  const t = useT("syndics.announcements.paper");
  const moment = useMoment();
  // The state lives here because the switch and the button that uses it are apart: one is inside
  // the read section, the other below it.
  const [appLine, setAppLine] = useState(true);
  const prints = useAnnouncementPrints(announcement.id);
  // A print counts only for this language and this number of revisions. With a revision_count of
  // 3, a print that belongs to revision 2 is not the current one, and Make is offered again. Until
  // the read has answered, the list is empty and there is no print; that is why Make below also
  // waits for the data.
  const print = currentPrint(prints.data?.results ?? [], language, announcement.revision_count);
  const printed =
    print &&
    t("printedBy", { date: moment.full(print.created_at), name: print.printed_by?.name ?? t("support") });
  return (
    <>
      <ReadSection
        title={t("title")}
        footer={printed ?? (prints.data && t("none.description"))}
        read={prints}
      >
        {() =>
          print ? (
            <Paper
              announcement={announcement}
              language={language}
              source={{
                kind: "file",
                // The id is known already, but the source expects a function that gives a promise,
                // as it does for a draft.
                fileId: async () => print.file.id,
                contentType: print.file.content_type,
              }}
            />
          ) : (
            <SwitchRow
              name="appLine"
              label={t("appLine")}
              value={appLine}
              onChange={setAppLine}
              testID="app-line"
            />
          )
        }
      </ReadSection>
      {prints.data && !print && <Make id={announcement.id} language={language} appLine={appLine} />}
    </>
  );
}

/** Nothing is made while support is in the residence. */
function Make({ id, language, appLine }: { id: string; language: Language; appLine: boolean }) {
  const t = useT("syndics.announcements.paper.none");
  const words = useT("mobile.meetings");
  const online = useOnline();
  const { print: mayMake } = useWrites();
  const { busy, send } = useWrite(refreshAnnouncements, words);
  // React calls answeredOnce for the first render and keeps its result. A new one on each render
  // would forget what it holds between two presses.
  const [once] = useState(answeredOnce);
  const make = () =>
    void send({
      // The language and the switch are what identifies the request; the callback spreads what it
      // is given into the post, so nothing should be added to the body past it.
      call: () =>
        once({ language, include_app_line: appLine }, (request) =>
          api.post("/announcements/{announcement_id}/prints/", { path: { announcement_id: id }, ...request }),
        ),
      done: words("paperReady"),
    });
  // The check comes after the hooks, which React needs in the same order on each render.
  if (!mayMake) return null;
  return (
    <View style={{ padding: metrics.screenMargin, gap: spacing.sm }}>
      <Text>{t("title", { language: words(language === "ar" ? "arabic" : "french") })}</Text>
      <Button icon="print" label={t("make")} busy={busy} disabled={!online} onPress={make} testID="make" />
    </View>
  );
}

function Paper({ announcement, language, source }: Props & { source: PaperSource }) {
  const t = useT("mobile.meetings");
  const untitled = useT("syndics.announcements.paper")("title");
  const { busy, share, print } = usePaper();
  // An empty title falls back too, as || is used and not ??. The result also goes into the file's
  // name.
  const title = titleOf(announcement, language) || untitled;
  const name = keptTitle({ file_name: t("paperFile", { title, language: language.toUpperCase() }) });
  return (
    <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs }}>
      <PaperButtons
        share={{ label: t("share"), run: () => void share(source, name) }}
        print={{ label: t("print"), run: () => void print(source, name) }}
        busy={busy}
        inLine
      />
    </View>
  );
}
