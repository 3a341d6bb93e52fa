import { loadAsync } from "expo-font";
import { beginStart } from "@/core/boot";
import { chooseLanguage } from "@/core/boot/chooseLanguage";
import { readPreferences } from "@/core/boot/preferences";
import { loadMessages } from "@/core/messages";
import { vault } from "@/core/session/renew";
import { NELVO_FONTS } from "@/ui";
import { startWithMe } from "../me";

/*
 * Runs before anything else: the session, its account, texts and fonts are on their way while the router gets ready.
 * The root layout waits for them, and tells what fails.
 */
const ignore = () => undefined;
beginStart(startWithMe);
vault.readAhead();
readPreferences()
  .then(({ language }) => loadMessages(chooseLanguage(language)))
  .catch(ignore);
loadAsync(NELVO_FONTS).catch(ignore);
