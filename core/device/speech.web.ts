import { record } from "./record";
import type * as phone from "./speech";

/** Long enough to be read out. */
const SAID_MS = 5000;

/**
 * A browser reads out what comes into a part of the page that was there before. It has a tree of its own: the same
 * words stand on screen, and whoever looks for a text would find it twice.
 */
function makeVoice(): ShadowRoot {
  const voice = document.createElement("div");
  voice.role = "log";
  voice.ariaLive = "polite";
  voice.style.cssText = "position: fixed; top: 0; opacity: 0; pointer-events: none";
  document.body.append(voice);
  return voice.attachShadow({ mode: "closed" });
}

const voice = makeVoice();

export const say: typeof phone.say = (words) => {
  record("said", { words });
  const line = document.createElement("p");
  line.textContent = words;
  voice.append(line);
  setTimeout(() => line.remove(), SAID_MS);
};
