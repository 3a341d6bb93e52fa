import { useRouter } from "expo-router";
import { useEffect, useRef } from "react";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { UNIT_PICK } from "@/shell/addresses";
import type { FormOf } from "@/shell/kits/form";
import { useOnPicked } from "@/shell/kits/form/picks";
import { moves, useMoveMenu } from "@/shell/kits/record/moves";
import { PickerField, showNotice } from "@/ui";
import type { UnitDraft } from "../data/unitDraft";

/** The apartment that a new cellar or parking space belongs to. It brings its owners along. */
export function ApartmentField({ form }: { form: FormOf<UnitDraft> }) {
  const t = useT("mobile.setup.unit");
  const router = useRouter();
  const openMenu = useMoveMenu();
  const takeOwners = useOwnersOfApartment(form);
  const { draft, change, field } = form;
  const pick = () => router.push(UNIT_PICK);
  useOnPicked("unit", ({ id, reference }) => {
    change({ apartment: { id, reference } });
    void takeOwners({ id, reference });
  });
  const remove = () => {
    change({ apartment: null });
    void takeOwners(null);
  };
  const choices = moves(
    { key: "change", label: t("apartmentChange"), icon: "units", run: pick },
    { key: "remove", label: t("apartmentRemove"), icon: "close", tone: "destructive", run: remove },
  );
  return (
    <PickerField
      label={t("apartment")}
      placeholder={t("apartmentNone")}
      supporting={t("apartmentHelp")}
      {...field("apartment")}
      onPress={draft.apartment ? () => openMenu(t("apartment"), choices) : pick}
    />
  );
}

/** Reads the owners of the apartment chosen last; what was listed stays when there are none, or they can't be read. */
function useOwnersOfApartment({ change, sending, saved }: FormOf<UnitDraft>) {
  const t = useT("mobile.setup.unit");
  const wanted = useRef<string>(undefined);
  useEffect(
    () => () => {
      wanted.current = undefined;
    },
    [],
  );
  useEffect(() => {
    // The unit goes out with the owners that were listed: those who come too late are not in it.
    if (sending || saved) wanted.current = undefined;
  }, [sending, saved]);
  return async (apartment: UnitDraft["apartment"]) => {
    wanted.current = apartment?.id;
    if (!apartment) return;
    const { id, reference } = apartment;
    const answer = await api
      .get("/units/{unit_id}/owners/", { path: { unit_id: id }, query: { page_size: 50 } })
      .catch(() => undefined);
    if (wanted.current !== id || !answer?.results.length) return;
    change({
      owners: answer.results.map((owner) => ({
        key: `owner-${owner.id}`,
        ownerId: owner.id,
        newOwner: null,
        name: owner.name,
        isMain: owner.is_main_contact,
      })),
    });
    showNotice(t("prefilled", { reference }));
  };
}
