import { useQuery, useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef } from "react";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { type PickedFile, XLSX_TYPES } from "@/core/files";
import type { DecimalString, IsoInstant } from "@/core/format";
import { making, sendingFile } from "@/shell/files";
import { useEndInSight, useFollowed, useOnceDone, whileWorking } from "@/shell/kits/serverWork";
import { refreshSetup } from "@/shell/refresh";

const UNIT_IMPORT_STATUS = ["VALIDATING", "READY", "REJECTED", "IMPORTING", "DONE", "FAILED"] as const;
export type UnitImportStatus = (typeof UNIT_IMPORT_STATUS)[number];

export interface UnitImportRow {
  id: string;
  file: { file_name: string };
  created_at: IsoInstant;
  row_count: number | null;
  status: UnitImportStatus;
}

export interface UnitImport extends UnitImportRow {
  is_expired: boolean;
  ready_expires_at: IsoInstant | null;
  summary: {
    units: number;
    new_owners: number;
    starting_values: number;
    year_lines: number;
    starting_owed_total: DecimalString | null;
    starting_advance_total: DecimalString | null;
  } | null;
  errors: { code: string; row: number | null; column: string; value: string }[];
  preview: {
    row: number;
    reference: string;
    unit_type: string;
    building: string | null;
    owner_name: string | null;
    owner_is_new: boolean;
    starting_value: DecimalString | null;
  }[];
}

export const importWorking = (status: string | undefined): boolean =>
  status === "VALIDATING" || status === "IMPORTING";

export const importConfirmable = ({ status, is_expired, errors }: UnitImport): boolean =>
  status === "READY" && !is_expired && !errors.length;

const readImport = (id: string) =>
  api.get("/unit-imports/{unit_import_id}/", { path: { unit_import_id: id } });

/** Follows one import for as long as the server works on it. */
export const useUnitImport = (id: string) =>
  useFollowed(keys.unitImport.of(id), () => readImport(id), {
    isWorking: (unitImport) => importWorking(unitImport?.status),
    enabled: !!id,
  });

const importGoesOn = async (id: string) => importWorking((await readImport(id)).status);

/** The units are in every list as soon as the server has saved them, also for whoever didn't wait for that here. */
export function useImportedUnits(id: string, status: UnitImportStatus | undefined): void {
  const client = useQueryClient();
  const before = useRef(status);
  useEffect(() => {
    // A short workbook is in the books before anyone saw it being saved.
    if (status === "DONE" && (before.current === "READY" || before.current === "VALIDATING"))
      void refreshSetup(client);
    before.current = status;
  }, [status, client]);
  useOnceDone(status === "IMPORTING" && id, importGoesOn, refreshSetup);
}

/** Read on while one is being checked or taken in, as long as somebody looks. */
export function useUnitImports(isShown: boolean) {
  const imports = useQuery({
    queryKey: keys.unitImport.list(),
    queryFn: () =>
      api.get("/unit-imports/", {
        query: { ordering: "-created_at", page_size: 20 },
      }),
    refetchInterval: isShown && whileWorking(({ status }) => importWorking(status)),
  });
  const isImporting = imports.data?.results.some(({ status }) => status === "IMPORTING");
  useEndInSight(isImporting, isShown, refreshSetup);
  return imports;
}

/** Some phones don't know the type of a workbook: its name then decides. */
export const isWorkbook = ({ type, name }: Pick<PickedFile, "type" | "name">): boolean =>
  XLSX_TYPES.some((xlsx) => xlsx === type) || /\.xlsx$/i.test(name);

const makingImport = (file: PickedFile) => {
  const send = sendingFile(file, "UNIT_IMPORT");
  return making(
    async (idempotencyKey) =>
      api.post("/unit-imports/", { body: { file_id: await send() }, idempotencyKey, needs: "id" }),
    async ({ id }) => ({ id }),
  );
};

const begun = new WeakMap<PickedFile, ReturnType<typeof makingImport>>();

/** Sends a workbook and has the server look it over. Another try with the same file goes on where the last one ended. */
export function startImport(file: PickedFile): Promise<{ id: string }> {
  const start = begun.get(file) ?? makingImport(file);
  begun.set(file, start);
  return start();
}
