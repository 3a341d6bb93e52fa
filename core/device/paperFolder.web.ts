/*
 * Keeps papers as blobs in the page's memory, reached through object URLs. Both downloads and
 * slips end in keep, which replaces a paper of the same name; removing and clearing go through
 * forget, which revokes the URL so that the browser can free the blob.
 */
import { SILENCE_MS, xhrTransport } from "../api/transport";
import type * as phone from "./paperFolder";

type Paper = phone.Paper;

export type { Paper };

/** The papers of this page: their address in the browser's memory, by name. */
const papers = new Map<string, { uri: string; time: number }>();

function forget(name: string): void {
  const paper = papers.get(name);
  if (paper) URL.revokeObjectURL(paper.uri);
  papers.delete(name);
}

function keep(blob: Blob, name: string): Paper {
  // Overwriting the entry alone would lose the old address, and its blob could no longer be
  // released.
  forget(name);
  const uri = URL.createObjectURL(blob);
  papers.set(name, { uri, time: Date.now() });
  return { uri, name };
}

export const paperFolder: typeof phone.paperFolder = {
  download: async (url, name, wait) => {
    const { status, body } = await xhrTransport({
      method: "GET",
      url,
      headers: {},
      timeout: SILENCE_MS,
      credentials: false,
      answer: "blob",
      ...wait,
    });
    if (status !== 200 || typeof body === "string") throw new Error(`The file answers ${status}`);
    return keep(body, name);
  },
  writeSlip: async (base64, name) => {
    // atob gives one character for each byte, so the character's code is the byte's value.
    const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
    return keep(new Blob([bytes], { type: "application/pdf" }), name);
  },
  remove: async ({ name }) => forget(name),
  clear: async () => {
    for (const name of [...papers.keys()]) forget(name);
  },
  clearBefore: async (time) => {
    for (const [name, paper] of [...papers]) if (paper.time < time) forget(name);
  },
};
