/*
 * Lists the owners that match the settled search, with a row for pending changes on top, a menu in
 * the header and a button to add an owner. The menu and the pending row are built apart, each with
 * its own reads and rights, so the list does not depend on them. All these ways on only open other
 * screens.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import {
  ACCESS_FOR_ALL,
  OWNER_CHANGES,
  OWNER_LOOKUP,
  ownerFormHref,
  useUnitRecords,
} from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { moves, useMenuButton } from "@/shell/kits/moves";
import { useSearch } from "@/shell/kits/search";
import { useCan } from "@/shell/me";
import { Row, Section } from "@/ui";
import { usePendingChanges } from "../data/ownerChanges";
import { useOwners } from "../data/owners";
import { OwnerListRow } from "../parts/OwnerListRow";

/** All owners of the residence, with what can be done for several of them. */
export function OwnersScreen() {
  const t = useT("mobile.owners");
  const setup = useT("mobile.setup.owners");
  const title = useT("syndics.nav")("owners");
  const router = useRouter();
  // Without this right the add button is left out altogether, not shown as disabled.
  const mayAdd = useCan()("owners.create");
  const { tab } = useUnitRecords();
  const search = useSearch();
  const owners = useOwners(search.settled);
  return (
    <ListFrame
      title={title}
      header={useMenu()}
      list={owners}
      rows={owners.rows}
      renderRow={(owner) => <OwnerListRow owner={owner} />}
      search={{ ...search, placeholder: t("search") }}
      head={<Changes />}
      noMatch={(query) => ({ title: t("none", { query }) })}
      firstUse={{ icon: "owners", title: t("empty"), body: t("emptyBody") }}
      fab={
        mayAdd && {
          icon: "personAdd",
          label: setup("addShort"),
          // The new owner's form is opened for the current tab, whereas the addresses in the menu
          // are fixed.
          onPress: () => router.push(ownerFormHref(tab)),
          testID: "add-owner",
        }
      }
      testID="owners"
    />
  );
}

function useMenu() {
  const t = useT("mobile.setup.owners");
  const more = useT("mobile.setup.ownerActions")("more");
  const title = useT("syndics.nav")("owners");
  const router = useRouter();
  const menuButton = useMenuButton();
  // Opening access for everybody asks for the right over all buildings, a wider demand than the
  // plain code that the add button checks. A user can therefore have the button and still lack
  // this entry.
  const mayOpenAll = useCan()({ code: "owners.create", allBuildings: true });
  const list = moves(
    { key: "lookup", label: t("lookup"), icon: "idCard", run: () => router.push(OWNER_LOOKUP) },
    mayOpenAll && {
      key: "access-for-all",
      label: t("accessForAll"),
      icon: "key",
      run: () => router.push(ACCESS_FOR_ALL),
    },
  );
  // Moves are built twice: the inner list holds the entries of the menu, the outer one the single
  // header button that opens it.
  return moves(menuButton(more, title, list));
}

/** Somebody waits for an answer to these. */
function Changes() {
  const t = useT("mobile.setup.owners");
  const router = useRouter();
  const waiting = usePendingChanges();
  // Zero and a count not yet read are treated alike: no row at all, so the list does not open with
  // an empty task. With 3 waiting, the row shows "3".
  if (!waiting) return null;
  return (
    <Section>
      <Row
        icon="mail"
        title={t("changes")}
        value={String(waiting)}
        valueTone="brand"
        onPress={() => router.push(OWNER_CHANGES)}
        testID="owner-changes"
      />
    </Section>
  );
}
