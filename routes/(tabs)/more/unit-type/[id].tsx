export { UnitTypeScreen as default } from "@/features/units/screens/UnitTypeScreen";
