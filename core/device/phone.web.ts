import type * as device from "./phone";

export const phone: typeof device.phone = { system: "", model: null };

/** A browser names itself and lets no page change that. */
export const ownHeaders: typeof device.ownHeaders = () => ({});
