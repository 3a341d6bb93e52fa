import type { HostInstance } from "react-native";

/** The phone reads rows by where they stand. */
export const placed = (_index: number) => ({});

export const sortRows = (_list: HostInstance | null): void => undefined;
