export { RepairCompleteSheet as default } from "@/features/upkeep/screens/RepairCompleteSheet";
