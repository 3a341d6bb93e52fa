import type { IsoDay, Language } from "@/core/format";
import { isText } from "@/core/guards";
import type { StoredFile } from "../papers/files";
import type { Building } from "../world/buildings";
import { isDay } from "../world/days";
import { type Centimes, centimesOf } from "../world/money";
import type { Words } from "../world/words";
import type { Call } from "./calls";
import { ownFiles } from "./filesInSight";
import type { Body, Upload } from "./input";
import { check, type FieldTests, REQUIRED, tooLong } from "./refusal";
import { dialled } from "./search";
import { maySee, type Sight, visibleBuildings } from "./sight";

class Wrong {
  constructor(readonly words: Words) {}
}

/** Reads one field of a body: its value, or what is wrong with it. */
export type Field<Value> = (body: Body, name: string) => Value | Wrong;

type Renamed<Sent, Value> = Field<Value> & { sent: Sent };

/** A field that the books call otherwise than the client: `building: sentAs("building_id", place(call))`. */
export const sentAs = <const Sent extends string, Value>(
  sent: Sent,
  field: Field<Value>,
): Renamed<Sent, Value> => Object.assign((body: Body) => field(body, sent), { sent });

/**
 * A field for each thing that is known of a record, and no other. Said of the fields of a form, nothing is read and
 * then forgotten, and the record takes them as they are:
 *
 *     const factsOf = (call: Call) => ({ name: required(text(120)), … }) satisfies FieldsOf<Machine>;
 *     Object.assign(machine, readChanges(call.body, factsOf(call)));
 */
export type FieldsOf<Facts> = { [Name in keyof Facts]: Field<Facts[Name]> };

/** Only fields that were declared for the call can be read from its body. */
type Declared<Wanted, Sent extends string> = Record<
  { [Name in keyof Wanted]: SentName<Wanted[Name], Name> extends Sent ? never : Name }[keyof Wanted],
  "Not among the Bodies that the feature's data/calls.ts declares"
>;
type SentName<Read, Name> =
  Read extends Renamed<infer Sent, unknown> ? Sent : Read extends Field<unknown> ? Name : null;

export type Values<Wanted> = {
  [Name in keyof Wanted]: Wanted[Name] extends Field<infer Value> ? Exclude<Value, Wrong> : never;
};

const NOT_AN_AMOUNT: Words = {
  fr: "Le montant doit être plus grand que zéro.",
  ar: "يجب أن يكون المبلغ أكبر من صفر.",
};
const NOT_A_DAY: Words = { fr: "Cette date n’est pas valable.", ar: "هذا التاريخ غير صالح." };
const FUTURE: Words = { fr: "Cette date est dans le futur.", ar: "هذا التاريخ في المستقبل." };
const NOT_A_NUMBER: Words = { fr: "Ce nombre n’est pas valable.", ar: "هذا العدد غير صالح." };
const ELSEWHERE: Words = { fr: "Choisissez un de vos immeubles.", ar: "اختر إحدى عماراتك." };
const GONE: Words = { fr: "Ce choix n’existe plus.", ar: "هذا الاختيار لم يعد موجودًا." };

/**
 * Reads a body field by field, and refuses it with all that is wrong:
 *
 *     const { title, paid_on } = read(call.body, { title: required(text(150)), paid_on: pastDay(today(world)) });
 */
export function read<Sent extends string, Wanted extends object>(
  body: Body<Sent>,
  fields: Wanted & Declared<Wanted, Sent>,
): Values<Wanted> {
  return valuesIn<Wanted>(body, Object.entries(fields));
}

/** The same for a body that holds only what has changed. */
export function readChanges<Sent extends string, Wanted extends object>(
  body: Body<Sent>,
  fields: Wanted & Declared<Wanted, Sent>,
): Partial<Values<Wanted>> {
  const all: Body = body;
  const named: [string, Field<unknown>][] = Object.entries(fields);
  return valuesIn<Partial<Wanted>>(
    all,
    named.filter(([name, field]) => all.has(sentName(name, field))),
  );
}

const sentName = (name: string, field: Field<unknown>): string =>
  "sent" in field && isText(field.sent) ? field.sent : name;

