/*
 * Draws the two field groups of the unit form: what the unit is, and who uses it. Values, changes
 * and errors all come from field(name) of the form, while draft is read where one answer decides
 * what else is shown. The option hooks receive the unit as recorded, so that its present type and
 * building are handed to withOwn together with the loaded choices.
 */
import { useMoney, useT } from "@/core/messages";
import { useBuildingOptions } from "@/shell/kits/buildings";
import type { FormOf } from "@/shell/kits/form";
import { PhoneField } from "@/shell/kits/form/fields";
import { useCan, useMe } from "@/shell/me";
import { FieldGroup, MenuPicker, PickerField, TextField } from "@/ui";
import { useUnitTypeChoices } from "../data/typeChoices";
import { NO_BUILDING, type UnitDraft, withOwn } from "../data/unitDraft";
import { OCCUPANCY, type UnitRecord } from "../data/units";

type Props = {
  form: FormOf<UnitDraft>;
  /** The unit as it is in the books; absent for a new one. */
  unit?: UnitRecord;
};

/** Which unit it is, where, and what it pays. */
export function UnitFields({ form: { draft, field }, unit }: Props) {
  const t = useT("mobile.setup.unit");
  const types = useTypeOptions(unit);
  const buildings = usePlaceOptions(unit);
  const type = field("unitTypeId");
  // Holds the unit itself rather than true, so the locked branch can read unit.unit_type. A new
  // unit has none, so its type can be chosen even without the right to change amounts.
  const isTypeFixed = !useCan()("amounts.change") && unit;
  // The listed type matching the draft, used for its display name. Until the choices are loaded,
  // or when the type is not among them, the name on the unit's record stands in.
  const shown = useUnitTypeChoices().data?.results.find(({ id }) => id === draft.unitTypeId);
  return (
    <FieldGroup title={t("identity")}>
      <TextField
        label={t("reference")}
        placeholder={t("referencePlaceholder")}
        {...field("reference")}
        {...AS_TYPED}
        autoCapitalize="characters"
      />
      {isTypeFixed ? (
        <PickerField
          label={t("type")}
          {...type}
          value={shown?.display_name ?? unit.unit_type.name}
          supporting={t("typeLocked")}
        />
      ) : (
        <MenuPicker label={t("type")} placeholder={t("typePlaceholder")} {...type} options={types} />
      )}
      <MenuPicker label={t("building")} {...field("buildingId")} options={buildings} />
      <TextField label={t("floor")} placeholder={t("floorPlaceholder")} {...field("floor")} maxLength={30} />
      <TextField
        label={t("size")}
        {...field("size")}
        keyboardType="decimal-pad"
        maxLength={10}
        direction="ltr"
      />
      <TextField
        label={t("landTitle")}
        placeholder={t("landTitlePlaceholder")}
        {...field("landTitle")}
        {...AS_TYPED}
      />
    </FieldGroup>
  );
}

/** A reference is kept as it is typed. */
const AS_TYPED = { autoCorrect: false, maxLength: 50, direction: "ltr" } as const;

/**
 * The choices of type, each labelled with this year's amount where there is one, since the type
 * bears on what the unit pays.
 */
function useTypeOptions(unit: UnitRecord | undefined) {
  const t = useT("mobile.setup.unit");
  const money = useMoney();
  const { data } = useUnitTypeChoices();
  // A null amount leaves the bare name. Zero is not null, so it would still be written out.
  const options = (data?.results ?? []).map(({ id, display_name: name, amount_this_year: amount }) => ({
    key: id,
    label: amount === null ? name : t("typeOption", { name, amount: money.full(amount) }),
  }));
  // For a new unit the second argument is undefined, and there is no present type to account for.
  return withOwn(options, unit?.unit_type);
}

/**
 * The choice of no building comes first, and only for somebody with all buildings. Until me is
 * loaded it is missing too, so the list may gain an entry a moment later.
 */
function usePlaceOptions(unit: UnitRecord | undefined) {
  const t = useT("mobile.setup.unit");
  const { data: me } = useMe();
  const options = useBuildingOptions();
  return [
    ...(me?.all_buildings ? [{ key: NO_BUILDING, label: t("noBuilding") }] : []),
    ...withOwn(options, unit?.building),
  ];
}

/** Who lives there. It changes nothing in what the unit owes. */
export function UnitUseFields({ form: { draft, field }, children }: Props & { children?: React.ReactNode }) {
  const t = useT("mobile.setup.unit");
  // Read from the draft at each render, so the tenant's name and phone come and go as soon as the
  // use is changed.
  const isRented = draft.use === "RENTED";
  return (
    <FieldGroup title={t("useGroup")} footer={t("useHelp")}>
      <MenuPicker
        label={t("use")}
        {...field("use")}
        options={(["NONE", ...OCCUPANCY] as const).map((key) => ({ key, label: t(`useValue.${key}`) }))}
      />
      {isRented && <TextField label={t("tenantName")} {...field("occupantName")} maxLength={150} />}
      {isRented && <PhoneField label={t("tenantPhone")} {...field("occupantPhone")} maxLength={20} />}
      {children}
    </FieldGroup>
  );
}
