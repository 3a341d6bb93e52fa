import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent, useRef } from "react";
import type { HostInstance } from "react-native";
import { clearFoot, holdFoot } from "./noticeStore";

/** For what stands at the foot of a screen, with a field or a button in it: a notice shows above it. */
export function useClearOfNotices() {
  const foot = useRef<HostInstance>(null);
  const isShown = useIsFocused();
  const measure = () => {
    const { current } = foot;
    if (current && isShown) current.measureInWindow((_x, top) => holdFoot(foot, top));
  };
  const look = useEffectEvent(measure);
  useEffect(() => {
    if (!isShown) return;
    look();
    return () => clearFoot(foot);
  }, [isShown]);
  return { ref: foot, onLayout: measure };
}
