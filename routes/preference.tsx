export { PreferenceSheet as default } from "@/features/residence/screens/PreferenceSheet";
