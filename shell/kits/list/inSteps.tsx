import { type ReactNode, useState } from "react";
import { formatNumber } from "@/core/format";
import { useLanguage, useT } from "@/core/messages";
import { Row } from "@/ui";

/** As many rows as a slow phone draws without a halt that anybody notices. */
const STEP = 50;

type Props<Item> = {
  items: readonly Item[];
  /** Draws one of them, with a key of its own. */
  children: (item: Item, index: number) => ReactNode;
};

/**
 * The rows of a section that may have a thousand, such as the cash of one deposit: a record and a form draw all that
 * they hold at once, so the rest comes when it is asked for.
 */
export function InSteps<Item>({ items, children }: Props<Item>) {
  const t = useT("mobile.states");
  const language = useLanguage();
  const [steps, setSteps] = useState(1);
  const drawn = steps * STEP;
  return (
    <>
      {Array.from({ length: Math.min(steps, Math.ceil(items.length / STEP)) }, (_, step) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a step is nothing but its place
        <Step key={step} items={items} from={step * STEP}>
          {children}
        </Step>
      ))}
      {items.length > drawn && (
        <Row
          icon="dropdown"
          title={t("showMore")}
          value={t("moreLeft", { n: formatNumber(items.length - drawn, language) })}
          ltrValue={false}
          onPress={() => setSteps(steps + 1)}
          testID="show-more"
        />
      )}
    </>
  );
}

/** Drawn apart, so that the next step leaves those before it alone. */
const Step = <Item,>({ items, from, children }: Props<Item> & { from: number }) =>
  items.slice(from, from + STEP).map((item, index) => children(item, from + index));
