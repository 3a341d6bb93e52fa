export { RepairEditScreen as default } from "@/features/upkeep/screens/RepairEditScreen";
