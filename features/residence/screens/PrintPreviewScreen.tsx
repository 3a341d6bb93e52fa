/*
 * Offers a trial page of the residence's papers to share or to print, in a language picked on the
 * screen. Both buttons hand over the same description of the file and show the same busy state.
 */
import { useState } from "react";
import { View } from "react-native";
import { api } from "@/core/api";
import { useLanguage, useT } from "@/core/messages";
import { type MadeFile, PaperButtons, useMadeFile } from "@/shell/files";
import { AppScreen } from "@/shell/frames";
import { PaperLanguage } from "@/shell/kits/form/language";
import { Header } from "@/shell/kits/record/header";
import { metrics, Section, spacing, Text } from "@/ui";

/** The head of the residence's papers, on a page to try it. */
export function PrintPreviewScreen() {
  const t = useT("syndics.residenceDetails.preview");
  const office = useT("mobile.office");
  // The app's language is only the starting point; picking another one here changes the paper and
  // not the app.
  const [lang, setLang] = useState(useLanguage());
  const { busy, share, print } = useMadeFile();
  // Built again on each render, so read holds the language picked last: after a change to another
  // language, the next share or print asks for that one.
  const page: MadeFile = {
    kind: "address",
    read: () => api.get("/residence/print-preview/", { query: { lang } }),
  };
  return (
    <AppScreen testID="print-preview">
      <Header title={t("title")} />
      <Text tone="secondary" style={{ padding: metrics.screenMargin, paddingBottom: spacing.xs }}>
        {t("description")}
      </Text>
      <PaperLanguage value={lang} onChange={setLang} />
      <Section title={t("paper")} footer={`${t("saved")} ${t("board")}`}>
        <View style={{ gap: spacing.sm, paddingHorizontal: metrics.screenMargin, paddingBottom: spacing.xs }}>
          <PaperButtons
            share={{ label: office("share"), run: () => void share(page) }}
            print={{ label: office("print"), run: () => void print(page) }}
            busy={busy}
          />
        </View>
      </Section>
    </AppScreen>
  );
}
