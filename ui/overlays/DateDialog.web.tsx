/*
 * Draws a waiting date or time question as a card and answers it with a string, or with null when
 * it is left. The draft lives in the component's own state, which the calendar or the typed field
 * changes. Nothing reaches the store until OK, Cancel or the card's close calls answerDateDialog.
 */
import { useState } from "react";
import { View } from "react-native";
import { answerDateDialog, type DateDialog as Question } from "@/core/device/dateDialog";
import { formatDate } from "@/core/format";
import { Button } from "../controls/Button";
import { Text } from "../text/Text";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { CalendarMonth } from "./CalendarMonth.web";
import { DialogCard } from "./DialogCard.web";

/** The words of the phone's own dialog. */
const WORDS = { fr: { ok: "OK", cancel: "Annuler" }, ar: { ok: "حسنًا", cancel: "إلغاء" } };

export function DateDialog({ dialog }: { dialog: Question }) {
  const { language } = useTheme();
  // A time question that brings no value starts at 12:00, which CLOCK accepts, so OK can be
  // pressed at once.
  const [value, setValue] = useState(dialog.value ?? "12:00");
  const words = WORDS[language];
  return (
    <DialogCard onClose={() => answerDateDialog(null)}>
      {dialog.mode === "date" ? (
        <>
          <Text variant="title" accessibilityRole="header" accessibilityLiveRegion="polite">
            {formatDate(value, language, "weekday")}
          </Text>
          <CalendarMonth day={value} min={dialog.min} max={dialog.max} onChange={setValue} />
        </>
      ) : (
        <TimeInput value={value} onChange={setValue} />
      )}
      <View style={{ flexDirection: "row", justifyContent: "flex-end", gap: spacing.xs }}>
        <Button variant="plain" label={words.cancel} onPress={() => answerDateDialog(null)} />
        <Button
          variant="plain"
          label={words.ok}
          disabled={dialog.mode === "time" && !CLOCK.test(value)}
          onPress={() => answerDateDialog(value)}
          testID="date-ok"
        />
      </View>
    </DialogCard>
  );
}

/**
 * Takes 00:00 to 23:59 with both hour digits: 09:30 passes, 9:30 and 24:00 don't. TimeInput lets
 * half-typed text such as 1 or 12: into the state, since refusing it there would make typing
 * impossible. The test therefore sits on the OK button, and the anchors keep a partial match from
 * enabling it.
 */
const CLOCK = /^([01]\d|2[0-3]):[0-5]\d$/;

/** Typed, since a browser's own time input follows the browser's language to AM and PM. */
function TimeInput({ value, onChange }: { value: string; onChange: (time: string) => void }) {
  const { colors } = useTheme();
  return (
    <input
      value={value}
      inputMode="numeric"
      maxLength={5}
      onChange={(event) => onChange(event.target.value)}
      data-testid="time-input"
      style={{
        font: "48px MonaSans-Regular, sans-serif",
        color: colors.text,
        background: "transparent",
        border: "none",
        textAlign: "center",
        minWidth: 0,
      }}
    />
  );
}
