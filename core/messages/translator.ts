import type { Language } from "../format";
import { findMessage } from "./catalog";
import type { MessageKey, Namespace } from "./keys";
import { type RichValues, type Values, writeMessage } from "./write";

export interface Translator<Key extends string> {
  (key: Key, values?: Values): string;
  /** For a message with tags. */
  rich(key: Key, values: RichValues): string;
  /** Whether there is such a text: the server may know codes that the app does not. */
  has(key: string): key is Key;
}

/** The words of a rule that stands apart from its screen, which hands it its own `t`. */
export type Words<Name extends Namespace> = (key: MessageKey<Name>, values?: Values) => string;

function makeTranslator<Key extends string>(language: Language, namespace: string): Translator<Key> {
  const find = (key: string) => findMessage(language, `${namespace}.${key}`);

  const write = (key: string, values?: RichValues): string => {
    const message = find(key);
    // The last segment is a word, or the code that the text stands for: better than a path.
    const fallback = key.slice(key.lastIndexOf(".") + 1);
    if (message === undefined) return fallback;
    try {
      return writeMessage(message, language, values);
    } catch {
      return fallback;
    }
  };

  return Object.assign((key: Key, values?: Values) => write(key, values), {
    rich: (key: Key, values: RichValues) => write(key, values),
    has: (key: string): key is Key => find(key) !== undefined,
  });
}

const translators = new Map<string, unknown>();

/** The same translator for the same place, so that a screen is not drawn again for a new one. */
export function translatorOf<Name extends Namespace>(language: Language, namespace: Name) {
  const place = `${language}.${namespace}`;
  const translator = translators.get(place) ?? makeTranslator<MessageKey<Name>>(language, namespace);
  translators.set(place, translator);
  return translator as Translator<MessageKey<Name>>;
}
