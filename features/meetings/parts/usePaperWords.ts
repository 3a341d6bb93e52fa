import { useT } from "@/core/messages";

/** The four ways to hand over a paper, for `usePaperMenu`. */
export function usePaperWords() {
  const t = useT("mobile.meetings");
  return (key: "shareFr" | "shareAr" | "printFr" | "printAr") =>
    t(key.startsWith("share") ? "shareIn" : "printIn", {
      language: t(key.endsWith("Ar") ? "arabic" : "french"),
    });
}
