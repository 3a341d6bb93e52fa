/*
 * Types launchOptions for TypeScript callers, who may leave out its argument.
 */
import type { LaunchOptions } from "@playwright/test";

export function launchOptions(options?: { args?: string[] }): LaunchOptions;
