/*
 * Shows the account statement for a period, with its closing balance, figures, lines and a PDF of
 * the same days. The chosen period is the screen's state and goes to useStatement; the answer
 * carries its own from and to, which fill the date fields until the user picks a day. ReadGate
 * hands the answer to Closing, Figures and Lines, which take their days from it and not from the
 * fields. The PDF menu is held by the screen, since the header shows it as busy and Figures opens
 * it.
 */
import { useState } from "react";
import { inLine, numbered, useDate, useMoney, useT } from "@/core/messages";
import { AppScreen } from "@/shell/frames";
import { InSteps } from "@/shell/kits/list/inSteps";
import { ReadGate } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { DateField, FieldGroup, HeroAmount, HeroSlot, Row, Section } from "@/ui";
import { statementPaper } from "../data/papers";
import { type StatementLine, useStatement, type VendorStatement } from "../data/statement";
import { aboveZero } from "../data/subscription";
import { Fact } from "../parts/Fact";
import { type OpenPdf, usePdfMenu } from "../parts/usePdfMenu";

/**
 * Serves as a marker as well as a value: the screen compares with it by identity. Another object
 * with two empty days would count as a chosen period, so a reset must put back this very object.
 */
const NO_PERIOD = { from: "", to: "" };

/** What was billed and paid between two days, and what was owed before and after. */
export function StatementScreen() {
  const t = useT("syndics.subscription.statement");
  const clearWord = useT("mobile.office")("clear");
  const [chosen, setChosen] = useState(NO_PERIOD);
  // The chosen days are sent as they are, empty ones included. The days filled in below come from
  // this answer and so cannot be used to ask for it.
  const statement = useStatement(chosen.from, chosen.to);
  // Until one is chosen, the server says which period it is.
  const from = chosen.from || statement.data?.from || "";
  // Each day falls back by itself, and stays "" until there is an answer, which leaves the other
  // field without a limit. Picking one day fixes both: if the server's period is January to March
  // and the user starts in February, the state becomes February to the end of March.
  const to = chosen.to || statement.data?.to || "";
  // Undefined while nothing is chosen, which takes the label and the handler from both fields at
  // once. Clearing either field drops the whole period, not just its own day.
  const clear = chosen === NO_PERIOD ? undefined : () => setChosen(NO_PERIOD);
  const pdf = usePdfMenu();
  return (
    <AppScreen onRefresh={() => void statement.refetch()} testID="statement">
      <Header title={t("title")} busy={pdf.busy} />
      <FieldGroup>
        <DateField
          label={t("from")}
          value={from}
          onChange={(day) => setChosen({ from: day, to })}
          max={to || undefined}
          clearLabel={clear && clearWord}
          onClear={clear}
          testID="statement-from"
        />
        <DateField
          label={t("to")}
          value={to}
          onChange={(day) => setChosen({ from, to: day })}
          min={from || undefined}
          clearLabel={clear && clearWord}
          onClear={clear}
          testID="statement-to"
        />
      </FieldGroup>
      <ReadGate read={statement} explainFailure skeletons={4}>
        {(read) => (
          <>
            <Closing statement={read} />
            <Figures statement={read} openPdf={pdf.open} />
            <Lines statement={read} />
          </>
        )}
      </ReadGate>
      <Section footer={t("description")} />
    </AppScreen>
  );
}

type Props = { statement: VendorStatement };

/**
 * The day in the label is the one the statement was made up to, so it fits the balance beside it
 * whatever the fields say. One test, aboveZero, sets both the tone and the words, which keeps the
 * two from contradicting each other.
 */
function Closing({ statement: { to, closing_balance: balance } }: Props) {
  const t = useT("syndics.subscription.statement");
  const money = useMoney();
  const date = useDate();
  const owes = aboveZero(balance);
  return (
    <HeroSlot>
      <HeroAmount
        label={t("closing", { date: date(to, "long") })}
        amount={money.figure(balance)}
        currency={money.currency}
        tone={owes ? "destructive" : "default"}
        context={t(owes ? "owed" : "nothingOwed")}
      />
    </HeroSlot>
  );
}

/**
 * Title and paper are built from the days of the statement on display, so the PDF covers the same
 * period as the figures above it.
 */
function Figures({ statement, openPdf }: Props & { openPdf: OpenPdf }) {
  const t = useT("syndics.subscription.statement");
  const money = useMoney();
  const date = useDate();
  const { from, to } = statement;
  // Used twice, as the text of the row and as the title handed to openPdf.
  const title = t("pdfLabel", { from: date(from), to: date(to) });
  return (
    <Section title={t("figures")}>
      <Fact
        title={t("opening", { date: date(from, "long") })}
        value={money.full(statement.opening_balance)}
      />
      <Fact title={t("closing", { date: date(to, "long") })} value={money.full(statement.closing_balance)} />
      <Row
        icon="share"
        title={title}
        onPress={() => openPdf(title, statementPaper(from, to))}
        testID="statement-pdf"
      />
    </Section>
  );
}

/**
 * Each kind listed here needs a text under kind in the catalog. The element type is plain string
 * because includes on a list of literals would not accept an arbitrary string.
 */
const KINDS: readonly string[] = ["INVOICE", "CREDIT_NOTE", "PAYMENT"];

/**
 * Lines are passed on in the order they arrive. Each shows its amount at the end and its balance
 * below the title, so sorting them here would break the run of balances from one line to the next.
 */
function Lines({ statement: { lines } }: Props) {
  const t = useT("syndics.subscription.statement");
  const money = useMoney();
  const date = useDate();
  // An "INVOICE" with number "12" gives the word for an invoice, a space and 12. Without a number,
  // filter drops the gap and no space is left at the end. A kind outside KINDS gets the text of
  // kind.OTHER instead of a key that may not exist.
  const titleOf = ({ kind, number }: StatementLine) =>
    [t(KINDS.includes(kind) ? `kind.${kind}` : "kind.OTHER"), number].filter(Boolean).join(" ");
  return (
    <Section title={t("lines.title")}>
      {!lines.length && <Row title={t("lines.empty")} />}
      <InSteps items={lines}>
        {(line, index) => (
          <Row
            // Two payments may be alike.
            key={index}
            title={titleOf(line)}
            subtitle={inLine(date(line.date, "long"), numbered(t("lines.balance"), money.full(line.balance)))}
            value={money.full(line.amount)}
            valueTone="default"
          />
        )}
      </InSteps>
    </Section>
  );
}
