export { ImportsScreen as default } from "@/features/units/screens/ImportsScreen";
