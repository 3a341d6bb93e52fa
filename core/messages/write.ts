import { type MessageFormatElement, parse, TYPE } from "@formatjs/icu-messageformat-parser";
import { formatNumber, type Language } from "../format";
import { pluralOf } from "./plurals";

export type Values = Readonly<Record<string, string | number>>;
/** With a function for each tag of the message: what becomes of the text between the tag and its end. */
export type RichValues = Readonly<Record<string, string | number | ((text: string) => string)>>;

const parsed = new Map<string, MessageFormatElement[]>();

function read(message: string): MessageFormatElement[] {
  const known = parsed.get(message);
  if (known) return known;
  const elements = parse(message);
  parsed.set(message, elements);
  return elements;
}

/**
 * Some spaces hold together what stands around them: an ordinary one would let a right-to-left line swap the groups
 * of "100 000", and a line begin with the colon of a French sentence.
 */
const withHeldSpaces = (message: string) =>
  message.replace(/(\d) (?=\d{3})/g, "$1\u202F").replace(/ (?=[:;?!»])|(?<=«) /g, "\u00A0");

const ARABIC = /[\u0600-\u06ff]/;
const LATIN_FIRST = /^[^\p{L}]*\p{Script=Latin}/u;
const RIGHT_TO_LEFT = "\u200f";

/** A text runs as its first letter says: an Arabic sentence that begins with a Latin name would run the wrong way. */
const inItsDirection = (message: string, text: string) =>
  ARABIC.test(message) && LATIN_FIRST.test(text) ? RIGHT_TO_LEFT + text : text;

/** Fills a message. Most have nothing to fill and never meet the parser. */
export function writeMessage(message: string, language: Language, values: RichValues = {}): string {
  if (!/[{<]/.test(message)) return withHeldSpaces(message);

  const write = (elements: MessageFormatElement[], count = ""): string =>
    elements
      .map((element) => {
        switch (element.type) {
          case TYPE.literal:
            return element.value;
          case TYPE.argument:
            return String(values[element.value] ?? "");
          case TYPE.pound:
            return count;
          case TYPE.plural: {
            const number = Number(values[element.value]);
            const { options } = element;
            const branch = options[`=${number}`] ?? options[pluralOf(language, number)] ?? options.other;
            return write(branch?.value ?? [], Number.isNaN(number) ? "" : formatNumber(number, language));
          }
          case TYPE.select: {
            const branch = element.options[String(values[element.value])] ?? element.options.other;
            return write(branch?.value ?? [], count);
          }
          case TYPE.tag: {
            const inner = write(element.children, count);
            const handler = values[element.value];
            return typeof handler === "function" ? handler(inner) : inner;
          }
          default:
            return "";
        }
      })
      .join("");

  return inItsDirection(message, write(read(withHeldSpaces(message))));
}
