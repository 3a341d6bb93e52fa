export { BuildingsScreen as default } from "@/features/buildings/screens/BuildingsScreen";
