import { createContext, use, useEffect, useEffectEvent, useRef, useState } from "react";
import type { HostInstance, NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from "react-native";
import { useStore } from "zustand";
import { createStore } from "zustand/vanilla";

/** Room for the line under a field. */
const ROOM = 40;
/** With less height than this, who types needs all of it. */
const LOW = 420;
/** With less than this, a foot that explains something at length would leave its form one field. */
const SMALL = 600;
/** Going from one field to the next is no pause in the typing. */
const PAUSE_MS = 100;

type Shown = {
  /** The names of the fields on screen. */
  fields: readonly string[];
  typing: boolean;
  /** What the keyboard leaves of the frame. */
  height: number;
};

const nothing = (): Shown => ({ fields: [], typing: false, height: Number.POSITIVE_INFINITY });

/** What a scrolling frame knows of its fields, and brings into sight by itself. */
function makeSight() {
  const store = createStore(nothing);
  let scroll: ScrollViewInstance | null = null;
  let scrolled = 0;
  let typedIn: HostInstance | null = null;
  /** Scrolls no further than it takes to see the whole part, or its beginning. */
  const reveal = (part: HostInstance) =>
    scroll?.measureInWindow((_x, top, _width, height) =>
      part.measureInWindow((_partX, partTop, _partWidth, partHeight) => {
        const room = Math.min(ROOM, Math.max(0, (height - partHeight) / 2));
        const above = partTop - room - top;
        const below = partTop + partHeight + room - (top + height);
        const way = above < 0 ? above : Math.max(0, Math.min(above, below));
        if (way) scroll?.scrollTo({ y: scrolled + way });
      }),
    );
  const keepTypedIn = () => {
    if (typedIn) reveal(typedIn);
  };
  return {
    store,
    /** What was read meanwhile may push the field away that somebody is at. */
    keepTypedIn,
    /** The fields that say what is wrong with them, in the order of the form. */
    faulty: new Set<HostInstance>(),
    reveal,
    typeIn: (field: HostInstance) => {
      typedIn = field;
      store.setState({ typing: true });
      reveal(field);
      return () => {
        if (typedIn === field) typedIn = null;
        setTimeout(() => store.setState({ typing: typedIn !== null }), PAUSE_MS);
      };
    },
    /** For the frame's scroll view. */
    scroll: {
      ref: (view: ScrollViewInstance | null) => {
        scroll = view;
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        scrolled = nativeEvent.contentOffset.y;
      },
      // The keyboard has taken its room, or the foot has given some back.
      onLayout: keepTypedIn,
      scrollEventThrottle: 16,
    },
    fit: (height: number) => store.setState({ height }),
  };
}

export const SightContext = createContext<ReturnType<typeof makeSight> | null>(null);

export const useSight = () => useState(makeSight)[0];

/** Outside every frame nothing is known to be on screen. */
const NOWHERE = createStore(nothing);
const useShown = <Value>(read: (shown: Shown) => Value): Value =>
  useStore(use(SightContext)?.store ?? NOWHERE, read);

/** The names of the fields on screen: what is wrong with any other must be said elsewhere. */
export const useFieldsOnScreen = () => useShown(({ fields }) => fields);

/** Somebody types and there is little room: what isn't needed for that is short. */
export const useCramped = () => useShown(({ typing, height }) => typing && height < LOW);

/** There is little room even while nobody types: what explains is set small. */
export const useSmallFrame = () => useShown(({ height }) => height < SMALL);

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

type Field = {
  /** Its name in the form: what is wrong with it then stands here, not in the summary. */
  name?: string;
  faulty: boolean;
  /** Somebody is at it: it is whole in sight, also once the keyboard is open. */
  typing?: boolean;
};

/** What a field tells its frame. */
export function useField({ name, faulty, typing = false }: Field) {
  const field = useRef<HostInstance>(null);
  const sight = use(SightContext);
  useEffect(() => {
    if (!name || !sight) return;
    const { store } = sight;
    store.setState(({ fields }) => ({ fields: [...fields, name] }));
    return () =>
      store.setState(({ fields }) => {
        const at = fields.indexOf(name);
        return { fields: fields.filter((_name, index) => index !== at) };
      });
  }, [name, sight]);
  useEffect(() => {
    const { current } = field;
    if (!faulty || !current || !sight) return;
    sight.faulty.add(current);
    return () => void sight.faulty.delete(current);
  }, [faulty, sight]);
  useEffect(() => {
    if (typing && field.current) return sight?.typeIn(field.current);
  }, [typing, sight]);
  return field;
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
