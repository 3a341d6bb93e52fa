/*
 * Draws one announcement in a list, with its state, how long it shows, its languages and how many
 * accounts opened it. State and showing are worked out once and used both for the visible subtitle
 * and for the spoken label, so the two agree.
 */
import { inLine, useLanguage, useT } from "@/core/messages";
import type { Move } from "@/shell/kits/record/moves";
import { MoveRow } from "@/shell/kits/record/moves";
import { toneTint, useTheme } from "@/ui";
import { type Announcement, stateOf, titleOf } from "../data/announcements";
import { useShowing } from "../data/useShowing";

type Props = {
  announcement: Announcement;
  /** How many accounts the owners have; nothing while that is unknown. */
  accounts: number | undefined;
  /**
   * The menu's entries are decided by the parent; the row passes them on unchanged.
   */
  list: readonly Move[];
  onPress: () => void;
};

export function AnnouncementListRow({ announcement, accounts, list, onPress }: Props) {
  const t = useT("syndics.announcements");
  const words = useT("mobile.announcements");
  const { colors } = useTheme();
  const showing = useShowing()(announcement);
  const state = stateOf(announcement);
  const { id, is_important: isImportant, languages, seen_count: seen } = announcement;
  // The title in the user's language comes first; an empty result falls back to the word for
  // untitled. The menu uses this form, without the mark for important.
  const title = titleOf(announcement, useLanguage()) || t("untitled");
  const marked = isImportant ? words("important", { title }) : title;
  // The others leave as much room, so that all titles begin at one line.
  const plain = { iconGround: colors.background, iconColor: colors.textSecondary };
  // A draft has no readers to count, so it shows no figure even when the number of accounts is
  // known. Zero accounts is a known number and still gives one.
  const total = state === "DRAFT" ? undefined : accounts;
  return (
    <MoveRow
      icon="megaphone"
      {...(isImportant && state === "CURRENT" ? toneTint(colors, "destructive") : plain)}
      title={marked}
      subtitle={inLine(t(`state.${state}`), showing, ...languages.map((language) => language.toUpperCase()))}
      value={total === undefined ? undefined : t("seenOf", { seen, total })}
      accessibilityLabel={[
        marked,
        t(`state.${state}`),
        showing,
        total !== undefined && words("openedBy", { seen, total }),
      ]
        .filter(Boolean)
        .join(", ")}
      list={list}
      menuTitle={title}
      onPress={onPress}
      testID={`announcement-${id}`}
    />
  );
}
