import type french from "@/messages/fr";
import type { Language } from "../format";

export type Catalog = typeof french;

export interface Tree {
  readonly [segment: string]: string | Tree;
}

/** Only the chosen language is ever evaluated. */
const load: Record<Language, () => Promise<{ default: Tree }>> = {
  fr: () => import("@/messages/fr"),
  ar: () => import("@/messages/ar"),
};

const trees: Partial<Record<Language, Tree>> = {};

/** To be awaited before a language is shown; the texts of a language that is not loaded are its bare keys. */
export async function loadMessages(language: Language): Promise<void> {
  trees[language] ??= (await load[language]()).default;
}

export function findMessage(language: Language, path: string): string | undefined {
  let found: string | Tree | undefined = trees[language];
  for (const segment of path.split(".")) {
    if (typeof found !== "object" || !Object.hasOwn(found, segment)) return undefined;
    found = found[segment];
  }
  return typeof found === "string" ? found : undefined;
}
