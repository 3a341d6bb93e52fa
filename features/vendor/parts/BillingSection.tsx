/*
 * Shows whom the invoices are made out to, with a way to change it for those who may. `Details`
 * draws the billing details, which are read separately; `BilledTo` draws the shorter record that
 * comes with the subscription. The latter also stays when that read fails, and it offers no
 * editing.
 */
import { useRouter } from "expo-router";
import { inLine, numbered, useT } from "@/core/messages";
import { officeFormHref } from "@/shell/addresses";
import { useMe } from "@/shell/me";
import { Row, Section, StatusPill } from "@/ui";
import {
  BILLING_FIELDS,
  type BillingDetails,
  billingAccess,
  billingDraftOf,
  useBillingDetails,
} from "../data/billing";
import type { SubscriptionSummary } from "../data/subscription";

type Props = { billedTo: SubscriptionSummary["billed_to"] };

/** Whom the invoices are made out to. Until the details are read, the subscription tells the main ones. */
export function BillingSection({ billedTo }: Props) {
  const { data } = useBillingDetails();
  return data ? <Details details={data} /> : <BilledTo billedTo={billedTo} />;
}

function Details({ details }: { details: BillingDetails }) {
  const t = useT("mobile.subscription.billing");
  const router = useRouter();
  const access = billingAccess(useMe().data);
  const { missing } = details;
  // Gives a text for each of `BILLING_FIELDS`, which the `trim` below needs. A blank one shows as
  // a dash.
  const texts = billingDraftOf(details);
  // "support" wins whatever is missing. With "read" the footer points to an administrator only if
  // something is missing; "change" gets the intro even then, because it has the row to complete
  // the details.
  const footer = access === "support" ? "support" : access === "read" && missing ? "adminMust" : "intro";
  return (
    <Section
      title={t("title")}
      action={missing && <StatusPill tone="warning" label={t("toComplete")} testID="billing-missing" />}
      footer={t(footer)}
    >
      {BILLING_FIELDS.map((field) => (
        <Row
          key={field}
          title={t(`field.${field}`)}
          // A name or an address has no room beside its title.
          subtitle={texts[field].trim() || "—"}
          wholeSubtitle
          testID={`billing-row-${field}`}
        />
      ))}
      {access === "change" && (
        <Row
          icon="edit"
          title={t(missing ? "complete" : "edit")}
          onPress={() => router.push(officeFormHref("billing-details"))}
          testID="billing-edit"
        />
      )}
    </Section>
  );
}

/**
 * `||` turns an empty name into a dash as well as a null one. `ice` gets its label only where it
 * has a value, so that no label stands alone.
 */
function BilledTo({ billedTo: { legal_name, ice, billing_address, billing_email } }: Props) {
  const t = useT("syndics.subscription.overview.account");
  return (
    <Section title={t("billedTo")}>
      <Row
        title={legal_name || "—"}
        subtitle={inLine(ice && numbered(t("ice"), ice), billing_address)}
        wholeSubtitle
      />
      {billing_email && <Row icon="mail" title={billing_email} />}
    </Section>
  );
}
