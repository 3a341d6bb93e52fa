/*
 * Heads a unit's page with its place and type, its balance, and the buttons for paying, calling
 * and reminding. The account arrives later than the unit, so skeleton rows hold its place while it
 * loads. The phone may come from the account or from the main owner, and the buttons that wait for
 * it are held back until both reads have settled.
 */
import { View } from "react-native";
import { inLine, useMoney, useT } from "@/core/messages";
import { useOwner } from "@/features/owners/data/owners";
import { useContact, useMoneyRecords, useUnitRecords } from "@/shell/addresses";
import { MoveButtons, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { Joined, metrics, SkeletonRows, spacing } from "@/ui";
import type { UnitAccount } from "../data/account";
import type { UnitRecord } from "../data/units";
import { BalanceHero } from "./BalanceHero";

type Props = {
  unit: UnitRecord;
  /** Absent for those who don't see the accounts. */
  account: UnitAccount | undefined;
  /**
   * Tells an account that is on its way from one that will not come, as account is undefined in
   * both cases.
   */
  accountLoading: boolean;
  mainOwnerId: string | undefined;
  mayPay: boolean;
};

/** Which unit it is, where it stands, and what is done with it most. */
export function UnitHead({ unit, account, accountLoading, mainOwnerId, mayPay }: Props) {
  const t = useT("mobile.unit");
  const units = useT("mobile.units");
  const can = useCan();
  const { record } = useMoneyRecords();
  const { openFollowUp } = useUnitRecords();
  const { call } = useContact();
  const contactPhone = account?.main_contact?.phone;
  // The owner's record matters when the account gives no phone. While the account is still loading
  // there is none either, so the second argument is true then as well.
  const owner = useOwner(mainOwnerId, !contactPhone);
  // With || an empty phone on the contact also falls through to the owner's; ?? would keep the
  // empty text and lose the call button.
  const phone = contactPhone || owner.data?.phone;
  // A button that comes in late would push the next one under the finger.
  const phoneKnown = !accountLoading && !owner.isLoading;
  return (
    <>
      <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs }}>
        <Joined
          text={inLine(
            unit.building?.name ?? units("noBuilding"),
            unit.unit_type.name,
            unit.floor && units("floor", { floor: unit.floor }),
          )}
        />
      </View>
      {account && <Balance account={account} />}
      {accountLoading && <SkeletonRows count={2} />}
      <MoveButtons
        primary={mayPay}
        list={moves(
          mayPay && { key: "pay", label: t("pay"), icon: "cash", run: () => record(unit.id) },
          phoneKnown && !!phone && { key: "call", label: t("call"), icon: "call", run: () => call(phone) },
          phoneKnown &&
            can("reminders.see") && {
              key: "remind",
              label: t("remind"),
              icon: "reminders",
              // Reminding needs no phone number, yet it waits for phoneKnown too: shown earlier,
              // it would be moved when the call button comes in before it.
              run: () => openFollowUp(unit.id),
            },
        )}
      />
    </>
  );
}

/**
 * The balance with one line of context, from which the year's amount and the oldest unpaid year
 * each drop out when null.
 */
function Balance({ account }: { account: UnitAccount }) {
  const t = useT("mobile.unit");
  const money = useMoney();
  const { balance, as_of, amount_this_year, oldest_unpaid_year } = account;
  const amount = amount_this_year.amount;
  // The year is the first four characters of as_of, so "2025-06-30" gives "2025": the line names
  // the year of the account, not that of the device.
  const context = inLine(
    amount !== null && t("amountYear", { year: as_of.slice(0, 4), amount: money.full(amount) }),
    oldest_unpaid_year !== null && t("unpaidSince", { year: String(oldest_unpaid_year) }),
  );
  return <BalanceHero balance={balance} context={context} />;
}
