import { Stack } from "expo-router";
import { type ComponentProps, type ReactElement, type ReactNode, useState } from "react";
import { View } from "react-native";
import { onLines, useT } from "@/core/messages";
import { type Fab, type ListSection, SearchBar, SkeletonRows, StateView } from "@/ui";
import { AppList, useFormClose } from "../../frames";
import { PartlyLoaded, type Read, ReadFailed, ReadGate, stillThere, useSeenPart } from "../read";
import { Header, LargeTitle, TabStart } from "../record/header";
import { type Move, moves } from "../record/moves";
import type { ListRead, PagedRead } from "./paged";
import { idOf } from "./pagesInSight";
import { useFoundSaid } from "./sayFound";
import type { useSearch } from "./search";
import { type Total, TotalHead } from "./total";

type State = Omit<ComponentProps<typeof StateView>, "details" | "brand">;

type Search = ReturnType<typeof useSearch> & {
  placeholder: string;
  /** Shown while the field is empty. */
  trailing?: ReactNode;
  autoFocus?: boolean;
  /** The field opens with a button of the header. */
  folded?: boolean;
};

type Content<Item> =
  | { rows: readonly Item[]; rowsTitle?: string; sections?: undefined }
  /** Rows by month, by building, or of several kinds. */
  | { sections: ListSection<Item>[]; rows?: undefined; rowsTitle?: undefined };

/** Tells the rows apart: by their ids, unless a list has none, or shows records of several kinds. */
type Keys<Item> = [Item] extends [{ id: string }]
  ? { keyOf?: (item: Item) => string }
  : { keyOf: (item: Item) => string };

type Props<Item> = Content<Item> & {
  /** The read that decides between placeholders, failure and emptiness. */
  list: Pick<ListRead<unknown>, "state" | "error" | "refreshing" | "loadingMore" | "loadMore" | "refresh"> &
    Partial<Pick<PagedRead<unknown>, "rows" | "count" | "hasMore" | "moreFailed" | "asked" | "inSight">>;
  /** What the rows can't stand without, such as the record they belong to: it comes first, or says why not. */
  needs?: Read<unknown>;
  /** Said when what is needed does not exist. */
  notFound?: string;
  renderRow: (item: Item) => ReactElement;

  title?: string;
  /** The first screen of a tab: it has no header, and its title stands in large letters above the list. */
  tabStart?: boolean;
  /** The first screen of a form's stack: it is closed, there is no way back. */
  closes?: boolean;
  /** Icon buttons at the end of the header. */
  header?: readonly Move[];
  /** A header button is at work. */
  busy?: boolean;
  /** Stands above the search field. */
  top?: ReactNode;
  search?: Search;
  /** Views, tabs and filter chips. With the search field they come back when the list is scrolled up. */
  tools?: ReactNode;
  /** The figure that the list adds up to. Undefined while the list is read, it has its place kept. */
  total?: Total | "loading" | false;
  /** Whatever else stands between the search field and the rows. */
  head?: ReactNode;
  foot?: ReactNode;
  /** The list's main action, floating over its end; the last row can be scrolled out from under it. */
  fab?: ComponentProps<typeof Fab> | false;
  /** Pinned under the list: a `ChoiceBar`, or a `PinnedBar`. */
  bar?: ReactNode;

  /** Said to whoever may not see the rows; nothing else is. */
  noRight?: State | false;
  /** Said when a search finds nothing; its text gets the search. */
  noMatch?: (search: string) => State;
  /** Said when the chosen view or filters leave nothing; absent while none is chosen. */
  noneInView?: State | false;
  /** Said when there is nothing at all yet. What `fab` does is offered there, and not a second time here. */
  firstUse: State;
  /** The rows belong to buildings: staff of some are told that there may be others. */
  ofBuildings?: boolean;
  /** Words a failed read with the server's own sentence. */
  explainFailure?: boolean;
  skeletons?: number;
  /** Reads more again than the list itself. */
  onRefresh?: () => void;
  testID?: string;
};

