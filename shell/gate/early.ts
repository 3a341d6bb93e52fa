import { loadAsync } from "expo-font";
import { chooseLanguage } from "@/core/boot/chooseLanguage";
import { readPreferences } from "@/core/boot/preferences";
import { loadMessages } from "@/core/messages";
import { NELVO_FONTS } from "@/ui";

/*
 * Runs before anything else: texts and fonts are on their way while the router gets ready. The root layout waits
 * for them, and tells what fails.
 */
const ignore = () => undefined;
readPreferences()
  .then(({ language }) => loadMessages(chooseLanguage(language)))
  .catch(ignore);
loadAsync(NELVO_FONTS).catch(ignore);
