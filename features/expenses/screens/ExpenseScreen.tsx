/*
 * Shows one expense from top to bottom: its state, amount, moves, facts, proofs, refunds and links
 * to related expenses. The screen reads the record and owns the paper menu; the record's component
 * owns the uploads, and both are handed down so that the move buttons and the proofs section act
 * on the same ones. Whether the expense is cancelled runs through nearly every part: it changes
 * the banner and the label, and takes away adding proofs and cancelling.
 */
import { keys } from "@/core/api/keys";
import { dayIn } from "@/core/format";
import { inLine, onLines, useDate, useMoney, useT } from "@/core/messages";
import { useParams, useWorkRecords } from "@/shell/addresses";
import { HistorySection, KeptFiles, type Uploads, usePaperMenu } from "@/shell/files";
import { useMethodWord } from "@/shell/kits/paymentMethods";
import { RecordScreen, WrittenSection } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { CancelSection, MoveButtons } from "@/shell/kits/record/moves";
import { useCan, useZone } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Banner, HeroAmount, HeroSlot, Row, Section } from "@/ui";
import { EXPENSE_PAPERS_MAX, type Expense, isCancelled, paidName, useExpense } from "../data/expenses";
import { type PaperMenu, useExpenseMoves } from "../parts/useExpenseMoves";
import { useProofs } from "../parts/useProofs";

/** One expense with its proofs, and what can still be done about it. */
export function ExpenseScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.expense");
  const date = useDate();
  // Held by the screen and not by the record's component, because its `busy` has to reach both the
  // frame of the screen and the move buttons.
  const paper = usePaperMenu(t);
  return (
    <RecordScreen
      read={useExpense(id)}
      title={(expense) => t("title", { date: date(expense.paid_on, "long") })}
      notFound={t("notFound")}
      busy={paper.busy !== null}
      onRefresh={useReadAgain(keys.expense.of(id), keys.history.of("expenses", id))}
      testID="expense"
    >
      {(expense) => <ExpenseRecord expense={expense} paper={paper} />}
    </RecordScreen>
  );
}

type Props = { expense: Expense };

function ExpenseRecord({ expense, paper }: Props & { paper: PaperMenu }) {
  const t = useT("mobile.expense");
  const history = useT("mobile.corrections.history");
  const money = useMoney();
  // One set of uploads serves two places: the moves can start an upload, and the proofs section
  // shows it on its way. Calling the hook a second time further down would split them.
  const proofs = useProofs(expense.id);
  const { description, category } = expense;
  return (
    <>
      <State expense={expense} />
      <HeroSlot>
        <HeroAmount
          label={t(isCancelled(expense) ? "statusCancelled" : "statusRecorded")}
          amount={money.figure(expense.amount)}
          currency={money.currency}
          context={inLine(paidName(expense) ?? "—", category.name)}
        />
      </HeroSlot>
      <MoveButtons list={useExpenseMoves(expense, proofs, paper.open)} busy={paper.busy !== null} />
      <Entered expense={expense} />
      <WrittenSection title={t("description")} text={description} />
      <Proofs expense={expense} uploads={proofs} />
      <Refunds expense={expense} />
      <Replacements expense={expense} />
      {!isCancelled(expense) && <Cancel expense={expense} />}
      <HistorySection record="expenses" id={expense.id} title={history("title")} footer={history("footer")} />
    </>
  );
}

/** Why it doesn't count, or what it still lacks. */
function State({ expense }: Props) {
  // A cancelled expense gets the red banner and nothing else, even if it was paid in cash without
  // a paper. The missing proof matters only while the expense counts.
  const t = useT("mobile.expense");
  const date = useDate();
  const zone = useZone();
  const { cancelled_at: at, cancellation_reason: reason, method, attachments } = expense;
  if (isCancelled(expense)) {
    // `cancelled_at` is a moment, so the day depends on the zone: 23:30 UTC on 4 March is already
    // 5 March one hour further east. `paid_on` is a plain day and needs no such step. Without a
    // moment the banner just says that it is cancelled.
    const message = onLines(
      at ? t("cancelledOn", { date: date(dayIn(at, zone), "long") }) : t("statusCancelled"),
      reason && t("reason", { reason }),
    );
    return <Banner tone="destructive" icon="cancel" message={message} />;
  }
  // Cash with no attachment gives the banner. A transfer, or cash with one paper, gives `false`,
  // which React renders as nothing.
  return method === "CASH" && !attachments.length && <Banner icon="print" message={t("cashNoPaper")} />;
}

