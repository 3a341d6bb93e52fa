import { useMutation } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";
import type { RequestWith } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";

/** What is sent again after a lost answer asks for that answer, since a code is good once; a refused one is asked anew. */
type Once = <Body extends object, Answer>(
  body: Body,
  post: (request: RequestWith<Body>) => Promise<Answer>,
) => Promise<Answer>;

/**
 * One step on the way in. Two quick presses send one request. Going back gives the step up: the phone may be in other
 * hands when a late answer would open the app.
 */
export function useStep<Entry>(send: (entry: Entry, once: Once) => Promise<void>) {
  const [once] = useState(answeredOnce);
  const running = useRef<AbortController>(null);
  useEffect(() => () => running.current?.abort(), []);

  const step = useMutation({
    mutationFn: async (entry: Entry) => {
      const signal = running.current?.signal;
      try {
        await send(entry, (body, post) => once(body, (request) => post({ ...request, signal })));
      } finally {
        running.current = null;
      }
    },
  });
  const mutate: typeof step.mutate = (...call) => {
    if (running.current) return;
    running.current = new AbortController();
    step.mutate(...call);
  };
  return { ...step, mutate };
}
