import { Stack, useLocalSearchParams, useRouter } from "expo-router";
import { ltr } from "@/core/format";
import { inLine } from "@/core/lines";
import { useDate, useMoney, useT } from "@/core/messages";
import { correctionHref } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { moves } from "@/shell/kits/moves";
import { HeaderButtons } from "@/shell/kits/record";
import { useCan } from "@/shell/me";
import { Row, Section } from "@/ui";
import { type AccountLine, groupByYear, type UnitAccount, useAccountLines } from "../data/account";
import { useUnitAccount } from "../data/units";
import { BalanceHero } from "../parts/BalanceHero";
import { OpeningDetail } from "../parts/OpeningDetail";
import { PaperRows } from "../parts/UnitMoney";

/** Every movement between a unit and the residence, and the balance after each. */
export function AccountScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const t = useT("mobile.account");
  const account = useUnitAccount(id);
  const lines = useAccountLines(id);
  const reference = account.data?.unit.reference;
  return (
    <>
      <Stack.Screen
        options={{
          title: reference ? t("title", { reference }) : "",
          headerRight: () => (reference ? <Correct id={id} reference={reference} /> : null),
        }}
      />
      <ListFrame
        list={lines}
        // A year comes twice when a late line stands among another's.
        sections={groupByYear(lines.rows).map(({ title: year, data }, index) => ({
          key: String(index),
          title: t("lines", { year }),
          data,
        }))}
        keyOf={keyOf}
        renderRow={(line) => <LineRow line={line} />}
        head={account.data && <Head account={account.data} id={id} />}
        foot={<OpeningDetail unitId={id} />}
        firstUse={{ icon: "account", title: t("none") }}
        onRefresh={() => void Promise.all([account.refetch(), lines.refresh()])}
        testID="account"
      />
    </>
  );
}

const keyOf = ({ id }: AccountLine) => id;

function Correct({ id, reference }: { id: string; reference: string }) {
  const t = useT("mobile.setup.unitActions");
  const router = useRouter();
  const mayCorrect = useCan()("charges.correct");
  const correct = () => router.push(correctionHref(id, reference));
  return (
    <HeaderButtons
      list={moves(mayCorrect && { key: "correct", label: t("correction"), icon: "edit", run: correct })}
    />
  );
}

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
  const { kind, year, receipt_number, reason, amount, balance_after } = line;
  return (
    <Row
      title={t("kind", { kind, year: String(year ?? "") })}
      subtitle={inLine(
        date(line.date),
        receipt_number && t("receipt", { number: ltr(receipt_number) }),
        reason,
      )}
      value={money.full(amount)}
      valueTone={amount.startsWith("-") ? "destructive" : "success"}
      valueNote={t("after", { amount: ltr(money.full(balance_after)) })}
    />
  );
}
