/*
 * Shows one news message in full, in the reader's language, and lets them acknowledge or dismiss
 * it. The data module decides from the message which of the two buttons are offered. A press goes
 * through useNewsWrite, which sends the act and hands back which one is running and any refusal,
 * shown above the buttons.
 */
import { useState } from "react";
import { View } from "react-native";
import { inLine, useDate, useLanguage, useMoment, useT } from "@/core/messages";
import { useWrite } from "@/shell/kits/act";
import { refreshNews } from "@/shell/refresh";
import { Button, Joined, metrics, spacing, Text } from "@/ui";
import { type NewsAct, type NewsMessage, newsActions, newsText, newsTitle, writeNews } from "../data/news";
import { useNewsKind } from "../data/useNewsKind";

/** The whole message, with what its reader may do with it. */
export function NewsBody({ message, testID }: { message: NewsMessage; testID?: string }) {
  const t = useT("syndics.news.inbox");
  const mustRead = useT("syndics.mustRead");
  const language = useLanguage();
  const date = useDate();
  const moment = useMoment();
  const kindOf = useNewsKind();
  const { title, body } = newsText(message, language);
  const { requires_acknowledgement, acknowledged_at, corrects, expires_at } = message;
  // Each button depends on its own flag here, so a change to when an act is allowed belongs in
  // newsActions and not in this layout.
  const offers = newsActions(message);
  const { act, running, refusal } = useNewsWrite(message);
  return (
    <View
      style={{ gap: spacing.md, paddingHorizontal: metrics.screenMargin, paddingTop: spacing.lg }}
      testID={testID}
    >
      <View style={{ gap: spacing.xs }}>
        <Joined
          variant="footnote"
          text={inLine(
            kindOf(message),
            requires_acknowledgement && mustRead("eyebrow"),
            moment.full(message.published_at),
          )}
        />
        <Text variant="title" accessibilityRole="header">
          {title}
        </Text>
        {corrects && (
          <Text variant="subhead" tone="secondary">
            {t("corrects", { title: newsTitle(corrects, language) })}
          </Text>
        )}
      </View>
      <Text selectable>{body}</Text>
      {expires_at && (
        <Text variant="footnote" tone="secondary">
          {t("expires", { date: date(moment.day(expires_at), "long") })}
        </Text>
      )}
      {acknowledged_at && (
        <Text variant="footnote" tone="success">
          {t("acknowledged", { moment: moment.full(acknowledged_at) })}
        </Text>
      )}
      {refusal && (
        <Text tone="destructive" accessibilityRole="alert">
          {refusal}
        </Text>
      )}
      {offers.acknowledge && (
        <Button
          label={mustRead("acknowledge")}
          busy={running === "acknowledge"}
          onPress={() => act("acknowledge")}
          testID="news-acknowledge"
        />
      )}
      {offers.dismiss && (
        <Button
          label={t("dismiss")}
          variant="secondary"
          busy={running === "dismiss"}
          onPress={() => act("dismiss")}
          testID="news-dismiss"
        />
      )}
    </View>
  );
}

/**
 * Sends one act at a time for a message. useWrite tells only that something is busy, not what, so
 * the act last asked for is kept beside it to mark the right button.
 */
function useNewsWrite(message: NewsMessage) {
  const t = useT("syndics.news.inbox");
  const [last, setLast] = useState<NewsAct>();
  const title = newsTitle(message, useLanguage());
  const { busy, send, refusal } = useWrite(refreshNews, "inPlace");
  const act = (asked: NewsAct) => {
    // A press during a running write is dropped before `last` changes. Otherwise pressing dismiss
    // during an acknowledge would move the busy mark to the dismiss button.
    if (busy) return;
    setLast(asked);
    // Only dismissing passes a done text. An acknowledgement passes none; the message itself shows
    // a line for it once it carries acknowledged_at.
    void send({
      title,
      call: () => writeNews(message.id, asked),
      done: asked === "dismiss" ? t("dismissed") : undefined,
    });
  };
  // `last` is not cleared when a write ends, so it counts only while busy: after an acknowledge it
  // still holds "acknowledge", but running is undefined.
  return { act, running: busy ? last : undefined, refusal };
}
