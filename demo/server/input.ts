const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** The query of a call. An absent key reads as empty. */
export class Query {
  constructor(private readonly values: URLSearchParams) {}

  text(name: string): string {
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
}

export interface Upload {
  name: string;
  type: string;
  bytes: Uint8Array;
}

/** The body of a call, read with care: a member of another type counts as absent. */
export class Body {
  private readonly values: Record<string, unknown>;

  constructor(
    value: unknown,
    readonly upload: Upload | null = null,
  ) {
    this.values = isRecord(value) ? value : {};
  }

  has(name: string): boolean {
    return name in this.values;
  }

  text(name: string): string {
    const value = this.values[name];
    return typeof value === "string" ? value.trim() : typeof value === "number" ? String(value) : "";
  }

  /** The text as it was typed: passwords keep their spaces. */
  exact(name: string): string {
    const value = this.values[name];
    return typeof value === "string" ? value : "";
  }

  flag(name: string): boolean {
    return this.values[name] === true;
  }

  texts(name: string): string[] {
    const value = this.values[name];
    return Array.isArray(value) ? value.filter((entry): entry is string => typeof entry === "string") : [];
  }

  items(name: string): Body[] {
    const value = this.values[name];
    return Array.isArray(value) ? value.map((entry) => new Body(entry)) : [];
  }

  part(name: string): Body {
    return new Body(this.values[name]);
  }

  get raw(): Readonly<Record<string, unknown>> {
    return this.values;
  }
}
