/*
 * Shows the account of a unit as a list of movements grouped by year, with the balance on top and
 * the opening at the foot. The balance and the lines come from two separate reads, so either can
 * arrive or fail without the other. The reference from the account read also feeds the title, the
 * papers and the correction.
 */
import { useRouter } from "expo-router";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { correctionHref, useParams } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { PartlyLoaded } from "@/shell/kits/read";
import { moves } from "@/shell/kits/record/moves";
import { useUnitAccount } from "@/shell/kits/record/unitReads";
import { useCan } from "@/shell/me";
import { Row, Section, SkeletonRows } from "@/ui";
import { type AccountLine, groupByYear, type UnitAccount, useAccountLines } from "../data/account";
import { BalanceHero } from "../parts/BalanceHero";
import { OpeningDetail } from "../parts/OpeningDetail";
import { PaperRows } from "../parts/UnitMoney";

/** Every movement between a unit and the residence, and the balance after each. */
export function AccountScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.account");
  const account = useUnitAccount(id);
  const lines = useAccountLines(id);
  // Undefined until the account is read; the title is empty and the correction absent for that
  // long.
  const reference = account.data?.unit.reference;
  // Both reads are asked for again together, so that the balance on top and the lines below don't
  // drift apart.
  const refresh = () => void Promise.all([account.refetch(), lines.refresh()]);
  // A failed account read is told in the head only when the lines are ready: the list is then
  // usable and just the balance is lacking. The retry there reloads both reads.
  return (
    <ListFrame
      title={reference ? t("title", { reference }) : ""}
      header={useCorrect(id, reference)}
      list={lines}
      sections={groupByYear(lines.rows).map((section) => ({
        ...section,
        title: t("lines", { year: section.title }),
      }))}
      renderRow={(line) => <LineRow line={line} />}
      head={
        <>
          {account.data && <Head account={account.data} id={id} />}
          {account.isLoading && <SkeletonRows count={4} />}
          {account.isLoadingError && lines.state === "ready" && (
            <PartlyLoaded error={account.error} onRetry={refresh} />
          )}
        </>
      }
      foot={<OpeningDetail unitId={id} />}
      firstUse={{ icon: "account", title: t("none") }}
      onRefresh={refresh}
      testID="account"
    />
  );
}

function useCorrect(id: string, reference: string | undefined) {
  const t = useT("mobile.setup.unitActions");
  const router = useRouter();
  const mayCorrect = useCan()("charges.correct");
  // The reference serves as the sign that the account has been read, so no correction is offered
  // for a unit that could not be loaded.
  return moves(
    mayCorrect &&
      !!reference && {
        key: "correct",
        label: t("correction"),
        icon: "edit",
        run: () => router.push(correctionHref(id)),
      },
  );
}

/**
 * Drawn only once the account is there, which is why the balance and the reference can be used
 * without a check.
 */
function Head({ account, id }: { account: UnitAccount; id: string }) {
  const t = useT("mobile.account");
  const date = useDate();
  return (
    <>
      <BalanceHero balance={account.balance} context={t("asOf", { date: date(account.as_of) })} />
      <Section>
        <PaperRows unitId={id} reference={account.unit.reference} />
      </Section>
    </>
  );
}

function LineRow({ line }: { line: AccountLine }) {
  const t = useT("mobile.account");
  const date = useDate();
  const money = useMoney();
  // Amounts are strings, and the tone is taken from the leading minus without turning them into
  // numbers: "-120.00" is shown as destructive, "120.00" as success, and so is a plain zero. A
  // line without a year passes an empty string to its title.
  const { kind, year, receipt_number, reason, amount, balance_after } = line;
  return (
    <Row
      title={t("kind", { kind, year: String(year ?? "") })}
      subtitle={inLine(date(line.date), receipt_number && t("receipt", { number: receipt_number }), reason)}
      value={money.full(amount)}
      valueTone={amount.startsWith("-") ? "destructive" : "success"}
      valueNote={t("after", { amount: money.full(balance_after) })}
    />
  );
}
