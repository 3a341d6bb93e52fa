/** A record opens in the tab that the user is in: each tab holds every record screen. */
const RECORD_TABS = ["home", "units", "payments", "reminders", "more"] as const;

export type RecordTab = (typeof RECORD_TABS)[number];

/** The two tabs that hold the place screens. */
export type PlaceTab = "home" | "more";

export function isRecordTab(value: unknown): value is RecordTab {
  return RECORD_TABS.some((tab) => tab === value);
}

/** The tab that a form or a sheet was handed as a parameter, else its own. */
export function givenTab(param: unknown, fallback: RecordTab): RecordTab {
  return isRecordTab(param) ? param : fallback;
}

export function nelvoTab(tab: RecordTab): PlaceTab {
  return tab === "home" ? "home" : "more";
}
