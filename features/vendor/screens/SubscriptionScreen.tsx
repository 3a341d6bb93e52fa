/*
 * Shows the residence's subscription account and leads on to its papers, its payments and the
 * vendor. The summary is read once; isSubscription then decides between Overview, which hands it
 * to the parts that need it, and None, which says that there is no subscription. Banners, links
 * and the question get nothing from the summary. Pulling to refresh and the gate's own refetch
 * share one function, so both renew the same three reads.
 */
import { useRouter } from "expo-router";
import { keys } from "@/core/api/keys";
import { formatPhone } from "@/core/format";
import { useDate, useMoney, useT } from "@/core/messages";
import { newRequestHref, type PlaceName, placeHref, useContact, useRecordTab } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { ReadGate } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { useMe } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { HeroAmount, HeroSlot, type IconName, Row, Section, StateView } from "@/ui";
import {
  aboveZero,
  isSubscription,
  type NoSubscription,
  type SubscriptionSummary,
  useSubscription,
} from "../data/subscription";
import { AccountBanners } from "../parts/AccountBanners";
import { BillingSection } from "../parts/BillingSection";
import { PaySection } from "../parts/PaySection";
import { NextInvoice, SubscriptionFacts } from "../parts/SubscriptionFacts";

/** The residence's account with the vendor: what is owed, for what, and how to pay it. */
export function SubscriptionScreen() {
  const t = useT("syndics.subscription.overview");
  const summary = useSubscription();
  // Names the notices and the billing details besides the summary. With the summary alone, a
  // refresh would leave those two as they were.
  const readAgain = useReadAgain(
    keys.subscription.summary(),
    keys.subscription.notices(),
    keys.subscription.billingDetails(),
  );
  // The spread keeps the state of the summary's read and replaces only refetch, which must come
  // after the spread to win. A new try from the gate then renews all three reads.
  return (
    <AppScreen onRefresh={() => void readAgain()} testID="subscription">
      <Header title={t("title")} />
      <ReadGate read={{ ...summary, refetch: readAgain }} explainFailure skeletons={6}>
        {(answer) => (isSubscription(answer) ? <Overview summary={answer} /> : <None answer={answer} />)}
      </ReadGate>
    </AppScreen>
  );
}

/**
 * Takes the other shape of the answer, which has no amounts, only perhaps the day on which a
 * subscription last ended.
 */
function None({ answer: { last_ended_on: end } }: { answer: NoSubscription }) {
  const t = useT("syndics.subscription.overview.none");
  const date = useDate();
  // Without an end day this stays empty and the date is not formatted. The filter then drops it,
  // and the body is the description alone, with no space after it.
  const ended = end && t("ended", { date: date(end, "long") });
  return (
    <StateView icon="receipt" title={t("title")} body={[t("description"), ended].filter(Boolean).join(" ")} />
  );
}

type Props = { summary: SubscriptionSummary };

/**
 * The order here is the order on the screen: notices first, then the amount due, with the ways to
 * pay and to ask further down.
 */
function Overview({ summary }: Props) {
  const t = useT("syndics.subscription.overview");
  return (
    <>
      <AccountBanners />
      <Due summary={summary} />
      <Links />
      <SubscriptionFacts summary={summary} />
      <NextInvoice summary={summary} />
      <BillingSection billedTo={summary.billed_to} />
      <PaySection title={t("pay.title")} footer={t("pay.description")} pay={summary.payment_instructions} />
      <Contact summary={summary} />
      <Question />
    </>
  );
}

/**
 * One test on the amount drives both tone and words: if something is due, the figure is
 * destructive in tone and the text points to the invoices, otherwise it says that the account is
 * up to date.
 */
function Due({ summary: { amount_due: due } }: Props) {
  const t = useT("syndics.subscription.overview.figures");
  const money = useMoney();
  const owes = aboveZero(due);
  return (
    <HeroSlot>
      <HeroAmount
        label={t("due")}
        amount={money.figure(due)}
        currency={money.currency}
        tone={owes ? "destructive" : "default"}
        context={t(owes ? "seeInvoices" : "upToDate")}
      />
    </HeroSlot>
  );
}

/** What else there is to see of the account. */
function Links() {
  // Rooted higher than in the other parts, since the titles come from several branches: invoices,
  // tabs, terms and archive.
  const t = useT("syndics.subscription");
  const router = useRouter();
  const tab = useRecordTab();
  // There is no data until the user is known. The archive row is therefore absent at first and
  // appears only for a syndic admin.
  const { data: me } = useMe();
  // The name serves the testID alone, and the place makes the address. For "invoices" these are
  // subscription-invoices and the place "invoices"; the two need not match.
  const link = (name: string, icon: IconName, title: string, place: PlaceName) => (
    <Row
      icon={icon}
      title={title}
      onPress={() => router.push(placeHref(tab, place))}
      testID={`subscription-${name}`}
    />
  );
  return (
    <Section>
      {link("invoices", "receipt", t("invoices.title"), "invoices")}
      {link("credit-notes", "receipt", t("tabs.credit-notes"), "subscription-credit-notes")}
      {link("payments", "cash", t("tabs.payments"), "subscription-payments")}
      {link("statement", "document", t("tabs.statement"), "subscription-statement")}
      {link("terms", "document", t("terms.title"), "terms")}
      {me?.is_syndic_admin && link("archive", "folder", t("archive.title"), "data-archive")}
    </Section>
  );
}

/**
 * Phone and email are each optional and get a row only if present. The number is formatted for
 * reading, but the call is given the phone as it was received.
 */
function Contact({ summary: { contact } }: Props) {
  const t = useT("syndics.subscription.overview.pay");
  const { call, mail } = useContact();
  const { phone, email } = contact;
  // Without this, a contact with neither would leave a heading with no rows under it.
  if (!phone && !email) return null;
  return (
    <Section title={t("contact")}>
      {phone && (
        <Row
          icon="call"
          title={formatPhone(phone)}
          onPress={() => void call(phone)}
          testID="subscription-call"
        />
      )}
      {email && <Row icon="mail" title={email} onPress={() => void mail(email)} testID="subscription-mail" />}
    </Section>
  );
}

/** Whatever is to change, the vendor is asked for it. */
function Question() {
  const t = useT("syndics.subscription.overview.foot");
  const router = useRouter();
  // The new request's address is made for this tab, as with the links above.
  const tab = useRecordTab();
  return (
    <Section title={t("askTitle")} footer={t("askText")}>
      <Row
        icon="chat"
        title={t("ask")}
        onPress={() => router.push(newRequestHref(tab))}
        testID="subscription-ask"
      />
    </Section>
  );
}
