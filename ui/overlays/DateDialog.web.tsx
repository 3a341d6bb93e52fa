import { useState } from "react";
import { View } from "react-native";
import { answerDateDialog, type DateDialog as Question } from "@/core/device/dateDialog";
import { Button } from "../controls/Button";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { DialogCard } from "./DialogCard.web";

/** The words of the phone's own date dialog. */
const WORDS = { fr: { ok: "OK", cancel: "Annuler" }, ar: { ok: "حسنًا", cancel: "إلغاء" } };

export function DateDialog({ dialog }: { dialog: Question }) {
  const { language } = useTheme();
  const [value, setValue] = useState(dialog.value ?? "");
  const words = WORDS[language];
  const bounds = dialog.mode === "date" ? { min: dialog.min, max: dialog.max } : {};
  return (
    <DialogCard onClose={() => answerDateDialog(null)}>
      <input
        type={dialog.mode}
        value={value}
        onChange={(event) => setValue(event.target.value)}
        data-testid="date-input"
        {...bounds}
      />
      <View style={{ flexDirection: "row", justifyContent: "flex-end", gap: spacing.xs }}>
        <Button variant="plain" label={words.cancel} onPress={() => answerDateDialog(null)} />
        <Button
          variant="plain"
          label={words.ok}
          onPress={() => answerDateDialog(value || null)}
          testID="date-ok"
        />
      </View>
    </DialogCard>
  );
}
