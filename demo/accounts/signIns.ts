/*
 * Keeps a list of sign-in attempts for each account, dated by the account's own clock. The first
 * use of a list fills it with four made-up earlier attempts, and whatever is recorded later goes
 * in front of them.
 */
import type { SignInEntry, SignInStage } from "@/features/team/data/account";
import { type IsoInstant, minutesBefore } from "../world/days";
import type { Account } from "./accounts";
import { COMPUTER, type Device, PHONE, UNKNOWN } from "./devices";

type SignIn = Pick<SignInEntry, "occurred_at" | "step" | "success"> & { device: Device };

const books = new WeakMap<Account, SignIn[]>();

const nowOf = ({ clock }: Account): IsoInstant => new Date(Date.now() + clock.offset).toISOString();

const entry = (at: IsoInstant, step: SignInStage, success: boolean, device: Device): SignIn => ({
  occurred_at: at,
  step,
  success,
  device,
});

/** The attempts of the last days to sign in to an account, the latest first. */
export function signInsOf(account: Account): SignIn[] {
  const before = (minutes: number) => minutesBefore(nowOf(account), minutes);
  // From 3012 to 3010 minutes ago, a failed attempt is followed two minutes later by a successful
  // one on the same device.
  const book = books.get(account) ?? [
    entry(before(1500), "PASSWORD", true, COMPUTER),
    entry(before(3010), "PASSWORD", true, UNKNOWN),
    entry(before(3012), "PASSWORD", false, UNKNOWN),
    entry(before(20_000), "PASSWORD_RESET", true, PHONE),
  ];
  books.set(account, book);
  return book;
}

export function recordSignIn(account: Account, step: SignInStage, success: boolean): void {
  // This changes the stored array itself, which is why signInsOf has to hand out the list and not
  // a copy.
  signInsOf(account).unshift(entry(nowOf(account), step, success, PHONE));
}
