import { I18nManager } from "react-native";
import type * as phone from "./direction";

const KEY = "nelvo.direction";

// As on a phone, a run keeps the direction it began with. The first one is that of Arabic, the app's first language.
const rtl = localStorage.getItem(KEY) !== "ltr";

document.documentElement.dir = rtl ? "rtl" : "ltr";
// react-native-web always says left to right; navigation, lists and gestures ask here.
Object.assign(I18nManager, { isRTL: rtl, getConstants: () => ({ isRTL: rtl }) });

export const isRtl: typeof phone.isRtl = () => rtl;

export const forceRtl: typeof phone.forceRtl = (wanted) => {
  localStorage.setItem(KEY, wanted ? "rtl" : "ltr");
};
