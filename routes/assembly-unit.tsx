export { AddUnitSheet as default } from "@/features/meetings/screens/AddUnitSheet";
