/*
 * Shows the cost of a repair, the expenses tied to it, and the moves that tie an existing expense
 * or record a new one. Rights and the repair's status are settled once in the section and passed
 * to each row as `mayTie`. Untying goes through `write.ask`, which gets the words of the question
 * together with the request.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { officeFormHref, useWorkRecords } from "@/shell/addresses";
import { MoveRow, MoveRows, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { Row, Section } from "@/ui";
import type { LinkedExpense, Repair } from "../data/repairs";
import type { RepairWrite } from "./useRepairWrite";

type Props = { repair: Repair; write: RepairWrite };

/** What a repair has cost: the expenses that are tied to it, each of which can be untied again. */
export function RepairCost({ repair, write }: Props) {
  const t = useT("mobile.repair");
  const words = useT("syndics.repairs.detail.expenses");
  const money = useMoney();
  const router = useRouter();
  const can = useCan();
  const { recordExpense } = useWorkRecords();
  const { id, building, status, cost, cost_visible, expenses } = repair;
  // The server decides who sees costs; without that the whole section is gone, with its moves.
  if (!cost_visible) return null;
  // A cancelled repair takes no further expenses, whatever the user's rights are.
  const mayTie = can("repairs.change") && status !== "CANCELLED";
  return (
    <Section title={t("expenses")} footer={t("costHelp")}>
      <Row
        icon="expense"
        title={t("cost")}
        value={cost ? money.full(cost) : t("noCost")}
        valueTone="default"
      />
      {expenses?.map((linked) => (
        <LinkedRow key={linked.expense.id} repairId={id} linked={linked} mayTie={mayTie} write={write} />
      ))}
      <MoveRows
        list={moves(
          mayTie &&
            can("expenses.see") && {
              key: "link",
              icon: "attach",
              label: words("link"),
              // `building` may be missing, and then the form is opened with the repair alone.
              run: () => router.push(officeFormHref("link-expense", { repair: id, building: building?.id })),
            },
          mayTie &&
            can("expenses.record") && {
              key: "expense",
              icon: "add",
              label: t("recordExpense"),
              run: () => recordExpense({ repair: id }),
            },
        )}
      />
    </Section>
  );
}

type LinkedProps = { repairId: string; linked: LinkedExpense; mayTie: boolean; write: RepairWrite };

/**
 * One tied expense. Pressing it opens the expense for those who may see expenses; the menu holds
 * the move that unties it.
 */
function LinkedRow({ repairId, linked: { expense }, mayTie, write }: LinkedProps) {
  const t = useT("syndics.repairs.detail.expenses");
  const cancel = useT("mobile.office")("cancel");
  const statusWord = useT("syndics.expenses.status");
  const money = useMoney();
  const date = useDate();
  const can = useCan();
  // Asks for the right alone and not for the status: on a CANCELLED repair the moves that tie are
  // gone, yet a tied expense can still be untied.
  const mayUntie = can("repairs.change");
  const { openExpense } = useWorkRecords();
  const { id, amount, paid_on, payee, worker } = expense;
  const cancelled = expense.status === "CANCELLED";
  const untie = () =>
    write.ask({
      of: `expense ${id}`,
      title: t("unlinkTitle"),
      body: t("unlinkConfirm"),
      keep: cancel,
      submit: t("unlink"),
      destructive: true,
      // Deletes the link under the repair, which is why the path needs both ids. It is handed over
      // as a function, so opening the question sends nothing.
      call: () =>
        api.delete("/repairs/{repair_id}/expenses/{expense_id}/", {
          path: { repair_id: repairId, expense_id: id },
        }),
      done: t("unlinked"),
    });
  // The payee's name comes first, then the worker's; a dash stands in when there is neither,
  // because the name is also the title of the menu.
  const name = payee?.name ?? worker?.name ?? "—";
  return (
    <MoveRow
      title={name}
      subtitle={inLine(date(paid_on, "long"), cancelled && statusWord("CANCELLED"))}
      value={money.full(amount)}
      valueTone={cancelled ? "secondary" : "default"}
      onPress={
        can("expenses.see") ? () => openExpense(id, { repair: mayTie ? repairId : undefined }) : undefined
      }
      menuTitle={name}
      list={moves(
        mayUntie && { key: "unlink", label: t("unlink"), icon: "close", tone: "destructive", run: untie },
      )}
      button
      testID={`linked-${id}`}
    />
  );
}
