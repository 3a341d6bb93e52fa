/*
 * Creates a follow-up to an existing contract from a draft filled with that contract's own values.
 * The start day isn't a field: it is worked out from the contract and today, and the person
 * chooses only the end, the amount and its period. Once the post succeeds, the contracts are
 * refreshed and the new contract is opened in the tab the person is in.
 */
import { api } from "@/core/api";
import { useDate, useMoney, useT } from "@/core/messages";
import { contractHref, useGoOn, useParams, useRecordTab } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { AmountField } from "@/shell/kits/form/fields";
import { useToday } from "@/shell/me";
import { refreshContracts } from "@/shell/refresh";
import { DateField, FieldGroup, MenuPicker } from "@/ui";
import { renewalStart } from "../data/contractMoves";
import { NO_PERIOD, renewalBody, renewalDraftOf, renewalIssues } from "../data/contractRenewal";
import { AMOUNT_PERIODS, type Contract, useContract } from "../data/contracts";

/** The next contract with the same supplier, at a new price. */
export function RenewContractSheet() {
  const { id } = useParams("id");
  const title = useT("syndics.contracts.detail")("renew");
  const notFound = useT("mobile.upkeep.contract")("notFound");
  return (
    <SheetGate title={title} read={useContract(id)} notFound={notFound}>
      {(contract) => <RenewForm contract={contract} />}
    </SheetGate>
  );
}

function RenewForm({ contract }: { contract: Contract }) {
  const t = useT("syndics.contracts.dialogs.renew");
  const periodName = useT("syndics.contracts.periodName");
  const noEnd = useT("mobile.upkeep.contractForm")("noEnd");
  const date = useDate();
  const money = useMoney();
  const tab = useRecordTab();
  const goOn = useGoOn();
  const today = useToday();
  // The same day is used in three places: in the description the person reads, as the earliest end
  // day, and as what the form is told it does. Keep them on this one value, or the sheet could
  // announce one start and check against another.
  const start = renewalStart(contract, today);
  // It goes on from the price that the contract has by now.
  const edit = useDraft(renewalDraftOf(contract, money.figure), {
    edits: true,
    groups: [["amount", "period"]],
  });
  // The issues are worked out anew from the draft on each render, so they follow what is typed.
  // The names translate the draft's "amount" and "period" into the fields of the request.
  const form = useForm(edit, {
    names: { amount: "expected_amount", period: "amount_period" },
    issues: renewalIssues(edit.draft, t),
    body: () => renewalBody(edit.draft),
    // The answer has to carry an id, because the step that follows the sending opens the new
    // contract by it.
    send: (body, idempotencyKey) =>
      api.post("/contracts/{contract_id}/renew/", {
        path: { contract_id: contract.id },
        body,
        idempotencyKey,
        needs: "id",
      }),
    sendsAll: true,
    does: start,
    refresh: refreshContracts,
    notice: () => t("done"),
    // This id is the one in the answer, not the id of the contract being renewed, which is the one
    // used in the path above.
    next: ({ id }) => goOn(contractHref(tab, id)),
  });
  // The end day may be left out, and the field then shows the words for no end. For the period,
  // having none is a choice with a key of its own, NO_PERIOD, placed before the real periods.
  return (
    <SheetPage
      title={t("title", { title: contract.title })}
      body={t("description", { payee: contract.payee.name, date: date(start, "long") })}
      form={form}
      submit={t("submit")}
      hint={t("kept")}
      testID="contract-renew"
    >
      <FieldGroup>
        <DateField
          label={t("endsOn")}
          placeholder={noEnd}
          clearLabel={noEnd}
          supporting={t("endsOnHelp")}
          min={start}
          {...form.field("endsOn")}
        />
      </FieldGroup>
      <FieldGroup>
        <AmountField label={t("amount")} {...form.field("amount")} />
        <MenuPicker
          label={t("period")}
          {...form.field("period")}
          options={[
            { key: NO_PERIOD, label: t("noPeriod") },
            ...AMOUNT_PERIODS.map((key) => ({ key, label: periodName(key) })),
          ]}
        />
      </FieldGroup>
    </SheetPage>
  );
}
