import type { ReactNode } from "react";

export type OnPageProps = {
  /** Empty for a screen that has no name yet; absent for one that only holds others. */
  title: string | undefined;
  children: ReactNode;
};

/** What a screen is to the browser's page. A phone reads the screen's own title, and knows where it was before. */
export const OnPage = ({ children }: OnPageProps) => children;
