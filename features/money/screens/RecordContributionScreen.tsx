/*
 * Records a contribution to the collection named in the route. FormGate waits for the user and the
 * collection, then ContributionForm keeps the draft and derives its problems, request body and
 * effect text from it. The unit is picked on another screen and comes back through useOnPicked.
 * Once saved, the form leads to the receipt if the answer holds one, and back otherwise. A
 * collection that is no longer open shows a closed page instead, unless a request is under way,
 * saved or still to be repeated.
 */
import { Stack, useRouter } from "expo-router";
import { useState } from "react";
import { api } from "@/core/api";
import { above, inLine, useLanguage, useMoney, useT } from "@/core/messages";
import {
  MONEY_UNIT_PICK,
  type RecordTab,
  receiptHref,
  useGivenTab,
  useGoBack,
  useGoOn,
  useParams,
} from "@/shell/addresses";
import { FormFrame, useFormClose } from "@/shell/frames";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { useOnPicked } from "@/shell/kits/form/picks";
import { together } from "@/shell/kits/read";
import { useCan, useMe, useToday } from "@/shell/me";
import { refreshMoney } from "@/shell/refresh";
import { Banner, StateView } from "@/ui";
import { type CollectionRecord, useCollection } from "../data/collections";
import { contributionBody, emptyDraft, isReceiptLater, problemsOf } from "../data/draft";
import { useRecordedWords } from "../data/words";
import { MoneyFields } from "../parts/MoneyFields";
import { useContributionEffect } from "../parts/useContributionEffect";
import { useDuplicateQuestion } from "../parts/useDuplicateQuestion";

/** Where a gift to a collection is recorded: money as any other, but it never changes what the unit owes. */
export function RecordContributionScreen() {
  const { collection: id } = useParams("collection");
  const tab = useGivenTab("more");
  const t = useT("mobile.contribution");
  const notFound = useT("mobile.collections")("notFound");
  // The reads come back in the order they were given. The user is waited for but not passed on, so
  // the first place is skipped.
  return (
    <FormGate title={t("title")} read={together(useMe(), useCollection(id))} notFound={notFound}>
      {([, collection]) => <ContributionForm collection={collection} tab={tab} />}
    </FormGate>
  );
}

type FormProps = { collection: CollectionRecord; tab: RecordTab };

function ContributionForm({ collection, tab }: FormProps) {
  const t = useT("mobile.contribution");
  const record = useT("mobile.record");
  const language = useLanguage();
  const money = useMoney();
  const goOn = useGoOn();
  const recorded = useRecordedWords();
  const goBack = useGoBack();
  const edit = useDraft(emptyDraft(useToday()));
  const { draft } = edit;
  // Only the unit's id goes into the draft; the title to show for it stays in the hook's own
  // state.
  const unit = useUnitField((unitId) => edit.change({ unitId }));
  const { id, suggested_amount: suggested } = collection;

  const form = useForm(edit, {
    issues: problemsOf(draft, record),
    // The answer to the duplicate question below travels in the body as confirmDuplicate, so a
    // second gift that looks the same has to be confirmed knowingly.
    body: (confirmDuplicate) => contributionBody(draft, language, id, { confirmDuplicate }),
    // The idempotency key goes with the body so that a request sent again can be recognised as the
    // same one, not as a second gift.
    send: (body, idempotencyKey) => api.post("/contributions/", { body, idempotencyKey, needs: "id" }),
    refresh: refreshMoney,
    overrule: useDuplicateQuestion({ title: t("duplicateTitle"), submit: t("duplicateConfirm") }),
    notice: ({ receipt }) => (receipt ? t("saved", { number: receipt.number }) : t("savedWaiting")),
    // Without a receipt in the answer there is no page to show for it, so the user returns to
    // where they came from.
    next: ({ receipt }, { amount }) =>
      receipt ? goOn(receiptHref(tab, receipt.id, { recorded: true }), recorded(amount)) : goBack(),
  });
  // This has to stay above the closed check: a hook below that early return would run on some
  // renders and not on others, which React doesn't allow.
  const effect = useContributionEffect(draft, id, form.sending || form.saved);

  // What was typed is kept, should it be reopened. A request whose answer was lost can still be asked about.
  if (!collection.is_open && !form.sending && !form.saved && !form.repeats) return <Closed />;

  // A repeat comes before all else, so the button says "retry" even if the draft's receipt is to
  // come later.
  const submit = form.repeats ? record("retry") : t(isReceiptLater(draft) ? "submitWaiting" : "submit");
  // The suggested amount serves twice, in the banner text and as the quick chip. Without one the
  // banner says so and there is no chip.
  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={submit}
      hint={effect}
      noAnswer={record("lost")}
      faulty={record("fields")}
      testID="contribution-form"
    >
      <Banner
        icon="contribution"
        message={above(
          collection.name,
          `${suggested ? t("suggested", { amount: money.full(suggested) }) : t("noSuggested")}\n${t("gift")}`,
        )}
      />
      <MoneyFields
        form={form}
        unit={unit}
        gift
        quick={suggested ? { label: t("suggestedChip"), figure: suggested } : undefined}
      />
    </FormPage>
  );
}

/** Gifts are taken while the collection is open. */
function Closed() {
  const t = useT("mobile.contribution");
  const back = useT("mobile.record")("back");
  const close = useFormClose(false, false, false);
  // useGoBack() is called while rendering, as a hook must be; what it returns is the press
  // handler.
  return (
    <FormFrame testID="collection-closed">
      <Stack.Screen options={{ title: t("title"), ...close }} />
      <StateView icon="lock" title={t("closed")} action={{ label: back, onPress: useGoBack() }} />
    </FormFrame>
  );
}

/** The unit that gives. What it owes has nothing to do with it. */
function useUnitField(choose: (unitId: string) => void) {
  const router = useRouter();
  const maySee = useCan()("units.see");
  // Undefined until a unit is picked, since this form never starts with one.
  const [title, setTitle] = useState<string>();
  useOnPicked("unit", ({ id, reference, name }) => {
    choose(id);
    setTitle(inLine(reference, name));
  });
  // Without the right to see units there is no handler to open the picker.
  return { title, onPick: maySee ? () => router.push(MONEY_UNIT_PICK) : undefined };
}
