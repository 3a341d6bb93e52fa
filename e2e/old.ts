import { expect, type Page } from "@playwright/test";
import type { QueryClient, QueryKey } from "@tanstack/react-query";
import { type Account, control } from "../tools/lib/phone.mjs";

/** What a write has moved in the residence. */
interface Move {
  write: string;
  moved: string[];
}

/** What the phone kept of an address when a write went out, and whether it knows by now that this is old. */
interface Kept {
  write: string;
  address: string;
  isStale: boolean;
}

/** A part of what React has drawn. */
interface Part {
  memoizedProps?: { client?: QueryClient } | null;
  child?: Part | null;
  sibling?: Part | null;
}

declare global {
  var NELVO_KEPT: (() => Kept[]) | undefined;
}

/** Runs in the page, before the app: whenever that writes, it is handed something to keep of each address. */
function keepAll(reads: [string, QueryKey][]) {
  function cache(): QueryClient {
    const root = document.getElementById("root") ?? {};
    const top = Object.keys(root).find((name) => name.startsWith("__reactContainer"));
    const parts: Part[] = top ? [Reflect.get(root, top)] : [];
    for (let part = parts.pop(); part; part = parts.pop()) {
      const client = part.memoizedProps?.client;
      if (client && "setQueryData" in client) return client;
      for (const next of [part.sibling, part.child]) if (next) parts.push(next);
    }
    throw new Error("Nobody knows where the app keeps what it reads.");
  }
  const { open, send } = XMLHttpRequest.prototype;
  const writes = new WeakMap<XMLHttpRequest, string>();
  XMLHttpRequest.prototype.open = function (method: string, url: string) {
    const path = url.split("/v1")[1] ?? "";
    // The session is renewed before anything is drawn.
    if (method !== "GET" && !path.startsWith("/auth/")) writes.set(this, `${method} ${path}`);
    open.call(this, method, url, true);
  };
  XMLHttpRequest.prototype.send = function (body) {
    const write = writes.get(this);
    const kept = write && cache();
    if (kept)
      for (const [address, key] of reads)
        kept.setQueryData(Object.assign([...key, "kept", write], key), address);
    send.call(this, body);
  };
  globalThis.NELVO_KEPT = () =>
    cache()
      .getQueryCache()
      .getAll()
      .filter(({ queryKey }) => queryKey.at(-2) === "kept")
      .map(({ queryKey, state }) => ({
        write: String(queryKey.at(-1)),
        address: String(state.data),
        isStale: state.isInvalidated,
      }));
}

/**
 * Holds what the writes of a journey move in its residence against what the app reads again after them. A list that
 * `shell/refresh.ts` leaves out stays old, and its address stands in the answer.
 */
export async function watchOld(page: Page, api: string, { email }: Account) {
  const moves = () => control<Move[]>(api, "moved", { account: email });
  await moves();
  await page.addInitScript(keepAll, await control<[string, QueryKey][]>(api, "watched", {}));
  return async () => {
    const all = await moves();
    const leftOld = async () => {
      const kept = await page.evaluate(() => globalThis.NELVO_KEPT?.() ?? []);
      return all.flatMap(({ write, moved }) =>
        kept.filter((each) => each.write === write && !each.isStale && moved.includes(each.address)),
      );
    };
    // What was written last may still be on its way.
    if (!page.isClosed())
      await expect.poll(leftOld, "what shell/refresh.ts leaves old after a write").toEqual([]);
  };
}
