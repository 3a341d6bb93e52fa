import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { View, type ViewStyle } from "react-native";
import { api } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";
import { useOnline } from "@/core/boot";
import { useT } from "@/core/messages";
import { useWrite } from "@/shell/kits/act";
import { type Refresh, refreshAssemblyLines } from "@/shell/refresh";
import { Button, spacing } from "@/ui";
import type { AssemblyLine } from "../data/lines";
import { attendanceBody, showNoted } from "../data/presence";

type Props = {
  assembly: string;
  /** The chosen ones. */
  lines: readonly AssemblyLine[];
  next: () => void;
};

/**
 * Marks many lines at once. After a lost answer the same press goes on with the same marking, as long as something is
 * chosen: these buttons go with the choice, and what is marked later is a marking of its own.
 */
export function MarkButtons({ assembly, lines, next }: Props) {
  const t = useT("mobile.meetings");
  const online = useOnline();
  const { busy, mark } = useMarking(assembly, next);
  const count = lines.length;
  return (
    <View style={BESIDE}>
      <View style={HALF}>
        <Button
          label={t("markPresent", { count })}
          disabled={!online || busy}
          onPress={() => void mark(lines, "PRESENT")}
          testID="mark-present"
        />
      </View>
      <View style={HALF}>
        <Button
          label={t("markAbsent", { count })}
          variant="secondary"
          disabled={!online || busy}
          onPress={() => void mark(lines, "ABSENT")}
          testID="mark-absent"
        />
      </View>
    </View>
  );
}

const BESIDE: ViewStyle = { flexDirection: "row", gap: spacing.sm };
const HALF: ViewStyle = { flex: 1 };

/** At the door the next owners are waiting: nobody waits until the lists are read again. */
const refreshBehind: Refresh = async (client) => {
  void refreshAssemblyLines(client);
};

function useMarking(assembly: string, next: () => void) {
  const t = useT("syndics.assemblies.attendance");
  const unchanged = useT("mobile.upkeep.visitForm")("nothing");
  const client = useQueryClient();
  const write = useWrite(refreshBehind, useT("mobile.meetings"));
  const [once] = useState(() => answeredOnce({ inARow: true }));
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
