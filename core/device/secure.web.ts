import type * as phone from "./secure";

/*
 * A browser has no encrypted storage: it only ever shows the demonstration residence, whose tokens are worth nothing.
 * But each tab has a session of its own. Tabs share their plain storage, and a tab that is duplicated begins with a copy
 * of the other's. So an open page keeps its secrets in memory, and leaves them to the tab only while it loads anew.
 */
const KEPT = "nelvo.secrets";

function take(): Map<string, string> {
  const kept = sessionStorage.getItem(KEPT) ?? "[]";
  sessionStorage.removeItem(KEPT);
  return new Map(JSON.parse(kept));
}

let held = take();

addEventListener("pagehide", () => sessionStorage.setItem(KEPT, JSON.stringify([...held])));
addEventListener("pageshow", ({ persisted }) => {
  if (!persisted) return;
  // The way back woke this page up as it was left. A later one of the same tab may have opened another residence.
  held = take();
  location.reload();
});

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
  write: async (key, value) => void held.set(key, value),
  remove: async (key) => void held.delete(key),
};
