export { BuildingHistoryScreen as default } from "@/features/units/screens/BuildingHistoryScreen";
