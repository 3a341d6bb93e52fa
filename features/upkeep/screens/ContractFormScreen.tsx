/*
 * Adds a contract or changes an existing one, with one form for both. The screen waits for its
 * reads and turns them into a starting draft: the contract's own values, or an empty draft that
 * may already name a supplier. The form builds a request body from the draft on each render. A new
 * contract posts all of it and opens the record that was added, while a change patches only what
 * differs and goes back.
 */
import { api } from "@/core/api";
import { useMoney, useT } from "@/core/messages";
import { contractHref, useGivenTab, useGoBack, useGoOn, useParams } from "@/shell/addresses";
import { useBuildings } from "@/shell/kits/buildings";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { changesOf } from "@/shell/kits/form/draft";
import { optional, together } from "@/shell/kits/read";
import { usePayee } from "@/shell/kits/record/payeeReads";
import { refreshContracts } from "@/shell/refresh";
import {
  type ContractBody,
  type ContractDraft,
  contractBody,
  contractDraftOf,
  contractIssues,
  emptyContract,
  resetsWarning,
} from "../data/contractDraft";
import { type Contract, useContract } from "../data/contracts";
import { ContractFields } from "../parts/ContractFields";

/** A new contract, with the supplier whose record it was opened from, or one to be changed. */
export function ContractFormScreen() {
  const { id, payee } = useParams("id", "payee");
  const t = useT("syndics.contracts.form");
  const { figure } = useMoney();
  const contract = useContract(id);
  // Hooks must run on every render, so the choice is made in the argument: the supplier from the
  // address counts only for a new contract.
  const supplier = usePayee(id ? "" : payee);
  const notFound = useT("mobile.upkeep.contract")("notFound");
  // The order matters, because the function below takes the results by position: buildings,
  // contract, supplier. The buildings are waited for but skipped there. A read that does not apply
  // is passed as a falsy value and keeps its place.
  const needed = together(optional(useBuildings()), id && contract, !id && payee && optional(supplier));
  return (
    <FormGate title={id ? t("editTitle", { title: "…" }) : t("addTitle")} read={needed} notFound={notFound}>
      {([, known, preset]) => (
        <ContractForm
          contract={known}
          start={
            known
              ? contractDraftOf(known, figure)
              : emptyContract(preset && { id: preset.id, name: preset.name })
          }
        />
      )}
    </FormGate>
  );
}

function ContractForm({ contract, start }: { contract?: Contract; start: ContractDraft }) {
  const t = useT("syndics.contracts.form");
  const tab = useGivenTab("more");
  const goOn = useGoOn();
  const goBack = useGoBack();
  // Only the first render can rely on `start` as the draft; what is typed afterwards lives in
  // `edit`.
  const edit = useDraft(start, {
    edits: !!contract,
    groups: [
      ["startsOn", "endsOn"],
      ["autoRenews", "term"],
      ["amount", "period"],
    ],
  });
  const body = contractBody(edit.draft);
  // Both sides go through `contractBody`, so values are compared in the form in which they would
  // be sent and not as they were typed.
  const changes = changesOf(contractBody(edit.now), body);
  // `names` links the fields of the draft to those of the request where the two differ, such as
  // `term` and `renewal_term_months`.
  const form = useForm(edit, {
    names: {
      payee: "payee_id",
      building: "building_id",
      term: "renewal_term_months",
      notice: "notice_days",
      amount: "expected_amount",
      period: "amount_period",
    },
    issues: contractIssues(edit.draft, t),
    unchanged: contract && t("nothing"),
    ...(contract
      ? {
          // The same difference decides the warning below, so what the person is told about
          // matches what is sent.
          body: () => changes,
          send: async (sent: Partial<ContractBody>, idempotencyKey: string) => {
            const path = { contract_id: contract.id };
            await api.patch("/contracts/{contract_id}/", { path, body: sent, idempotencyKey });
            // The answer to the patch is dropped. Returning null is what tells `notice` and `next`
            // that nothing was added.
            return null;
          },
        }
      : {
          // A new contract has nothing to be compared with, so its whole body goes out.
          body: () => body,
          send: (sent: ContractBody, idempotencyKey: string) =>
            api.post("/contracts/", { body: sent, idempotencyKey, needs: "id" }),
        }),
    refresh: refreshContracts,
    // `added` is the new contract after a post and null after a patch, so one test picks both the
    // words here and the way on below.
    notice: (added) => (added ? t("added", { title: added.title }) : t("saved")),
    next: (added) => (added ? goOn(contractHref(tab, added.id)) : goBack()),
  });
  // Worked out from the changes not yet sent, so the hint can switch between the warning and the
  // usual description while the form is being filled in. A new contract never shows the warning.
  const resets = contract && resetsWarning(changes);
  return (
    <FormPage
      title={contract ? t("editTitle", { title: contract.title }) : t("addTitle")}
      form={form}
      submit={t(contract ? "editSubmit" : "addSubmit")}
      hint={resets ? { tone: "info", lines: [t("warningReset")] } : t("description")}
      testID="contract-form"
    >
      <ContractFields form={form} />
    </FormPage>
  );
}
