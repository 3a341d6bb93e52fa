/*
 * Shows one payee: its state, the moves open to the user, possible duplicates, contact facts,
 * contracts and payments. The payee is read once by the screen and handed down, while payments and
 * contracts are separate reads keyed by the payee's id. The payments read is shared by the yearly
 * total near the top and the list at the bottom. Rights decide which parts appear, and an inactive
 * payee loses the rows that would start something new.
 */
import { useRouter } from "expo-router";
import { keys } from "@/core/api/keys";
import { formatPhone } from "@/core/format";
import { inAddress, useT } from "@/core/messages";
import { usePayeeContracts } from "@/features/upkeep/data/contracts";
import { ContractRow } from "@/features/upkeep/parts/ContractRow";
import {
  contractsHref,
  upkeepFormHref,
  useContact,
  useParams,
  useRecordTab,
  useWorkRecords,
} from "@/shell/addresses";
import { TotalHead } from "@/shell/kits/list/total";
import { NoneRow, type Read, ReadSection } from "@/shell/kits/read";
import { RecordScreen } from "@/shell/kits/record";
import { useCallMoves } from "@/shell/kits/record/callMoves";
import { Facts } from "@/shell/kits/record/facts";
import { MoveButtons, moves, useMenuButton } from "@/shell/kits/record/moves";
import { usePayee } from "@/shell/kits/record/payeeReads";
import { useCan, useThisYear } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Banner, Row, Section } from "@/ui";
import { type Payee, type PayeePayments, usePayeePayments } from "../data/payees";
import { PaidRow } from "../parts/PaidRow";
import { usePayeeMoves } from "../parts/usePayeeMoves";

/** A supplier, or an employer: how to reach them, and what they were paid. */
export function SupplierScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.supplier");
  const menu = useT("mobile.corrections.supplier")("menu");
  const menuButton = useMenuButton();
  const read = usePayee(id);
  // The moves are given the whole read, not just its record; busy goes to the screen, and movesOf
  // builds the menu for the loaded payee.
  const { busy, movesOf } = usePayeeMoves(read);
  return (
    <RecordScreen
      read={read}
      title={({ name }) => name}
      notFound={t("notFound")}
      header={(payee) => moves(menuButton(menu, payee.name, movesOf(payee)))}
      busy={busy}
      onRefresh={useReadAgain(keys.payee.of(id))}
      testID="supplier"
    >
      {(payee) => <Supplier payee={payee} />}
    </RecordScreen>
  );
}

type Props = { payee: Payee };

function Supplier({ payee }: Props) {
  const t = useT("mobile.supplier");
  const seesExpenses = useCan()("expenses.see");
  // Read here once, so that the total and the list rest on the same answer. The hook also runs for
  // somebody without expenses.see, since hooks cannot be conditional; the right only decides
  // whether the two sections are rendered.
  const payments = usePayeePayments(payee.id);
  return (
    <>
      {!payee.is_active && <Banner tone="warning" icon="info" message={t("switchedOff")} />}
      {seesExpenses && <PaidThisYear payee={payee} payments={payments} />}
      <Actions payee={payee} />
      <Doubles payee={payee} />
      <Contact payee={payee} />
      <Contracts payee={payee} />
      {seesExpenses && <Expenses payments={payments} />}
    </>
  );
}

type PaymentsProps = { payments: Read<PayeePayments> };

/** Nothing is said until it is known: "0,00" would be an answer. */
function PaidThisYear({ payee, payments: { data, error } }: Props & PaymentsProps) {
  const t = useT("mobile.supplier");
  const kind = useT("mobile.suppliers.kind");
  const year = useThisYear();
  // Without data there are two cases: an error leaves the head out, and no error means the read is
  // still under way. Data that is present wins over an error, so figures already loaded stay on
  // show.
  if (!data) return error ? null : <TotalHead total="loading" />;
  // By now the data is known, so a year without an entry truly means nothing was paid. If by_year
  // holds only last year with "300.00", find gives undefined and the amount becomes "0.00". The
  // comparison is strict, so both years must be of the same type.
  const total = {
    label: t("paidThisYear", { year: String(year) }),
    amount: data.summary.by_year.find((each) => each.year === year)?.spent ?? "0.00",
    context: kind(payee.kind === "PERSON" ? "PERSON" : "COMPANY"),
  };
  return <TotalHead total={total} />;
}

