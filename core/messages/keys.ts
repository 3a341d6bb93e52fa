import type { Catalog } from "./catalog";

type Maps<Words> = {
  [Key in keyof Words & string]: Words[Key] extends string ? never : Key | `${Key}.${Maps<Words[Key]>}`;
}[keyof Words & string];

type Texts<Words> = {
  [Key in keyof Words & string]: Words[Key] extends string ? Key : `${Key}.${Texts<Words[Key]>}`;
}[keyof Words & string];

type At<Words, Path extends string> = Path extends `${infer Key}.${infer Rest}`
  ? Key extends keyof Words
    ? At<Words[Key], Rest>
    : never
  : Path extends keyof Words
    ? Words[Path]
    : never;

/** The dotted path of a map of texts: "mobile.actions". */
export type Namespace = Maps<Catalog>;

/** The keys of the texts below a namespace. */
export type MessageKey<Name extends Namespace> = Texts<At<Catalog, Name>>;
