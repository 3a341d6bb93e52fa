import { type MessageFormatElement, parse, TYPE } from "@formatjs/icu-messageformat-parser";
import { formatNumber, type Language } from "../format";
import { pluralOf } from "./plurals";
import { inItsDirection, within } from "./reading";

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
  message.replace(/(\d) (?=\d{3})/g, "$1\u202F").replace(/ (?=[:;?!»])|(?<=«|n°) /gi, "\u00A0");

/** A number is grouped from five digits on: a year stays as it is. */
const textOf = (value: RichValues[string] | undefined, language: Language) =>
  typeof value === "number" && Number.isFinite(value) ? formatNumber(value, language) : String(value ?? "");

/**
 * Fills a message; each value keeps its own reading order, so callers pass references, phones, dates and amounts as
 * they are. Most messages have nothing to fill and never meet the parser.
 */
export function writeMessage(message: string, language: Language, values: RichValues = {}): string {
  if (!/[{<]/.test(message)) return inItsDirection(language, withHeldSpaces(message));

  const write = (elements: MessageFormatElement[], count = ""): string =>
    elements
      .map((element) => {
        switch (element.type) {
          case TYPE.literal:
            return element.value;
          case TYPE.argument:
            return within(language, textOf(values[element.value], language));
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

  return inItsDirection(language, write(read(withHeldSpaces(message))));
}
