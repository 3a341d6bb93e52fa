import { createContext, use, useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from "react";
import type { HostInstance, NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from "react-native";

/** Room for the line under a field. */
const ROOM = 40;

const NONE: readonly string[] = [];

/** The names of the fields that a frame shows now. */
function makeFields() {
  let names = NONE;
  const listeners = new Set<() => void>();
  const become = (next: readonly string[]) => {
    names = next;
    for (const tell of listeners) tell();
  };
  return {
    names: () => names,
    watch: (tell: () => void) => {
      listeners.add(tell);
      return () => void listeners.delete(tell);
    },
    /** Until the answer is called. */
    add: (name: string) => {
      become([...names, name]);
      return () => {
        const at = names.indexOf(name);
        become(names.filter((_name, index) => index !== at));
      };
    },
  };
}

/** What a scrolling frame knows of its fields, and brings into sight by itself. */
function makeSight() {
  let scroll: ScrollViewInstance | null = null;
  let scrolled = 0;
  return {
    /** The fields that say what is wrong with them, in the order of the form. */
    faulty: new Set<HostInstance>(),
    fields: makeFields(),
    /** Scrolls no further than it takes to see the whole part, or its beginning. */
    reveal: (part: HostInstance) =>
      scroll?.measureInWindow((_x, top, _width, height) =>
        part.measureInWindow((_partX, partTop, _partWidth, partHeight) => {
          const above = partTop - ROOM - top;
          const below = partTop + partHeight + ROOM - (top + height);
          const way = above < 0 ? above : Math.max(0, Math.min(above, below));
          if (way) scroll?.scrollTo({ y: scrolled + way });
        }),
      ),
    /** For the frame's scroll view. */
    scroll: {
      ref: (view: ScrollViewInstance | null) => {
        scroll = view;
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        scrolled = nativeEvent.contentOffset.y;
      },
      scrollEventThrottle: 16,
    },
  };
}

export const SightContext = createContext<ReturnType<typeof makeSight> | null>(null);

export const useSight = () => useState(makeSight)[0];

/** A part that opens is in sight as soon as it is there. */
export function useInSight(open: boolean) {
  const part = useRef<HostInstance>(null);
  const sight = use(SightContext);
  const show = useEffectEvent(() => part.current && sight?.reveal(part.current));
  useEffect(() => {
    if (open) show();
  }, [open]);
  return part;
}

/** A field that says what is wrong with it is found by `useShowFault`. */
export function useFault(faulty: boolean) {
  const field = useRef<HostInstance>(null);
  const sight = use(SightContext);
  useEffect(() => {
    const { current } = field;
    if (!faulty || !current || !sight) return;
    sight.faulty.add(current);
    return () => void sight.faulty.delete(current);
  }, [faulty, sight]);
  return field;
}

/** A field of a form says that it is on screen, and shows what is wrong with it. */
export function useNamed(name: string | undefined): void {
  const fields = use(SightContext)?.fields;
  useEffect(() => (name ? fields?.add(name) : undefined), [name, fields]);
}

const watchNothing = () => () => undefined;

/** The names of the fields on screen: what is wrong with any other must be said elsewhere. */
export function useFieldsOnScreen(): readonly string[] {
  const fields = use(SightContext)?.fields;
  return useSyncExternalStore(fields?.watch ?? watchNothing, fields?.names ?? (() => NONE));
}

/** Brings the first field into sight that says what is wrong with it, each time one of the values changes. */
export function useShowFault(...after: readonly unknown[]): void {
  const sight = use(SightContext);
  const show = useEffectEvent(() => {
    const [first] = sight?.faulty ?? [];
    if (first) sight?.reveal(first);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the values only say when
  useEffect(show, after);
}
