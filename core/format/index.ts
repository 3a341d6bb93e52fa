export { dayIn, formatTime, isInstant, todayIn } from "./clock";
export { formatDate } from "./dates";
export {
  balanceState,
  currencyLabel,
  formatMoney,
  formatNumber,
  formatPhone,
  ltr,
  parseDecimalInput,
  parseMoneyInput,
  toWesternDigits,
  unsigned,
} from "./numbers";
export type { DateMode, DecimalString, IsoDay, IsoInstant, Language } from "./types";
