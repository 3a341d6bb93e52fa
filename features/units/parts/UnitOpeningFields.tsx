import { useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { AmountField } from "@/shell/kits/form/fields";
import { useCan } from "@/shell/me";
import { FieldGroup, MenuPicker } from "@/ui";
import { useBooks } from "../data/books";
import { OPENING_CREATION, type OpeningCreation, type OpeningRowDraft } from "../data/opening";
import type { UnitDraft } from "../data/unitDraft";
import type { UnitRecord } from "../data/units";
import { OpeningHistoryFields } from "./OpeningHistoryFields";

type Props = {
  form: FormOf<UnitDraft>;
  /** The unit that the form changes; absent for a new one. */
  unit?: UnitRecord;
  /** The rows as they were last sent. */
  sentRows: readonly OpeningRowDraft[];
};

const WORDS = { NEW: "new", EXISTED: "existed", HISTORY: "history" } as const;

/** What the account of a unit begins with: nothing, one balance, or its past year by year. */
export function UnitOpeningFields({ form, unit, sentRows }: Props) {
  const t = useT("syndics.unitForm.start");
  const words = useT("mobile.setup.unit");
  const mayCharge = useCan()("charges.record");
  const { draft, field } = form;
  const { year, waits } = useBooks();
  const isCharged = !waits && unit?.opening?.creation === "NEW";
  const help = (word: (typeof WORDS)[OpeningCreation]) => {
    if (word === "new" && isCharged) return words("yearCharged", { year });
    const text = t(waits ? `${word}HelpWaiting` : `${word}Help`, { year, next: String(Number(year) + 1) });
    // A unit that was forgotten for years has to bring those since the start, too: nothing else charges them.
    return waits || word === "new" ? text : `${text}\n${words("startedEarlier", { year })}`;
  };
  // What was chosen by somebody who may stays, with its fields.
  const offered = OPENING_CREATION.filter((key) => mayCharge || key === "NEW" || key === draft.creation);
  return (
    <>
      <FieldGroup footer={mayCharge ? help(WORDS[draft.creation]) : `${help("new")} ${t("existedNoRight")}`}>
        <MenuPicker
          label={t("label")}
          {...field("creation")}
          options={offered.map((key) => ({ key, label: t(WORDS[key]) }))}
        />
        {draft.creation === "EXISTED" && (
          <MenuPicker
            label={t("startLabel")}
            {...field("startSide")}
            options={[
              { key: "owes", label: t("owes") },
              { key: "advance", label: t("advance") },
            ]}
          />
        )}
        {draft.creation === "EXISTED" && (
          <AmountField
            label={t("startAmount")}
            {...field("startAmount")}
            supporting={t(waits ? "startHelpWaiting" : "startHelp")}
          />
        )}
      </FieldGroup>
      {draft.creation === "HISTORY" && <OpeningHistoryFields form={form} sentRows={sentRows} />}
    </>
  );
}