/** Any list: search, views and filters on top, then the rows, or in their place the one sentence that is true. */
export function ListFrame<Item>(props: Props<Item> & Keys<Item>) {
  const { list, needs, title, tabStart = false, busy, tools, fab } = props;
  const sections = props.sections ?? [{ key: "rows", title: props.rowsTitle, data: props.rows ?? [] }];
  const refresh = props.onRefresh ?? (() => void Promise.all([list.refresh(), needs?.refetch()]));
  const missing = needs && stillThere(needs).data === undefined ? needs : undefined;
  const { field, button } = useFolded(props.search);
  const buttons = moves(button, ...(props.header ?? []));
  const total = props.total ?? ("total" in props && list.state === "loading" && "loading");
  const searched = props.search?.settled;
  useFoundSaid({
    searched,
    isAnswered: !missing && list.state === "ready",
    sections,
    list,
    none: searched && props.noMatch?.(searched).title,
  });
  const Frame = tabStart ? TabStart : Stacked;
  return (
    <Frame>
      {props.closes && <CloseButton />}
      {title !== undefined && !tabStart && <Header title={title} buttons={buttons} busy={busy} />}
      <AppList
        sections={missing ? [] : sections}
        keyOf={props.keyOf ?? idOf}
        renderRow={props.renderRow}
        top={
          <>
            {title !== undefined && tabStart && <LargeTitle title={title} buttons={buttons} busy={busy} />}
            {props.top}
          </>
        }
        tools={
          (field || tools) && (
            <>
              {field && <SearchField {...field} />}
              {tools}
            </>
          )
        }
        head={
          <>
            {total && <TotalHead total={total} />}
            {props.head}
          </>
        }
        fab={fab || undefined}
        foot={
          <>
            {list.moreFailed && <PartlyLoaded error={list.error} onRetry={list.loadMore} />}
            {props.foot}
          </>
        }
        empty={
          missing ? (
            <ReadGate read={{ ...missing, refetch: async () => refresh() }} notFound={props.notFound}>
              {() => null}
            </ReadGate>
          ) : (
            <Nothing {...props} onRefresh={refresh} />
          )
        }
        question={list.asked}
        inSight={list.inSight}
        refreshing={list.refreshing}
        onRefresh={refresh}
        loadingMore={list.loadingMore}
        onEndReached={list.moreFailed ? undefined : list.loadMore}
        testID={props.testID}
      />
      {props.bar}
    </Frame>
  );
}

function CloseButton() {
  return <Stack.Screen options={useFormClose(false, false, false)} />;
}

const Stacked = ({ children }: { children: ReactNode }) => <View style={{ flex: 1 }}>{children}</View>;

function SearchField({ placeholder, text, setText, trailing, autoFocus }: Search) {
  const t = useT("mobile.units");
  return (
    <SearchBar
      placeholder={placeholder}
      value={text}
      onChangeText={setText}
      clearLabel={t("clear")}
      trailing={trailing}
      autoFocus={autoFocus}
      testID="search"
    />
  );
}

/** A search field behind a header button, which closes and empties it too. */
function useFolded(search: Search | undefined): { field?: Search; button?: Move } {
  const t = useT("mobile.units");
  const [opened, setOpened] = useState(false);
  if (!search?.folded) return { field: search };
  const isOpen = opened || search.text !== "";
  const run = () => {
    search.setText("");
    setOpened(!isOpen);
  };
  return {
    field: isOpen ? { ...search, autoFocus: opened } : undefined,
    button: isOpen
      ? { key: "search", icon: "close", label: t("clear"), run }
      : { key: "search", icon: "search", label: search.placeholder, run },
  };
}

function Nothing<Item>({
  list,
  search,
  noRight,
  noMatch,
  noneInView,
  firstUse,
  ofBuildings = false,
  explainFailure,
  skeletons = 6,
  onRefresh,
}: Props<Item> & { onRefresh: () => void }) {
  const seenPart = useSeenPart();
  if (noRight) return <StateView {...noRight} />;
  if (list.state === "loading") return <SkeletonRows count={skeletons} pictured />;
  if (list.state === "failed")
    return <ReadFailed error={list.error} explainFailure={explainFailure} onRetry={onRefresh} />;
  if (search?.settled && noMatch) return <StateView icon="search" {...noMatch(search.settled)} />;
  const none = noneInView || firstUse;
  return <StateView {...none} body={onLines(ofBuildings && seenPart, none.body)} />;
}