/**
 * The buttons come in a fixed order: calls, mail, then expense. A move that does not apply is
 * passed as a falsy value in its place. Recording an expense needs both an active payee and the
 * right to record, while calling and mailing do not depend on is_active.
 */
function Actions({ payee: { id, phone, email, is_active } }: Props) {
  const t = useT("mobile.supplier");
  const contact = useContact();
  const calls = useCallMoves(phone, t);
  const mayRecord = useCan()("expenses.record");
  const { recordExpense } = useWorkRecords();
  return (
    <MoveButtons
      list={moves(
        ...calls,
        !!email && { key: "mail", label: t("mail"), icon: "mail", run: () => contact.mail(email) },
        is_active &&
          mayRecord && {
            key: "expense",
            label: t("expense"),
            icon: "expense",
            run: () => recordExpense({ payee: id }),
          },
      )}
    />
  );
}

/**
 * A missing list and an empty one are treated alike, and no section is shown. Inside the map, id
 * is the other payee's, so pressing a row leaves for that record.
 */
function Doubles({ payee: { possible_duplicates: doubles } }: Props) {
  const t = useT("syndics.suppliers.detail.doubles");
  const { openSupplier } = useWorkRecords();
  if (!doubles?.length) return null;
  return (
    <Section title={t("title")}>
      {doubles.map(({ id, name }) => (
        <Row
          key={id}
          icon="construction"
          title={name}
          onPress={() => openSupplier(id)}
          testID={`double-${id}`}
        />
      ))}
    </Section>
  );
}

function Contact({ payee }: Props) {
  const t = useT("mobile.supplier");
  const { phone, phone_secondary: second } = payee;
  // The numbers are formatted only when present, so formatPhone is never called with an empty one;
  // the empty value itself goes into the list instead.
  return (
    <Facts
      title={t("facts")}
      list={[
        [t("contact"), payee.contact_name],
        [t("phone"), phone && formatPhone(phone)],
        [t("phoneSecondary"), second && formatPhone(second)],
        [t("email"), payee.email],
        [t("address"), inAddress(payee.address, payee.city)],
        [t("ice"), payee.ice],
      ]}
    />
  );
}

function Contracts({ payee: { id, name, is_active } }: Props) {
  const t = useT("syndics.contracts.supplier");
  const router = useRouter();
  const tab = useRecordTab();
  const can = useCan();
  const contracts = usePayeeContracts(id);
  // The check comes after the contracts hook to keep the hook order fixed, so it hides the section
  // but does not hold back the call above it.
  if (!can("payees.see")) return null;
  // The answer may carry fewer contracts than exist. With a count of 12 and 5 results the row
  // leading to all of them appears; with 5 and 5 it does not. Adding a contract needs an active
  // payee and payees.create, a separate right from the one that shows the section, and the current
  // tab goes along in the address.
  return (
    <ReadSection read={contracts} title={t("title")}>
      {({ results, count }) => (
        <>
          {results.map((contract) => (
            <ContractRow key={contract.id} contract={contract} />
          ))}
          {!results.length && <NoneRow title={t("empty")} />}
          {count > results.length && (
            <Row
              icon="contract"
              title={t("all")}
              onPress={() => router.push(contractsHref(id, name))}
              testID="all-contracts"
            />
          )}
          {is_active && can("payees.create") && (
            <Row
              icon="add"
              title={t("add")}
              onPress={() => router.push(upkeepFormHref("contract", { payee: id, tab }))}
              testID="add-contract"
            />
          )}
        </>
      )}
    </ReadSection>
  );
}

/**
 * Draws from the same read as the yearly total, so it must stay behind the same expenses.see check
 * in Supplier.
 */
function Expenses({ payments }: PaymentsProps) {
  const t = useT("mobile.supplier");
  return (
    <ReadSection read={payments} title={t("expenses")} footer={t("expensesFooter")}>
      {({ results }) =>
        results.length ? (
          results.map((paid) => <PaidRow key={paid.id} paid={paid} reference={paid.invoice_reference} />)
        ) : (
          <Row title={t("noExpense")} titleTone="secondary" />
        )
      }
    </ReadSection>
  );
}
