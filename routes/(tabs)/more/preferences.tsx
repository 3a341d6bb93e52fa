export { PreferencesScreen as default } from "@/features/residence/screens/PreferencesScreen";
