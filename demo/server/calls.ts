import { readdirSync } from "node:fs";
import { join } from "node:path";
import type { AnswerOf, FieldName } from "@/core/api/answers";
import type { Method, PathOf } from "@/core/api/client";
import type { PermissionRule } from "@/shell/permissions";
import type { Call, OpenCall } from "./call";
import { logged } from "./history";

export type { Call } from "./call";

/** Calls made before there is a session, and those that move it, stand apart: no right guards them. */
type Guard = PermissionRule | "open";

interface Route {
  method: Method;
  template: string;
  pattern: RegExp;
  names: string[];
  guard: Guard;
  work: (call: Call) => unknown;
}

const routes: Route[] = [];

function add(method: Method, template: string, guard: Guard, work: unknown): void {
  const names = [...template.matchAll(/\{(\w+)\}/g)].map((match) => match[1] ?? "");
  const pattern = new RegExp(`^${template.replace(/\{\w+\}/g, "([^/]+)")}$`);
  // The pattern fills exactly the holes that the template names.
  const done = work as Route["work"];
  const told = guard === "open" ? done : logged(`${method} ${template}`, done);
  routes.push({ method, template, pattern, names, guard, work: told });
}

/**
 * What works out the answer that was declared for a call. Written as a condition, because only then does the compiler
 * know that answer while it reads the work, and takes a "READY" in it for the code that it is.
 */
type Work<Sent, Endpoint> = Endpoint extends string ? (call: Sent) => AnswerOf<Endpoint> : never;

/** Answers one call of the client. Answering nothing gives a 204. What a write leaves in the log stands in `log/`. */
export function on<M extends Method, Path extends PathOf<M>>(
  method: M,
  template: Path,
  rule: PermissionRule,
  work: Work<Call<Path, FieldName<`${M} ${Path}`>>, `${M} ${Path}`>,
): void {
  add(method, template, rule, work);
}

/** The same for a call that needs no session. */
export function onOpen<M extends Method, Path extends PathOf<M>>(
  method: M,
  template: Path,
  work: Work<OpenCall<Path, FieldName<`${M} ${Path}`>>, `${M} ${Path}`>,
): void {
  add(method, template, "open", work);
}

/** The paths that are answered for a method, with their holes. */
export const templatesOf = (method: Method): string[] =>
  routes.flatMap((route) => (route.method === method ? [route.template] : []));

export interface Match {
  route: Route;
  path: Record<string, string>;
}

/** A template without holes wins over one that would also fit: "/units/export/" is no unit. */
export function findRoute(method: string, path: string): Match | undefined {
  let found: Match | undefined;
  for (const route of routes) {
    if (route.method !== method || (found && found.route.names.length <= route.names.length)) continue;
    const values = route.pattern.exec(path);
    if (!values) continue;
    const holes = route.names.map((name, index) => [name, decodeURIComponent(values[index + 1] ?? "")]);
    found = { route, path: Object.fromEntries(holes) };
  }
  return found;
}

/** Every file of calls/ adds its own: a new feature is a new file there and nothing else. */
export function loadCalls(): void {
  const folder = join(__dirname, "..", "calls");
  for (const name of readdirSync(folder)) if (name.endsWith(".ts")) require(join(folder, name));
}
