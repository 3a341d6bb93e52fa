import { useState } from "react";
import { api, isApiError } from "@/core/api";
import { useMoney, useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { CodeField } from "@/shell/kits/form/fields";
import { useMe, useToday } from "@/shell/me";
import { refreshMoney } from "@/shell/refresh";
import { DateField, FieldGroup, HeroAmount, HeroSlot, PageTitle, Section, TextField } from "@/ui";
import { cashChoice, useCashSelection } from "../data/cash";
import { depositBody } from "../data/deposits";
import { CashLines } from "../parts/CashLines";

/** The cash chosen in the till goes to the bank, under the number of the bank's slip. */
export function DepositScreen() {
  const t = useT("mobile.deposit");
  return (
    <FormGate title={t("title")} read={useMe()}>
      {() => <DepositForm />}
    </FormGate>
  );
}

function DepositForm() {
  const t = useT("mobile.deposit");
  const money = useMoney();
  const goBack = useGoBack();
  const today = useToday();
  // As it was handed over: it stays in sight while the form goes.
  const [{ items, whole, clear }] = useState(useCashSelection.getState);

  const edit = useDraft({ depositedOn: today, bankReference: "", note: "" });
  const { bankReference, note } = edit.draft;
  const form = useForm(edit, {
    body: () => depositBody(edit.draft, items),
    send: (body, idempotencyKey) => api.post("/cash-deposits/", { body, idempotencyKey, needs: "amount" }),
    refresh: refreshMoney,
    // A colleague has taken some of this cash to the bank. The user is sent back to the till, which is read again by then.
    refusals: { CASH_ALREADY_DEPOSITED: { words: t("taken") } },
    // In a till that wasn't read to its end what is gone would stay chosen, with no row to untick.
    refused: (error) => {
      const { listed } = cashChoice.state.getState();
      if (isApiError(error) && error.code === "CASH_ALREADY_DEPOSITED" && !listed.complete) cashChoice.stop();
    },
    notice: ({ amount }) => t("done", { amount: money.full(amount) }),
    next: () => {
      clear();
      cashChoice.stop();
      goBack();
    },
  });

  return (
    <FormPage
      title={t("title")}
      // A day alone is quickly chosen again.
      form={{ ...form, dirty: bankReference !== "" || note !== "" }}
      submit={t("submit")}
      disabled={!items.length}
      testID="deposit-form"
    >
      {whole ? (
        <HeroSlot>
          <HeroAmount
            label={t("total")}
            amount={money.figure(whole)}
            currency={money.currency}
            context={t("exact")}
          />
        </HeroSlot>
      ) : (
        <PageTitle title={t("count", { count: items.length })} />
      )}
      <FieldGroup footer={t("dateHelp")}>
        <DateField label={t("date")} {...form.field("depositedOn")} max={today} />
        <CodeField label={t("reference")} {...form.field("bankReference")} maxLength={40} />
        <TextField label={t("note")} {...form.field("note")} maxLength={500} multiline />
      </FieldGroup>
      {items.length > 0 && (
        <Section title={t("items", { count: items.length })}>
          <CashLines items={items} />
        </Section>
      )}
    </FormPage>
  );
}
