import { useEffect, useRef, useState } from "react";
import { type HostInstance, Keyboard } from "react-native";

/**
 * How much of a frame the keyboard hides. The phone draws the app behind its bars and no longer shrinks it for
 * the keyboard, so a pinned foot has to make room itself.
 */
export function useKeyboardOverlap() {
  const frame = useRef<HostInstance>(null);
  const [overlap, setOverlap] = useState(0);
  useEffect(() => {
    const shown = Keyboard.addListener("keyboardDidShow", ({ endCoordinates }) =>
      frame.current?.measureInWindow((_x, y, _width, height) =>
        setOverlap(Math.max(0, y + height - endCoordinates.screenY)),
      ),
    );
    const hidden = Keyboard.addListener("keyboardDidHide", () => setOverlap(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return { frame, overlap };
}
