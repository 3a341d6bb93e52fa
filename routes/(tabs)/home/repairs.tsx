export { RepairsScreen as default } from "@/features/upkeep/screens/RepairsScreen";
