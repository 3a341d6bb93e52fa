/*
 * Shows what a unit type costs: how many units follow its amount with the yearly totals, and the
 * list of its amounts over time. Both parts only display the data passed in. Taking back a planned
 * amount is left to another screen, which the row's menu opens.
 */
import { useRouter } from "expo-router";
import { inLine, useMoney, useT } from "@/core/messages";
import { setupReasonHref } from "@/shell/addresses";
import { useSummedPart } from "@/shell/kits/list/total";
import { Facts } from "@/shell/kits/record/facts";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { Section } from "@/ui";
import type { AmountChange, UnitTypeAmounts } from "../data/unitTypes";

/** How many units pay what the type pays, and what that comes to. */
export function AmountFigures({ amounts }: { amounts: UnitTypeAmounts }) {
  const t = useT("mobile.setup.type");
  const money = useMoney();
  // The totals are for this year and the next: with 2027 as current year the second label reads
  // 2028.
  const { current_year: year } = amounts;
  return (
    <Facts
      title={inLine(t("figures"), useSummedPart())}
      list={[
        [t("unitsFollowing"), String(amounts.units_following_default)],
        [t("unitsOwn"), String(amounts.units_with_own_amount)],
        [t("total", { year: String(year) }), money.full(amounts.yearly_total_this_year)],
        [t("total", { year: String(year + 1) }), money.full(amounts.yearly_total_next_year)],
      ]}
    />
  );
}

/**
 * `mayWithdraw` is decided by the caller; here it is only combined with the state of each change.
 */
type Props = { typeId: string; changes: readonly AmountChange[]; mayWithdraw: boolean };

/** The amounts of a type over the years. One that is only planned can be taken back. */
export function AmountChanges({ typeId, changes, mayWithdraw }: Props) {
  const t = useT("mobile.setup.type");
  const money = useMoney();
  const router = useRouter();
  // Has to stay below the hooks, which must run in the same order on every render. A type without
  // changes shows no empty section.
  if (!changes.length) return null;
  return (
    <Section title={t("changes")} footer={t("changesNote")}>
      {changes.map(({ id, from_year, to_year, amount, state, note }) => {
        // Passed as text, the year can't be formatted like a quantity, with a separator for
        // thousands.
        const year = String(from_year);
        // From 2025 to 2025 gives just "2025", and 2025 to 2027 names both years. For an open end
        // this text is built but not used, as the title then takes the "from" wording.
        const years = to_year === from_year ? year : t("between", { from: year, to: String(to_year) });
        return (
          <MoveRow
            key={id}
            title={to_year === null ? t("from", { year }) : years}
            subtitle={inLine(t(`state.${state}`), note)}
            value={amount === null ? undefined : money.full(amount)}
            valueTone={state === "WITHDRAWN" ? "secondary" : "default"}
            menuTitle={t("from", { year })}
            list={moves(
              mayWithdraw &&
                state === "PLANNED" && {
                  key: "withdraw",
                  label: t("withdraw"),
                  icon: "restore",
                  tone: "destructive",
                  // Nothing is withdrawn yet: the call needs a reason, so the press opens a screen
                  // for it, with the ids of both the change and its type.
                  run: () => router.push(setupReasonHref("amount-withdraw", id, typeId)),
                },
            )}
            testID={`amount-${from_year}`}
          />
        );
      })}
    </Section>
  );
}
