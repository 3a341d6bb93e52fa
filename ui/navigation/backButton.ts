import type { NativeStackNavigationOptions } from "expo-router";

type Left = NativeStackNavigationOptions["headerLeft"];

/** The phone draws the way back itself, and names it in its own language. */
export const backButton = (_label: string): Left => undefined;
