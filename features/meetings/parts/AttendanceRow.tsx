/*
 * Shows one unit in the attendance list, with its state, its representative, its proxy scans and,
 * for those who may see it, its debt. The state from attendanceOf drives the icon, the value and
 * its colour together. A press leads to the presence screen of that line, and useTick ties the row
 * to the choice its parent holds.
 */
import { useRouter } from "expo-router";
import { inLine, useMoney, useT } from "@/core/messages";
import { presenceHref } from "@/shell/addresses";
import { type Choice, useTick } from "@/shell/kits/list/choice";
import { Row } from "@/ui";
import { type AssemblyLine, attendanceOf } from "../data/lines";
import { nameOfLine } from "./InvitationRow";

type Props = {
  assembly: string;
  line: AssemblyLine;
  choice: Choice<AssemblyLine>;
  seesDebts: boolean;
};

/** One unit, and who came for it. */
export function AttendanceRow({ assembly, line, choice, seesDebts }: Props) {
  const t = useT("syndics.assemblies.attendance");
  const meetings = useT("mobile.meetings");
  const money = useMoney();
  const router = useRouter();
  const state = attendanceOf(line);
  const { represented_by: name, proxy_scan_count: scans, debt_shown: debt } = line;
  // Any state but ABSENT gets the check mark and the success colour. A part of the subtitle that
  // doesn't apply becomes a falsy value: with 0 scans, no debt and a state of PRESENT no text is
  // built at all. The tick's props are spread last, so they win over props of the same name above.
  return (
    <Row
      icon={state === "ABSENT" ? "person" : "checkCircle"}
      title={nameOfLine(line)}
      subtitle={inLine(
        state === "REPRESENTED" && name && meetings("representedBy", { name }),
        scans > 0 && t("scans", { count: scans, n: scans }),
        seesDebts && debt && meetings("debt", { amount: money.full(debt) }),
      )}
      value={t(`state.${state}`)}
      valueTone={state === "ABSENT" ? "secondary" : "success"}
      ltrValue={false}
      onPress={() => router.push(presenceHref(assembly, line.id))}
      testID={`line-${line.unit.reference}`}
      {...useTick(choice, line)}
    />
  );
}
