export { EquipmentFormScreen as default } from "@/features/upkeep/screens/EquipmentFormScreen";
