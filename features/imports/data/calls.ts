/*
 * Adds the unit import calls to the API's type maps, so that their bodies and answers are checked
 * wherever they are called.
 */
import type { Choices } from "@/core/api";
import type { UnitImport, UnitImportRow } from "./imports";

declare module "@/core/api/answers" {
  interface Bodies {
    "POST /unit-imports/": { file_id: string };
  }
  interface Answers {
    "GET /unit-imports/": Choices<UnitImportRow>;
    "GET /unit-imports/template/": { id: string };
    "POST /unit-imports/": UnitImportRow;
    "GET /unit-imports/{unit_import_id}/": UnitImport;
  }
}
