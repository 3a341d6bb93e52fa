import type * as phone from "./backButton";

/** A page can't take the browser's own button. */
export const backLeavesApp: typeof phone.backLeavesApp = () => () => undefined;
