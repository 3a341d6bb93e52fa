import { useT } from "@/core/messages";
import { useWrite } from "@/shell/kits/act";
import { refreshRepairs } from "@/shell/refresh";

/** Writes of one press on a repair; its screen makes one at a time. */
export const useRepairWrite = () => useWrite(refreshRepairs, useT("mobile.repair"));

export type RepairWrite = ReturnType<typeof useRepairWrite>;
