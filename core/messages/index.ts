export { loadMessages } from "./catalog";
export { I18nProvider, useDate, useLanguage, useMoment, useMoney, useT, ZONE } from "./hooks";
export type { MessageKey } from "./keys";
export { above, asAppRuns, byItself, inAddress, inLine, inList, labelled, numbered, onLines } from "./lines";
export type { Translator, Words } from "./translator";
