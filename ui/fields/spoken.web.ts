import type * as phone from "./spoken";

/** A browser reads the line under a faulty field after its name. */
export const spoken: typeof phone.spoken = (name, error, line) => ({
  accessibilityLabel: name,
  "aria-invalid": Boolean(error),
  "aria-describedby": error ? line : undefined,
});
