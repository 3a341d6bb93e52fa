/*
 * Turns a paper into one line of text with its day, language and maker. A paper without a
 * `produced_by` name is credited with the support wording, and a language other than "ar" is named
 * as French.
 */
import { inLine, useDate, useMoment, useT } from "@/core/messages";
import type { AssemblyPaper } from "../data/papers";

/** When a paper was made, in which language and by whom. */
export function usePaperLine() {
  const t = useT("mobile.assemblies");
  const support = useT("syndics.assemblies.papers")("support");
  const date = useDate();
  const moment = useMoment();
  return ({ produced_at, produced_by, language }: AssemblyPaper): string =>
    inLine(
      t("producedOn", { date: date(moment.day(produced_at), "long") }),
      t(language === "ar" ? "arabic" : "french"),
      produced_by?.name ?? support,
    );
}
