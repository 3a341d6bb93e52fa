/*
 * Builds the menu of one announcement from two things: the state it is in and what the user may
 * write. Drafts and published announcements count as open, and editing, the paper and withdrawal
 * hang on that. Copying asks for nothing but the right to create.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { announcementFormHref, boardPaperHref, useRecordTab, withdrawHref } from "@/shell/addresses";
import { type Move, moves } from "@/shell/kits/record/moves";
import { type Announcement, isPublished, stateOf } from "../data/announcements";
import { useWrites } from "../data/useWrites";
import { useDuplicate } from "./useDuplicate";

/** What can be done with an announcement. Once withdrawn it can only be copied. */
export function useAnnouncementMoves(announcement: Announcement): Move[] {
  const t = useT("syndics.announcements.detail");
  const router = useRouter();
  const tab = useRecordTab();
  const writes = useWrites();
  const duplicate = useDuplicate(tab);
  const { id } = announcement;
  const isDraft = stateOf(announcement) === "DRAFT";
  // In a state that is neither draft nor published this is false, which leaves "duplicate" as the
  // one entry that can still appear.
  const isOpen = isDraft || isPublished(announcement);
  return moves(
    isOpen &&
      writes.change && {
        key: "edit",
        label: t(isDraft ? "edit" : "correct"),
        icon: "edit",
        run: () => router.push(announcementFormHref(tab, id)),
      },
    isOpen && {
      key: "paper",
      label: t(isDraft ? "preview" : "print"),
      icon: "print",
      // The paper asks for no write right, so someone who may not change the announcement can
      // still open it.
      run: () => router.push(boardPaperHref(tab, id)),
    },
    writes.create && {
      key: "duplicate",
      label: t("duplicate"),
      icon: "copy",
      run: () => duplicate(id),
    },
    isOpen &&
      !isDraft &&
      writes.change && {
        key: "withdraw",
        label: t("withdraw"),
        icon: "cancel",
        tone: "destructive",
        // This opens a route and sends nothing itself, unlike "duplicate", which writes straight
        // from the menu.
        run: () => router.push(withdrawHref(id)),
      },
  );
}
