export { EquipmentListScreen as default } from "@/features/upkeep/screens/EquipmentListScreen";
