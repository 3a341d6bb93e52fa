/*
 * Lists the vendor's payment details in one section, with a row for each detail that is present.
 * The account and the reference are rows that can be copied; the others are plain facts.
 */
import { inList, numbered, useT } from "@/core/messages";
import { CopyRow } from "@/shell/kits/record/copy";
import { Section } from "@/ui";
import type { PaymentInstructions } from "../data/subscription";
import { Fact } from "./Fact";

/**
 * Partial, because details may be missing. A missing one drops its row but not the section, which
 * keeps its title and footer even when pay is an empty object.
 */
type Props = { title: string; footer: string; pay: Partial<PaymentInstructions> };

/** How the vendor is paid: to which account, and what to write on the transfer. */
export function PaySection({ title, footer, pay }: Props) {
  const t = useT("syndics.subscription.pay");
  const methodWord = useT("enums.paymentMethod");
  // The ice number has no row of its own: it stands under the beneficiary, so without a
  // beneficiary it is not shown.
  const { bank_name, bank_branch, beneficiary, beneficiary_ice: ice, rib, methods = [] } = pay;
  const { reference_to_quote: reference } = pay;
  return (
    <Section title={title} footer={footer}>
      {bank_name && <Fact title={t("bank")} subtitle={bank_branch} value={bank_name} ltrValue={false} />}
      {beneficiary && (
        <Fact
          title={t("beneficiary")}
          subtitle={ice && numbered(t("ice"), ice)}
          value={beneficiary}
          ltrValue={false}
        />
      )}
      {rib && (
        <CopyRow title={t("rib")} text={rib} shown={rib} label={t("copyRib")} testID="subscription-rib" />
      )}
      {reference && (
        <CopyRow
          title={t("reference")}
          text={reference}
          shown={reference}
          label={t("copyReference")}
          testID="subscription-reference"
        />
      )}
      {methods.length > 0 && (
        <Fact
          title={t("methods")}
          value={inList(...methods.map((code) => methodWord(code)))}
          ltrValue={false}
        />
      )}
    </Section>
  );
}
