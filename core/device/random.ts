import { randomUUID } from "expo-crypto";

/** A random UUID, for requests and idempotency keys. */
export const randomId = (): string => randomUUID();
