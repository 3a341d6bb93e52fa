export { loadMessages } from "./catalog";
export { I18nProvider, useDate, useLanguage, useMoment, useMoney, useT, ZONE } from "./hooks";
export type { MessageKey } from "./keys";
export { inLine, inList } from "./lines";
export type { Translator } from "./translator";
