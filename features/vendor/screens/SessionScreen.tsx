/*
 * Shows one support session, read by the id in the screen's address. RecordScreen receives the
 * read together with the title and the not-found text, and calls the render function with the
 * session. From there the same session goes to three parts, which draw who came, why and for how
 * long, and what was changed. None of them reads anything more or keeps state, so what they show
 * comes from that one read and the message catalog.
 */
import { View } from "react-native";
import { inLine, useMoment, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { InSteps } from "@/shell/kits/list/inSteps";
import { RecordScreen } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { metrics, Row, Section, Text } from "@/ui";
import { minutesOf, type SupportSession, useSupportSession } from "../data/supportSessions";

/** One visit of the vendor's support, with everything that it changed. */
export function SessionScreen() {
  const t = useT("syndics.support.sessions.panel");
  return (
    <RecordScreen
      read={useSupportSession(useParams("id").id)}
      title={t("title")}
      notFound={t("missing")}
      testID="support-session"
    >
      {(session) => (
        <>
          <Head session={session} />
          <About session={session} />
          <Changes session={session} />
        </>
      )}
    </RecordScreen>
  );
}

/**
 * Head, About and Changes share these props, and each picks out the fields it needs. Whatever one
 * of them is to show must therefore be a field of the session itself.
 */
type Props = { session: SupportSession };

/**
 * The status is a code, and its text is looked up under it: "OPEN" asks for status.OPEN. A code
 * with no text in the catalog is shown as it is, so t.has must come before t.
 */
function Head({ session: { staff_first_name: name, status } }: Props) {
  const t = useT("syndics.support.sessions");
  return (
    <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: metrics.screenMargin }}>
      <Text variant="footnote" tone="secondary">
        {t("panel.byHint")}
      </Text>
      <Text variant="title" accessibilityRole="header">
        {t("panel.by", { name })}
      </Text>
      <Text tone="secondary">{t.has(`status.${status}`) ? t(`status.${status}`) : status}</Text>
    </View>
  );
}

/**
 * Either the end or the expiry is shown, not both: a session with ended_at gets its end, one
 * without it gets expires_at. The reason for the end is a row of its own and is left out while
 * there is none, whereas a missing ticket still gets a row that says so.
 */
function About({ session }: Props) {
  const t = useT("syndics.support.sessions");
  // Rooted at endReason, so that the code of the reason is itself the key. A code that the catalog
  // lacks is shown raw.
  const reasons = useT("syndics.support.sessions.endReason");
  const moment = useMoment();
  // A scope other than "WRITE" is worded as read-only. The visit's reason falls back to a dash
  // with ||, so an empty text gives the dash as well as a null does.
  const { reason, scope, started_at, ended_at, expires_at, end_reason: end, ticket } = session;
  // The message gets this number twice, as count and as n. Both must stay the same value, or the
  // two uses in the text could disagree.
  const minutes = minutesOf(session);
  return (
    <>
      <Section>
        <Told title={t("panel.reason")} text={reason || "—"} />
      </Section>
      <Facts
        list={[
          [t("column.scope"), t(scope === "WRITE" ? "chips.write" : "chips.readOnly")],
          [t("panel.started"), moment.full(started_at)],
          ended_at
            ? [t("panel.ended"), moment.full(ended_at)]
            : [t("panel.expires"), moment.full(expires_at)],
          [t("panel.duration"), t("panel.minutes", { count: minutes, n: minutes })],
        ]}
      >
        {end && <Told title={t("panel.endReason")} text={reasons.has(end) ? reasons(end) : end} />}
        <Told
          title={t("panel.ticket")}
          text={ticket ? inLine(ticket.number, ticket.subject) : t("panel.noTicket")}
        />
      </Facts>
    </>
  );
}

/** What takes more room than there is at the end of a line. */
const Told = ({ title, text }: { title: string; text: string }) => (
  <Row title={title} titleTone="secondary" subtitle={text} wholeSubtitle />
);

/**
 * The footer counts by change_count, while the row for "no change" depends on the length of the
 * list itself. With an empty list, a "WRITE" session says noChangeWrite and one of another scope
 * noChangeRead, since a visit that could change nothing needs other words than one that could.
 */
function Changes({ session: { scope, change_count: count, changes } }: Props) {
  const t = useT("syndics.support.sessions.panel");
  const moment = useMoment();
  return (
    <Section title={t("changes")} footer={t("changeCount", { count, n: count })}>
      <InSteps items={changes}>
        {({ action_label, object_label, occurred_at }, index) => (
          <Row
            // Two changes may be alike in everything.
            key={index}
            icon="history"
            title={action_label}
            subtitle={inLine(object_label, moment.full(occurred_at))}
          />
        )}
      </InSteps>
      {!changes.length && <Row title={t(scope === "WRITE" ? "noChangeWrite" : "noChangeRead")} />}
    </Section>
  );
}
