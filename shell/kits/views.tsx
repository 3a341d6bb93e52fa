import type { ComponentProps } from "react";
import { type Segment, SegmentedControl } from "@/ui";

type Props<View extends string> = Omit<ComponentProps<typeof SegmentedControl<View>>, "segments" | "look"> & {
  views: readonly (Segment<View> & { count: number | null | undefined })[];
  /** How the feature puts a view and its number together: `useT("mobile.repairs")`. */
  words: (key: "viewCount", values: { view: string; count: number }) => string;
};

/** The views of a list, each with its number as soon as that is known. */
export function CountedViews<View extends string>({ views, words, ...control }: Props<View>) {
  const segments = views.map(({ key, label, count }) => ({
    key,
    label: typeof count === "number" ? words("viewCount", { view: label, count }) : label,
  }));
  return <SegmentedControl testID="view" {...control} segments={segments} />;
}
