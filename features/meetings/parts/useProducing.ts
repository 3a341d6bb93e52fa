import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import type { Language } from "@/core/format";
import { refreshAssembly } from "@/shell/refresh";
import { type PaperPath, produce } from "../data/papers";
import { useAssemblyWrite } from "./useAssemblyWrite";

/** Has the server make the papers of an assembly, one at a time; `done` is told once it is there. */
export function useProducing(assembly: string) {
  const client = useQueryClient();
  const write = useAssemblyWrite();
  const [path, setPath] = useState<PaperPath>();
  const start = (wanted: PaperPath, language: Language, done: string) => {
    if (write.busy) return;
    setPath(wanted);
    const call = async () => {
      try {
        await produce(assembly, wanted, language);
      } catch (error) {
        // Work that failed half-way may have left some of it.
        void refreshAssembly(client);
        throw error;
      }
    };
    void write.send({ call, done });
  };
  return { start, busy: write.busy, running: write.busy ? path : undefined };
}
