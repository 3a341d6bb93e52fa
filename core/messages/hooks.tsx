import { createContext, type ReactNode, use } from "react";
import {
  currencyLabel,
  type DateMode,
  type DecimalString,
  dayIn,
  formatDate,
  formatMoney,
  formatTime,
  type IsoDay,
  type IsoInstant,
  type Language,
  ltr,
} from "../format";
import type { Namespace } from "./keys";
import { translatorOf } from "./translator";

/** The zone in which every instant is shown. */
export const ZONE = "Africa/Casablanca";

const LanguageContext = createContext<Language>("fr");

/** The language must have been loaded before (`loadMessages`). */
export function I18nProvider(props: { language: Language; children: ReactNode }) {
  return <LanguageContext value={props.language}>{props.children}</LanguageContext>;
}

export const useLanguage = (): Language => use(LanguageContext);

export function useT<Name extends Namespace>(namespace: Name) {
  return translatorOf(useLanguage(), namespace);
}

export function useMoney() {
  const language = useLanguage();
  return {
    figure: (amount: DecimalString) => formatMoney(amount, language, { currency: false }),
    /** In an Arabic line of its own, the sign of a balance would end up behind the figure. */
    full: (amount: DecimalString) => {
      const text = formatMoney(amount, language);
      return language === "ar" && text.startsWith("-") ? ltr(text) : text;
    },
    currency: currencyLabel(language),
  };
}

/** No line ends between the day and its month. */
const whole = (date: string) => date.replace(/(\d) /, "$1\u00a0");

export function useDate() {
  const language = useLanguage();
  return (day: IsoDay, mode: DateMode = "numeric") => whole(formatDate(day, language, mode));
}

export function useMoment() {
  const language = useLanguage();
  const t = useT("mobile");
  const day = (instant: IsoInstant) => dayIn(instant, ZONE);
  const time = (instant: IsoInstant) => formatTime(instant, language, ZONE);
  return {
    day,
    time,
    full: (instant: IsoInstant) =>
      t("moment", { date: whole(formatDate(day(instant), language, "long")), time: time(instant) }),
  };
}
