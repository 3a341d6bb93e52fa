/*
 * Sums the sizes of the .hbc files in both phone exports, in millions of bytes, and holds Nelvo's
 * sum against the empty app's.
 */
import { readdirSync, statSync } from "node:fs";
import { join } from "node:path";

function bytecode(folder) {
  const files = readdirSync(folder, { recursive: true }).filter((name) => name.endsWith(".hbc"));
  return files.reduce((sum, name) => sum + statSync(join(folder, name)).size, 0) / 1e6;
}

export const measure = ({ app, empty }) => [
  {
    what: "The phone's bytecode, against an empty app",
    unit: "MB",
    value: bytecode(app.phone),
    against: bytecode(empty.phone),
  },
];
