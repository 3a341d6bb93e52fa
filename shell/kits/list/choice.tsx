import { type ReactNode, useEffect, useLayoutEffect, useState, useSyncExternalStore } from "react";
import { ActivityIndicator } from "react-native";
import { createStore, type StoreApi, useStore } from "zustand";
import { PAGE_SIZE, useErrorText } from "@/core/api";
import { inLine } from "@/core/messages";
import { onReset } from "@/core/session/resets";
import { PinnedBar, Row, showNotice, Text, useTheme } from "@/ui";
import type { Move } from "../record/moves";
import { AT_ONCE } from "./everyPage";
import type { PagedRead } from "./paged";

type Options<Row> = {
  /** Tells rows apart; where a list mixes kinds, two of them may have the same id. */
  keyOf: (row: Row) => string;
  /** The most that the server takes at once. */
  limit?: number;
  /** Rows can be chosen from the start, without a button that begins it. */
  always?: boolean;
  /** Whether "choose all" takes a row too. Any other is chosen by hand alone. */
  inAll?: (row: Row) => boolean;
};

type Listed<Row> = Pick<PagedRead<Row>, "rows" | "complete" | "asked"> & {
  /** A row that moved while the pages were read comes twice among `rows`; here it is one. */
  keys: ReadonlyMap<string, Row>;
};

type State<Row> = {
  choosing: boolean;
  /** By key, as the row was when it was chosen, with what the server was asked then. */
  chosen: ReadonlyMap<string, { row: Row; asked: string }>;
  listed: Listed<Row>;
};

/**
 * Rows chosen in a list, for one action on all of them. They stay chosen over views and searches; one that is gone
 * leaves the choice as soon as the whole list was read without it.
 */
export type Choice<Row> = Required<Options<Row>> & {
  state: StoreApi<State<Row>>;
  start: () => void;
  /** Ends the choosing; nothing stays chosen. */
  stop: () => void;
  toggle: (row: Row) => void;
  set: (rows: readonly Row[]) => void;
  /** Keeps up with the list that is shown. */
  follow: (list: PagedRead<Row>) => void;
  /**
   * Chooses every row of that list that "choose all" takes, read to its end or to the limit, beside those chosen by hand.
   * Whoever ends the choosing, looks at another list or leaves the screen meanwhile has chosen nothing.
   */
  all: () => Promise<void>;
};

/** For a choice that a form or a sheet reads too; it stands beside the data. Others are made by `useChoice`. */
export function makeChoice<Row>({
  keyOf,
  limit,
  always = false,
  inAll = () => true,
}: Options<Row>): Choice<Row> {
  const most = limit ?? Number.POSITIVE_INFINITY;
  const nothing = { choosing: always, chosen: new Map() };
  const unread: Listed<Row> = { rows: [], complete: false, asked: "", keys: new Map() };
  const state = createStore<State<Row>>(() => ({ ...nothing, listed: unread }));
  const { getState, setState } = state;
  let readAll: PagedRead<Row>["loadAll"] = async () => [];
  let reading = new AbortController();

  const set = (rows: readonly Row[]) => {
    const { listed, chosen } = getState();
    const { asked } = listed;
    setState({
      chosen: new Map(rows.map((row) => [keyOf(row), { row: chosen.get(keyOf(row))?.row ?? row, asked }])),
    });
  };
  const toggle = (row: Row) => {
    const { chosen, listed } = getState();
    const next = new Map(chosen);
    if (!next.delete(keyOf(row))) next.set(keyOf(row), { row, asked: listed.asked });
    setState({ chosen: next });
  };
  const follow = (list: PagedRead<Row>) => {
    readAll = list.loadAll;
    const { listed: before, chosen } = getState();
    const { rows, complete, asked } = list;
    const isSame = rows.length === before.rows.length && rows.every((row, at) => row === before.rows[at]);
    if (isSame && before.complete === complete && before.asked === asked) return;
    if (before.asked !== asked) reading.abort();
    const listed = { rows, complete, asked, keys: new Map(rows.map((row) => [keyOf(row), row])) };
    const isMissing = ([key, from]: [string, { asked: string }]) =>
      list.state === "ready" && from.asked === asked && !listed.keys.has(key);
    const left = [...chosen].filter((one) => !isMissing(one));
    // A page that isn't read yet may hold them. Of a long list that would take a hundred calls.
    const isNearEnd = list.count - rows.length <= AT_ONCE * PAGE_SIZE;
    if (left.length < chosen.size && !complete && isNearEnd) list.loadMore();
    setState({ listed, chosen: complete ? new Map(left) : chosen });
  };
  return {
    keyOf,
    limit: most,
    always,
    inAll,
    state,
    start: () => setState({ choosing: true, chosen: new Map() }),
    stop: () => {
      reading.abort();
      setState(nothing);
    },
    toggle,
    set,
    follow,
    all: async () => {
      reading = new AbortController();
      const { signal } = reading;
      try {
        const rows = await readAll(most, inAll, signal);
        const { chosen } = getState();
        if (!signal.aborted) set(rows.filter((row) => inAll(row) || chosen.has(keyOf(row))).slice(0, most));
      } catch (error) {
        if (!signal.aborted) throw error;
      }
    },
  };
}

