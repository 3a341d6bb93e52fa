export const REASON_MIN = 3;
export const REASON_MAX = 500;

/** Whether a reason says enough, and not too much, to be kept with what it explains. */
export function reasonOk(reason: string): boolean {
  const { length } = reason.trim();
  return length >= REASON_MIN && length <= REASON_MAX;
}
