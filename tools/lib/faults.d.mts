import type { Page } from "@playwright/test";

export function faultsOf(page: Page): Promise<string[]>;
