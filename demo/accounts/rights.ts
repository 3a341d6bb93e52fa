/*
 * Reduces an account to its permissions and whether it covers all buildings.
 */
import type { Rights } from "@/shell/permissions";
import type { Account } from "./accounts";

export const rightsOf = ({ permissions, buildings }: Account): Rights => ({
  permissions,
  all_buildings: buildings === "all",
});
