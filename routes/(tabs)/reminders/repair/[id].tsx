export { RepairScreen as default } from "@/features/upkeep/screens/RepairScreen";
