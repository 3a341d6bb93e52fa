import type { ReactNode } from "react";
import { useT } from "@/core/messages";
import { type Segment, SegmentedControl } from "@/ui";

type Props<View extends string> = {
  views: readonly (Segment<View> & { count: number | undefined })[];
  value: View;
  onChange: (view: View) => void;
  /** A filter that follows them. */
  extra?: ReactNode;
};

/** The views of an assembly's lines, each with its number as soon as that is known. */
export function LineViews<View extends string>({ views, ...control }: Props<View>) {
  const t = useT("mobile.meetings");
  const segments = views.map(({ key, label, count }) => ({
    key,
    label: count === undefined ? label : t("viewCount", { view: label, count }),
  }));
  return <SegmentedControl segments={segments} {...control} testID="view" />;
}
