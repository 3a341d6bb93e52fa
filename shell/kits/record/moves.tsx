import type { ComponentProps } from "react";
import { View } from "react-native";
import { haptic } from "@/core/device/haptics";
import { useT } from "@/core/messages";
import {
  ActionButton,
  ChipRow,
  IconButton,
  type IconName,
  Row,
  Section,
  SwipeRow,
  showMenu,
  useTheme,
} from "@/ui";

/**
 * One thing that can be done with a record. A record's moves are one ordered list, worked out from the record and
 * the rights; menus, buttons, swipes and accessibility actions all read that list, so none offers what another hides.
 */
export type Move = {
  key: string;
  label: string;
  icon: IconName;
  tone?: "brand" | "success" | "destructive";
  /** A number over the icon of a header button, such as how many filters are set. */
  badge?: number;
  run: () => void;
};

/** Keeps the moves that apply: `moves(paid && open, canCancel && cancel)`. */
export const moves = (...list: (Move | false | null | undefined)[]): Move[] => list.filter((move) => !!move);

/** Opens the moves as a menu; nothing to do, no menu. */
export function useMoveMenu() {
  const t = useT("mobile.actions");
  return (title: string, list: readonly Move[]) => {
    if (!list.length) return;
    const options = list.map(({ label, run, tone }) => ({ label, run, destructive: tone === "destructive" }));
    showMenu(title, options, t("cancel"));
  };
}

/** The header button that opens the moves; none when there is nothing to do. */
export function useMenuButton() {
  const openMenu = useMoveMenu();
  return (label: string, title: string, list: readonly Move[]): Move | false =>
    list.length > 0 && { key: "more", icon: "moreVert", label, run: () => openMenu(title, list) };
}

type ButtonsProps = {
  list: readonly Move[];
  /** Whether the first is the main one. */
  primary?: boolean;
  /** What one of them started is still under way: until then presses do nothing. */
  busy?: boolean;
};

/** The buttons under a record's head. */
export function MoveButtons({ list, primary = true, busy = false }: ButtonsProps) {
  if (!list.length) return null;
  return (
    <ChipRow>
      {list.map(({ key, icon, label, run }, index) => (
        <ActionButton
          key={key}
          look="record"
          icon={icon}
          label={label}
          onPress={() => busy || run()}
          primary={primary && index === 0}
          shared={list.length > 2}
          testID={`move-${key}`}
        />
      ))}
    </ChipRow>
  );
}

/** The moves as rows of a section. */
export function MoveRows({ list, busy = false }: Omit<ButtonsProps, "primary">) {
  const { colors } = useTheme();
  return list.map(({ key, icon, label, tone, run }) => (
    <Row
      key={key}
      icon={icon}
      iconColor={tone && colors[tone]}
      title={label}
      destructive={tone === "destructive"}
      onPress={() => busy || run()}
      testID={`move-${key}`}
    />
  ));
}

type CancelProps = { label: string; footer: string; run: () => void };

/** Cancels a record of money, at the end of its screen; `footer` says what that does. */
export const CancelSection = ({ label, footer, run }: CancelProps) => (
  <Section footer={footer}>
    <MoveRows list={[{ key: "cancel", icon: "cancel", tone: "destructive", label, run }]} />
  </Section>
);

type MoveRowProps = ComponentProps<typeof Row> & {
  /** Everything the long press and a screen reader offer, in order. */
  list: readonly Move[];
  /** The move behind the swipe, when the row has one. */
  swipe?: Move | false;
  menuTitle: string;
  /** The moves stand nowhere else, not behind the press either: a button on the row shows them, too. */
  button?: boolean;
};

/**
 * A list row with its moves behind a long press, the most frequent one behind a swipe. A row that opens nothing of
 * its own shows them at a press too.
 */
export function MoveRow({ list, swipe, menuTitle, button = false, ...row }: MoveRowProps) {
  const t = useT("mobile.actions");
  const openMenu = useMoveMenu();
  const open = list.length ? () => openMenu(menuTitle, list) : undefined;
  const content = (
    <Row
      {...row}
      onPress={row.onPress ?? open}
      onLongPress={open}
      actions={list.map(({ key, label, run }) => ({ name: key, label, run }))}
      trailing={
        button && open ? (
          <View style={{ flexDirection: "row" }}>
            {row.trailing}
            <IconButton
              icon="moreVert"
              label={t("moreOf", { name: menuTitle })}
              onPress={open}
              testID="row-more"
            />
          </View>
        ) : (
          row.trailing
        )
      }
    />
  );
  if (!swipe) return content;
  return (
    <SwipeRow actions={[{ ...swipe, tone: swipe.tone ?? "brand" }]} onOpen={haptic.tap}>
      {content}
    </SwipeRow>
  );
}
