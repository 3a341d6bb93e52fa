import type * as phone from "./screenCode";

/** The bundler's own way to fetch code. */
const LOADER = "__loadBundleAsync";
const PAUSE_MS = 2000;

/**
 * A browser fetches the code of a screen when it is first opened. One failure would break the screen for good, and
 * the whole app with it: here the code is asked for until it comes.
 */
export const onMissingCode: typeof phone.onMissingCode = (tell) => {
  const load: (paths: unknown) => Promise<void> = Reflect.get(globalThis, LOADER);
  const keepLoading = async (paths: unknown, again = false): Promise<void> => {
    try {
      await load(paths);
    } catch {
      if (!again) tell();
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      await keepLoading(paths, true);
    }
  };
  Reflect.set(globalThis, LOADER, Object.assign(keepLoading, load));
  return () => void Reflect.set(globalThis, LOADER, load);
};
