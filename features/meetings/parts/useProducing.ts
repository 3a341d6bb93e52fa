import { useQueryClient } from "@tanstack/react-query";
import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import { createStore, useStore } from "zustand";
import type { Language } from "@/core/format";
import { onReset } from "@/core/session/resets";
import { refreshAssembly } from "@/shell/refresh";
import { type PaperPath, producing } from "../data/papers";
import { useAssemblyWrite } from "./useAssemblyWrite";

/** What the server is making now: whoever leaves the screen and comes back finds it still at work. */
const atWork = createStore<{ [assemblyAndPath: string]: boolean }>(() => ({}));
onReset(() => atWork.setState({}, true));

/** Has the server make one of these papers at a time; `done` is told once it is there. */
export function useProducing(assembly: string, paths: readonly PaperPath[]) {
  const client = useQueryClient();
  const write = useAssemblyWrite(refreshAssembly);
  const nameOf = (path: PaperPath) => `${assembly} ${path}`;
  const runningIn = (now: { [name: string]: boolean }) => paths.find((path) => now[nameOf(path)]);
  const running = useStore(atWork, runningIn);
  const begun = useBegun();
  const start = (path: PaperPath, language: Language, done: string) => {
    if (runningIn(atWork.getState())) return;
    const call = async () => {
      try {
        await begun.run(`${path} ${language}`, () => producing(assembly, path, language));
      } catch (error) {
        // Work that failed half-way may have left some of it.
        void refreshAssembly(client);
        throw error;
      }
    };
    const mark = (is: boolean) => atWork.setState({ [nameOf(path)]: is });
    mark(true);
    void write.send({ call, done }).finally(() => mark(false));
  };
  return { start, running };
}

/**
 * Work without an answer is taken up again by the next press. Not after the user was elsewhere: the day, the agenda or
 * the plan may have changed, and the paper that was asked for before doesn't say so.
 */
function useBegun() {
  const [works] = useState(() => new Map<string, () => Promise<void>>());
  const isShown = useIsFocused();
  useEffect(() => {
    if (!isShown) works.clear();
  }, [isShown, works]);
  return {
    run: async (name: string, begin: () => () => Promise<void>) => {
      const work = works.get(name) ?? begin();
      works.set(name, work);
      await work();
      works.delete(name);
    },
  };
}
