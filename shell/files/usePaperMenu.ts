import type { Language } from "@/core/format";
import { useT } from "@/core/messages";
import { showMenu } from "@/ui";
import { type PaperSource, usePaper } from "./usePaper";

/** A part of the catalog that words the four ways: `useT("mobile.notice")`, for one. */
type Words = (key: "shareFr" | "shareAr" | "printFr" | "printAr") => string;

type Paper = {
  title: string;
  /** The menu's title, where the paper has another. */
  menu?: string;
  source: (language: Language) => PaperSource;
  /** Runs once the paper was handed over. */
  next?: () => void;
};

/** The menu of a paper that the server makes in either language. */
export function usePaperMenu(words: Words) {
  const actions = useT("mobile.actions");
  const { busy, share, print } = usePaper();
  const open = ({ title, menu = title, source, next }: Paper) => {
    const hand = (act: typeof share, language: Language) => () => void act(source(language), title, next);
    showMenu(
      menu,
      [
        { label: words("shareFr"), run: hand(share, "fr") },
        { label: words("shareAr"), run: hand(share, "ar") },
        { label: words("printFr"), run: hand(print, "fr") },
        { label: words("printAr"), run: hand(print, "ar") },
      ],
      actions("cancel"),
    );
  };
  return { busy, open };
}
