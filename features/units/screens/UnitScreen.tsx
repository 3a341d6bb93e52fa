/*
 * Shows one unit with its owners, money, documents, facts and history, from the five reads that
 * useUnit gives for the id in the address. The unit's own read is the one handed to RecordScreen;
 * the other four can fail separately, which puts a notice with a retry under the head. While
 * owners, account or cheques load, skeleton rows take the place of the blocks below the head.
 */
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { UnitDocuments } from "@/features/documents/parts/UnitDocuments";
import { useParams } from "@/shell/addresses";
import { HistorySection } from "@/shell/files";
import { PartlyLoaded } from "@/shell/kits/read";
import { RecordScreen } from "@/shell/kits/record";
import { moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Banner, SkeletonRows } from "@/ui";
import { useUnit } from "../data/units";
import { FactsBlock } from "../parts/FactsBlock";
import { UnitHead } from "../parts/UnitHead";
import { AccountBlock, PaymentsBlock, useOpenStatement } from "../parts/UnitMoney";
import { UnitOwners } from "../parts/UnitOwners";
import { useUnitMenu } from "../parts/useUnitMenu";

/** One unit: where its daily work starts. */
export function UnitScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.unit");
  const history = useT("mobile.setup.history")("title");
  const can = useCan();
  const openStatement = useOpenStatement();
  const { unit, owners, account, cheques, payments } = useUnit(id);
  const menu = useUnitMenu(unit);
  const links = owners.data?.results;
  // Without a marked main contact the first owner counts: of A and B with B marked it is B, with
  // neither marked it is A. It stays undefined while the owners load or when there are none.
  const main = links?.find(({ is_main_contact }) => is_main_contact) ?? links?.[0];
  // Rows that come in above others would move these under the finger.
  const settling = owners.isLoading || account.isLoading || cheques.isLoading;
  // isLoadingError means that the first load failed, so a failed refetch over data already on
  // screen raises no notice. Payments count here although the skeleton doesn't wait for them. Only
  // the first failure found is shown, and its retry rereads by key rather than that one read.
  const missing = [owners, account, cheques, payments].find((read) => read.isEnabled && read.isLoadingError);
  // Only what is on screen, so nothing that the account may not see.
  const refresh = useReadAgain(keys.unit.of(id), keys.history.of("units", id));
  // refetch is replaced by refresh, so reading again from the frame covers the unit's keys and its
  // history, not the record alone.
  return (
    <RecordScreen
      read={{ data: unit.data, error: unit.error, refetch: refresh }}
      title={({ reference }) => t("title", { reference })}
      notFound={t("notFound")}
      header={(record) =>
        moves(
          can("charges.see") && {
            key: "statement",
            label: t("statement"),
            icon: "share",
            run: () => openStatement(id),
          },
          menu(record),
        )
      }
      testID="unit"
    >
      {(record) => (
        <>
          {!record.is_active && <Banner tone="warning" icon="warning" message={t("switchedOff")} />}
          <UnitHead
            unit={record}
            account={account.data}
            accountLoading={account.isLoading}
            mainOwnerId={main?.id}
            mayPay={record.is_active && can("payments.record")}
          />
          {missing && <PartlyLoaded error={missing.error} onRetry={() => void refresh()} />}
          {settling ? (
            <SkeletonRows count={5} />
          ) : (
            <>
              <UnitOwners unitId={id} owners={links} />
              <AccountBlock unitId={id} reference={record.reference} cheques={cheques.data} />
              <PaymentsBlock payments={payments.data?.results} />
              {can("documents.see") && <UnitDocuments unitId={id} />}
              <FactsBlock unit={record} />
              <HistorySection record="units" id={id} title={history} />
            </>
          )}
        </>
      )}
    </RecordScreen>
  );
}
