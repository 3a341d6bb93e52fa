export { RepairNoteSheet as default } from "@/features/upkeep/screens/RepairNoteSheet";
