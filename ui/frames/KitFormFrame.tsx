/*
 * Lays out a form in PinnedFrame, with a warning in its `top` slot while there is no connection.
 * That slot is outside the scrolling body, so the warning stays in sight however far the form is
 * scrolled.
 */
import type { ReactNode } from "react";
import { useOnline } from "@/core/boot";
import { Banner } from "../status/Banner";
import { spacing } from "../theme/scale";
import { PinnedFrame } from "./PinnedFrame";

type Props = {
  children: ReactNode;
  foot?: ReactNode;
  /** The warning shown without a connection. */
  offline: string;
  testID?: string;
};

export function KitFormFrame({ children, foot, offline, testID }: Props) {
  const online = useOnline();
  return (
    <PinnedFrame
      top={!online && <Banner tone="warning" icon="offline" message={offline} />}
      foot={foot}
      bodyEnd={spacing.lg}
      testID={testID}
    >
      {children}
    </PinnedFrame>
  );
}
