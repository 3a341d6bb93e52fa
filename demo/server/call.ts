import type { Holes } from "@/core/api/client";
import type { Language } from "@/core/format";
import type { Session } from "../accounts/sessions";
import type { Facts } from "../log/fields";
import type { Line } from "../log/line";
import type { Told } from "../world/history";
import type { Centimes } from "../world/money";
import type { Unit } from "../world/unit";
import type { Words } from "../world/words";
import type { World } from "../world/world";
import type { Body, Query } from "./input";

/** What only the work of a call knows for the log. */
export interface Detail {
  label?: Words;
  summary?: string;
  /** In place of a summary, which then names them. */
  units?: readonly Unit[];
  /** Money that no field of the record tells. */
  amount?: Centimes;
}

/** What is told of one record that a call concerns. */
export interface Entry extends Detail {
  id: string;
  before: Known;
}

export interface Known {
  name: Told;
  facts: Facts;
}

/** What a call does for the log while its work is done. */
interface Recording {
  line: Line;
  /** Of the record that the path names. */
  own: Entry;
  entries: Entry[];
}

export interface OpenCall<Path extends string = string, Name extends string = string> {
  path: Record<Holes<Path>, string>;
  query: Query;
  body: Body<Name>;
  language: Language;
  /** Host name under which the client reached the server, for addresses that it will follow. */
  hostName: string;
}

export interface Call<Path extends string = string, Name extends string = string>
  extends OpenCall<Path, Name> {
  session: Session;
  world: World;
  log: Recording;
}
