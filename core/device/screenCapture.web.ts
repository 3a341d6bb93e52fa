import type * as phone from "./screenCapture";

/** No page can keep itself out of a screenshot. */
export const usePreventScreenCapture: typeof phone.usePreventScreenCapture = () => undefined;
