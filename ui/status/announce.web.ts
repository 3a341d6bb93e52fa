import type * as phone from "./announce";

/** Long enough to be read out. */
const SAID_MS = 5000;

/** A browser reads out what comes into a part of the page that was there before. */
const voice = document.createElement("div");
voice.role = "log";
voice.ariaLive = "polite";
voice.style.cssText = "position: fixed; top: 0; opacity: 0; pointer-events: none";
document.body.append(voice);

export const announce: typeof phone.announce = (words) => {
  const line = document.createElement("p");
  line.textContent = words;
  voice.append(line);
  setTimeout(() => line.remove(), SAID_MS);
};
