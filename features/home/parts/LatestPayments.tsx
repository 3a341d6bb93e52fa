/*
 * Shows the newest payments from the panel it is given, with a link to the full list in the
 * payments tab. Each row opens its payment.
 */
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import type { PaymentsPanel } from "@/features/money/data/figures";
import { useMoneyRecords, useOpenTab } from "@/shell/addresses";
import { isMethod, useMethodWord } from "@/shell/kits/paymentMethods";
import { Row, Section, SeeAll, toneTint, useTheme } from "@/ui";

/**
 * A ceiling only: fewer payments give fewer rows, and none gives a single row that says so. The
 * order is the panel's own, as nothing is sorted here.
 */
const SHOWN = 5;
/**
 * Looked up only after isMethod has accepted the payment's method; any other gets the general
 * payments icon instead of an undefined one.
 */
const METHOD_ICONS = { CASH: "cash", CHEQUE: "chequePaper", TRANSFER: "transfer" } as const;

export function LatestPayments({ panel: { latest } }: { panel: PaymentsPanel }) {
  const t = useT("mobile.home");
  const money = useMoney();
  const date = useDate();
  const methodWord = useMethodWord();
  const { colors } = useTheme();
  const openTab = useOpenTab();
  const { openPayment } = useMoneyRecords();
  return (
    <Section
      title={t("latest")}
      action={
        <SeeAll
          label={t("seeAll")}
          onPress={() => openTab("payments", { view: "payments" })}
          testID="see-payments"
        />
      }
    >
      {latest.length === 0 && <Row title={t("noPayments")} />}
      {latest.slice(0, SHOWN).map((payment) => (
        <Row
          key={payment.id}
          icon={isMethod(payment.method) ? METHOD_ICONS[payment.method] : "payments"}
          {...toneTint(colors, "neutral")}
          title={inLine(payment.unit.reference, payment.owner_name)}
          subtitle={inLine(methodWord(payment.method), date(payment.date))}
          value={money.full(payment.amount)}
          valueTone="default"
          onPress={() => openPayment(payment.id)}
          testID={`payment-${payment.id}`}
        />
      ))}
    </Section>
  );
}
