import { FlashList } from "@shopify/flash-list";
import { memo, type ReactElement, type ReactNode, useMemo } from "react";
import { ActivityIndicator, View } from "react-native";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { refreshControl } from "./refresh";
import { SectionHeader } from "./SectionHeader";

export type ListSection<Item> = { key: string; title?: string; data: readonly Item[] };

/** Two screens of rows: a fling on a slow phone must not outrun the drawing. */
const DRAWN_AHEAD = 1500;

type Entry<Item> = { type: "head"; key: string; title?: string } | { type: "item"; key: string; item: Item };

type Props<Item> = {
  sections: readonly ListSection<Item>[];
  renderRow: (item: Item) => ReactElement;
  keyOf: (item: Item) => string;
  banners?: ReactNode;
  /** After the banners: filters, totals. */
  head?: ReactNode;
  /** When no section has items. */
  empty?: ReactNode;
  foot?: ReactNode;
  loadingMore?: boolean;
  refreshing?: boolean;
  onRefresh?: () => void;
  onEndReached?: () => void;
  testID?: string;
};

export function ListScreen<Item>(props: Props<Item>) {
  const { sections, renderRow, keyOf, banners, head, empty, foot, onRefresh, onEndReached, testID } = props;
  const { colors } = useTheme();
  // The list compares its data by identity: a new array each time would measure every row again.
  const entries = useMemo(() => entriesOf(sections, keyOf), [sections, keyOf]);
  return (
    <View style={{ flex: 1, backgroundColor: colors.background }}>
      <FlashList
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
            {banners}
            {head}
          </>
        }
        ListEmptyComponent={<View>{empty}</View>}
        ListFooterComponent={
          props.loadingMore ? (
            <ActivityIndicator color={colors.brand} style={{ margin: spacing.md }} />
          ) : (
            <View>{foot}</View>
          )
        }
        contentContainerStyle={{ paddingBottom: spacing.xxl }}
        maintainVisibleContentPosition={{ disabled: true }}
        refreshControl={refreshControl(colors, props.refreshing ?? false, onRefresh)}
        onEndReached={onEndReached}
        onEndReachedThreshold={0.5}
        drawDistance={DRAWN_AHEAD}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        testID={testID}
      />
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
  return sections
    .filter((section) => section.data.length > 0)
    .flatMap((section) => [
      { type: "head" as const, key: `head ${section.key}`, title: section.title },
      ...section.data.map((item) => ({ type: "item" as const, key: `${section.key} ${keyOf(item)}`, item })),
    ]);
}
