/*
 * Shows one money paper of an assembly and offers what can be done with it now. The parent passes
 * in the current paper, if there is one, and the state of the making, so this row reads no papers
 * itself. Rights, connection and that state together decide which moves are in the menu.
 */
import { useRouter } from "expo-router";
import { ActivityIndicator } from "react-native";
import { useOnline } from "@/core/boot";
import type { Language } from "@/core/format";
import { useT } from "@/core/messages";
import { assemblyPaperHref, useRecordTab, yearPlanHref } from "@/shell/addresses";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { useTheme } from "@/ui";
import type { AssemblyPaper, MoneyPaper } from "../data/papers";
import { usePaperLine } from "./usePaperLine";
import type { useProducing } from "./useProducing";

type Props = {
  assembly: string;
  paper: MoneyPaper;
  current: AssemblyPaper | undefined;
  /** Nobody can say yet that there is none. */
  isPartial: boolean;
  /**
   * Its running value is the path of the paper being made, which is how a row tells its own making
   * from another's.
   */
  producing: ReturnType<typeof useProducing>;
  /** In which it is made next. */
  language: Language;
};

/** A money paper as it stands now; a press opens it or has it made. */
export function MoneyPaperRow({ assembly, paper, current, isPartial, producing, language }: Props) {
  const t = useT("syndics.assemblies.papers");
  const { colors } = useTheme();
  const line = usePaperLine();
  const router = useRouter();
  const tab = useRecordTab();
  const online = useOnline();
  const can = useCan();
  const { kind, path, needs } = paper;
  const mayOpen = can({ code: needs, allBuildings: true });
  // The paper's own right is asked for all buildings to open it, but not to make it. Somebody may
  // therefore be able to make a paper and not open it.
  const mayProduce = can({ code: "assemblies.create", allBuildings: true }) && can(needs);
  const isRunning = producing.running === path;
  const reserved = t(needs === "charges.see" ? "reservedCharges" : "reservedExpenses");
  // A paper that exists is described to everyone who sees the row, even if they can't open it. The
  // reserved text appears only when there is none and the right is lacking.
  const known = current ? line(current) : mayOpen ? t(`what.${kind}`) : reserved;
  // "Not yet" is claimed only when there is no paper, none is being made and the read was
  // complete. While any paper is being made, this row offers no making, even if its own isn't
  // running.
  return (
    <MoveRow
      icon="pdf"
      title={t(`kind.${kind}`)}
      subtitle={isRunning ? t("running") : known}
      wholeSubtitle
      value={current || isRunning || isPartial ? undefined : t("notYet")}
      valueTone="secondary"
      ltrValue={false}
      trailing={isRunning && <ActivityIndicator color={colors.brand} />}
      menuTitle={t(`kind.${kind}`)}
      list={moves(
        current &&
          mayOpen && {
            key: "open",
            icon: "pdf",
            label: t("open"),
            run: () => router.push(assemblyPaperHref(tab, assembly, current.id)),
          },
        mayProduce &&
          online &&
          !producing.running && {
            key: "produce",
            icon: "send",
            label: t(current ? "again" : "produce"),
            run: () => producing.start(path, language, t("done")),
          },
        kind === "YEAR_PLAN" && {
          key: "plan",
          icon: "chart",
          label: t("toPlan"),
          run: () => router.push(yearPlanHref(assembly)),
        },
      )}
      testID={`paper-${kind}`}
    />
  );
}
