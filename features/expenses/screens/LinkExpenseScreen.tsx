/*
 * Shows the expenses that are not yet tied to a repair and posts the pressed one to the repair
 * named in the address. The repair is read first, and the list is mounted only once it is known,
 * so its id can go into the request and its title can stand at the head. The building from the
 * address goes along to the read of the expenses. A link that succeeds refreshes the expenses and
 * leads back.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { type Repair, useRepair, useUnlinkedExpenses } from "@/features/upkeep/data/repairs";
import { useGoBack, useParams } from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import { FormGate } from "@/shell/kits/form";
import { ListFrame } from "@/shell/kits/list";
import { refreshExpenses } from "@/shell/refresh";
import { Row, Section } from "@/ui";
import type { ExpenseListItem } from "../data/expenses";
import { ExpenseListRow } from "../parts/ExpenseListRow";

/** The expenses that count for no repair yet: a press ties one to this repair. */
export function LinkExpenseScreen() {
  const { repair, building } = useParams("repair", "building");
  const title = useT("syndics.repairs.detail.expenses")("link");
  return (
    <FormGate title={title} read={useRepair(repair)}>
      {(known) => <Unlinked key={known.id} repair={known} building={building} />}
    </FormGate>
  );
}

/**
 * Its key is the repair's id, so another repair starts with fresh state.
 */
function Unlinked({ repair, building }: { repair: Repair; building: string }) {
  const t = useT("mobile.office");
  const title = useT("syndics.repairs.detail.expenses")("link");
  const goBack = useGoBack();
  const { busy, send } = useWrite(refreshExpenses, t);
  const expenses = useUnlinkedExpenses(building);
  const link = ({ id }: ExpenseListItem) => {
    // While a write is under way further presses are dropped, so pressing another row doesn't tie
    // a second expense.
    if (busy) return;
    void send({
      call: () =>
        api.post("/repairs/{repair_id}/expenses/", {
          path: { repair_id: repair.id },
          body: { expense_id: id },
        }),
      done: t("repairs.linked"),
      next: goBack,
    });
  };
  return (
    <ListFrame
      title={title}
      closes
      busy={busy}
      list={expenses}
      rows={expenses.rows}
      renderRow={(expense) => <ExpenseListRow expense={expense} onPress={() => link(expense)} />}
      head={
        <Section>
          <Row icon="repair" title={repair.title} />
        </Section>
      }
      firstUse={{ icon: "expense", title: t("repairs.noExpense") }}
      skeletons={5}
      testID="link-expense"
    />
  );
}
