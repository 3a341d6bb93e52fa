export { loadMessages } from "./catalog";
export { I18nProvider, useDate, useLanguage, useMoment, useMoney, useT, ZONE } from "./hooks";
export type { MessageKey } from "./keys";
export { byItself, inLine, inList } from "./lines";
export type { Translator, Words } from "./translator";