/** The choice of a screen: made for it, or one that stands beside the data. It ends with the screen. */
export function useChoice<Row>(list: PagedRead<Row>, made: Options<Row> | Choice<Row>): Choice<Row> {
  const [choice] = useState(() => ("state" in made ? made : makeChoice(made)));
  useLayoutEffect(() => choice.follow(list));
  useEffect(() => {
    const forget = onReset(choice.stop);
    return () => {
      forget();
      choice.stop();
    };
  }, [choice]);
  return choice;
}

const unheard = () => () => undefined;

/**
 * What makes a `Row` or `MoveRow` one that can be chosen: spread it over the row's own props. Empty while nothing is
 * being chosen. Only the row that is pressed is drawn again.
 */
export function useTick<Row>(choice: Choice<Row> | false | undefined, row: Row) {
  const checked = useSyncExternalStore(choice ? choice.state.subscribe : unheard, () => {
    if (!choice) return undefined;
    const { choosing, chosen } = choice.state.getState();
    return choosing ? chosen.has(choice.keyOf(row)) : undefined;
  });
  return choice && checked !== undefined ? { checked, onPress: () => choice.toggle(row) } : {};
}

export type Chosen<Row> = {
  /** In the order of the list; those that another view or search showed come last. */
  rows: Row[];
  /** The whole list was read, and all of it is chosen. */
  all: boolean;
  /** More than the server takes at once. */
  tooMany: boolean;
};

export function useChosen<Row>(choice: Choice<Row>): Chosen<Row> {
  const { chosen, listed } = useStore(choice.state);
  const here = [...listed.keys].flatMap(([key, row]) => (chosen.has(key) ? [row] : []));
  const elsewhere = [...chosen].filter(([key]) => !listed.keys.has(key)).map(([, { row }]) => row);
  return {
    rows: [...here, ...elsewhere],
    all:
      listed.complete &&
      listed.keys.size === listed.rows.length &&
      listed.rows.every((row) => chosen.has(choice.keyOf(row)) || !choice.inAll(row)) &&
      here.length > 0 &&
      !elsewhere.length,
    tooMany: chosen.size > choice.limit,
  };
}

export const useIsChoosing = <Row,>({ state }: Choice<Row>): boolean =>
  useStore(state, (now) => now.choosing);

/** The header button that begins and ends the choosing. */
export function useChoiceButton<Row>(choice: Choice<Row>, words: { start: string; stop: string }): Move {
  return useIsChoosing(choice)
    ? { key: "choose", icon: "close", label: words.stop, run: choice.stop }
    : { key: "choose", icon: "checklist", label: words.start, run: choice.start };
}

type AllProps<Row> = { choice: Choice<Row>; all: string; none: string };

/** The row that chooses everything, or nothing once everything is chosen. */
export function ChooseAll<Row>({ choice, all, none }: AllProps<Row>) {
  const { colors } = useTheme();
  const errorText = useErrorText();
  const [reading, setReading] = useState(false);
  const isOffered = useStore(
    choice.state,
    ({ choosing, listed: { rows, complete } }) =>
      choosing && (rows.some(choice.inAll) || (rows.length > 0 && !complete)),
  );
  const chosen = useChosen(choice);

  const chooseAll = async () => {
    setReading(true);
    await choice.all().catch((error) => showNotice(errorText(error)));
    setReading(false);
  };

  if (!isOffered) return null;
  return (
    <Row
      leading={reading && <ActivityIndicator color={colors.brand} />}
      checked={reading ? undefined : chosen.all}
      title={chosen.all ? none : all}
      onPress={() => {
        if (chosen.all) choice.set([]);
        else if (!reading) void chooseAll();
      }}
      testID="choose-all"
    />
  );
}

type BarProps<Row> = {
  choice: Choice<Row>;
  /** Says how many the server takes at once. */
  most?: string;
  /** The buttons; disabled while there are too many. */
  children: (chosen: Chosen<Row>) => ReactNode;
};

/** What can be done with the chosen rows, pinned under the list as soon as there is one. */
export function ChoiceBar<Row>({ choice, most, children }: BarProps<Row>) {
  const chosen = useChosen(choice);
  const count = chosen.rows.length;
  if (!count) return null;
  const isFull = chosen.tooMany || (count >= choice.limit && !chosen.all);
  return (
    <PinnedBar>
      {most && isFull && (
        <Text variant="footnote" tone={chosen.tooMany ? "destructive" : "secondary"}>
          {most}
        </Text>
      )}
      {children(chosen)}
    </PinnedBar>
  );
}

/** More references than this say nothing that their number doesn't say. */
const MOST_NAMED = 60;

/** Names the units of a choice, for the sheet that acts on them. */
export const unitsInLine = (references: readonly string[]): string =>
  inLine(...references.slice(0, MOST_NAMED), references.length > MOST_NAMED && "…");
