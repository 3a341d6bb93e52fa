import { use, useEffect, useRef, useState } from "react";
import { type HostInstance, Keyboard } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";

/**
 * How much of a frame the keyboard hides. The phone draws the app behind its bars and no longer shrinks it for
 * the keyboard, so a pinned foot has to make room itself.
 */
export function useKeyboardOverlap() {
  const frame = useRef<HostInstance>(null);
  const [overlap, setOverlap] = useState(0);
  const bottom = use(SafeAreaInsetsContext)?.bottom ?? 0;
  useEffect(() => {
    const shown = Keyboard.addListener("keyboardDidShow", ({ endCoordinates }) =>
      frame.current?.measureInWindow((_x, y, _width, height) => {
        const hidden = y + height - endCoordinates.screenY;
        // A sheet that rises with the keyboard is measured where it was: part of it lay below the screen.
        setOverlap(Math.min(Math.max(0, hidden), endCoordinates.height + bottom));
      }),
    );
    const hidden = Keyboard.addListener("keyboardDidHide", () => setOverlap(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, [bottom]);
  return { frame, overlap };
}
