import type * as phone from "./secure";

/*
 * A browser has no encrypted storage: it only ever shows the demonstration residence, whose tokens are worth nothing.
 * But each tab has a session of its own. Tabs share their plain storage, and a tab that is duplicated begins with a copy
 * of the other's. So a page in sight keeps its secrets in memory, and leaves them to the tab only while it loads anew or
 * lies in the background, where a phone may end it without a word.
 */
const KEPT = "nelvo.secrets";

function take(): Map<string, string> | undefined {
  const kept = sessionStorage.getItem(KEPT);
  sessionStorage.removeItem(KEPT);
  return kept === null ? undefined : new Map(JSON.parse(kept));
}

let held = take() ?? new Map<string, string>();

const leave = () => sessionStorage.setItem(KEPT, JSON.stringify([...held]));
/** A later page of the same tab may have opened another residence. */
const comeBack = () => {
  held = take() ?? held;
};

addEventListener("pagehide", leave);
addEventListener("pageshow", ({ persisted }) => {
  if (!persisted) return;
  // The way back woke this page up as it was left.
  comeBack();
  location.reload();
});
document.addEventListener("visibilitychange", () => (document.hidden ? leave() : comeBack()));

function change(write: () => void): void {
  write();
  if (document.hidden) leave();
}

/** A session that was laid into the shared storage from outside, as the tools do, goes to the first tab that asks. */
function takeOver(key: string): void {
  const found = localStorage.getItem(key);
  localStorage.removeItem(key);
  if (found !== null && !held.has(key)) held.set(key, found);
}

export const secure: typeof phone.secure = {
  read: async (key) => {
    takeOver(key);
    return held.get(key) ?? null;
  },
  write: async (key, value) => change(() => held.set(key, value)),
  remove: async (key) => change(() => held.delete(key)),
};
