/*
 * Lists the collections of one view at a time, open or closed, with the account of each beside its
 * name. The chosen view decides which list is read, and the rows that come back decide which
 * accounts are asked for. Accounts are matched to rows by collection id, so a row can be drawn
 * before its account is there. Recording a new collection is offered in the menu and as a floating
 * button, both under the same right and both leading to the same form.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { inLine, onLines, useMoney, useT } from "@/core/messages";
import { collectionHref, NEW_COLLECTION } from "@/shell/addresses";
import { useListExport } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import { moves, useMenuButton } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Banner, Row, SegmentedControl } from "@/ui";
import {
  type CollectionAccount,
  type CollectionRecord,
  type CollectionView,
  useCollectionAccounts,
  useCollections,
} from "../data/collections";

/** Money raised for projects: those that still take gifts, and those that are over. */
export function CollectionsScreen() {
  const t = useT("mobile.collections");
  const more = useT("mobile.corrections.collections");
  const router = useRouter();
  const mayRecord = useCan()("contributions.record");
  const [view, setView] = useState<CollectionView>("open");
  const collections = useCollections(view);
  // Comes after the list, since it takes the rows of that list. The result is looked up with
  // `get`, which gives `undefined` for a collection whose account isn't known.
  const accounts = useCollectionAccounts(collections.rows);
  // The query carries the format and the language but not the view, so the request is the same
  // from the open and the closed side.
  const exported = useListExport(
    (format, lang) => api.get("/contributions/export/", { query: { format, lang } }),
    more("exportTitle"),
    more("exportAll"),
  );
  const menuButton = useMenuButton();
  const create = () => router.push(NEW_COLLECTION);
  // Without the right the first argument is `false`, and export is the one move left for the menu.
  const menu = moves(mayRecord && { key: "new", label: more("new"), icon: "add", run: create }, {
    key: "export",
    label: more("export"),
    icon: "share",
    run: exported.open,
  });
  // Reads again the list of the view in sight and the accounts. The key depends on `view`, so
  // after a switch the same pull refreshes the other list.
  const readAgain = useReadAgain(keys.collections.list(view), keys.collections.accounts());
  // Undefined until a summary has arrived. The control for switching views waits for it, because
  // its two labels carry these counts.
  const counts = collections.summary?.by_status;
  return (
    <ListFrame
      title={t("title")}
      header={moves(menuButton(more("menu"), t("title"), menu))}
      busy={exported.busy}
      list={collections}
      onRefresh={() => void readAgain()}
      rows={collections.rows}
      renderRow={(collection) => (
        <CollectionRow collection={collection} account={accounts.get(collection.id)} />
      )}
      top={<Banner icon="contribution" message={t("gift")} />}
      tools={
        counts && (
          <SegmentedControl
            value={view}
            onChange={setView}
            segments={[
              { key: "open", label: t("open", { count: counts.open }) },
              { key: "closed", label: t("closed", { count: counts.closed }) },
            ]}
            testID="collections-view"
          />
        )
      }
      ofBuildings
      firstUse={{
        icon: "contribution",
        title: t(view === "open" ? "emptyOpen" : "emptyClosed"),
        body: more("emptyBody"),
      }}
      skeletons={4}
      fab={mayRecord && { icon: "add", label: more("new"), onPress: create, testID: "new-collection" }}
      testID="collections"
    />
  );
}

type RowProps = { collection: CollectionRecord; account: CollectionAccount | undefined };

/**
 * The second line, spent and left, appears once the account is known; until then the subtitle is
 * the building and the number of contributions. A collection without a building is worded as one
 * for the whole residence.
 */
function CollectionRow({ collection, account }: RowProps) {
  const t = useT("mobile.collections");
  const short = useT("mobile.corrections.collections.account");
  const router = useRouter();
  const { full } = useMoney();
  const { id, name, building, contribution_count: count, collected } = collection;
  return (
    <Row
      icon="contribution"
      title={name}
      // On a line of its own, or "collected" would stand behind what is left.
      subtitle={onLines(
        inLine(building?.name ?? t("wholeResidence"), t("contributions", { count })),
        account && short("short", { spent: full(account.spent), rest: full(account.left) }),
      )}
      wholeSubtitle
      value={full(collected)}
      valueTone="default"
      valueNote={t("collected")}
      onPress={() => router.push(collectionHref(id))}
      testID={`collection-${id}`}
    />
  );
}
