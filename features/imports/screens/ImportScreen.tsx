/*
 * Shows one unit import, found by the id in the address, and offers the step that fits its state.
 * A single followed read feeds the banner, the facts, the findings and the foot, so they change
 * together as the server moves the import along. The foot confirms an import that is ready, leads
 * to the units once it is done, or goes back for another try. Confirming first reads the user and
 * the import again, since the answer depends on what was on screen still being true.
 */
import { api } from "@/core/api";
import { useOnline } from "@/core/boot";
import { useDate, useT } from "@/core/messages";
import { useBooks } from "@/features/units/data/books";
import { waitingOf } from "@/features/units/data/start";
import { useGoBack, useOpenTab, useParams } from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import { FootSummary } from "@/shell/kits/form";
import { againOf } from "@/shell/kits/read";
import { RecordScreen } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { useMe } from "@/shell/me";
import { refreshSetup } from "@/shell/refresh";
import { Banner, Button, SkeletonRows, StateView, Text } from "@/ui";
import {
  importConfirmable,
  importWorking,
  type UnitImport,
  useImportedUnits,
  useUnitImport,
} from "../data/imports";
import { ImportErrors, ImportPreview, ImportSummary, SignWarning } from "../parts/ImportSections";

/** One workbook: what it would bring or what is wrong in it, then its way into the books. */
export function ImportScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.setup.import");
  const read = useUnitImport(id);
  // The status is undefined until the first read. The hook needs to see it change from one render
  // to the next, so it is called here and not inside the children, which are drawn from a loaded
  // import.
  useImportedUnits(id, read.data?.status);
  return (
    <RecordScreen
      read={read}
      title={t("oneTitle")}
      notFound={t("notFound")}
      foot={nextStep}
      testID="unit-import"
    >
      {(unitImport) => (
        <>
          <Outcome unitImport={unitImport} />
          <Facts
            list={[
              [t("fileName"), unitImport.file.file_name],
              [t("statusLabel"), t(`status.${unitImport.status}`)],
              [t("rowsLabel"), unitImport.row_count !== null && String(unitImport.row_count)],
            ]}
          />
          <Findings unitImport={unitImport} />
        </>
      )}
    </RecordScreen>
  );
}

/**
 * The order matters: expiry is checked after the final statuses, so an import that is done says so
 * even if is_expired is set. Only a ready and fresh one reaches the sign warning, and without a
 * summary it shows nothing.
 */
function Outcome({ unitImport: { status, is_expired, summary } }: { unitImport: UnitImport }) {
  const t = useT("mobile.setup.import");
  if (importWorking(status))
    return <Banner icon="info" message={t(status === "IMPORTING" ? "importing" : "checking")} />;
  if (status === "DONE") return <Banner icon="success" message={t("done")} />;
  if (status === "REJECTED" || status === "FAILED")
    return <Banner tone="destructive" icon="error" message={t(`outcome.${status}`)} />;
  if (is_expired) return <Banner tone="warning" icon="warning" message={t("expired")} />;
  return summary && <SignWarning summary={summary} />;
}

function Findings({ unitImport }: { unitImport: UnitImport }) {
  const t = useT("mobile.setup.import");
  const { summary, errors, preview, status } = unitImport;
  // Only a ready import can be called empty: one still being worked on shows skeletons, and a
  // rejected or failed one is explained by its banner.
  const isEmpty = status === "READY" && !errors.length && !preview.length;
  return (
    <>
      {summary && <ImportSummary summary={summary} />}
      {errors.length > 0 && <ImportErrors errors={errors} />}
      {preview.length > 0 && <ImportPreview rows={preview} />}
      {importWorking(status) && <SkeletonRows count={2} />}
      {isEmpty && <StateView icon="info" title={t("noPreview")} />}
    </>
  );
}

/** What comes next: taking the units in, seeing them, or another try with a better workbook. */
function nextStep(unitImport: UnitImport) {
  const { status, is_expired } = unitImport;
  // Confirming is tried first. A READY import that has expired fails that test and falls through
  // to another try, while one that is still VALIDATING and not expired gets no foot.
  if (importConfirmable(unitImport)) return <Confirm unitImport={unitImport} />;
  if (status === "DONE") return <SeeUnits />;
  return (status === "REJECTED" || status === "FAILED" || is_expired) && <Again />;
}

function Confirm({ unitImport }: { unitImport: UnitImport }) {
  const { id, ready_expires_at } = unitImport;
  const t = useT("mobile.setup.import");
  const date = useDate();
  // With "inPlace" a refusal comes back as a value, which is shown right above the button.
  const { busy, ask, refusal } = useWrite(refreshSetup, "inPlace", t("keep"));
  const online = useOnline();
  const me = useMe();
  // Reads under the same key as the screen itself, so the check compares against the import that
  // is on display.
  const isSame = againOf(useUnitImport(id));
  const { year, waits } = useBooks();
  // An empty string means that the residence still waits for its start; the sentence on the year
  // is then left out, both under the button and in the question.
  const balances = waits ? "" : t("holdsYear", { year });
  const confirm = () =>
    ask({
      title: t("confirmTitle"),
      body: balances ? `${t("confirmBody")}\n\n${balances}` : t("confirmBody"),
      submit: t("confirm"),
      // Whoever checked the workbook may not know that the residence has started since: its balances mean something else
      // then, and units without one are charged the year.
      restsOn: async () => {
        // Without throwOnError a failed refetch would resolve with the old data, and the check
        // would pass on an outdated answer. The two reads don't depend on each other and run side
        // by side.
        const [user, same] = await Promise.all([me.refetch({ throwOnError: true }), isSame?.()]);
        // If the screen was drawn with waits true and the fresh user gives false, the question no
        // longer holds. A missing isSame leaves undefined, which doesn't count as a difference.
        return waitingOf(user.data) === waits && same !== false;
      },
      call: () =>
        api.post("/unit-imports/{unit_import_id}/confirm/", { path: { unit_import_id: id }, body: {} }),
    });
  // The first ten characters of the instant are its calendar day, which is all the date format
  // needs. Offline the button is disabled.
  return (
    <>
      {ready_expires_at && (
        <Text variant="footnote" tone="secondary" align="center">
          {t("until", { date: date(ready_expires_at.slice(0, 10)) })}
        </Text>
      )}
      {balances && (
        <Text variant="footnote" tone="secondary" align="center" testID="holds-year">
          {balances}
        </Text>
      )}
      {refusal && <FootSummary tone="destructive" lines={[refusal]} />}
      <Button
        icon="check"
        label={t("confirm")}
        busy={busy}
        disabled={!online}
        onPress={confirm}
        testID="confirm"
      />
    </>
  );
}

function SeeUnits() {
  const t = useT("mobile.setup.import");
  const openTab = useOpenTab();
  return <Button icon="units" label={t("seeUnits")} onPress={() => openTab("units")} testID="see-units" />;
}

function Again() {
  const t = useT("mobile.setup.import");
  return <Button variant="secondary" label={t("again")} onPress={useGoBack()} testID="again" />;
}
