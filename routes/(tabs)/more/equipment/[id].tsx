export { EquipmentScreen as default } from "@/features/upkeep/screens/EquipmentScreen";
