/*
 * Shows one worker: status, salary or job, moves, work facts, other roles, a note and payments.
 * The worker is read once by the screen, and the sections get the loaded record. Much hangs on the
 * employer: for somebody employed by a company, the salary figure, the pay move and the payments
 * all fall away. Further rights decide who sees the salary, who may record a payment and who sees
 * the list of payments.
 */
import { keys } from "@/core/api/keys";
import { formatPhone } from "@/core/format";
import { useDate, useMoney, useT } from "@/core/messages";
import { OtherRolesSection } from "@/features/owners/parts/OtherRolesSection";
import { useParams, useWorkRecords } from "@/shell/addresses";
import { NoneRow, ReadSection } from "@/shell/kits/read";
import { RecordScreen, WrittenSection } from "@/shell/kits/record";
import { useCallMoves } from "@/shell/kits/record/callMoves";
import { Facts } from "@/shell/kits/record/facts";
import { MoveButtons, moves, useMenuButton } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Banner, HeroAmount, HeroSlot, PageTitle, Row, Section } from "@/ui";
import { useWorker, useWorkerPayments, type Worker } from "../data/workers";
import { PaidRow } from "../parts/PaidRow";
import { useWorkerMoves } from "../parts/useWorkerMoves";

/** Somebody who works for the residence, and what was paid in their name. */
export function WorkerScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.corrections.worker");
  const menuButton = useMenuButton();
  const worker = useWorker(id);
  const { busy, movesOf } = useWorkerMoves(worker);
  // The title is taken from the read itself and falls back to a general one until the name is
  // there. Reading again covers two keys, the worker and the person's roles, because the roles
  // section is not part of the worker's record.
  return (
    <RecordScreen
      read={worker}
      title={worker.data?.name ?? t("title")}
      notFound={t("notFound")}
      header={(record) => moves(menuButton(t("menu"), record.name, movesOf(record)))}
      busy={busy}
      onRefresh={useReadAgain(keys.worker.of(id), keys.people.roles("worker", id))}
      testID="worker"
    >
      {(record) => (
        <>
          <Left worker={record} />
          <Head worker={record} />
          <Actions worker={record} />
          <Work worker={record} />
          <OtherRolesSection person={{ kind: "worker", id }} />
          <Note worker={record} />
          {record.employer !== "COMPANY" && <Payments worker={record} />}
        </>
      )}
    </RecordScreen>
  );
}

type Props = { worker: Worker };

/**
 * The flag is_current decides, not the date: a worker who is still current but has an end date
 * gets no banner, and that date appears only among the work facts. Somebody no longer current and
 * without an end date is shown as archived.
 */
function Left({ worker: { is_current, ended_on } }: Props) {
  const t = useT("syndics.workers.status");
  const date = useDate();
  if (is_current) return null;
  return (
    <Banner icon="info" message={ended_on ? t("until", { date: date(ended_on, "long") }) : t("archived")} />
  );
}

/** The salary, for those who may know it; else what the person does. */
function Head({ worker: { employer, company, monthly_salary, job } }: Props) {
  const t = useT("syndics.workers");
  const money = useMoney();
  const seesSalaries = useCan()("payees.change");
  const label = t("detail.salary.title");
  // This case must come first, so that a company's worker gets the company line whatever the
  // user's rights or the stored salary. The company may be missing, and then the line is left out.
  if (employer === "COMPANY")
    return <PageTitle label={label} title={t("salary.byCompany")} line={company?.name} />;
  // Somebody without payees.change sees the job in place of the salary, and so does everybody when
  // no salary is set. The two cases look the same, so the screen does not give away that a salary
  // exists.
  if (!seesSalaries || !monthly_salary) return <PageTitle title={job.name} />;
  return (
    <HeroSlot>
      <HeroAmount
        label={label}
        amount={money.figure(monthly_salary)}
        currency={money.currency}
        context={t("salary.info")}
      />
    </HeroSlot>
  );
}

/**
 * Paying needs three things at once: an employer other than a company, a current worker and the
 * right to record expenses. Calling needs none of them.
 */
function Actions({ worker: { id, phone, employer, is_current } }: Props) {
  const t = useT("mobile.corrections.worker");
  const calls = useCallMoves(phone, t);
  const mayRecord = useCan()("expenses.record");
  const { recordExpense } = useWorkRecords();
  return (
    <MoveButtons
      list={moves(
        ...calls,
        employer !== "COMPANY" &&
          is_current &&
          mayRecord && {
            key: "pay",
            label: t("pay"),
            icon: "expense",
            run: () => recordExpense({ worker: id }),
          },
      )}
    />
  );
}

function Work({ worker }: Props) {
  const t = useT("syndics.workers.detail.work");
  const residence = useT("syndics.workers.employer")("residence");
  const words = useT("mobile.corrections.worker");
  const date = useDate();
  const { employer, company, started_on, ended_on, phone, phone_secondary: second } = worker;
  // A missing start or company name shows as a dash, so the gap is visible. A missing end or phone
  // passes its empty value instead, since having none is an ordinary state. No building means the
  // whole residence.
  return (
    <Facts
      title={t("title")}
      list={[
        [t("job"), worker.job.name],
        [t("employer"), employer === "COMPANY" ? (company?.name ?? "—") : residence],
        [t("building"), worker.building?.name ?? t("wholeResidence")],
        [t("start"), started_on ? date(started_on, "long") : "—"],
        [t("end"), ended_on && date(ended_on, "long")],
        [words("phone"), phone && formatPhone(phone)],
        [words("phoneSecondary"), second && formatPhone(second)],
      ]}
    />
  );
}

function Note({ worker: { note } }: Props) {
  return <WrittenSection title={useT("mobile.corrections.worker")("note")} text={note} />;
}

/**
 * Rendered only for workers not employed by a company; the caller makes that check.
 */
function Payments({ worker }: Props) {
  const t = useT("syndics.workers.detail.payments");
  const words = useT("mobile.corrections.worker");
  const seesExpenses = useCan()("expenses.see");
  const payments = useWorkerPayments(worker);
  // Without expenses.see a sentence takes the place of the list, so the user learns that a right
  // is needed and does not take it for a lack of payments. The payments hook has to stay above
  // this return.
  if (!seesExpenses)
    return (
      <Section>
        <Row title={t("needsExpenses")} titleTone="secondary" />
      </Section>
    );
  return (
    <ReadSection read={payments} title={t("title")} footer={words("paymentsFooter")}>
      {({ results }) =>
        results.length ? (
          results.map((paid) => <PaidRow key={paid.id} paid={paid} reference={paid.reference} />)
        ) : (
          <NoneRow title={words("noPayment")} />
        )
      }
    </ReadSection>
  );
}
