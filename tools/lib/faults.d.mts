import type { Page } from "@playwright/test";

/** Things by the beginning of their test ids, and at least how many of them. */
export type Wanted = { named: string; least: number };

export function faultsOf(page: Page): Promise<string[]>;
export function unseenOn(page: Page, wanted?: Wanted): Promise<string[]>;
