/*
 * Gives a function that has the server copy an announcement, then opens the copy under the given
 * tab. The id of the copy travels from the answer to the navigation through a variable that
 * belongs to that one press.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { api } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";
import { useT } from "@/core/messages";
import { announcementHref, type RecordTab } from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import { refreshAnnouncements } from "@/shell/refresh";

/** Copies an announcement into a new draft, and opens that. */
export function useDuplicate(tab: RecordTab) {
  const t = useT("syndics.announcements");
  const router = useRouter();
  // `answeredOnce` is passed as the initialiser, so it runs on the first render and the same
  // `once` serves later presses.
  const [once] = useState(answeredOnce);
  const { send } = useWrite(refreshAnnouncements, useT("mobile.meetings"));
  return (id: string) => {
    // Filled by `call` and read by `next`, which must therefore run after it. Declared outside
    // this function, it would be shared between presses.
    let copy = "";
    void send({
      call: async () => {
        const path = { announcement_id: id };
        const made = await once(path, ({ idempotencyKey }) =>
          api.post("/announcements/{announcement_id}/duplicate/", { path, idempotencyKey, needs: "id" }),
        );
        copy = made.id;
      },
      done: t("duplicated"),
      next: () => router.push(announcementHref(tab, copy)),
    });
  };
}
