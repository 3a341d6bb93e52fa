import type { Read } from "@/shell/kits/read";

/** A machine that a problem may be about. */
export type EquipmentChoice = { id: string; name: string; building: { id: string } | null };

export const useEquipmentToChoose = (): Read<EquipmentChoice[]> => ({
  data: [],
  error: null,
  refetch: async () => undefined,
});
