/*
 * Lists owners to choose from and does one of two things with the choice. With a unit in the
 * address, the unit is read first and the chosen owner is posted to it; without one, the choice
 * goes through tellPicked to the form that waits for an "owner". The same distinction decides in
 * which mode the form for a new owner opens from here.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { ownerFormHref, useGivenTab, useGoBack, useParams } from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import { FormGate } from "@/shell/kits/form";
import { tellPicked } from "@/shell/kits/form/picks";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { useNamedUnit } from "@/shell/kits/record/unitReads";
import { useCan } from "@/shell/me";
import { refreshSetup } from "@/shell/refresh";
import { Avatar, Row, Section } from "@/ui";
import { type OwnerRow, useOwnerChoices } from "../data/owners";
import { ownerFacts } from "../parts/OwnerListRow";

/** Takes an owner for a unit: added to it at once, or handed to the form of a unit that is being created. */
export function OwnerPickerScreen() {
  const { unit } = useParams("unit");
  const t = useT("mobile.setup.ownerPicker");
  // This runs before the early return, even without a unit, since React needs the same hooks in
  // the same order on each render.
  const about = useNamedUnit(unit);
  if (!unit) return <OwnerList unit={null} />;
  return (
    <FormGate title={t("title")} read={about}>
      {(known) => <OwnerList key={known.id} unit={known} />}
    </FormGate>
  );
}

/** The unit whose owner is added, if it is there already. */
type Props = { unit: { id: string; reference: string } | null };

/**
 * A null unit means that the unit is not saved yet. It changes how the frame closes, leaves out
 * the unit's row and sends usePick the second way.
 */
function OwnerList({ unit }: Props) {
  const t = useT("mobile.setup.ownerPicker");
  const router = useRouter();
  const can = useCan();
  const tab = useGivenTab("units");
  const search = useSearch();
  const owners = useOwnerChoices(search.settled);
  const pick = usePick(unit?.id);
  // The mode tells OwnerFormScreen which variant to show: "unit" saves the owner for this unit,
  // "draft" only hands the typed owner back. The undefined in the place of the id makes it a new
  // owner.
  const addNew = () =>
    router.push(ownerFormHref(tab, undefined, { mode: unit ? "unit" : "draft", unit: unit?.id }));
  // Seeing owners and creating them are separate rights: the first decides whether "noRight" is
  // passed, the second whether the row for a new owner is there.
  return (
    <ListFrame
      title={t("title")}
      closes={!!unit}
      list={owners}
      rows={owners.rows}
      renderRow={(owner) => (
        <Row
          leading={<Avatar name={owner.name} size={40} />}
          title={owner.name}
          subtitle={ownerFacts(owner)}
          onPress={() => pick(owner)}
          testID={`pick-${owner.id}`}
        />
      )}
      search={{ ...search, placeholder: t("search") }}
      head={
        <Section>
          {unit && <Row icon="units" title={unit.reference} subtitle={t("unit")} />}
          {can("owners.create") && (
            <Row icon="personAdd" title={t("new")} onPress={addNew} testID="new-owner" />
          )}
        </Section>
      }
      noRight={!can("owners.see") && { icon: "owners", title: t("noRight") }}
      noMatch={(query) => ({ title: t("none", { query }) })}
      firstUse={{ icon: "search", title: t("empty") }}
      testID="owner-picker"
    />
  );
}

function usePick(unit: string | undefined) {
  const t = useT("mobile.setup.ownerPicker");
  const goBack = useGoBack();
  // Every key but "ok" gets the words for a refusal.
  const { send } = useWrite(refreshSetup, (key) => t(key === "ok" ? "ok" : "refused"));
  return ({ id, name }: OwnerRow) => {
    // Going back is handed to the write as `next` and not called here, so the screen is not left
    // at the moment of the tap. In the other case nothing is sent, and it goes back at once.
    if (unit)
      return void send({
        // The owner is added as not being the main contact, which OwnerScreen words as "coOwner".
        // Picking somebody here does not ask for that role.
        call: () =>
          api.post("/units/{unit_id}/owners/", {
            path: { unit_id: unit },
            body: { owner_id: id, is_main_contact: false },
          }),
        done: t("added", { name }),
        next: goBack,
      });
    // The mirror image of what DraftOwner tells: an id and no new owner. The key comes from the
    // id, so picking owner 7 twice gives "owner-7" both times.
    tellPicked("owner", { key: `owner-${id}`, ownerId: id, newOwner: null, name });
    goBack();
  };
}
