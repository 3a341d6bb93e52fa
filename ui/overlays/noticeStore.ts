import { AccessibilityInfo } from "react-native";
import { create } from "zustand";
import { onReset } from "@/core/session/resets";

export type NoticeAction = { label: string; run: () => void };
export type Notice = { id: number; message: string; action?: NoticeAction };

export const useNotice = create<{ notice: Notice | null }>(() => ({ notice: null }));

/** What the notice in sight says. */
export const noticeNow = () => useNotice.getState().notice?.message;

/** Where the feet of the screens in sight begin, from the top of the window. */
export const useFeet = create<ReadonlyMap<object, number>>(() => new Map());

export const holdFoot = (foot: object, top: number): void =>
  useFeet.setState((feet) => new Map(feet).set(foot, top), true);

export const clearFoot = (foot: object): void =>
  useFeet.setState((feet) => new Map([...feet].filter(([other]) => other !== foot)), true);

let lastId = 0;

/** A short message at the bottom of the screen; a newer one takes its place. */
export function showNotice(message: string, action?: NoticeAction): void {
  lastId += 1;
  useNotice.setState({ notice: { id: lastId, message, action } });
  AccessibilityInfo.announceForAccessibility(message);
}

/** Takes a notice away, unless a newer one has taken its place. */
export function clearNotice(id: number): void {
  if (useNotice.getState().notice?.id === id) useNotice.setState({ notice: null });
}

// It may name somebody whom the next user doesn't know, and its action lead to a record of another residence.
onReset(() => useNotice.setState({ notice: null }));
