/*
 * Lays a dialog over the page and, while it is mounted, lets coverBeneath put everything drawn
 * before it out of reach.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { type HostInstance, View, type ViewStyle } from "react-native";
import { coverBeneath } from "./coverBeneath.web";
import type { LayerProps } from "./Layer";

export function Layer({ onClose, children }: LayerProps) {
  const layer = useRef<HostInstance>(null);
  // Reads the newest onClose, so the effect needs to run only once; running it again would uncover
  // the page and move the focus.
  const close = useEffectEvent(onClose);
  useEffect(() => {
    const element = layer.current;
    if (!(element instanceof HTMLElement)) return;
    // A dialog without a name is read out whole.
    element.ariaLabel = element.querySelector("h1, h2")?.textContent ?? null;
    return coverBeneath(element, () => close());
  }, []);
  return (
    <View ref={layer} role="dialog" aria-modal tabIndex={-1} style={FILL}>
      {children}
    </View>
  );
}

const FILL: ViewStyle = { position: "absolute", top: 0, bottom: 0, start: 0, end: 0 };
