import { useT } from "@/core/messages";
import { useWrite } from "@/shell/kits/act";
import { refreshAssemblyLines } from "@/shell/refresh";

/** Writes of one press on an assembly and all that belongs to it. */
export const useAssemblyWrite = (refresh = refreshAssemblyLines) =>
  useWrite(refresh, useT("mobile.meetings"));
export type AssemblyWrite = ReturnType<typeof useAssemblyWrite>;
