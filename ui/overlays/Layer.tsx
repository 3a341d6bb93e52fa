import type { ReactNode } from "react";
import { Modal } from "react-native";

export type LayerProps = {
  /** The back button, or Escape. */
  onClose: () => void;
  children: ReactNode;
};

/** A window over everything: nothing beneath it can be touched, focused or read out. */
export function Layer({ onClose, children }: LayerProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      onRequestClose={onClose}
    >
      {children}
    </Modal>
  );
}
