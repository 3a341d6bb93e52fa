import { randomUUID } from "node:crypto";
import type { Unit } from "../world/unit";
import { newId, part, type World } from "../world/world";

export const PDF = "application/pdf";
export const XLSX = "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet";

/** A file that the server holds. Its bytes are made when somebody downloads it. */
export interface StoredFile {
  id: string;
  name: string;
  type: string;
  bytes: () => Uint8Array;
  /** Of a paper with a page for each unit, the pages that somebody may see. */
  bytesFor?: (isSeen: (page: { unit: Unit }) => boolean) => Uint8Array;
  /** The member of the staff who sent it or had it made, by their id. */
  madeBy: string | null;
}

/** A file before it is stored. */
export type Paper = Omit<StoredFile, "id" | "madeBy">;

export const filesOf = part("files", () => new Map<string, StoredFile>());

export function storeFile(world: World, file: Paper, madeBy: string | null = null): StoredFile {
  const stored = { ...file, id: newId(world, "file"), madeBy };
  filesOf(world).set(stored.id, stored);
  return stored;
}

/** A file as the record that keeps it names it. */
export const fileRecord = ({ id, name, type }: StoredFile) => ({ id, file_name: name, content_type: type });

const ADDRESS_MS = 10 * 60_000;

const addresses = new Map<string, { file: StoredFile; until: number }>();

let filesPort = 9000;

export function serveFilesOn(port: number): void {
  filesPort = port;
}

/** A download address that works for a while, for whoever holds it. */
export function fileAddress(file: StoredFile, hostName: string) {
  const key = randomUUID();
  addresses.set(key, { file, until: Date.now() + ADDRESS_MS });
  return {
    url: `http://${hostName}:${filesPort}/${key}/${encodeURIComponent(file.name)}`,
    file_name: file.name,
    content_type: file.type,
  };
}

export function fileAt(key: string): StoredFile | undefined {
  const address = addresses.get(key);
  return address && address.until > Date.now() ? address.file : undefined;
}
