import Constants from "expo-constants";
import { phone } from "./device/phone";

/*
 * Build settings, fixed when the app is built. They come from app.config.ts; a page of the demonstration
 * residence brings the addresses of the server that made it.
 */

const LOCAL_API_PORT = 8000;

type PageSettings = { apiOrigin?: string; filesPort?: string };

declare global {
  var NELVO_SETTINGS: PageSettings | undefined;
}

const { expoConfig } = Constants;
const extra: Record<string, unknown> = expoConfig?.extra ?? {};

function setting(name: string): string {
  const value = extra[name];
  return typeof value === "string" ? value.trim() : "";
}

/** The build talks to a demonstration residence: never on in a release. */
export const DEMO = extra.demo === true;

const page: PageSettings = (DEMO && globalThis.NELVO_SETTINGS) || {};

export const APP_VERSION = expoConfig?.version ?? "0.0.0";

const RELEASE_API_ORIGIN = setting("apiOrigin");

/** The host of an address, with its port. */
export const apiHostOf = (origin: string): string =>
  origin.replace(/^[a-z][a-z0-9+.-]*:\/\//i, "").split("/")[0] ?? "";

/** The host alone, or "" when there is none. */
function hostOf(address: string): string {
  const host = apiHostOf(address);
  return host.startsWith("[") ? host.slice(0, host.indexOf("]") + 1) : (host.split(":")[0] ?? "");
}

const isTunnel = (host: string) => /(^|\.)exp\.direct$/i.test(host);

type OriginOptions = {
  isDevelopment: boolean;
  /** An address that a developer has set. */
  explicit?: string | null;
  /** The address of the development server that the app came from. */
  hostUri?: string | null;
};

export function resolveApiOrigin({ isDevelopment, explicit, hostUri }: OriginOptions): string {
  if (!isDevelopment) return RELEASE_API_ORIGIN;
  const given = explicit?.trim();
  if (given) return given.replace(/\/+$/, "");
  const host = hostOf(hostUri ?? "");
  return `http://${host && !isTunnel(host) ? host : "localhost"}:${LOCAL_API_PORT}`;
}

export function phoneUserAgent(version: string): string {
  const model = (phone.model ?? "").replace(/[()]/g, "").trim();
  return `Nelvo-Mobile/${version} (Android ${phone.system}${model && `; ${model}`})`;
}

export const API_ORIGIN = resolveApiOrigin({
  isDevelopment: __DEV__ || DEMO,
  explicit: page.apiOrigin ?? setting("apiOrigin"),
  hostUri: expoConfig?.hostUri,
});

export const API_HOST = apiHostOf(API_ORIGIN);

export const USER_AGENT = phoneUserAgent(APP_VERSION);

/** The version policy; "" switches the check off. */
export const POLICY_URL = setting("policyUrl");

/** The public site. A demonstration residence has its one page itself. */
export const LANDING_ORIGIN = setting("landingOrigin") || (DEMO ? API_ORIGIN : "");

/** The messaging service's public address for opening a chat. */
export const CHAT_HOST = setting("chatHost");

/** What a download address must pass: papers and pictures only come from the vendor's own storage. */
export const FILE_RULE = {
  filesHost: setting("filesHost") || null,
  apiHost: hostOf(API_HOST),
  development: DEMO,
  developmentPort: (page.filesPort ?? setting("filesPort")) || undefined,
};
