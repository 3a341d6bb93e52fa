/*
 * Connects the moves that `documentMoves` allows to their words, icons and actions. Restoring and
 * changing the visibility write from here, through the `send` and `ask` of `useDocumentWrite`;
 * editing, adding a version and removing only open another route. The caller makes the write first
 * and hands it in, so that it can follow the same `busy` state that these moves cause.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { documentRemoveHref, officeFormHref } from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import { againOf, type Read } from "@/shell/kits/read";
import type { Move } from "@/shell/kits/record/moves";
import { useCan, useMe } from "@/shell/me";
import { refreshDocuments } from "@/shell/refresh";
import { documentMoves } from "../data/documentMoves";
import type { ResidenceDocument } from "../data/documents";

/** Writes of one press on documents. */
export function useDocumentWrite() {
  const t = useT("mobile.office");
  return useWrite(refreshDocuments, t, t("cancel"));
}

export type DocumentWrite = ReturnType<typeof useDocumentWrite>;

/** What can be done with a document: `buttons` under its title, `rows` under its facts. */
export function useDocumentMoves({ send, ask }: DocumentWrite, read: Read<unknown>) {
  const t = useT("syndics.documents.detail");
  const router = useRouter();
  const can = useCan();
  const inSupportSession = useMe().data?.is_support_session ?? false;

  const restore = ({ id }: ResidenceDocument) =>
    void send({ call: () => restoreDocument(id), done: t("removed.restored") });

  // Asks before it changes who sees the document. `reach` names the unit when there is one,
  // otherwise everybody, and is used only in the question for showing; hiding has one fixed text.
  const show = ({ id, unit }: ResidenceDocument, shown: boolean) => {
    const reach = unit ? t("visibility.showUnit", { reference: unit.reference }) : t("visibility.showAll");
    // Showing rests on a fresh read, because the question promises a certain reach that a
    // colleague may have changed by moving the document. Hiding makes no such promise and passes
    // null.
    ask({
      // Who will see it depends on what it belongs to by now.
      restsOn: shown ? againOf(read) : null,
      title: t(shown ? "visibility.showTitle" : "visibility.hideTitle"),
      body: shown ? `${reach} ${t("visibility.nothingSent")}` : t("visibility.hideDescription"),
      keep: t("visibility.cancel"),
      submit: t(shown ? "visibility.show" : "visibility.hide"),
      call: () =>
        api.post("/documents/{document_id}/visibility/", {
          path: { document_id: id },
          body: { visible_to_owners: shown },
          needs: "visible_to_owners",
        }),
      // The message follows the value in the answer, not the one that was asked for.
      done: ({ visible_to_owners: isShown }) => t(isShown ? "visibility.shown" : "visibility.hidden"),
    });
  };

  // The hooks have run by now, so this function calls none and can be used once the document is
  // loaded.
  return (document: ResidenceDocument) => {
    const { id } = document;
    // Holds all moves, allowed or not; nothing runs until pressed. The keys must match those that
    // `documentMoves` returns: `satisfies` checks the entries yet keeps the exact keys, so a move
    // without an entry here fails to compile.
    const all = {
      restore: { icon: "restore", label: t("removed.restore"), run: () => restore(document) },
      edit: {
        icon: "edit",
        label: t("editButton"),
        run: () => router.push(officeFormHref("document-edit", { id })),
      },
      version: {
        icon: "upload",
        label: t("addVersion"),
        run: () => router.push(officeFormHref("document-version", { id })),
      },
      hide: { icon: "hide", label: t("owners.hide"), run: () => show(document, false) },
      show: { icon: "show", label: t("owners.show"), run: () => show(document, true) },
      remove: {
        icon: "trash",
        label: t("removeButton"),
        tone: "destructive",
        run: () => router.push(documentRemoveHref(id)),
      },
    } as const satisfies Record<string, Omit<Move, "key">>;
    // Rights, the trash and the support session are settled here. For a removed document this
    // leaves at most `restore`, and no rows.
    const { buttons, rows } = documentMoves(document, can, inSupportSession);
    const move = (key: keyof typeof all): Move => ({ key, ...all[key] });
    return { buttons: buttons.map(move), rows: rows.map(move) };
  };
}

/** Takes a document out of the trash, back to where it was. */
export const restoreDocument = (id: string) =>
  api.post("/documents/{document_id}/restore/", { path: { document_id: id } });
