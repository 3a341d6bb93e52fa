import { useEffect } from "react";
import { create } from "zustand";

/** How many open forms hold something that was typed and not saved. */
const useChangedForms = create(() => ({ open: 0 }));

/** Counts the screen that calls it among them, for as long as `changed` holds. */
export function useChangedForm(changed: boolean): void {
  useEffect(() => {
    if (!changed) return;
    useChangedForms.setState(({ open }) => ({ open: open + 1 }));
    return () => useChangedForms.setState(({ open }) => ({ open: open - 1 }));
  }, [changed]);
}

/** While one is open, nothing may restart the app on its own. */
export function useHasChangedForm(): boolean {
  return useChangedForms(({ open }) => open > 0);
}
