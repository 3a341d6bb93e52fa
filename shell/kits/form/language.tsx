import type { Language } from "@/core/format";
import { SegmentedControl } from "@/ui";

/** Each language in its own words, whatever the app speaks. */
const LANGUAGES: readonly { key: Language; label: string }[] = [
  { key: "fr", label: "Français" },
  { key: "ar", label: "العربية" },
];

type Props = { value: Language; onChange: (language: Language) => void };

/** The language that a paper is written in. */
export const PaperLanguage = (props: Props) => (
  <SegmentedControl {...props} segments={LANGUAGES} testID="paper-language" />
);
