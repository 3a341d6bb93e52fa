export { dayIn, formatTime, isInstant, todayIn } from "./clock";
export { formatDate } from "./dates";
export {
  balanceState,
  currencyLabel,
  formatMoney,
  formatNumber,
  ltr,
  parseDecimalInput,
  parseMoneyInput,
  toWesternDigits,
  unsigned,
} from "./numbers";
export { dialledPhone, formatPhone, typedPhone } from "./phones";
export type { DateMode, DecimalString, IsoDay, IsoInstant, Language } from "./types";
