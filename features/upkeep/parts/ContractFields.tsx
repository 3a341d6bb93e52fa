/*
 * Draws the fields of a contract form over a draft that the caller holds in `form`. Each field
 * takes its value and its change handler from `field(name)`, so no copy of the input is kept here.
 * The supplier is chosen on another screen and comes back as a pick. The draft also steers what is
 * drawn: the start day limits the end day, and the renewal term appears only while automatic
 * renewal is on.
 */
import { useRouter } from "expo-router";
import { toWesternDigits } from "@/core/format";
import { useT } from "@/core/messages";
import { UPKEEP_PAYEE } from "@/shell/addresses";
import { useBuildingOptions, useBuildings, WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import type { FormOf } from "@/shell/kits/form";
import { AmountField, CodeField, SwitchField } from "@/shell/kits/form/fields";
import { useOnPicked } from "@/shell/kits/form/picks";
import { PartlyLoaded } from "@/shell/kits/read";
import { DateField, FieldGroup, MenuPicker, PickerField, Section, TextField } from "@/ui";
import type { ContractDraft } from "../data/contractDraft";
import { AMOUNT_PERIODS } from "../data/contracts";

type Props = { form: FormOf<ContractDraft> };

export function ContractFields({ form }: Props) {
  const t = useT("syndics.contracts.form");
  const periodName = useT("syndics.contracts.periodName");
  const { field } = form;
  return (
    <>
      <Subject form={form} />
      <Dates form={form} />
      <FieldGroup title={t("blocks.cost")} footer={t("costHelp")}>
        <AmountField label={t("amount")} {...field("amount")} />
        <MenuPicker
          label={t("period")}
          {...field("period")}
          options={AMOUNT_PERIODS.map((key) => ({ key, label: periodName(key) }))}
        />
      </FieldGroup>
      <FieldGroup title={t("blocks.note")}>
        <TextField label={t("note")} {...field("note")} multiline maxLength={2000} />
      </FieldGroup>
    </>
  );
}

function Subject({ form: { draft, change, field } }: Props) {
  const t = useT("syndics.contracts.form");
  const router = useRouter();
  // The error is shown only while there are no buildings at all. If an earlier read left a list, a
  // failed later one does not disturb the form, and the other fields stay in place either way.
  const { data: buildings, error, refetch } = useBuildings();
  // With no options the menu is left out altogether instead of being shown with nothing to choose.
  // The draft's own building is passed along with the entry for the whole residence.
  const places = useBuildingOptions({ key: WHOLE_RESIDENCE, label: t("wholeResidence") }, draft.building);
  // A pick under the name "payee" lands here, after the field below has pushed the supplier
  // screen. Only the id and the name go into the draft, whatever else the picked record holds. The
  // name must match the one that the picking screen uses, or the choice is not received.
  useOnPicked("payee", ({ id, name }) => change({ payee: { id, name } }));
  return (
    <>
      <FieldGroup title={t("blocks.contract")}>
        <PickerField
          label={t("payee")}
          placeholder={t("payeeChoose")}
          {...field("payee")}
          onPress={() => router.push(UPKEEP_PAYEE)}
        />
        <TextField
          label={t("title")}
          placeholder={t("titlePlaceholder")}
          {...field("title")}
          maxLength={150}
        />
        <CodeField
          label={t("reference")}
          supporting={t("referenceHelp")}
          {...field("reference")}
          maxLength={60}
        />
        {places.length > 0 && <MenuPicker label={t("building")} {...field("building")} options={places} />}
      </FieldGroup>
      {!buildings && error && <PartlyLoaded error={error} onRetry={() => void refetch()} />}
    </>
  );
}

/**
 * An empty start day is turned into `undefined`, so it sets no lower limit for the end day.
 * Switching automatic renewal off takes the term field off the screen, but nothing in this
 * component clears the term in the draft.
 */
function Dates({ form: { draft, field } }: Props) {
  const t = useT("syndics.contracts.form");
  const words = useT("mobile.upkeep.contractForm");
  // These two are taken out first because their handlers are wrapped. `onChangeText` stands after
  // the spread so that it wins over a handler of the same name, and each text passes through
  // `toWesternDigits` before it reaches the draft. The lengths allow three characters of notice
  // and two of term, so 999 and 99 at most.
  const [notice, term] = [field("notice"), field("term")];
  return (
    <>
      <FieldGroup title={t("blocks.dates")} footer={t("datesHelp")}>
        <DateField label={t("start")} placeholder={words("choose")} {...field("startsOn")} />
        <DateField
          label={t("end")}
          placeholder={words("noEnd")}
          clearLabel={words("noEnd")}
          supporting={t("endHelp")}
          min={draft.startsOn || undefined}
          {...field("endsOn")}
        />
        <TextField
          label={t("notice")}
          supporting={t("noticeHelp")}
          {...notice}
          onChangeText={(text) => notice.onChange(toWesternDigits(text))}
          keyboardType="number-pad"
          maxLength={3}
        />
      </FieldGroup>
      <Section>
        <SwitchField
          icon="renew"
          label={t("autoRenews")}
          supporting={t("autoRenewsHelp")}
          {...field("autoRenews")}
        />
      </Section>
      {draft.autoRenews && (
        <FieldGroup>
          <TextField
            label={t("term")}
            {...term}
            onChangeText={(text) => term.onChange(toWesternDigits(text))}
            keyboardType="number-pad"
            maxLength={2}
          />
        </FieldGroup>
      )}
    </>
  );
}
