import { createStore } from "zustand/vanilla";

/** Whether the app is in front of somebody who may see it. `useLock` keeps it. */
export const lockState = createStore(() => ({ open: true }));

/** What the phone draws by itself, such as its share sheet, would lie over the lock, or be dropped behind another app. */
export const onceOpen = (): Promise<void> =>
  new Promise((resolve) => {
    if (lockState.getState().open) return resolve();
    const stop = lockState.subscribe(({ open }) => {
      if (!open) return;
      stop();
      resolve();
    });
  });
