import { useEffect, useState } from "react";

const SEARCH_DEBOUNCE_MS = 300;

/** The value as it stood when it last came to rest. */
export function useSettled<Value>(value: Value, delay = 400): Value {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return settled;
}

/** A search field: what is typed, and what the server is asked for once the typing rests. */
export function useSearch() {
  const [text, setText] = useState("");
  const settled = useSettled(text, SEARCH_DEBOUNCE_MS).trim();
  // An emptied field counts at once: its old text must not search the next view.
  return { text, settled: text && settled, setText };
}
