/*
 * Shows the support requests in two sections, the unread ones above the rest, with other ways to
 * reach support below. Two reads feed it: one brings the unread requests, the other the whole
 * list, and a request found in both is shown in the upper section alone. Either may fail without
 * emptying the screen, since the unread ones can be taken from the list, and a failed list is
 * reported below those that did arrive.
 */
import { useRouter } from "expo-router";
import { keys } from "@/core/api/keys";
import { mailUrl, openContact, telUrl } from "@/core/device/contact";
import { formatPhone } from "@/core/format";
import { useT } from "@/core/messages";
import { newRequestHref, placeHref, requestHref, useRecordTab } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { PartlyLoaded } from "@/shell/kits/read";
import { useReadAgain } from "@/shell/refresh";
import { metrics, Row, Section, spacing, Text } from "@/ui";
import { type TicketRow, useAssistance, useTickets, useUnreadTickets } from "../data/tickets";
import { RequestRow } from "../parts/RequestRow";

/** What the residence has asked the vendor's support, answers that nobody has read yet first. */
export function RequestsScreen() {
  const t = useT("mobile.requests");
  const words = useT("syndics.support.list");
  const router = useRouter();
  const tab = useRecordTab();
  const unread = useUnreadTickets();
  const all = useTickets();
  // Until they are read by themselves, those of the list stand there: a row that moves under a finger opens another.
  const waiting = unread.data?.results ?? all.rows.filter((row) => row.unread);
  // Compared by id, since the two reads bring separate objects. With 7 and 9 waiting and a list of
  // 9, 8, 7, 5, the lower section holds 8 and 5, and no request appears twice.
  const isWaiting = ({ id }: TicketRow) => waiting.some((ticket) => ticket.id === id);
  const write = () => router.push(newRequestHref(tab));
  // The frame counts as loading until the unread read has ended, well or badly. Shown earlier, the
  // list would be split by its own rows first and could be split anew a moment later.
  return (
    <ListFrame
      title={words("title")}
      list={{ ...all, state: unread.isPending ? "loading" : all.state }}
      sections={[
        { key: "unread", title: t("unread"), data: waiting },
        { key: "all", title: t("all"), data: all.rows.filter((row) => !isWaiting(row)) },
      ]}
      renderRow={(row) => <RequestRow row={row} onPress={() => router.push(requestHref(tab, row.id))} />}
      firstUse={{
        icon: "chat",
        title: words("empty.title"),
        body: words("empty.description"),
      }}
      explainFailure
      skeletons={4}
      foot={
        <>
          {all.state === "failed" && waiting.length > 0 && (
            <PartlyLoaded error={all.error} onRetry={() => void all.refresh()} />
          )}
          <Help />
        </>
      }
      fab={{ icon: "add", label: t("new"), onPress: write, testID: "requests-fab" }}
      onRefresh={useReadAgain(keys.tickets.of(), keys.assistance.of())}
      testID="requests"
    />
  );
}

/** Other ways to the vendor's team, and what it does when it looks into the account. */
function Help() {
  // Part of the footer of the list, so it depends on its own read of the contact data and not on
  // whether there are requests.
  const t = useT("mobile.requests");
  const words = useT("syndics.support");
  const router = useRouter();
  const tab = useRecordTab();
  // Before the data is there, or when it can't be read, the empty object leaves phone, email and
  // hours undefined. The row for the support sessions and the explaining text remain.
  const { phone, email, hours } = useAssistance().data ?? {};
  // The link is made from the phone number as it was received. The formatted one is for reading
  // and goes into the title.
  const reach = (link: string) => void openContact(link, { title: t("noApp"), ok: t("ok") });
  return (
    <>
      <Section>
        <Row
          icon="supportAgent"
          title={words("sessions.title")}
          onPress={() => router.push(placeHref(tab, "support-sessions"))}
          testID="requests-sessions"
        />
        {phone && (
          <Row
            icon="call"
            title={formatPhone(phone)}
            subtitle={words("contact.phone")}
            onPress={() => reach(telUrl(phone))}
            testID="assistance-phone"
          />
        )}
        {email && (
          <Row
            icon="mail"
            title={email}
            subtitle={words("contact.email")}
            onPress={() => reach(mailUrl(email))}
            testID="assistance-email"
          />
        )}
      </Section>
      <Text
        variant="footnote"
        tone="secondary"
        style={{ marginHorizontal: metrics.screenMargin, marginTop: spacing.sm }}
      >
        {[words("list.howText"), hours].filter(Boolean).join(" ")}
      </Text>
    </>
  );
}
