/*
 * Types the helpers with which a browser plays a phone: they find a page's server, sign in there
 * and prepare what the browser has stored before it opens.
 */
import type { BrowserContextOptions, Page } from "@playwright/test";

export type Language = "fr" | "ar";

export interface Account {
  email: string;
  password: string;
}

interface DeviceOptions {
  language?: Language;
  dark?: boolean;
  width?: number;
  height?: number;
}

export function serverOf(url: string): Promise<string>;
export function control<Answer = unknown>(api: string, name: string, body: object): Promise<Answer>;
export function device(options?: DeviceOptions): BrowserContextOptions;
export function memory(
  url: string,
  options?: { account?: Account | undefined; language?: Language; biometricOffered?: boolean },
): Promise<Exclude<BrowserContextOptions["storageState"], string | undefined>>;
export type Reader = <Answer = unknown>(path: string, body?: object, method?: string) => Promise<Answer>;
export function reader(api: string, account: Account): Promise<Reader>;
/**
 * Sees only requests that begin after this call. The wait also returns, without an error, once
 * about eight seconds have passed.
 */
export function watch(page: Page): () => Promise<void>;
