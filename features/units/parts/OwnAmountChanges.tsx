/*
 * Lists a unit's own amounts by the year they start from, and offers to withdraw those still
 * ahead. The menu entry calls withdraw, which sends the request through useWrite with refreshSetup
 * as its refresh.
 */
import { api } from "@/core/api";
import { inLine, useMoney, useT } from "@/core/messages";
import { useWrite } from "@/shell/kits/act";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { useThisYear } from "@/shell/me";
import { refreshSetup } from "@/shell/refresh";
import { Section } from "@/ui";
import type { OwnAmountChange } from "../data/amounts";

type Props = { unitId: string; changes: readonly OwnAmountChange[] };

/** The amounts that a unit was given of its own. One whose year has not begun can be taken back. */
export function OwnAmountChanges({ unitId, changes }: Props) {
  const t = useT("mobile.setup.ownAmount");
  const money = useMoney();
  const thisYear = useThisYear();
  // Just two wordings are told apart here: any key other than "ok" reads as refused.
  const { send } = useWrite(refreshSetup, (key) => t(key === "ok" ? "ok" : "refused"));
  if (!changes.length) return null;
  const withdraw = (change_id: string) =>
    void send({
      of: change_id,
      // The request is made inside call, so that send decides when it goes out. Each one is marked
      // with its change's id through of.
      call: () =>
        api.post("/units/{unit_id}/amounts/{change_id}/withdraw/", {
          path: { unit_id: unitId, change_id },
          body: { reason: "" },
        }),
      done: t("withdrawn"),
    });
  return (
    <Section title={t("history")}>
      {changes.map(({ id, from_year, amount, status, withdrawn_at, note }) => {
        const title = t("from", { year: String(from_year) });
        // All three must hold for a withdrawal to be offered. With 2025 as this year, an active
        // change from 2026 qualifies and one from 2025 does not, since its year has already begun.
        const isPlanned = status === "ACTIVE" && !withdrawn_at && from_year > thisYear;
        return (
          <MoveRow
            key={id}
            title={title}
            subtitle={inLine(amount === null && t("follow"), !!withdrawn_at && t("withdrawnLabel"), note)}
            value={amount === null ? undefined : money.full(amount)}
            valueTone={withdrawn_at ? "secondary" : "default"}
            menuTitle={title}
            list={moves(
              isPlanned && {
                key: "withdraw",
                label: t("withdraw"),
                icon: "restore",
                tone: "destructive",
                // A null amount means that the unit follows the general one from that year; such a
                // change has no value on its row but can be withdrawn like the others.
                run: () => withdraw(id),
              },
            )}
            testID={`own-amount-${from_year}`}
          />
        );
      })}
    </Section>
  );
}
