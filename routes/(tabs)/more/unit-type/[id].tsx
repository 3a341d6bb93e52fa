export { UnitTypeScreen as default } from "@/features/buildings/screens/UnitTypeScreen";
