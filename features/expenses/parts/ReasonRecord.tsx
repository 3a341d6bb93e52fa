/*
 * Loads the record that a cancel or reopen sheet is about and hands its id and a readable name to
 * the children. ReasonRecord looks up a component by kind, and that component calls the read hook
 * for its sort of record. SheetGate takes the read and the title, and the children are called from
 * inside it with the record. What differs between the components is the source and how the name is
 * put together.
 */
import type { ReactNode } from "react";
import type { Named } from "@/core/api";
import { inLine, useDate, useMoney } from "@/core/messages";
import { useContribution } from "@/features/money/data/contributions";
import { useDeposit } from "@/features/money/data/deposits";
import { useRefund } from "@/features/money/data/refunds";
import { useRepair } from "@/features/upkeep/data/repairs";
import { SheetGate } from "@/shell/kits/form";
import { paidName, useExpense } from "../data/expenses";
import type { ReasonKind } from "../data/reasonKinds";
import { useWithdrawal } from "../data/smallCash";
import { useSupplierRefund } from "../data/supplierRefunds";

type Props = {
  id: string;
  /** The collection of a contribution, which is only read with the others of that. */
  collection: string;
  title: string;
  /**
   * A render function instead of plain nodes, because the name is known only once the record has
   * been read.
   */
  children: (record: Named) => ReactNode;
};

/** Reads what is cancelled or reopened, and names it as the server does. */
export function ReasonRecord({ kind, ...props }: Props & { kind: ReasonKind }) {
  // The choice falls on a component, not on a hook, since hooks may not be called conditionally.
  // When the kind changes to one with another component, React mounts that afresh with its own
  // hooks.
  const Record = RECORDS[kind];
  return <Record {...props} />;
}

/**
 * Serves both cancelling and reopening, as the title of the repair names it in either case.
 */
function Repair({ id, title, children }: Props) {
  return (
    <SheetGate title={title} read={useRepair(id)}>
      {(repair) => children({ id: repair.id, name: repair.title })}
    </SheetGate>
  );
}

/**
 * Named by amount and payee, with a dash when paidName gives nothing, so the name does not end in
 * a gap.
 */
function Expense({ id, title, children }: Props) {
  const money = useMoney();
  return (
    <SheetGate title={title} read={useExpense(id)}>
      {(expense) =>
        children({
          id: expense.id,
          name: inLine(money.full(expense.amount), paidName(expense) ?? "—"),
        })
      }
    </SheetGate>
  );
}

/**
 * The record's date is renamed to day, because date is already the formatter in this scope.
 */
function Withdrawal({ id, title, children }: Props) {
  const money = useMoney();
  const date = useDate();
  return (
    <SheetGate title={title} read={useWithdrawal(id)}>
      {({ id, amount, date: day }) => children({ id, name: inLine(money.full(amount), date(day, "long")) })}
    </SheetGate>
  );
}

/**
 * The unit's reference tells apart refunds of the same amount; the supplier's version below uses
 * the payee's name for that.
 */
function OwnerRefund({ id, title, children }: Props) {
  const money = useMoney();
  return (
    <SheetGate title={title} read={useRefund(id)}>
      {({ id, amount, unit }) => children({ id, name: inLine(money.full(amount), unit.reference) })}
    </SheetGate>
  );
}

function SupplierRefund({ id, title, children }: Props) {
  const money = useMoney();
  return (
    <SheetGate title={title} read={useSupplierRefund(id)}>
      {({ id, amount, payee }) => children({ id, name: inLine(money.full(amount), payee.name) })}
    </SheetGate>
  );
}

/**
 * A deposit has no payee or unit to name here, so the amount is paired with the day it was
 * deposited.
 */
function Deposit({ id, title, children }: Props) {
  const money = useMoney();
  const date = useDate();
  return (
    <SheetGate title={title} read={useDeposit(id)}>
      {({ id, amount, deposited_on: day }) =>
        children({ id, name: inLine(money.full(amount), date(day, "long")) })
      }
    </SheetGate>
  );
}

/**
 * The one component that uses collection: its hook needs both ids, so a kind that leads here must
 * come with a collection.
 */
function Contribution({ id, collection, title, children }: Props) {
  const money = useMoney();
  return (
    <SheetGate title={title} read={useContribution(collection, id)}>
      {({ id, amount, unit }) => children({ id, name: inLine(money.full(amount), unit.reference) })}
    </SheetGate>
  );
}

/**
 * Every ReasonKind needs an entry, or the lookup gives undefined and React cannot render it. The
 * table may stand below ReasonRecord because it is read during rendering, when the module has
 * finished loading.
 */
const RECORDS = {
  "repair-cancel": Repair,
  "repair-reopen": Repair,
  "expense-cancel": Expense,
  "withdrawal-cancel": Withdrawal,
  "refund-cancel": OwnerRefund,
  "payee-refund-cancel": SupplierRefund,
  "deposit-cancel": Deposit,
  "contribution-cancel": Contribution,
};
