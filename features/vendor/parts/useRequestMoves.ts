/*
 * Builds the list of moves open to a request. ticketMoves decides from the status which are
 * allowed; resolving and reopening post to the server through useWrite, while a follow-up only
 * opens another screen.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { newRequestHref, useRecordTab } from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import { type Move, moves } from "@/shell/kits/record/moves";
import { refreshTickets } from "@/shell/refresh";
import { ticketMoves } from "../data/conversation";
import type { Ticket } from "../data/tickets";

const PATHS = {
  resolve: "/tickets/{ticket_id}/resolve/",
  reopen: "/tickets/{ticket_id}/reopen/",
} as const;

/** What can be done with a request besides replying to it. */
export function useRequestMoves({ id, status }: Ticket): { list: Move[]; busy: boolean } {
  const t = useT("syndics.support.detail");
  const router = useRouter();
  const tab = useRecordTab();
  const { busy, send } = useWrite(refreshTickets, useT("mobile.requests"));
  const may = ticketMoves(status);
  // Takes the act and returns the handler, so building the list sends nothing; the post goes out
  // when the move is run. Both acts go through the same send and so share one busy flag.
  const write = (act: keyof typeof PATHS) => () =>
    void send({
      call: () => api.post(PATHS[act], { path: { ticket_id: id } }),
      done: t(act === "resolve" ? "resolvedDone" : "reopenedDone"),
    });
  const list = moves(
    may.resolve && { key: "resolve", icon: "check", label: t("resolve"), run: write("resolve") },
    may.reopen && { key: "reopen", icon: "reopen", label: t("reopen"), run: write("reopen") },
    may.followUp && {
      key: "follow-up",
      icon: "edit",
      label: t("followUp"),
      // Nothing is written here: the id goes into the address of the new request, and busy is not
      // touched.
      run: () => router.push(newRequestHref(tab, id)),
    },
  );
  return { list, busy };
}
