import type { Account } from "../accounts/accounts";
import type { Reply, Request } from "./request";

/** What a journey wants to happen to the next request of a kind. */
export interface Wish {
  method: string;
  /** A path template of the client, or a path as it is. */
  path: string;
  /** Only for this account; without one, for whoever comes first. */
  account?: string;
  /** How many requests it holds for. */
  times: number;
  /** The answer to give in place of the work. */
  refuse?: Reply;
  /** The work takes this long, in milliseconds. */
  delay?: number;
  /** The line breaks at once, and the answer is lost. */
  cut?: boolean;
}

const wishes: Wish[] = [];

export const makeWish = (wish: Wish) => wishes.push(wish);

/** Nothing more happens to this account's requests. */
export function dropWishes(account: string): void {
  const kept = wishes.filter((wish) => wish.account !== account);
  wishes.splice(0, wishes.length, ...kept);
}

const fits = (template: string, path: string) =>
  new RegExp(`^${template.replace(/[.*+?^$()|[\]\\]/g, "\\$&").replace(/\{\w+\}/g, "[^/]+")}$`).test(path);

/** Takes the first wish that fits a request, and uses it up. */
export function wishFor({ method, path }: Request, account: Account | undefined): Wish | undefined {
  const wish = wishes.find(
    (each) =>
      each.method === method &&
      fits(each.path, path) &&
      (each.account === undefined || each.account === account?.email),
  );
  if (!wish) return undefined;
  wish.times -= 1;
  if (wish.times <= 0) wishes.splice(wishes.indexOf(wish), 1);
  return wish;
}
