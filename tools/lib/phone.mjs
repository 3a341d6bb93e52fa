import { portsFrom } from "./ports.mjs";

/** A line kept open may break just as it is used again. */
const connection = "close";

const post = async (address, body) => {
  const headers = { "content-type": "application/json", connection };
  const answer = await fetch(address, { method: "POST", headers, body: JSON.stringify(body) });
  if (!answer.ok) throw new Error(`${address} answers ${answer.status}: ${await answer.text()}`);
  return answer.status === 204 ? undefined : answer.json();
};

/** Where the server of a page listens: the page names it, but for one that reloads live. */
export async function serverOf(url) {
  const html = await fetch(url, { headers: { connection } }).then((answer) => answer.text());
  const settings = /NELVO_SETTINGS=({.*?})/.exec(html)?.[1];
  if (settings) return JSON.parse(settings).apiOrigin;
  const { protocol, hostname, port } = new URL(url);
  return `${protocol}//${hostname}:${portsFrom(Number(port)).api}`;
}

/** The controls of the demonstration residence. */
export const control = (api, name, body) => post(`${api}/_control/${name}`, body);

/** The session that the app gets, taking the first residence and giving the code where they are asked for. */
async function signIn(api, { email, password }) {
  const call = (path, body) => post(`${api}/syndics/v1/auth/${path}/`, body);
  let step = await call("sign-in", { email, password, client_kind: "MOBILE" });
  while (step.step !== "DONE") {
    const { challenge_token, residences } = step;
    step =
      step.step === "CHOOSE_RESIDENCE"
        ? await call("choose-residence", { challenge_token, syndic_id: residences[0].syndic_id })
        : await call("second-step", { challenge_token, code: "123456" });
  }
  return step;
}

/** Reads from the residence as an account's app does, and records what it is given a body for. */
export async function reader(api, account) {
  const { access_token } = await signIn(api, account);
  const authorization = `Bearer ${access_token}`;
  return async (path, body, method = "POST") => {
    const headers = { authorization, connection, ...(body && { "content-type": "application/json" }) };
    const sent = body && { method, body: JSON.stringify(body) };
    const answer = await fetch(`${api}/syndics/v1${path}`, { headers, ...sent });
    return answer.status === 204 ? undefined : answer.json();
  };
}

/** A small phone, as a browser plays it. */
export const device = ({ language = "fr", dark = false, width = 390, height = 844 } = {}) => ({
  viewport: { width, height },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: language === "ar" ? "ar-MA" : "fr-MA",
  timezoneId: "Africa/Casablanca",
  colorScheme: dark ? "dark" : "light",
});

/** What the phone has kept from earlier: its preferences and, for an account, the session. */
export async function memory(url, { account, language = "fr", biometricOffered = true } = {}) {
  const api = await serverOf(url);
  const preferences = { language, biometricOffered, lastEmail: account?.email ?? "" };
  const kept = {
    "nelvo.preferences": JSON.stringify(preferences),
    "nelvo.direction": language === "ar" ? "rtl" : "ltr",
  };
  if (account) {
    const host = new URL(api).host.replace(":", "_");
    kept[`nelvo.syndics.${host}.refresh`] = (await signIn(api, account)).refresh_token;
  }
  const localStorage = Object.entries(kept).map(([name, value]) => ({ name, value }));
  return { cookies: [], origins: [{ origin: new URL(url).origin, localStorage }] };
}

/** Follows a page's requests, and gives a wait for the moment when something shows and nothing more is read. */
export function watch(page) {
  const open = new Set();
  let quietSince = Date.now();
  const end = (request) => {
    open.delete(request);
    quietSince = Date.now();
  };
  page.on("request", (request) => open.add(request));
  page.on("requestfinished", end);
  page.on("requestfailed", end);
  return async () => {
    const patience = Date.now() + 8000;
    quietSince = Date.now();
    while (Date.now() < patience) {
      // A busy page answers late: what it still has to ask for has then been asked.
      const text = await page.evaluate(
        () =>
          new Promise((tell) =>
            requestIdleCallback(() => tell(document.querySelector("#root").textContent.trim()), {
              // A page that draws nothing new may never be called idle.
              timeout: 2000,
            }),
          ),
      );
      if (text && !open.size && Date.now() - quietSince > 300) return;
      await page.waitForTimeout(50);
    }
  };
}
