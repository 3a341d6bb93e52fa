import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { sheetHref } from "@/shell/addresses";
import { useConfirmedWrite } from "@/shell/kits/act";
import { moves, useMoveMenu } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useMe } from "@/shell/me";
import type { NameKind } from "../data/names";

/** Something that the residence names in both languages, for itself. */
type Named = { id: string; name: string; is_active: boolean };

type Options = {
  kind: NameKind;
  /** What switching off does, and deleting. */
  words: { off: string; deleteTitle: (name: string) => string; deleteBody: string };
  calls: Record<"off" | "on" | "remove", (id: string) => Promise<unknown>>;
};

const TEXTS = { category: "mobile.corrections.categories", job: "mobile.corrections.workers" } as const;

/**
 * Opens the menu of a category or a job: only one that was never used can be deleted, and staff of some buildings can't
 * know what the others use.
 */
export function useNamedMenu({ kind, words, calls }: Options) {
  const t = useT(TEXTS[kind]);
  const router = useRouter();
  const openMenu = useMoveMenu();
  const write = useConfirmedWrite();
  const seesAll = useMe().data?.all_buildings;

  return (row: Named, isUsed: boolean) => {
    const { id, name, is_active } = row;
    const record = recordMoves(write, { of: id, row });
    openMenu(
      name,
      moves(
        record.edit(t("rename"), () => router.push(sheetHref("/corrections-name", { kind, id }))),
        is_active
          ? record.switchOff(t("switchOff"), {
              title: t("offTitle", { name }),
              body: words.off,
              keep: t("keep"),
              call: () => calls.off(id),
              done: t("offDone"),
            })
          : record.switchOn(t("switchOn"), { call: () => calls.on(id), done: t("onDone") }),
        seesAll &&
          !isUsed &&
          record.remove(t("delete"), {
            title: words.deleteTitle(name),
            body: words.deleteBody,
            keep: t("keep"),
            call: () => calls.remove(id),
            done: t("deleteDone"),
          }),
      ),
    );
  };
}
