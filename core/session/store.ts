import { create } from "zustand";
import { passwordDue } from "./passwordDue";

/** "unreachable": the start could not reach the server; the stored session may still be good. */
export type SessionStatus = "starting" | "signedIn" | "signedOut" | "unreachable";

/** One of the residences that an account may work for. */
export type ResidenceChoice = {
  syndic_id: string;
  name: string;
  city: string;
  active_units: number;
  can_enter: boolean;
  /** Only in the account's own list. */
  is_current?: boolean;
};

type Fields = {
  status: SessionStatus;
  /** What a user who is not signed in yet must pass next. */
  pending: null | "CHOOSE_RESIDENCE" | "SECOND_STEP";
  residences: readonly ResidenceChoice[];
  mustChoosePassword: boolean;
  expiredNotice: boolean;
  /** The phone could not keep the session: it lasts until the app is closed. */
  saveFailed: boolean;
};

export type SessionState = Fields & { set: (partial: Partial<Fields>) => void };

export const useSession = create<SessionState>((set) => ({
  status: "starting",
  pending: null,
  residences: [],
  mustChoosePassword: false,
  expiredNotice: false,
  saveFailed: false,
  set: (partial) => {
    if (partial.mustChoosePassword === false) void passwordDue.keep(false);
    set(partial);
  },
}));
