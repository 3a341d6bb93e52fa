/*
 * Shows or takes the opening amount of the common pot. The screen reads the opening, then picks
 * between a view to read and a form, depending on the user's right, on whether an amount existed
 * at the start, and on a press of the correct button. The form has two modes, first entry and
 * correction, and can pass from the first to the second while it is open. Both the view and the
 * form list the entries made so far.
 */
import { Stack } from "expo-router";
import { useState } from "react";
import { api } from "@/core/api";
import { isNegative } from "@/core/format/amounts";
import { useDate, useMoney, useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { FormFrame, useFormClose } from "@/shell/frames";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { AmountField, REASON_MAX, SwitchField } from "@/shell/kits/form/fields";
import { given, together } from "@/shell/kits/read";
import { useCan, useMe, useToday } from "@/shell/me";
import { refreshPot } from "@/shell/refresh";
import { Button, DateField, FieldGroup, HeroAmount, HeroSlot, Section, StateView, TextField } from "@/ui";
import { openingBody, openingDraftOf, openingIssues, type PotOpening, usePotOpening } from "../data/pot";
import { OpeningEntries } from "../parts/OpeningEntries";

type Props = { opening: PotOpening };

/** What the common pot held when the residence began here: entered once, then only corrected, each time with a reason. */
export function OpeningScreen() {
  const t = useT("syndics.pot.opening");
  // The user is waited for along with the opening, but only the opening is handed on: `useCan`
  // below asks for the rights itself.
  return (
    <FormGate title={t("title")} read={together(usePotOpening(), given(useMe()))}>
      {([opening]) => <Opening opening={opening} />}
    </FormGate>
  );
}

function Opening({ opening }: Props) {
  const mayChange = useCan()("expenses.correct");
  // Decided once: the first amount, just saved, is read again before the form has gone.
  const [isFirst] = useState(!opening.current);
  // Set by the button in the view. It isn't set back here, so the form stays until the screen is
  // left.
  const [corrects, setCorrects] = useState(false);
  // With the right and no amount yet, the form opens straight away. With an amount, the view comes
  // first and the form after a press. Without the right it is the view in both cases, even when
  // nothing has been entered.
  if (mayChange && (isFirst || corrects)) return <OpeningForm opening={opening} corrects={corrects} />;
  return <OpeningView opening={opening} onCorrect={mayChange ? () => setCorrects(true) : undefined} />;
}

function OpeningView({ opening, onCorrect }: Props & { onCorrect?: () => void }) {
  const t = useT("syndics.pot.opening");
  const money = useMoney();
  const date = useDate();
  const goBack = useGoBack();
  const close = useFormClose(false, false, false);
  // Null as long as no amount was entered. The view then says so in place of a figure; a negative
  // amount is shown in the destructive tone.
  const { current } = opening;
  return (
    <FormFrame
      foot={
        <>
          {onCorrect && <Button icon="edit" label={t("correct")} onPress={onCorrect} testID="correct" />}
          <Button variant="plain" label={t("close")} onPress={goBack} testID="close" />
        </>
      }
      testID="pot-opening-view"
    >
      <Stack.Screen options={{ title: t("title"), ...close }} />
      {current ? (
        <HeroSlot>
          <HeroAmount
            label={t("current")}
            amount={money.figure(current.amount)}
            currency={money.currency}
            tone={isNegative(current.amount) ? "destructive" : "default"}
            context={t("asOf", { date: date(current.as_of, "long") })}
          />
        </HeroSlot>
      ) : (
        <StateView icon="pot" title={t("notYet")} body={t("description")} />
      )}
      <OpeningEntries opening={opening} />
    </FormFrame>
  );
}

function OpeningForm({ opening, corrects: isAsked }: Props & { corrects: boolean }) {
  const t = useT("syndics.pot.opening");
  const office = useT("mobile.office");
  const today = useToday();
  // The prop is only the starting value. Say the form opens with no amount and a colleague saves
  // one: `opening.current` arrives, this turns true, and the form asks for a reason and saves a
  // correction. It is set during render, which React allows for a component's own state, and the
  // `!corrects` check there keeps it from looping.
  const [corrects, setCorrects] = useState(isAsked);
  // A correction starts from the current amount, a first entry from no amount at all. Today is
  // passed in both cases.
  const start = openingDraftOf(corrects ? opening.current : null, today);
  // The amount and its sign are two fields but one value, hence the group: a change to the switch
  // alone changes the amount.
  const edit = useDraft(start, { edits: corrects, groups: [["amount", "negative"]] });
  const { draft } = edit;

  const form = useForm(edit, {
    issues: openingIssues(draft, t, office, corrects),
    body: () => openingBody(draft, corrects),
    // An amount is that of its date: whoever corrects one looks again at the other.
    does: opening.current?.id,
    // The address is chosen by the body itself and not by `corrects`. A body with a `reason` is a
    // correction, one without is the first entry, so the two can't part ways if the mode changes
    // after the body was built.
    send: (body, idempotencyKey) =>
      "reason" in body
        ? api.post("/pot/opening/correct/", { body, idempotencyKey })
        : api.post("/pot/opening/", { body, idempotencyKey }),
    refresh: refreshPot,
    notice: () => office("pot.saved"),
  });

  // A colleague was faster: what was typed corrects that amount. One whose answer was lost may be the user's own.
  if (!corrects && opening.current && !form.sending && !form.saved && !form.repeats) setCorrects(true);

  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t(corrects ? "saveCorrection" : "save")}
      hint={corrects ? { tone: "warning", lines: [t("correctWarning")] } : t("description")}
      testID="pot-opening-form"
    >
      <FieldGroup>
        <AmountField label={t("amount")} supporting={t("amountHelp")} {...form.field("amount")} />
      </FieldGroup>
      <Section>
        <SwitchField
          label={office("pot.negative")}
          supporting={office("pot.negativeHelp")}
          {...form.field("negative")}
        />
      </Section>
      <FieldGroup>
        <DateField label={t("date")} {...form.field("asOf")} max={today} />
        {corrects && (
          <TextField label={t("reasonLabel")} {...form.field("reason")} maxLength={REASON_MAX} multiline />
        )}
      </FieldGroup>
      <OpeningEntries opening={opening} corrected />
    </FormPage>
  );
}
