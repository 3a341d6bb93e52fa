export { AccessForAllScreen as default } from "@/features/units/screens/AccessForAllScreen";
