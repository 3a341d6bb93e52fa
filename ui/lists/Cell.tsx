import { useFlashListContext } from "@shopify/flash-list";
import type { ComponentProps } from "react";
import { type LayoutChangeEvent, View } from "react-native";
import { placed } from "./order";

type Props = ComponentProps<typeof View> & { index: number; onLayout: (event: LayoutChangeEvent) => void };

/** A row that has left the list may still tell its height, and the list throws at a row that it no longer knows. */
export function Cell({ index, onLayout, ...rest }: Props) {
  const list = useFlashListContext();
  const isKnown = () => list?.getRef()?.getLayout(index) !== undefined;
  return <View {...rest} {...placed(index)} onLayout={(event) => isKnown() && onLayout(event)} />;
}
