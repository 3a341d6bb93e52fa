export { UnitTypeFormScreen as default } from "@/features/units/screens/UnitTypeFormScreen";
