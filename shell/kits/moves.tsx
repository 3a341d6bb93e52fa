import type { ComponentProps } from "react";
import { haptic } from "@/core/device/haptics";
import { useT } from "@/core/messages";
import { ActionButton, ChipRow, type IconName, Row, SwipeRow, showMenu } from "@/ui";

/**
 * One thing that can be done with a record. A record's moves are one ordered list, worked out from the record and
 * the rights; menus, buttons, swipes and accessibility actions all read that list, so none offers what another hides.
 */
export type Move = {
  key: string;
  label: string;
  icon: IconName;
  tone?: "brand" | "success" | "destructive";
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

/** The buttons under a record's head; the first is the main one unless told otherwise. */
export function MoveButtons({ list, primary = true }: { list: readonly Move[]; primary?: boolean }) {
  if (!list.length) return null;
  return (
    <ChipRow>
      {list.map(({ key, icon, label, run }, index) => (
        <ActionButton
          key={key}
          look="record"
          icon={icon}
          label={label}
          onPress={run}
          primary={primary && index === 0}
          shared={list.length > 2}
          testID={`move-${key}`}
        />
      ))}
    </ChipRow>
  );
}

type MoveRowProps = ComponentProps<typeof Row> & {
  /** Everything the long press and a screen reader offer, in order. */
  list: readonly Move[];
  /** The move behind the swipe, when the row has one. */
  swipe?: Move | false;
  menuTitle: string;
};

/** A list row with its moves behind a long press, the most frequent one behind a swipe. */
export function MoveRow({ list, swipe, menuTitle, ...row }: MoveRowProps) {
  const openMenu = useMoveMenu();
  const content = (
    <Row
      {...row}
      onLongPress={list.length ? () => openMenu(menuTitle, list) : undefined}
      actions={list.map(({ key, label, run }) => ({ name: key, label, run }))}
    />
  );
  if (!swipe) return content;
  return (
    <SwipeRow actions={[{ ...swipe, tone: swipe.tone ?? "brand" }]} onOpen={haptic.tap}>
      {content}
    </SwipeRow>
  );
}
