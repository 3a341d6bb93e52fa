import type { ComponentProps, ReactElement, ReactNode } from "react";
import { View } from "react-native";
import { useErrorText } from "@/core/api";
import { useT } from "@/core/messages";
import { Fab, type ListSection, metrics, SearchBar, SkeletonRows, StateView } from "@/ui";
import { AppList } from "../frames";
import { Header } from "./header";
import type { Move } from "./moves";
import type { ListRead } from "./paged";
import { PartlyLoaded, type Read, ReadFailed, ReadGate, stillThere } from "./read";
import type { useSearch } from "./search";

type State = Omit<ComponentProps<typeof StateView>, "details" | "brand">;

type Content<Item> =
  | { rows: readonly Item[]; rowsTitle?: string; sections?: undefined }
  /** Rows by month, by building, or of several kinds. */
  | { sections: ListSection<Item>[]; rows?: undefined; rowsTitle?: undefined };

type Props<Item> = Content<Item> & {
  /** The read that decides between placeholders, failure and emptiness. */
  list: Pick<ListRead<unknown>, "state" | "error" | "refreshing" | "loadingMore" | "loadMore" | "refresh"> &
    Partial<Pick<ListRead<unknown>, "moreFailed">>;
  /** What the rows can't stand without, such as the record they belong to: it comes first, or says why not. */
  needs?: Read<unknown>;
  /** Said when what is needed does not exist. */
  notFound?: string;
  keyOf: (item: Item) => string;
  renderRow: (item: Item) => ReactElement;

  /** The stack's header; a list without a title draws its own in `top`. */
  title?: string;
  /** Icon buttons at the end of the header. */
  header?: readonly Move[];
  /** A header button is at work. */
  busy?: boolean;
  /** Stands above the search field: a title bar, the switch between lists. */
  top?: ReactNode;
  search?: ReturnType<typeof useSearch> & { placeholder: string; trailing?: ReactNode; autoFocus?: boolean };
  /** Between the search field and the rows: views, filters, totals. */
  head?: ReactNode;
  foot?: ReactNode;
  /** The list's main action, floating over its end; the last row can be scrolled out from under it. */
  fab?: ComponentProps<typeof Fab> | false;
  /** Pinned under the list: a `ChoiceBar`, or a `PinnedBar`. */
  bar?: ReactNode;

  /** Said when a search finds nothing; its text gets the search. */
  noMatch?: (search: string) => State;
  /** Said when the chosen view or filters leave nothing; absent while none is chosen. */
  noneInView?: State | false;
  /** Said when there is nothing at all yet. */
  firstUse: State;
  /** Words a failed read with the server's own sentence. */
  explainFailure?: boolean;
  skeletons?: number;
  /** Reads more again than the list itself. */
  onRefresh?: () => void;
  testID?: string;
};

/** Any list: search, views and filters on top, then the rows, or in their place the one sentence that is true. */
export function ListFrame<Item>(props: Props<Item>) {
  const { list, needs, title, search, top, head, fab, bar } = props;
  const sections = props.sections ?? [{ key: "rows", title: props.rowsTitle, data: props.rows ?? [] }];
  const refresh = props.onRefresh ?? (() => void Promise.all([list.refresh(), needs?.refetch()]));
  const missing = needs && stillThere(needs).data === undefined ? needs : undefined;
  return (
    <View style={{ flex: 1 }}>
      {title !== undefined && <Header title={title} buttons={props.header} busy={props.busy} />}
      <AppList
        sections={missing ? [] : sections}
        keyOf={props.keyOf}
        renderRow={props.renderRow}
        head={
          <>
            {top}
            {search && (
              <SearchBar
                placeholder={search.placeholder}
                value={search.text}
                onChangeText={search.setText}
                trailing={search.trailing}
                autoFocus={search.autoFocus}
                testID="search"
              />
            )}
            {head}
          </>
        }
        foot={
          <>
            {list.moreFailed && <PartlyLoaded error={list.error} onRetry={list.loadMore} />}
            {props.foot}
            {fab && <View style={{ height: metrics.buttonHeight }} />}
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
        refreshing={list.refreshing}
        onRefresh={refresh}
        loadingMore={list.loadingMore}
        onEndReached={list.moreFailed ? undefined : list.loadMore}
        testID={props.testID}
      />
      {fab && <Fab {...fab} />}
      {bar}
    </View>
  );
}

function Nothing<Item>({
  list,
  search,
  noMatch,
  noneInView,
  firstUse,
  explainFailure,
  skeletons = 6,
  onRefresh,
}: Props<Item> & { onRefresh: () => void }) {
  const t = useT("mobile.states");
  const errorText = useErrorText();
  if (list.state === "loading") return <SkeletonRows count={skeletons} />;
  if (list.state === "failed" && explainFailure)
    return (
      <StateView
        icon="error"
        title={errorText(list.error)}
        action={{ label: t("retry"), onPress: onRefresh }}
      />
    );
  if (list.state === "failed") return <ReadFailed error={list.error} onRetry={onRefresh} />;
  if (search?.settled && noMatch) return <StateView icon="search" {...noMatch(search.settled)} />;
  return <StateView {...(noneInView || firstUse)} />;
}
