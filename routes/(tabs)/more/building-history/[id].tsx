export { BuildingHistoryScreen as default } from "@/features/buildings/screens/BuildingHistoryScreen";
