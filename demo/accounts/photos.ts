import { fileAddress, type Paper, storeFile } from "../papers/files";
import type { World } from "../world/world";
import type { Account } from "./accounts";

const RENEW_MS = 5 * 60_000;

type Photo = { address: () => string; url: string; until: number };

const photos = new WeakMap<Account, Photo>();

export function keepPhoto(account: Account, world: World, paper: Paper, hostName: string): void {
  const file = storeFile(world, paper);
  photos.set(account, { address: () => fileAddress(file, hostName).url, url: "", until: 0 });
}

export const dropPhoto = (account: Account) => photos.delete(account);

/** Where the account's photo can be seen. The address stays for a while, so that the picture is not read each time. */
export function photoOf(account: Account): string | null {
  const photo = photos.get(account);
  if (!photo) return null;
  if (photo.until < Date.now()) {
    photo.url = photo.address();
    photo.until = Date.now() + RENEW_MS;
  }
  return photo.url;
}
