/*
 * Starts a batch of notices and leads back to earlier ones. One draft of scope, building and
 * language feeds both the count of units it would reach and the body that is posted. The
 * `batch_id` in the answer leads to the same kind of address that the rows of past batches open.
 * The form and the list share no state; a refresh of the screen reads the batches, the year offer
 * and the reach again.
 */
import { useIsFocused, useRouter } from "expo-router";
import { View } from "react-native";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { inLine, useDate, useLanguage, useT } from "@/core/messages";
import { noticeBatchHref, useRecordTab } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { useBuildingOptions } from "@/shell/kits/buildings";
import { FormFoot, useDraft, useForm } from "@/shell/kits/form";
import { PaperLanguage } from "@/shell/kits/form/language";
import { ReadSection } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { refreshNotices, useReadAgain } from "@/shell/refresh";
import { Banner, FieldGroup, MenuPicker, metrics, Row, spacing } from "@/ui";
import {
  type BatchDraft,
  batchBody,
  lacksBuilding,
  useNoticeReach,
  useNoticeYearOffer,
} from "../data/batches";
import { useBatchWords } from "../data/batchWords";
import { useNoticeBatches } from "../data/notices";

/** Notices of amounts due for many units at once, and those that were prepared before. */
export function NoticeBatchScreen() {
  const t = useT("mobile.setup.batch");
  // Undefined until the offer has been read, and the banner is left out for that time.
  const offer = useNoticeYearOffer().data;
  const readAgain = useReadAgain(keys.notices.batches(), keys.notices.offer(), keys.units.reach());
  return (
    <AppScreen onRefresh={() => void readAgain()} testID="notice-batches">
      <Header title={t("title")} />
      {offer?.offered && <Banner icon="calendar" message={t("offer", { year: String(offer.year) })} />}
      <NewBatch />
      <PastBatches />
    </AppScreen>
  );
}

function NewBatch() {
  const t = useT("mobile.setup.batch");
  const router = useRouter();
  const tab = useRecordTab();
  const edit = useDraft<BatchDraft>({ scope: "ALL_ACTIVE", building: "", language: useLanguage() });
  const { draft } = edit;
  // With no buildings the BUILDING scope is not offered at all, since its picker would have
  // nothing to pick from.
  const buildings = useBuildingOptions();
  // Unknown and zero are kept apart: undefined shows no hint and does not close the button, while
  // 0 shows the count and closes it, as there would be no notice to make.
  const reach = useNoticeReach(draft).data?.count;
  const form = useForm(edit, {
    body: () => batchBody(draft),
    // `needs` names the field that `next` takes from the answer; without it there would be no
    // batch to open.
    send: (body, idempotencyKey) => api.post("/notices/batch/", { body, idempotencyKey, needs: "batch_id" }),
    refresh: refreshNotices,
    stays: true,
    // Pushed on top, so going back from the batch returns to this screen.
    next: ({ batch_id }) => router.push(noticeBatchHref(tab, batch_id)),
  });
  return (
    <>
      <FieldGroup footer={t("help")}>
        <MenuPicker
          label={t("scope")}
          {...form.field("scope")}
          options={[
            { key: "ALL_ACTIVE", label: t("scopeAll") },
            ...(buildings.length ? [{ key: "BUILDING", label: t("scopeBuilding") } as const] : []),
            { key: "OWING", label: t("scopeOwing") },
          ]}
        />
        {draft.scope === "BUILDING" && (
          <MenuPicker
            label={t("building")}
            placeholder={t("chooseBuilding")}
            {...form.field("building")}
            options={buildings}
          />
        )}
      </FieldGroup>
      <PaperLanguage {...form.field("language")} />
      <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.md, gap: spacing.sm }}>
        <FormFoot
          form={form}
          submit={t("start")}
          hint={reach === undefined ? undefined : t("reach", { count: reach })}
          disabled={lacksBuilding(draft) || reach === 0}
        />
      </View>
    </>
  );
}

function PastBatches() {
  const t = useT("mobile.setup.batch");
  const date = useDate();
  const words = useBatchWords();
  const router = useRouter();
  const tab = useRecordTab();
  // This screen stays mounted beneath a batch that is pushed over it, so the read is told whether
  // the screen is in front.
  const batches = useNoticeBatches(useIsFocused());
  // Nothing is drawn while the first read runs or when there are no batches. An error still goes
  // on to `ReadSection`, or a failed read would look the same as having no past batches.
  if (!batches.data?.results.length && !batches.error) return null;
  return (
    <ReadSection title={t("past")} read={batches}>
      {({ results }) =>
        results.map((batch) => (
          <Row
            key={batch.id}
            icon="checklist"
            title={words.scope(batch)}
            subtitle={inLine(date(batch.as_of), t("count", { count: batch.notice_count }))}
            value={words.status(batch)}
            ltrValue={false}
            onPress={() => router.push(noticeBatchHref(tab, batch.id))}
            testID={`batch-${batch.id}`}
          />
        ))
      }
    </ReadSection>
  );
}
