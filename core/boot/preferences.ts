import { create } from "zustand";
import { keyValue } from "../device/keyValue";
import { oneByOne } from "../device/queue";
import type { Language } from "../format";

type Appearance = "system" | "light" | "dark";

/** What the phone remembers of its user's choices. */
type Preferences = {
  language: Language | null;
  appearance: Appearance;
  biometricUnlock: boolean;
  biometricOffered: boolean;
  lastEmail: string;
  /** The tabs that the account at work here doesn't have: known before its rights are read. */
  missingTabs: readonly string[];
};

const DEFAULT_PREFERENCES: Preferences = {
  language: null,
  appearance: "system",
  biometricUnlock: false,
  biometricOffered: false,
  lastEmail: "",
  missingTabs: [],
};

const KEY = "nelvo.preferences";

export async function readPreferences(): Promise<Preferences> {
  try {
    return { ...DEFAULT_PREFERENCES, ...JSON.parse((await keyValue.read(KEY)) ?? "{}") };
  } catch {
    return DEFAULT_PREFERENCES;
  }
}

const inTurn = oneByOne();

/** Each change merges into the stored record, so two at once must not both start from the old one. */
const writePreferences = (change: Partial<Preferences>): Promise<Preferences> =>
  inTurn(async () => {
    const next = { ...(await readPreferences()), ...change };
    await keyValue.write(KEY, JSON.stringify(next)).catch(() => undefined);
    return next;
  });

type Store = Preferences & {
  loaded: boolean;
  load: () => Promise<Preferences>;
  /** Takes effect at once; resolves when it is stored. */
  change: (change: Partial<Preferences>) => Promise<void>;
};

export const usePreferences = create<Store>((set) => ({
  ...DEFAULT_PREFERENCES,
  loaded: false,
  load: async () => {
    const stored = await readPreferences();
    set({ ...stored, loaded: true });
    return stored;
  },
  change: async (change) => {
    set(change);
    await writePreferences(change);
  },
}));
