import { useLocalSearchParams } from "expo-router";
import { useState } from "react";
import type { IsoDay } from "@/core/format";
import { useLanguage, useT } from "@/core/messages";
import { PaperButtons, usePaper } from "@/shell/files";
import { SheetFrame } from "@/shell/frames";
import { PaperLanguage } from "@/shell/kits/language";
import { useToday } from "@/shell/me";
import { DateField, FieldGroup } from "@/ui";
import { makingStatement } from "../data/statement";

/** Has the account of a unit written out over a period, to share or to print. */
export function StatementSheet() {
  const t = useT("mobile.statement");
  const { unit = "", reference = "" } = useLocalSearchParams<{ unit?: string; reference?: string }>();
  const today = useToday();
  const [from, setFrom] = useState<IsoDay>("");
  const [to, setTo] = useState(today);
  const [language, setLanguage] = useState(useLanguage());
  const { busy, share, print } = usePaper();
  const source = { kind: "file" as const, fileId: makingStatement(unit, language, { from, to }) };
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
          value={from}
          placeholder={t("fromStart")}
          max={to}
          onChange={setFrom}
          onClear={() => setFrom("")}
          clearLabel={t("fromStart")}
          testID="from"
        />
        <DateField
          label={t("to")}
          value={to}
          min={from || undefined}
          max={today}
          onChange={setTo}
          testID="to"
        />
      </FieldGroup>
      <PaperLanguage value={language} onChange={setLanguage} />
    </SheetFrame>
  );
}
