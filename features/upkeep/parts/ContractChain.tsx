/*
 * Shows a contract's place among the contracts that renewed one another: a row that leads to its
 * successor, and a section that lists the whole chain. Both read the chain that the contract
 * itself carries, so nothing is fetched here. Both open another contract through one shared hook,
 * which builds the address for the tab the user is in.
 */
import { useRouter } from "expo-router";
import { useDate, useT } from "@/core/messages";
import { contractHref, useRecordTab } from "@/shell/addresses";
import { Row, Section } from "@/ui";
import type { Contract } from "../data/contracts";

type Props = { contract: Contract };

function useOpenContract() {
  const router = useRouter();
  const tab = useRecordTab();
  return (id: string) => router.push(contractHref(tab, id));
}

/** The contract that took over from this one. */
export function NextContract({ contract: { next_contract_id: next, chain } }: Props) {
  const t = useT("syndics.contracts.detail");
  const open = useOpenContract();
  // An id without a chain draws nothing. When the chain has entries but none with that id, the row
  // still shows and opens, only without a subtitle.
  if (!next || !chain.length) return null;
  return (
    <Section>
      <Row
        icon="renew"
        title={t("renewed")}
        subtitle={chain.find(({ id }) => id === next)?.title}
        onPress={() => open(next)}
        testID="next-contract"
      />
    </Section>
  );
}

/** All the contracts that renewed one another. */
export function ContractChain({ contract }: Props) {
  const t = useT("syndics.contracts.detail.chain");
  const range = useT("syndics.contracts.list");
  const words = useT("mobile.upkeep.contract");
  const date = useDate();
  const open = useOpenContract();
  const { chain } = contract;
  return (
    <Section title={t("title")}>
      {chain.length > 1 ? (
        chain.map(({ id, title, starts_on: from, ends_on: end, ended_early_on: endedOn }) => {
          // The contract on screen gets the check mark and no press handler, so its row cannot
          // push the same screen again.
          const isThis = id === contract.id;
          // An early end wins over the planned one: with `ends_on` 2025-12-31 and `ended_early_on`
          // 2025-06-30 the range closes in June. With neither, the words for "no end" close it.
          const to = endedOn ?? end;
          return (
            <Row
              key={id}
              icon={isThis ? "check" : "contract"}
              title={isThis ? words("thisOne", { title }) : title}
              subtitle={range("range", {
                from: date(from, "long"),
                to: to ? date(to, "long") : t("noEnd"),
              })}
              onPress={isThis ? undefined : () => open(id)}
              testID={`chain-${id}`}
            />
          );
        })
      ) : (
        <Row title={t("single")} titleTone="secondary" />
      )}
    </Section>
  );
}
