import { useRouter } from "expo-router";
import { type ComponentProps, useEffect, useState } from "react";
import { type Segment, SegmentedControl } from "@/ui";
import { useParams } from "../../addresses";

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

/**
 * The view chosen last, on the screen itself or by a link that opens it on one of them; the first one until then.
 * `onAsked` runs when a link chooses: what was searched before would hide a part of what it promised.
 */
export function useAskedView<View extends string>(views: readonly [View, ...View[]], onAsked: () => void) {
  const router = useRouter();
  const { view: param } = useParams("view");
  const asked = views.find((one) => one === param);
  const [seen, setSeen] = useState(asked);
  const [view, setView] = useState<View>(asked ?? views[0]);
  if (asked !== seen) {
    setSeen(asked);
    if (asked) {
      setView(asked);
      onAsked();
    }
  }
  // Once followed, the wish leaves the address: the next press on the same row is a new one.
  useEffect(() => {
    if (param) router.setParams({ view: undefined });
  }, [param, router]);
  return [view, setView] as const;
}
