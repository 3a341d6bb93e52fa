/*
 * Asks for a date and a reason and ends the contract early with them. The sheet waits for the
 * contract, because the suggested date, the allowed range and the title all come from it. A
 * contract that was already ended opens with its known date and reason. After sending, the
 * contracts are refreshed.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { ReasonField } from "@/shell/kits/form/fields";
import { useToday } from "@/shell/me";
import { refreshContracts } from "@/shell/refresh";
import { DateField, FieldGroup } from "@/ui";
import { endDefault } from "../data/contractMoves";
import { type Contract, useContract } from "../data/contracts";

/** Ends a contract before its term. It stays in the register. */
export function EndContractSheet() {
  const { id } = useParams("id");
  const title = useT("syndics.contracts.detail")("endEarly");
  const notFound = useT("mobile.upkeep.contract")("notFound");
  return (
    <SheetGate title={title} read={useContract(id)} notFound={notFound}>
      {(contract) => <EndForm contract={contract} />}
    </SheetGate>
  );
}

function EndForm({ contract }: { contract: Contract }) {
  const t = useT("syndics.contracts.dialogs.end");
  const { ended_early_on: known, end_reason: reason } = contract;
  const today = useToday();
  // A date already recorded goes before the suggested one, so opening the sheet again does not
  // replace it with a default based on today.
  const edit = useDraft(
    { endedOn: known ?? endDefault(contract, today), reason },
    { edits: true, groups: [["endedOn", "reason"]] },
  );
  const { draft } = edit;
  // `sendsAll` is on only for a contract not ended yet. Its date is a suggestion that may be left
  // untouched and still has to reach the server.
  const form = useForm(edit, {
    sendsAll: !known,
    issues: { reason: !draft.reason.trim() && t("reasonMissing") },
    // The reason is trimmed here just as in the check above, so one made of spaces counts as
    // missing, and no stray spaces are sent with a real one.
    body: () => ({ ended_on: draft.endedOn, reason: draft.reason.trim() }),
    send: (body, idempotencyKey) =>
      api.post("/contracts/{contract_id}/end-early/", {
        path: { contract_id: contract.id },
        body,
        idempotencyKey,
      }),
    refresh: refreshContracts,
    notice: () => t("done"),
  });
  // The date can lie between the start of the contract and the end of its current term. If there
  // is no such end, null becomes undefined and the field has no upper limit.
  return (
    <SheetPage
      title={t("title", { title: contract.title })}
      body={t("description")}
      form={form}
      submit={t("submit")}
      destructive
      testID="contract-end"
    >
      <FieldGroup>
        <DateField
          label={t("endedOn")}
          min={contract.starts_on}
          max={contract.current_term_end ?? undefined}
          {...form.field("endedOn")}
        />
        <ReasonField label={t("reason")} {...form.field("reason")} />
      </FieldGroup>
    </SheetPage>
  );
}
