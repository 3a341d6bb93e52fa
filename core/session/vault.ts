import { oneByOne } from "../device/queue";
import { secure } from "../device/secure";

/** The refresh token's place in the phone's secure storage. */
export type Vault = {
  /** The stored token; null when there is none or storage fails. */
  read: () => Promise<string | null>;
  /** The same, but fails with a `VaultError` when storage does: a vault that can't be read is not an empty one. */
  mustRead: () => Promise<string | null>;
  /** Begins with the next read: a phone takes its time over secrets. */
  readAhead: () => void;
  /** False when storage refused the token, which then serves for this run only. */
  write: (token: string) => Promise<boolean>;
  clear: () => Promise<void>;
};

export class VaultError extends Error {
  override name = "VaultError";
}

const safe = (text: string) => text.replace(/[^A-Za-z0-9._-]/g, "_");

const refreshKey = (scope: string, host: string): string => `nelvo.${safe(scope)}.${safe(host)}.refresh`;

export function secureVault(scope: string, host: string): Vault {
  const key = refreshKey(scope, host);
  const inTurn = oneByOne();
  let held: string | null = null;
  let ahead: Promise<string | null> | undefined;

  const stored = () => {
    const begun = ahead;
    ahead = undefined;
    return begun ?? secure.read(key);
  };
  const remove = () => {
    ahead = undefined;
    return secure.remove(key).catch(() => undefined);
  };
  const mustRead = () =>
    inTurn(async () => {
      try {
        return held ?? (await stored());
      } catch {
        throw new VaultError("The secure storage can't be read");
      }
    });

  return {
    mustRead,
    readAhead: () => {
      ahead = secure.read(key);
      // Whoever reads is told.
      ahead.catch(() => undefined);
    },
    read: () => mustRead().catch(() => null),
    write: (token) =>
      inTurn(async () => {
        ahead = undefined;
        try {
          await secure.write(key, token);
          held = null;
          return true;
        } catch {
          // The token in storage is another session's, perhaps another residence's.
          held = token;
          await remove();
          return false;
        }
      }),
    clear: () =>
      inTurn(async () => {
        held = null;
        await remove();
      }),
  };
}
