import { FlashList, type FlashListRef } from "@shopify/flash-list";
import {
  type ComponentProps,
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
} from "react";
import { ActivityIndicator, type HostInstance, Platform, View } from "react-native";
import { Fab } from "../overlays/Fab";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Cell } from "./Cell";
import { sortRows } from "./order";
import { ReturningTools } from "./ReturningTools";
import { refreshControl } from "./refresh";
import { ScrollEdge } from "./ScrollEdge";
import { SectionHeader } from "./SectionHeader";
import { useFits } from "./useFits";
import { useKeptPlace } from "./useKeptPlace";
import { useTravel } from "./useTravel";

export type ListSection<Item> = { key: string; title?: string; data: readonly Item[] };

/** Two screens of rows: a fling on a slow phone must not outrun the drawing. */
const DRAWN_AHEAD = 1500;

type Entry<Item> = { type: "head"; key: string; title?: string } | { type: "item"; key: string; item: Item };

type Props<Item> = {
  sections: readonly ListSection<Item>[];
  renderRow: (item: Item) => ReactElement;
  keyOf: (item: Item) => string;
  banners?: ReactNode;
  /** After the banners. */
  top?: ReactNode;
  /** Search, views and filters: out of sight, they come back when the list is scrolled up. */
  tools?: ReactNode;
  /** After the tools: totals. */
  head?: ReactNode;
  /** When no section has items. */
  empty?: ReactNode;
  foot?: ReactNode;
  /** The list's main action, floating over its end; the last row can be scrolled out from under it. */
  fab?: ComponentProps<typeof Fab>;
  /** What the rows answer. Rows that answer something else are shown from their start. */
  question?: string;
  /** Tells whoever asks which items are in sight, and which are the same. */
  inSight?: Ref<{ rows(): readonly unknown[]; keyOf(item: Item): string }>;
  loadingMore?: boolean;
  refreshing?: boolean;
  onRefresh?: () => void;
  onEndReached?: () => void;
  testID?: string;
};

export function ListScreen<Item>(props: Props<Item>) {
  const { sections, renderRow, keyOf, tools, fab, onRefresh, onEndReached, testID } = props;
  const { colors } = useTheme();
  const travel = useTravel();
  const { fits, onLayout, onContentSizeChange } = useFits();
  const list = useRef<FlashListRef<Entry<Item>>>(null);
  const frame = useRef<HostInstance>(null);
  const kept = useKeptPlace(list);
  const { question } = props;
  const answered = useRef(question);
  useEffect(() => {
    if (question === answered.current) return;
    answered.current = question;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [question]);
  // The list compares its data by identity: a new array each time would measure every row again.
  const entries = useMemo(() => entriesOf(sections, keyOf), [sections, keyOf]);
  useImperativeHandle(props.inSight, () => ({
    rows: () => {
      const { startIndex, endIndex } = kept.sight();
      return entries
        .slice(startIndex, endIndex + 1)
        .flatMap((entry) => (entry.type === "item" ? entry.item : []));
    },
    keyOf,
  }));
  return (
    <View
      ref={frame}
      style={{ flex: 1, backgroundColor: colors.background }}
      onLayout={(event) => {
        onLayout(event);
        kept.onLayout(event);
      }}
    >
      <FlashList
        ref={list}
        data={entries}
        keyExtractor={(entry) => entry.key}
        getItemType={(entry) => entry.type}
        renderItem={({ item: entry }) =>
          entry.type === "head" ? (
            <SectionStart title={entry.title} />
          ) : (
            // A row of its own for each item: a reused one would keep the other's state, an open swipe for example.
            <ItemView key={entry.key} item={entry.item} renderRow={renderRow} />
          )
        }
        ListHeaderComponent={
          <>
            {props.banners}
            {props.top}
            {tools && (
              <View onLayout={({ nativeEvent }) => travel.setHome(nativeEvent.layout.y)}>{tools}</View>
            )}
            {props.head}
          </>
        }
        ListEmptyComponent={<View>{props.empty}</View>}
        ListFooterComponent={
          <View>
            {props.loadingMore ? (
              <ActivityIndicator color={colors.brand} style={{ margin: spacing.md }} />
            ) : (
              props.foot
            )}
            {fab && <View style={{ height: metrics.buttonHeight }} />}
          </View>
        }
        CellRendererComponent={Cell}
        onCommitLayoutEffect={() => {
          sortRows(frame.current);
          kept.onDrawn();
        }}
        contentContainerStyle={{ paddingBottom: spacing.xxl }}
        maintainVisibleContentPosition={{ disabled: true }}
        refreshControl={refreshControl(colors, props.refreshing ?? false, onRefresh)}
        onContentSizeChange={onContentSizeChange}
        onScroll={(event) => {
          kept.onScroll(event);
          travel.onScroll(event);
        }}
        scrollEventThrottle={16}
        onEndReached={onEndReached}
        onEndReachedThreshold={0.5}
        drawDistance={DRAWN_AHEAD}
        keyboardShouldPersistTaps="handled"
        // A browser takes every move of the list for a drag, also the one that new rows make.
        keyboardDismissMode={Platform.OS === "web" ? "none" : "on-drag"}
        testID={testID}
      />
      <ScrollEdge shown={travel.moved} />
      {tools && <ReturningTools place={travel.tools}>{tools}</ReturningTools>}
      {fab && <Fab {...fab} covers={!fits} />}
    </View>
  );
}

type ItemProps<Item> = { item: Item; renderRow: (item: Item) => ReactElement };

const drawItem = <Item,>({ item, renderRow }: ItemProps<Item>) => <View>{renderRow(item)}</View>;
/** The next page leaves the rows before it alone. (`memo` itself forgets the type of the item.) */
const ItemView = memo(drawItem) as typeof drawItem;

function SectionStart({ title }: { title?: string }) {
  return title ? <SectionHeader title={title} /> : <View style={{ height: 12 }} />;
}

function entriesOf<Item>(
  sections: readonly ListSection<Item>[],
  keyOf: (item: Item) => string,
): Entry<Item>[] {
  // A row that moved while the list was read page by page comes twice, and two of one key break the list.
  const known = new Set<string>();
  return sections
    .filter((section) => section.data.length > 0)
    .flatMap((section): Entry<Item>[] => [
      { type: "head", key: `head ${section.key}`, title: section.title },
      ...section.data.map((item) => ({ type: "item" as const, key: `${section.key} ${keyOf(item)}`, item })),
    ])
    .filter(({ key }) => !known.has(key) && known.add(key));
}
