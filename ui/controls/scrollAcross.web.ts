import { isRtl } from "@/core/device/direction";
import type * as phone from "./scrollAcross";

/** A browser counts from the start: in Arabic it goes below zero. */
export const scrollAcross: typeof phone.scrollAcross = (line, x) => {
  const node: unknown = line?.getScrollableNode();
  if (!(node instanceof HTMLElement)) return;
  node.scrollLeft = isRtl() ? x - (node.scrollWidth - node.clientWidth) : x;
};
