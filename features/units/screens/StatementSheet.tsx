/*
 * Has a statement of a unit's account made for a chosen period and language, and passes it to be
 * shared or printed. The unit is read first, and the sheet is keyed by its id, so the period
 * starts afresh for another unit. The draft feeds the maker on every render, and both buttons use
 * the same source, so either acts on the choices now shown.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useLanguage, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { PaperButtons, usePaper } from "@/shell/files";
import { SheetFrame } from "@/shell/frames";
import { SheetGate, useDraft } from "@/shell/kits/form";
import { PaperLanguage } from "@/shell/kits/form/language";
import { useNamedUnit } from "@/shell/kits/record/unitReads";
import { useToday } from "@/shell/me";
import { refreshReports } from "@/shell/refresh";
import { DateField, FieldGroup } from "@/ui";
import { makingStatement } from "../data/statement";

/** Has the account of a unit written out over a period, to share or to print. */
export function StatementSheet() {
  const { unit } = useParams("unit");
  const t = useT("mobile.statement");
  return (
    <SheetGate title={t("title", { reference: "…" })} read={useNamedUnit(unit)}>
      {({ id, reference }) => <Statement key={id} unit={id} reference={reference} />}
    </SheetGate>
  );
}

function Statement({ unit, reference }: { unit: string; reference: string }) {
  const t = useT("mobile.statement");
  const today = useToday();
  // An empty start is a valid choice and stands for the beginning of the account; the end is today
  // unless changed. The two date fields limit each other, so that from is at most to, and to at
  // most today.
  const { draft, field } = useDraft({ from: "", to: today, language: useLanguage() });
  const { from, to, language } = draft;
  const { busy, share, print } = usePaper({ comesLater: true });
  const cache = useQueryClient();
  const make = makingStatement(unit, language, { from, to });
  // The reports that were made last hold it, too.
  const fileId = () => make().finally(() => void refreshReports(cache));
  // The function itself is handed over, not its result, so drawing the sheet makes no file. Its
  // finally refreshes the reports after success and failure alike, without being waited for, and
  // passes the file's id or the error on unchanged.
  const source = { kind: "file" as const, fileId };
  const title = t("file", { reference });
  return (
    <SheetFrame
      title={t("title", { reference })}
      body={t(busy ? "making" : "body")}
      foot={
        <PaperButtons
          share={{ label: t("share"), run: () => void share(source, title) }}
          print={{ label: t("print"), run: () => void print(source, title) }}
          busy={busy}
        />
      }
    >
      <FieldGroup>
        <DateField
          label={t("from")}
          {...field("from")}
          placeholder={t("fromStart")}
          clearLabel={t("fromStart")}
          max={to}
        />
        <DateField label={t("to")} {...field("to")} min={from || undefined} max={today} />
      </FieldGroup>
      <PaperLanguage {...field("language")} />
    </SheetFrame>
  );
}
