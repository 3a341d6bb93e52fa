export { UnitScreen as default } from "@/features/units/screens/UnitScreen";
