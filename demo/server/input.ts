import type { Language } from "@/core/format";
import { isRecord, isText } from "@/core/guards";

const languageOf = (text: string): Language => (text === "ar" ? "ar" : "fr");

/** How a list is cut, ordered and summed up. Short ones come whole, in the one order that they have. */
const OF_LISTS = ["page", "page_size", "ordering", "include"];

/** The query of a call. An absent key reads as empty. */
export class Query {
  private readonly known = new Set(OF_LISTS);

  constructor(private readonly values: URLSearchParams) {}

  /** What was asked and never looked at: the app writes it otherwise than the server. */
  get unread(): string[] {
    return [...new Set(this.values.keys())].filter((name) => !this.known.has(name));
  }

  /** The server knows this one, and it would change nothing here. */
  ignore(name: string): void {
    this.known.add(name);
  }

  text(name: string): string {
    this.known.add(name);
    return this.values.get(name)?.trim() ?? "";
  }

  /** A whole number above zero, or the one given. */
  count(name: string, otherwise: number): number {
    const text = this.text(name);
    return /^[1-9]\d{0,5}$/.test(text) ? Number(text) : otherwise;
  }

  /** True or false as the client writes them, else nothing. */
  flag(name: string): boolean | undefined {
    const text = this.text(name);
    return text === "true" ? true : text === "false" ? false : undefined;
  }

  /** French unless Arabic is asked for. */
  language(name: string): Language {
    return languageOf(this.text(name));
  }
}

export interface Upload {
  name: string;
  type: string;
  bytes: Uint8Array;
}

/**
 * The body of a call, read with care: a member of another type counts as absent. `Name` are the fields that were declared
 * for the call.
 */
export class Body<Name extends string = string> {
  private readonly values: Record<string, unknown>;
  private readonly known = new Set<string>();
  private readonly parts = new Map<string, Body[]>();

  constructor(
    value: unknown,
    readonly upload: Upload | null = null,
  ) {
    this.values = isRecord(value) ? value : {};
  }

  private value(name: string): unknown {
    this.known.add(name);
    return this.values[name];
  }

  /** Read twice, they are the same: what one reader leaves out, another may look at. */
  private inner(name: string, values: unknown[]): Body[] {
    const parts = this.parts.get(name) ?? values.map((value) => new Body(value));
    this.parts.set(name, parts);
    return parts;
  }

  /** What was sent and never looked at: the app writes a field otherwise than the server. */
  get unread(): string[] {
    const names = Object.keys(this.values).filter((name) => !this.known.has(name));
    return [...names, ...[...this.parts.values()].flat().flatMap((part) => part.unread)];
  }

  has(name: Name): boolean {
    this.known.add(name);
    return name in this.values;
  }

  text(name: Name): string {
    const value = this.value(name);
    return isText(value) ? value.trim() : typeof value === "number" ? String(value) : "";
  }

  /** The text as it was typed: passwords keep their spaces. */
  exact(name: Name): string {
    const value = this.value(name);
    return isText(value) ? value : "";
  }

  flag(name: Name): boolean {
    return this.value(name) === true;
  }

  language(name: Name): Language {
    const value = this.value(name);
    return languageOf(isText(value) ? value.trim() : "");
  }

  texts(name: Name): string[] {
    const value = this.value(name);
    return Array.isArray(value) ? value.filter(isText) : [];
  }

  items(name: Name): Body[] {
    const value = this.value(name);
    return this.inner(name, Array.isArray(value) ? value : []);
  }

  part(name: Name): Body {
    const [part = new Body(undefined)] = this.inner(name, [this.value(name)]);
    return part;
  }

  /** The server knows these, and they would change nothing here. */
  ignore(...names: Name[]): void {
    for (const name of names) this.known.add(name);
  }

  /** A member of whatever type, where nothing at all means something of its own. */
  raw(name: Name): unknown {
    return this.value(name);
  }
}
