/*
 * Lists the support sessions of the chosen view and opens one when its row is pressed. The view is
 * the screen's only state: the segmented control sets it, the hook reads by it, and ListFrame gets
 * the result along with the banner, the control, the closing text and the words for an empty list.
 * SessionRow draws a session and builds the address of its own screen.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { byItself, onLines, useMoment, useT } from "@/core/messages";
import { supportSessionHref, useRecordTab } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { Banner, Row, Section, SegmentedControl } from "@/ui";
import {
  SESSION_VIEWS,
  type SessionView,
  type SupportSession,
  useSupportSessions,
} from "../data/supportSessions";

/** Who of the vendor's support came into the residence's account, when and why. */
export function SessionsScreen() {
  const t = useT("syndics.support.sessions");
  // The choice also decides the words for an empty list. In "all", noneInView is false and only
  // the firstUse text remains; in another view noMatch is offered, because sessions may exist that
  // this view leaves out.
  const [view, setView] = useState<SessionView>("all");
  // The banner about an open session is worked out from these rows, so it speaks only of sessions
  // that the chosen view has loaded. The closing section is held back while loadingMore is true.
  const sessions = useSupportSessions(view);
  return (
    <ListFrame
      title={t("title")}
      list={sessions}
      rows={sessions.rows}
      renderRow={(session) => <SessionRow session={session} />}
      top={
        sessions.rows.some(({ status }) => status === "OPEN") && (
          <Banner tone="warning" icon="supportAgent" message={t("openNow")} />
        )
      }
      tools={
        <SegmentedControl
          segments={SESSION_VIEWS.map((key) => ({ key, label: t(`chips.${key}`) }))}
          value={view}
          onChange={setView}
          testID="support-sessions-view"
        />
      }
      foot={
        !sessions.loadingMore && (
          <Section title={t("trustTitle")} footer={`${t("description")} ${t("trustText")}`} />
        )
      }
      noneInView={view !== "all" && { icon: "supportAgent", title: t("noMatch") }}
      firstUse={{ icon: "supportAgent", title: t("empty.title"), body: t("empty.description") }}
      skeletons={4}
      testID="support-sessions"
    />
  );
}

/**
 * The value at the end of the row is the status in words, or the bare code if the catalog has none
 * for it. Only "OPEN" gets the brand tone, so a status that is new to the app looks like a
 * finished one.
 */
function SessionRow({ session }: { session: SupportSession }) {
  const t = useT("syndics.support.sessions");
  const router = useRouter();
  // The address of a session is built from this tab as well as the id, so the row needs both to
  // open it.
  const tab = useRecordTab();
  const moment = useMoment();
  const { id, staff_first_name: name, status, reason, started_at } = session;
  return (
    <Row
      icon="supportAgent"
      title={t("panel.by", { name })}
      subtitle={onLines(moment.full(started_at), byItself(reason))}
      wholeSubtitle
      value={t.has(`status.${status}`) ? t(`status.${status}`) : status}
      valueTone={status === "OPEN" ? "brand" : "secondary"}
      ltrValue={false}
      onPress={() => router.push(supportSessionHref(tab, id))}
      testID={`support-session-${id}`}
    />
  );
}
