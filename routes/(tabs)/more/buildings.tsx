export { BuildingsScreen as default } from "@/features/units/screens/BuildingsScreen";
