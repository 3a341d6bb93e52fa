/*
 * Draws the choice of what a document belongs to, and below it the field that the chosen anchor
 * needs. The menu and the building field write to the draft through `field`; a unit is picked on
 * another route and comes back through `useOnPicked`. Which anchors are offered depends on the
 * user, the loaded buildings and the place the document already has.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { FORMS_UNIT_PICK } from "@/shell/addresses";
import { useBuildingOptions, useBuildings } from "@/shell/kits/buildings";
import { useOnPicked } from "@/shell/kits/form/picks";
import { PartlyLoaded } from "@/shell/kits/read";
import { useCan, useMe } from "@/shell/me";
import { FieldGroup, MenuPicker, PickerField } from "@/ui";
import { DOCUMENT_ANCHOR, type DocumentForm } from "../data/documentDraft";

/** Whom a document concerns: everybody, a building or a unit, as far as the user's rights reach. */
export function PlaceFields({ form: { draft, now, change, field } }: { form: DocumentForm }) {
  const t = useT("mobile.fileDocument");
  const router = useRouter();
  // Without this right a unit that is already in the draft still shows, but its field gets no
  // `onPress`.
  const maySeeUnits = useCan()("units.see");
  const { data: me } = useMe();
  const { data: buildings, error, refetch } = useBuildings();
  const places = useBuildingOptions(false, draft.building ?? undefined);
  // The unit and its anchor change in one step, so a picked unit is also the place that counts.
  // Only `id` and `reference` go into the draft.
  useOnPicked("unit", ({ id, reference }) => change({ unit: { id, reference }, anchor: "UNIT" }));
  // `now` keeps RESIDENCE on offer after the draft has moved elsewhere, so the user can go back to
  // it. BUILDING waits for the loaded list unless the draft already stands on it.
  const offered = {
    // A document keeps its place, also when it is one that the user gives to no other.
    RESIDENCE: me?.all_buildings || now.anchor === "RESIDENCE",
    BUILDING: !!buildings?.results.length || draft.anchor === "BUILDING",
    UNIT: maySeeUnits || draft.unit !== null,
  };
  // The filter keeps the menu's order. With a single anchor left, say UNIT, there is nothing to
  // choose and the menu is not drawn.
  const anchors = DOCUMENT_ANCHOR.filter((anchor) => offered[anchor]);
  return (
    <>
      <FieldGroup title={t("for")}>
        {anchors.length > 1 && (
          <MenuPicker
            label={t("forLabel")}
            options={anchors.map((key) => ({ key, label: t(`anchor.${key}`) }))}
            {...field("anchor")}
          />
        )}
        {draft.anchor === "BUILDING" && buildings && (
          <MenuPicker
            label={t("building")}
            placeholder={t("buildingChoose")}
            {...field("building")}
            options={places}
          />
        )}
        {draft.anchor === "UNIT" && (
          <PickerField
            label={t("unit")}
            placeholder={t("unitChoose")}
            {...field("unit")}
            onPress={maySeeUnits ? () => router.push(FORMS_UNIT_PICK) : undefined}
          />
        )}
      </FieldGroup>
      {!buildings && error && <PartlyLoaded error={error} onRetry={() => void refetch()} />}
    </>
  );
}
