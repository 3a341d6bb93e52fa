import { portsFrom } from "./ports.mjs";

const post = async (address, body) => {
  const headers = { "content-type": "application/json" };
  const answer = await fetch(address, { method: "POST", headers, body: JSON.stringify(body) });
  if (!answer.ok) throw new Error(`${address} answers ${answer.status}: ${await answer.text()}`);
  return answer.status === 204 ? undefined : answer.json();
};

/** Where the server of a page listens: the page names it, but for one that reloads live. */
export async function serverOf(url) {
  const html = await fetch(url).then((answer) => answer.text());
  const settings = /NELVO_SETTINGS=({.*?})/.exec(html)?.[1];
  if (settings) return JSON.parse(settings).apiOrigin;
  const { protocol, hostname, port } = new URL(url);
  return `${protocol}//${hostname}:${portsFrom(Number(port)).api}`;
}

/** The controls of the demonstration residence. */
export const control = (api, name, body) => post(`${api}/_control/${name}`, body);

/** Signs in as the app does, taking the first residence and giving the code where they are asked for. */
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
  return step.refresh_token;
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
export async function memory(url, { account, language = "fr" } = {}) {
  const api = await serverOf(url);
  const preferences = { language, biometricOffered: true, lastEmail: account?.email ?? "" };
  const kept = {
    "nelvo.preferences": JSON.stringify(preferences),
    "nelvo.direction": language === "ar" ? "rtl" : "ltr",
  };
  if (account) {
    const host = new URL(api).host.replace(":", "_");
    kept[`nelvo.syndics.${host}.refresh`] = await signIn(api, account);
  }
  const localStorage = Object.entries(kept).map(([name, value]) => ({ name, value }));
  return { cookies: [], origins: [{ origin: new URL(url).origin, localStorage }] };
}
