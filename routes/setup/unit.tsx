export { UnitFormScreen as default } from "@/features/units/screens/UnitFormScreen";