function Entered({ expense }: Props) {
  const t = useT("mobile.expense");
  const date = useDate();
  const methodWord = useMethodWord();
  // An entry made in a support session is shown as made by support, even when `recorded_by` holds
  // a name. Otherwise the name is shown, or a dash if there is none.
  const { method, in_support_session: bySupport } = expense;
  return (
    <Facts
      title={t("facts")}
      footer={t("factsFooter")}
      list={[
        [t("paidOn"), date(expense.paid_on, "long")],
        [t("method"), method === "CASH" ? t("cashMethod") : methodWord(method)],
        [t("reference"), expense.reference],
        [t("category"), expense.category.name],
        [t("building"), expense.building?.name ?? t("wholeResidence")],
        [t("invoice"), expense.invoice_reference],
        [t("collection"), expense.collection?.name],
        [t("recordedBy"), bySupport ? t("support") : (expense.recorded_by?.name ?? "—")],
      ]}
    />
  );
}

function Proofs({ expense, uploads }: Props & { uploads: Uploads }) {
  const t = useT("mobile.expense");
  const date = useDate();
  const zone = useZone();
  // A cancelled expense keeps its papers on view but takes no more, whatever the user's rights.
  // The text for an empty list is passed only when nothing can be added.
  const canAdd = useCan()("expenses.record") && !isCancelled(expense);
  return (
    <Section title={t("papers")} footer={expense.method === "CASH" ? t("papersHelpCash") : undefined}>
      <KeptFiles
        files={expense.attachments.map(({ file, added_at }) => ({
          file,
          note: t("addedOn", { date: date(dayIn(added_at, zone), "long") }),
        }))}
        uploads={uploads}
        max={EXPENSE_PAPERS_MAX}
        canAdd={canAdd}
        none={canAdd ? undefined : t("noPapers")}
      />
    </Section>
  );
}

/**
 * Refunds that came back for this expense. A cancelled one stays in the list, with a paler amount
 * and a note, so the amounts shown don't simply add up to what was received.
 */
function Refunds({ expense: { refunds } }: Props) {
  const t = useT("mobile.expense");
  const money = useMoney();
  const date = useDate();
  if (!refunds.length) return null;
  return (
    <Section title={t("refunds")} footer={t("refundsFooter")}>
      {refunds.map((refund) => (
        <Row
          key={refund.id}
          icon="refund"
          title={date(refund.received_on, "long")}
          value={money.full(refund.amount)}
          valueTone={isCancelled(refund) ? "secondary" : "default"}
          valueNote={isCancelled(refund) ? t("statusCancelled") : undefined}
        />
      ))}
    </Section>
  );
}

/** The wrong expense and the right one lead to each other. */
function Replacements({ expense: { replaces, replaced_by: replacedBy } }: Props) {
  // Both links can be there at once: if B replaced A and was then replaced by C, the page of B
  // leads to A and to C. With neither, the section is left out so that no empty frame remains.
  const t = useT("mobile.expense");
  const { openExpense } = useWorkRecords();
  if (!replaces && !replacedBy) return null;
  return (
    <Section>
      {replaces && (
        <Row icon="history" title={t("replaces")} onPress={() => openExpense(replaces)} testID="replaces" />
      )}
      {replacedBy && (
        <Row
          icon="expense"
          title={t("replacedBy")}
          onPress={() => openExpense(replacedBy)}
          testID="replaced-by"
        />
      )}
    </Section>
  );
}

/**
 * The parent leaves this out for a cancelled expense, so here only the right to correct is
 * checked. Pressing the button doesn't cancel anything yet: it goes on to ask for the reason, with
 * the kind "expense-cancel" and the id.
 */
function Cancel({ expense }: Props) {
  const t = useT("mobile.expense");
  const mayCorrect = useCan()("expenses.correct");
  const { reason } = useWorkRecords();
  if (!mayCorrect) return null;
  return (
    <CancelSection
      label={t("cancel")}
      footer={t("cancelFooter")}
      run={() => reason("expense-cancel", expense.id)}
    />
  );
}
