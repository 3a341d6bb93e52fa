/*
 * Lists the owners of the residence with a search, a button for adding one and, above the list,
 * entries for related tasks. The settled search text drives useOwners, whose rows the list shows.
 * Which of the extras appear depends on the user's rights and, for the changes, on how many are
 * waiting.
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
import { useSearch } from "@/shell/kits/list/search";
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
  // Without this right `fab` becomes false, and there is no button for adding an owner.
  const mayAdd = useCan()("owners.create");
  const { tab } = useUnitRecords();
  const search = useSearch();
  const owners = useOwners(search.settled);
  return (
    <ListFrame
      title={title}
      list={owners}
      rows={owners.rows}
      renderRow={(owner) => <OwnerListRow owner={owner} />}
      search={{ ...search, placeholder: t("search") }}
      head={<Entries />}
      noMatch={(query) => ({ title: t("none", { query }) })}
      ofBuildings
      firstUse={{ icon: "owners", title: t("empty"), body: t("emptyBody") }}
      fab={
        mayAdd && {
          icon: "personAdd",
          label: setup("addShort"),
          // No id is given, which makes OwnerFormScreen show the form for a new owner.
          onPress: () => router.push(ownerFormHref(tab)),
          testID: "add-owner",
        }
      }
      testID="owners"
    />
  );
}

/** What else there is to do about owners. */
function Entries() {
  // The lookup is offered without a condition, while the other two entries can be absent. Each
  // entry opens a screen of its own and changes nothing by itself.
  const t = useT("mobile.setup.owners");
  const router = useRouter();
  // This asks for the same right as the add button, but for all buildings. Somebody who may create
  // owners in only some of them can see the button and still lack this entry.
  const mayOpenAll = useCan()({ code: "owners.create", allBuildings: true });
  // Zero and a count that is not there yet both hide the entry. The double negation matters in the
  // JSX below: a bare 0 would be handed to React as a child to draw, where false draws nothing.
  const waiting = usePendingChanges();
  return (
    <Section>
      <Row
        icon="idCard"
        title={t("lookup")}
        onPress={() => router.push(OWNER_LOOKUP)}
        testID="owner-lookup"
      />
      {!!waiting && (
        <Row
          icon="mail"
          title={t("changes")}
          value={String(waiting)}
          valueTone="brand"
          onPress={() => router.push(OWNER_CHANGES)}
          testID="owner-changes"
        />
      )}
      {mayOpenAll && (
        <Row
          icon="key"
          title={t("accessForAll")}
          onPress={() => router.push(ACCESS_FOR_ALL)}
          testID="access-for-all"
        />
      )}
    </Section>
  );
}
