const LOOPBACK = new Set(["localhost", "127.0.0.1", "[::1]"]);

export const isLoopback = (hostName: string) => LOOPBACK.has(hostName);

/** Pages of this machine, and pages served under the very name by which the server is reached. */
export function mayAsk(origin: string, hostName: string): boolean {
  const from = URL.canParse(origin) ? new URL(origin).hostname : "";
  return isLoopback(from) || (from !== "" && from === hostName);
}
