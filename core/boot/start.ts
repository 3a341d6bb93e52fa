import type { Language } from "../format";
import { locale } from "../messages/locale";
import { applyDirection } from "./applyDirection";
import { chooseLanguage } from "./chooseLanguage";
import { usePreferences } from "./preferences";

export type StartSession = () => Promise<void>;

/** The session is still on its way. */
type Start = { language: Language; session: Promise<void> };

/** Null while the app restarts for its direction: a session taken up now would lose its next token with the answer. */
async function begin(startSession: StartSession): Promise<Start | null> {
  const { language: stored } = await usePreferences.getState().load();
  const language = chooseLanguage(stored);
  if (await applyDirection(language)) return null;
  // The first calls go out before anything is drawn in it.
  locale.set(language);
  return { language, session: startSession() };
}

let begun: Promise<Start | null> | null = null;

/** For before there is anything to draw: the server answers while the router gets ready. */
export function beginStart(startSession: StartSession): void {
  begun = begin(startSession);
}

/** What has begun serves the first root. One that is drawn anew looks again where the session stands. */
export function takeStart(startSession: StartSession): Promise<Start | null> {
  const start = begun ?? begin(startSession);
  begun = null;
  return start;
}
