export { UnitTypeFormScreen as default } from "@/features/buildings/screens/UnitTypeFormScreen";