function valuesIn<Wanted>(body: Body, fields: [string, Field<unknown>][]): Values<Wanted> {
  const tests: FieldTests = {};
  const values = fields.map(([name, field]) => {
    const value = field(body, name);
    if (value instanceof Wrong) tests[sentName(name, field)] = value.words;
    return [name, value];
  });
  check(tests);
  return Object.fromEntries(values);
}

/** Refuses what was left empty. */
export const required =
  <Value>(field: Field<Value>, words = REQUIRED): Field<Exclude<Value, null | "">> =>
  (body, name) => {
    const value = field(body, name);
    return value === null || value === "" ? new Wrong(words) : (value as Exclude<Value, null | "">);
  };

/** Empty when it is missing. */
export const text =
  (most: number): Field<string> =>
  (body, name) =>
    body.text(name).length > most ? new Wrong(tooLong(most)) : body.text(name);

/** Nothing when it is missing. */
export const textOrNull =
  (most: number): Field<string | null> =>
  (body, name) =>
    text(most)(body, name) || null;

/** A phone number as it is dialled. */
export const phone: Field<string | null> = (body, name) => {
  const typed = text(30)(body, name);
  return isText(typed) ? dialled(typed) || null : typed;
};

/** The file that came with the body. */
export const upload: Field<Upload | null> = (body) => body.upload;

/** A file that the same member of the staff sent before, by its id. */
export const storedFile = (call: Pick<Call, "world" | "session">): Field<StoredFile | null> =>
  oneOf(ownFiles(call));

export const storedFiles = (call: Pick<Call, "world" | "session">): Field<StoredFile[]> =>
  someOf(ownFiles(call));

export const flag: Field<boolean> = (body, name) => body.flag(name);

/** Above zero. */
export const amount: Field<Centimes | null> = (body, name) => {
  if (!body.text(name)) return null;
  const centimes = centimesOf(body.text(name));
  return centimes !== null && centimes > 0 ? centimes : new Wrong(NOT_AN_AMOUNT);
};

export const wholeNumber =
  (least: number, most: number): Field<number | null> =>
  (body, name) => {
    if (!body.text(name)) return null;
    const value = Number(body.text(name));
    return Number.isInteger(value) && value >= least && value <= most ? value : new Wrong(NOT_A_NUMBER);
  };

export const day: Field<IsoDay | null> = (body, name) =>
  !body.text(name) || isDay(body.text(name)) ? body.text(name) || null : new Wrong(NOT_A_DAY);

/** A day on which something has happened. */
export const pastDay =
  (today: IsoDay): Field<IsoDay | null> =>
  (body, name) => {
    const value = day(body, name);
    return typeof value === "string" && value > today ? new Wrong(FUTURE) : value;
  };

/** One of the server's codes. */
export const choice =
  <const Code extends string>(codes: readonly Code[]): Field<Code | null> =>
  (body, name) =>
    body.text(name) ? (codes.find((code) => code === body.text(name)) ?? new Wrong(GONE)) : null;

/** French unless Arabic is asked for. */
export const language: Field<Language> = (body, name) => body.language(name);

/** The record whose id was sent. */
export const oneOf =
  <Item extends { id: string }>(items: readonly Item[]): Field<Item | null> =>
  (body, name) =>
    body.text(name) ? (items.find(({ id }) => id === body.text(name)) ?? new Wrong(GONE)) : null;

/** Where a record will lie. Staff of some buildings name one of theirs: they couldn't see it anywhere else. */
export const place =
  (call: Sight): Field<Building | null> =>
  (body, name) => {
    const building = oneOf(visibleBuildings(call))(body, name);
    return building === null && !maySee(call, { building }) ? new Wrong(ELSEWHERE) : building;
  };

/** The records whose ids were sent, in that order. */
export const someOf =
  <Item extends { id: string }>(items: readonly Item[]): Field<Item[]> =>
  (body, name) => {
    const known = new Map(items.map((item) => [item.id, item]));
    const found = body.texts(name).flatMap((id) => known.get(id) ?? []);
    return found.length === body.texts(name).length ? found : new Wrong(GONE);
  };

/** The reason that every cancellation asks for. */
export const readReason = ({ body }: { body: Body<"reason"> }): string =>
  read(body, { reason: required(text(500)) }).reason;
