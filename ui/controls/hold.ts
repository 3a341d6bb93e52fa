import { createContext } from "react";

/** Told by a field that somebody types in it: what would go away by itself stays as long. */
export const HoldContext = createContext<(held: boolean) => void>(() => undefined);
