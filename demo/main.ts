import { parseArgs } from "node:util";
import { serve } from "@hono/node-server";
import { addStandardAccounts, choosePassword, listAccounts } from "./accounts/accounts";
import { serveFilesOn } from "./papers/files";
import { loadCalls } from "./server/calls";
import { filesApp } from "./server/files";
import { interfaceApp } from "./server/http";
import { webApp } from "./server/web";

const { values: options } = parseArgs({
  options: {
    host: { type: "string", default: "127.0.0.1" },
    port: { type: "string", default: "8000" },
    "files-port": { type: "string", default: "9000" },
    "web-port": { type: "string", default: "8081" },
    web: { type: "string" },
    password: { type: "string" },
  },
});

const { host: hostname, web } = options;
const [port, filesPort, webPort] = [options.port, options["files-port"], options["web-port"]].map(Number);
if (!port || !filesPort || !webPort) throw new Error("A port is a number.");

if (options.password) choosePassword(options.password);
addStandardAccounts();
loadCalls();
serveFilesOn(filesPort);

const shownHost = hostname === "127.0.0.1" ? "localhost" : hostname;

serve({ fetch: interfaceApp().fetch, hostname, port });
serve({ fetch: filesApp().fetch, hostname, port: filesPort });
if (web) serve({ fetch: webApp(web, { api: port, files: filesPort }).fetch, hostname, port: webPort });

console.log(`\nRésidence de démonstration : http://${shownHost}:${web ? webPort : port}\n`);
for (const { email, shows } of listAccounts()) console.log(`  ${email.padEnd(26)} ${shows}`);
console.log(`\n  Mot de passe, pour tous : ${listAccounts()[0]?.password}\n`);
