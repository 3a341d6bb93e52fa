/*
 * Draws the money side of a unit's page: waiting cheques, the way into the account, the two papers
 * and the latest payments. Data that was read comes in as props, and undefined means that there is
 * nothing to draw for it. The rows then lead elsewhere, to the account, the payments tab, a single
 * payment or a paper.
 */
import { useRouter } from "expo-router";
import type { PagedList } from "@/core/api";
import type { DecimalString } from "@/core/format";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import type { PaymentListItem, WaitingCheque } from "@/features/money/data/payments";
import { sheetHref, useMoneyRecords, useOpenTab, useUnitRecords } from "@/shell/addresses";
import { useMethodWord } from "@/shell/kits/paymentMethods";
import { useCan } from "@/shell/me";
import { Row, Section } from "@/ui";
import { useNoticePaper } from "./useNoticePaper";

/**
 * One page of waiting cheques, with the total of their amounts in its summary.
 */
type UnitCheques = PagedList<WaitingCheque, { total: DecimalString }>;
type AccountProps = { unitId: string; reference: string; cheques: UnitCheques | undefined };

/** The ways into the account of a unit and to its papers. */
export function AccountBlock({ unitId, reference, cheques }: AccountProps) {
  const t = useT("mobile.unit");
  const { openAccount } = useUnitRecords();
  // This right governs the account link and the papers, while the cheques row depends on its data
  // alone. Either is enough for the section; with neither, it would be an empty title.
  const seesAccount = useCan()("charges.see");
  if (!cheques && !seesAccount) return null;
  return (
    <Section title={t("account")} divider>
      {cheques && <ChequesRow cheques={cheques} />}
      {seesAccount && (
        <Row
          icon="account"
          title={t("accountLink")}
          onPress={() => openAccount(unitId)}
          testID="open-account"
        />
      )}
      {seesAccount && <PaperRows unitId={unitId} reference={reference} />}
    </Section>
  );
}

function ChequesRow({ cheques }: { cheques: UnitCheques }) {
  const t = useT("mobile.unit");
  const openTab = useOpenTab();
  const money = useMoney();
  // The count decides everything in the row: at zero it says that there are none and can't be
  // pressed, otherwise it gives count and amount and opens the payments tab on its cheques view.
  const { count, summary } = cheques;
  // The summary may be absent, in which case "0.00" gives money.full a valid amount to format.
  const amount = money.full(summary?.total ?? "0.00");
  return (
    <Row
      icon="cheque"
      title={t("cheques")}
      value={count ? t("chequesValue", { count, amount }) : t("chequesNone")}
      ltrValue={false}
      onPress={count ? () => openTab("payments", { view: "cheques" }) : undefined}
    />
  );
}

/** The two papers of a unit, made by the server. */
export function PaperRows({ unitId, reference }: { unitId: string; reference: string }) {
  const t = useT("mobile.unit");
  const openStatement = useOpenStatement();
  // The notice is prepared before it opens, so its state lives in the hook and the row says so
  // while busy. The statement just opens a sheet.
  const notice = useNoticePaper(unitId, reference);
  return (
    <>
      <Row
        icon="document"
        title={t("notice")}
        value={notice.busy ? t("preparing") : undefined}
        ltrValue={false}
        onPress={notice.open}
        testID="notice"
      />
      <Row icon="history" title={t("statement")} onPress={() => openStatement(unitId)} testID="statement" />
    </>
  );
}

/**
 * Gives back a function, because the router comes from a hook and must be fetched while rendering,
 * whereas the unit is known at the press.
 */
export function useOpenStatement() {
  const router = useRouter();
  return (unit: string) => router.push(sheetHref("/unit-statement", { unit }));
}

/** The latest payments for a unit; absent until they are read. */
export function PaymentsBlock({ payments }: { payments: readonly PaymentListItem[] | undefined }) {
  const t = useT("mobile.unit");
  const money = useMoney();
  const date = useDate();
  const methodWord = useMethodWord();
  const { openPayment } = useMoneyRecords();
  if (!payments) return null;
  // From here on the payments have been read: an empty list still gets the section, with a row
  // saying that there are none. A cancelled payment keeps its amount but in the secondary tone; a
  // waiting one looks like any other except for its note.
  return (
    <Section title={t("payments")}>
      {!payments.length && <Row icon="payments" title={t("paymentsNone")} />}
      {payments.map(({ id, received_on, method, receipt, amount, status }) => (
        <Row
          key={id}
          title={date(received_on)}
          subtitle={inLine(methodWord(method), receipt?.number)}
          value={money.full(amount)}
          valueTone={status === "CANCELLED" ? "secondary" : "default"}
          valueNote={
            status === "CANCELLED" ? t("cancelled") : status === "WAITING" ? t("waiting") : undefined
          }
          onPress={() => openPayment(id)}
          testID={`payment-${id}`}
        />
      ))}
    </Section>
  );
}
