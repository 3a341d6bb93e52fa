import type { ReactNode } from "react";
import type { Theme } from "./theme";

/** The phone sets direction, ground and focus by itself; the browser's twin does it for the page. */
export function PageRoot({ children }: { theme: Theme; children: ReactNode }) {
  return children;
}
