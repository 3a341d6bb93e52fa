/*
 * Turns a subscription summary into two sections: the terms the residence is on, and an estimate
 * of the next invoice. SubscriptionFacts puts its section together from its own rows and from
 * Status and Price, which take the same whole summary. NextInvoice stands apart and reads only the
 * next_invoice part. The amounts are formatted here, not worked out.
 */
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { Section } from "@/ui";
import { priceOf, type SubscriptionSummary } from "../data/subscription";
import { Fact } from "./Fact";

type Props = { summary: SubscriptionSummary };

/** What the residence has subscribed to, and on which terms. */
export function SubscriptionFacts({ summary }: Props) {
  const t = useT("syndics.subscription.overview");
  const percent = useT("mobile.office.values");
  const date = useDate();
  const { plan, current_period: period, discount, payment_terms_days: days } = summary;
  // Empty when there is no discount or when the discount has no end date. The filter in the
  // discount row then drops it, so the percentage stands alone without a trailing space.
  const until = discount?.ends_on && t("account.until", { date: date(discount.ends_on, "long") });
  return (
    <Section title={t("account.title")} footer={t("account.description")}>
      <Status summary={summary} />
      <Fact title={t("account.plan")} value={plan.name} ltrValue={false} />
      <Price summary={summary} />
      <Fact
        title={t("account.period")}
        value={t("account.periodValue", { start: date(period.start), end: date(period.end) })}
        ltrValue={false}
      />
      <Fact title={t("account.renewal")} value={useRenewal(summary)} ltrValue={false} />
      {discount && (
        <Fact
          title={t("account.discount")}
          value={[percent("percent", { n: discount.percent }), until].filter(Boolean).join(" ")}
          ltrValue={false}
        />
      )}
      <Fact
        title={t("account.terms")}
        value={t("account.termsValue", { count: days, n: days })}
        ltrValue={false}
      />
    </Section>
  );
}

/**
 * The standing of the residence is added only when it is something other than ACTIVE, so in the
 * ordinary case the row shows the subscription status alone.
 */
function Status({ summary: { status, residence_status: standing } }: Props) {
  const t = useT("syndics.subscription.overview");
  const statuses = useT("enums.subscriptionStatus");
  const standings = useT("enums.syndicStatus");
  return (
    <Fact
      title={t("account.status")}
      value={inLine(statuses(status), standing !== "ACTIVE" && standings(standing))}
      ltrValue={false}
    />
  );
}

/** How often the residence is billed, for what, and how much. */
function Price({ summary }: Props) {
  const t = useT("syndics.subscription.overview");
  const cycles = useT("enums.billingCycle");
  const models = useT("enums.pricingModel");
  const money = useMoney();
  const { plan, active_units: units, minimum_billable_units: least } = summary;
  const cycle = cycles(summary.billing_cycle);
  // Without a price the row stays and shows a dash. The cycle is put in lower case for the
  // per-unit wording because it lands inside a phrase there, while the row above shows it as it
  // comes. The minimum is mentioned only above 1: a minimum of 10 gives a note, a minimum of 1
  // gives none.
  const price = priceOf(summary);
  return (
    <>
      <Fact title={t("account.cycle")} value={cycle} ltrValue={false} />
      <Fact
        title={t("figures.price")}
        value={price ? money.full(price) : "—"}
        subtitle={
          plan.pricing_model === "PER_UNIT"
            ? t("figures.perUnit", { cycle: cycle.toLowerCase() })
            : t("figures.perCycle", { model: models(plan.pricing_model) })
        }
      />
      <Fact
        title={t("figures.units")}
        value={String(units)}
        subtitle={least > 1 ? t("figures.minimum", { n: least }) : undefined}
      />
    </>
  );
}

/**
 * An end date wins over the auto_renew flag, which is read only when no end date is set. This
 * calls hooks, so SubscriptionFacts has to call it on each render and not inside one of its
 * conditional rows.
 */
function useRenewal({ renewal }: SubscriptionSummary): string {
  const t = useT("syndics.subscription.overview.account");
  const date = useDate();
  if (renewal.ends_on) return t("endsOn", { date: date(renewal.ends_on, "long") });
  return t(renewal.auto_renew ? "autoRenew" : "noRenew");
}

/** What the next invoice will come to, as far as can be told today. */
export function NextInvoice({ summary: { next_invoice: next } }: Props) {
  const t = useT("syndics.subscription.overview");
  const date = useDate();
  const money = useMoney();
  // Each label is also the React key of its row, so the three must differ in every language. A
  // missing estimate leaves out its own row, while the date row stays and shows a dash. `as const`
  // keeps each pair a tuple, so label and amount keep their own types when taken apart.
  const amounts = [
    [t("account.excl"), next.estimate_excl_tax],
    [t("account.vat"), next.estimate_vat],
    [t("account.incl"), next.estimate_incl_tax],
  ] as const;
  return (
    <Section title={t("account.estimateTitle")} footer={t("account.estimateNote")}>
      <Fact title={t("figures.next")} value={next.date ? date(next.date, "long") : "—"} ltrValue={false} />
      {amounts.map(
        ([title, amount]) => amount && <Fact key={title} title={title} value={money.full(amount)} />,
      )}
    </Section>
  );
}
