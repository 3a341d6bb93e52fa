import { useLocalSearchParams } from "expo-router";
import { useState } from "react";
import { useT } from "@/core/messages";
import { SheetPage, useSubmit } from "@/shell/kits/form";
import { FieldGroup, TextField } from "@/ui";
import { isReasonKind, REASON_MAX, REASON_MIN, type ReasonKind, reasonKind } from "../data/reasonKinds";

/** Cancels or reopens a record. Nothing is erased: the reason stays with it. */
export function ReasonSheet() {
  const {
    kind: asked,
    id = "",
    label,
  } = useLocalSearchParams<{ kind?: string; id?: string; label?: string }>();
  const kind = isReasonKind(asked) ? asked : "repair-cancel";
  const t = useT("mobile.reason");
  const words = useKindWords(kind);
  const { send, refresh } = reasonKind(kind);

  const [typed, setTyped] = useState("");
  const reason = typed.trim();
  const isShort = reason.length < REASON_MIN;
  const form = useSubmit({
    issues: [isShort],
    fields: ["reason"],
    body: () => ({ reason }),
    send: (body, idempotencyKey) => send(id, { body, idempotencyKey }),
    refresh,
    notice: () => words("done"),
  });

  return (
    <SheetPage
      title={label ? words("titleOf", { label }) : words("title")}
      body={words("body")}
      form={form}
      submit={words("submit")}
      destructive={kind !== "repair-reopen"}
      testID="reason-sheet"
    >
      <FieldGroup footer={t("help")}>
        <TextField
          label={t("label")}
          value={typed}
          onChangeText={setTyped}
          error={form.at("reason", isShort && t("short", { min: REASON_MIN }))}
          maxLength={REASON_MAX}
          multiline
          autoFocus
          testID="reason"
        />
      </FieldGroup>
    </SheetPage>
  );
}

/** Money that comes back has its words among those of the corrections. */
function useKindWords(kind: ReasonKind) {
  const t = useT("mobile.reason");
  const corrections = useT("mobile.corrections.reason");
  return (word: "title" | "titleOf" | "body" | "submit" | "done", values?: { label: string }) => {
    const key = `${kind}.${word}` as const;
    return t.has(key) ? t(key, values) : corrections.has(key) ? corrections(key, values) : "";
  };
}
