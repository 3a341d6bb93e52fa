import type { IsoInstant } from "@/core/format";
import type { PermissionCode } from "@/shell/permissions";
import { type AccountKind, accountOf, addAccount } from "./accounts/accounts";
import { fileAt, storeFile, XLSX } from "./papers/files";
import { type Cell, xlsx } from "./papers/xlsx";
import { answer } from "./server/answer";
import { loadCalls } from "./server/calls";
import { Body } from "./server/input";

export type Json = Record<string, unknown>;
interface Options {
  body?: Json;
  key?: string;
}

/** What a residence has to show depends on the day, so tests have one of their own: a day like any other. */
const ANY_DAY = "2027-06-15T10:00:00Z";

/** Around New Year, at the end of months, at night: what holds on every day is tried on these. */
export const AWKWARD_DAYS = [
  "2026-12-31T23:30:00Z",
  "2027-01-01T00:20:00Z",
  "2027-01-02T09:00:00Z",
  "2027-03-31T23:30:00Z",
  "2027-06-30T12:00:00Z",
  "2028-02-29T00:01:00Z",
];

let count = 0;

/** Signs a new account in and talks to its residence without a network, as tests do. */
export function client(kind: AccountKind = "syndic", now: IsoInstant = ANY_DAY) {
  loadCalls();
  count += 1;
  const email = `${kind}-${count}@nelvo.test`;
  addAccount(kind, email, { at: Date.parse(now) });
  let token = "";
  const call = (method: string, address: string, { body, key }: Options = {}) => {
    const { pathname, searchParams } = new URL(address, "http://demo");
    const headers = new Map([
      ["authorization", `Bearer ${token}`],
      ["idempotency-key", key],
    ]);
    const { reply } = answer({
      method,
      path: pathname,
      query: searchParams,
      header: (name) => headers.get(name),
      body: new Body(body),
      bodyText: JSON.stringify(body),
      hostName: "localhost",
    });
    return { status: reply.status, body: JSON.parse(JSON.stringify(reply.body ?? null)) };
  };
  const enter = (tokens: { access_token: string; refresh_token: string }) => {
    token = tokens.access_token;
    return tokens;
  };
  const password = accountOf(email)?.password;
  const tokens = enter(
    call("POST", "/auth/sign-in/", { body: { email, password, client_kind: "MOBILE" } }).body,
  );
  const read = (address: string) => call("GET", address).body;
  /** The bytes behind an answer that tells where a file is. */
  const download = (address: string): Uint8Array =>
    fileAt(new URL(read(address).url).pathname.split("/")[1] ?? "")?.bytes() ?? new Uint8Array();
  return { call, download, enter, read, tokens };
}

export type Client = ReturnType<typeof client>;

/** Signs in somebody new of the same residence, with these rights in the first building alone. */
export function colleague(syndic: Client, permissions: readonly PermissionCode[], more: Json = {}): Client {
  count += 1;
  const member = client();
  const email = `colleague-${count}@nelvo.test`;
  const body = { name: "Brahim Tazi", email, permissions, building_ids: ["building-1"], ...more };
  const { temporary_password: password } = syndic.call("POST", "/team/", { body }).body;
  member.enter(
    member.call("POST", "/auth/sign-in/", { body: { email, password, client_kind: "MOBILE" } }).body,
  );
  return member;
}

/** Sends a workbook of units, and takes it in once it was looked over without a fault. */
export function importUnits({ call, read }: Client, lines: readonly (readonly Cell[])[]) {
  const { email, syndic } = read("/me/");
  const account = accountOf(email);
  const home = account?.residences.find(({ id }) => id === syndic.id);
  if (!home) throw new Error("Nobody is signed in.");
  const bytes = () => xlsx(lines, false);
  const { id: file_id } = storeFile(home.world, { name: "lots.xlsx", type: XLSX, bytes }, account?.staffId);
  const path = `/unit-imports/${call("POST", "/unit-imports/", { body: { file_id } }).body.id}/`;
  while (read(path).status === "VALIDATING");
  const checked = read(path);
  if (checked.status === "READY") call("POST", `${path}confirm/`);
  while (read(path).status === "IMPORTING");
  return checked;
}

/** An amount of an answer, in centimes: exact sums can be told. */
export const cents = (amount = ""): number => Math.round(Number(amount) * 100);
