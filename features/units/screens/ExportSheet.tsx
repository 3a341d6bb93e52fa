import { useMutation } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";
import { useErrorText } from "@/core/api";
import { useOnline } from "@/core/boot";
import type { Language } from "@/core/format";
import { useLanguage, useT } from "@/core/messages";
import { useGoBack, useParams } from "@/shell/addresses";
import { JobFailed, type ListExportFormat, PaperButtons, useMadeFile } from "@/shell/files";
import { SheetFrame } from "@/shell/frames";
import { FootSummary } from "@/shell/kits/form";
import { PaperLanguage } from "@/shell/kits/form/language";
import { metrics, SegmentedControl, spacing, Text } from "@/ui";
import { filterCount, filterQuery, useUnitFilters } from "../data/filters";
import { makingUnitsExport } from "../data/unitsExport";

type Choice = { format: ListExportFormat; language: Language };

/** Has the list of units made as a file, narrowed by its filters alone, to share or to print. */
export function ExportSheet() {
  const t = useT("mobile.setup.export");
  const errorText = useErrorText();
  const online = useOnline();
  const goBack = useGoBack();
  const filters = useUnitFilters((state) => state.units);
  // The server knows neither the views nor the search: what they hide is in the file, which must not come as a surprise.
  const holds = useParams("shown").shown !== "some" ? "body" : filterCount(filters) ? "allFiltered" : "all";
  const file = useMadeFile();
  const language = useLanguage();
  const [choice, setChoice] = useState<Choice>({ format: "xlsx", language });
  const makerOf = (wanted: Choice) =>
    makingUnitsExport(wanted.format, wanted.language, filterQuery(filters, "units"));
  const [make, setMake] = useState(() => makerOf(choice));

  const making = useRef<AbortController>(undefined);
  useEffect(() => () => making.current?.abort(), []);
  const made = useMutation({ mutationFn: (signal: AbortSignal) => make(signal) });
  const change = (part: Partial<Choice>) => {
    // A file of the former choice is no longer wanted, made or not.
    making.current?.abort();
    made.reset();
    const wanted = { ...choice, ...part };
    setChoice(wanted);
    setMake(() => makerOf(wanted));
  };
  const hand = async (action: "share" | "print") => {
    const wanted = new AbortController();
    making.current = wanted;
    const id = made.data ?? (await made.mutateAsync(wanted.signal).catch(() => undefined));
    if (!id || wanted.signal.aborted) return;
    // Who closed the sheet meanwhile, or wants another file by now, stays where they are.
    if ((await file[action]({ kind: "file", id })) && !wanted.signal.aborted) goBack();
  };

  const { error, isPending } = made;
  return (
    <SheetFrame
      title={t("title")}
      body={t(isPending ? "making" : holds)}
      foot={
        <>
          <FootSummary
            tone="destructive"
            lines={error ? [error instanceof JobFailed ? t("failed") : errorText(error)] : []}
          />
          <PaperButtons
            share={{ label: t("share"), run: () => void hand("share") }}
            print={choice.format === "pdf" && { label: t("print"), run: () => void hand("print") }}
            busy={isPending ? "share" : file.busy}
            disabled={!online}
          />
        </>
      }
    >
      <Text
        variant="footnote"
        tone="secondary"
        style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.md }}
      >
        {t("format")}
      </Text>
      <SegmentedControl
        value={choice.format}
        onChange={(format) => change({ format })}
        segments={[
          { key: "xlsx", label: t("excel") },
          { key: "pdf", label: t("pdf") },
        ]}
        testID="format"
      />
      <PaperLanguage value={choice.language} onChange={(language) => change({ language })} />
    </SheetFrame>
  );
}
