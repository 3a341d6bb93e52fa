import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { api } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";
import { useT } from "@/core/messages";
import { useWrite } from "@/shell/kits/act";
import { type Refresh, refreshAssemblyLines } from "@/shell/refresh";
import type { AssemblyLine } from "../data/lines";
import { attendanceBody, showNoted } from "../data/presence";

/** At the door the next owners are waiting: nobody waits until the lists are read again. */
const refreshBehind: Refresh = async (client) => {
  void refreshAssemblyLines(client);
};

/** Marks many lines at once. After a lost answer the same press goes on with the same marking. */
export function useMarking(assembly: string, next: () => void) {
  const t = useT("syndics.assemblies.attendance");
  const unchanged = useT("mobile.upkeep.visitForm")("nothing");
  const client = useQueryClient();
  const write = useWrite(refreshBehind, useT("mobile.meetings"));
  const [once] = useState(answeredOnce);
  const mark = (lines: readonly AssemblyLine[], attendance: "PRESENT" | "ABSENT") =>
    write.send({
      call: async () => {
        const sent = { line_ids: lines.map(({ id }) => id), attendance };
        const path = { assembly_id: assembly };
        const { updated } = await once(sent, (request) =>
          api.post("/assemblies/{assembly_id}/units/attendance/", { path, ...request, needs: "updated" }),
        );
        showNoted(client, assembly, lines, attendanceBody(attendance, ""));
        return updated;
      },
      done: (count) => (count ? t("savedMany", { count, n: count }) : unchanged),
      next,
    });
  return { busy: write.busy, mark };
}
