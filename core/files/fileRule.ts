/** Where the demonstration residence and a developer's machine serve files. */
const LOCAL_OBJECT_STORE_PORT = "9000";

/** What a download address must pass. */
export type FileRule = {
  filesHost: string | null;
  /** Without its port. */
  apiHost: string;
  /** Also allows files beside a local API. Never in a release. */
  development: boolean;
  developmentPort?: string;
};

export function fileUrlAllowed(address: string, rule: FileRule): boolean {
  const match = /^(https?):\/\/([^/:?#]+)(?::(\d+))?(?:[/?#]|$)/i.exec(address.trim());
  if (!match) return false;
  const [, scheme = "", host = "", port] = match;
  const isHost = (allowed: string) => host.toLowerCase() === allowed.toLowerCase();
  if (rule.filesHost && scheme.toLowerCase() === "https" && isHost(rule.filesHost))
    return port === undefined || port === "443";
  const localPort = rule.developmentPort ?? LOCAL_OBJECT_STORE_PORT;
  return rule.development && isHost(rule.apiHost) && port === localPort;
}
