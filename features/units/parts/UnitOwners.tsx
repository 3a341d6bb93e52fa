import { useRouter } from "expo-router";
import { View } from "react-native";
import { api } from "@/core/api";
import { formatPhone } from "@/core/format";
import { inLine, useT } from "@/core/messages";
import { ownerPickHref, type RecordTab, useContact, useUnitRecords } from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import { moves, useMoveMenu } from "@/shell/kits/moves";
import { useCan } from "@/shell/me";
import { Avatar, IconButton, Row, Section } from "@/ui";
import { useOwner } from "../data/owners";
import type { UnitOwnerLink } from "../data/units";

type Props = { unitId: string; owners: readonly UnitOwnerLink[] | undefined };

export function UnitOwners({ unitId, owners = [] }: Props) {
  const t = useT("mobile.unit");
  const { tab } = useUnitRecords();
  const mayChange = useCan()("owners.change");
  const openMenu = useUnitOwnerMenu(unitId);
  if (!owners.length && !mayChange) return null;
  return (
    <Section title={t("owners")}>
      {owners.map((owner) => (
        <OwnerLine key={owner.id} owner={owner} onLongPress={openMenu && (() => openMenu(owner))} />
      ))}
      {mayChange && <AddUnitOwnerRow unitId={unitId} tab={tab} />}
    </Section>
  );
}

function OwnerLine({ owner, onLongPress }: { owner: UnitOwnerLink; onLongPress?: () => void }) {
  const t = useT("mobile.unit");
  const { openOwner } = useUnitRecords();
  const { call, whatsapp } = useContact();
  const sees = useCan()("owners.see");
  const phone = useOwner(owner.id).data?.phone;
  const { id, name, is_main_contact } = owner;
  return (
    <Row
      leading={<Avatar name={name} size={40} />}
      title={name}
      subtitle={inLine(phone && formatPhone(phone), is_main_contact && t("main"))}
      onPress={sees ? () => openOwner(id) : undefined}
      onLongPress={onLongPress}
      trailing={
        phone ? (
          <View style={{ flexDirection: "row" }}>
            <IconButton icon="call" filled label={t("callOwner", { name })} onPress={() => call(phone)} />
            <IconButton
              icon="whatsapp"
              filled
              label={t("writeOwner", { name })}
              onPress={() => whatsapp(phone)}
            />
          </View>
        ) : undefined
      }
      testID={`owner-${id}`}
    />
  );
}

function AddUnitOwnerRow({ unitId, tab }: { unitId: string; tab: RecordTab }) {
  const t = useT("mobile.setup.unitActions");
  const router = useRouter();
  return (
    <Row
      icon="personAdd"
      title={t("addOwner")}
      onPress={() => router.push(ownerPickHref(tab, unitId))}
      testID="add-owner"
    />
  );
}

/** Opens what can be done with an owner of the unit; absent for those who may change nothing. */
function useUnitOwnerMenu(unitId: string) {
  const t = useT("mobile.setup.unitActions");
  const act = useAct();
  const openMenu = useMoveMenu();
  const mayChange = useCan()("owners.change");
  if (!mayChange) return undefined;
  return ({ id, name, is_main_contact }: UnitOwnerLink) => {
    const path = { unit_id: unitId, owner_id: id };
    const makeMain = () =>
      act.send({
        of: id,
        call: () => api.post("/units/{unit_id}/owners/{owner_id}/make-main-contact/", { path, body: {} }),
        done: t("madeMain", { name }),
      });
    const remove = () =>
      act.ask({
        of: id,
        title: t("removeTitle", { name }),
        submit: t("removeOwner"),
        destructive: true,
        call: () => api.delete("/units/{unit_id}/owners/{owner_id}/", { path }),
        done: t("removed", { name }),
      });
    openMenu(
      name,
      moves(!is_main_contact && { key: "makeMain", label: t("makeMain"), icon: "check", run: makeMain }, {
        key: "removeOwner",
        label: t("removeOwner"),
        icon: "personOff",
        tone: "destructive",
        run: remove,
      }),
    );
  };
}
