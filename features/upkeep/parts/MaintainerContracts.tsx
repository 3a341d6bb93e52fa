/*
 * Shows the contracts with the supplier of a machine, leaving out those with the status ENDED, and
 * a row that leads to the full list of that supplier. The work is split in two: the outer
 * component settles the right to see payees and the case of no supplier, and the inner one reads
 * the contracts.
 */
import { useRouter } from "expo-router";
import type { Named } from "@/core/api";
import { useT } from "@/core/messages";
import { contractsHref } from "@/shell/addresses";
import { NoneRow, ReadSection } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { Row, Section } from "@/ui";
import { usePayeeContracts } from "../data/contracts";
import { ContractRow } from "./ContractRow";

/** What the supplier that looks after a machine is bound to do. */
export function MaintainerContracts({ maintainer }: { maintainer: Named | null }) {
  const t = useT("syndics.equipment.detail.contracts");
  const seesContracts = useCan()("payees.see");
  if (!seesContracts) return null;
  if (maintainer) return <Contracts maintainer={maintainer} />;
  return (
    <Section title={t("title")}>
      <Row title={t("noMaintainer")} titleTone="secondary" />
    </Section>
  );
}

/**
 * Kept apart because `usePayeeContracts` needs an id and a hook cannot be called conditionally:
 * this part is mounted only once a maintainer is known.
 */
function Contracts({ maintainer: { id, name } }: { maintainer: Named }) {
  const t = useT("syndics.equipment.detail.contracts");
  // Stands in for an empty name in the address of the full list.
  const supplier = useT("syndics.contracts.supplier")("title");
  const router = useRouter();
  return (
    <ReadSection read={usePayeeContracts(id)} title={t("title")}>
      {({ results }) => (
        <>
          {results
            .filter(({ status }) => status !== "ENDED")
            .map((contract) => (
              <ContractRow key={contract.id} contract={contract} />
            ))}
          {!results.length && <NoneRow title={t("empty", { maintainer: name })} />}
          <Row
            icon="contract"
            title={t("all")}
            onPress={() => router.push(contractsHref(id, name || supplier))}
            testID="all-contracts"
          />
        </>
      )}
    </ReadSection>
  );
}
